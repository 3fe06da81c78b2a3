import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { ErrorScreen, errorScreenTypes, LoadFailed } from '#/ui';
import { GiftCardTnCStyles } from './GiftCardTnCStyles';

type Props = {
  hasFailed: boolean;
  retry: () => void;
  /** Given where only a section of the page is missing. */
  message?: string;
};

/** Stands in for content that is not there: a spinner, or an error with a retry once the load has failed. */
export function LoadPlaceholder({ hasFailed, message, retry }: Props) {
  const palette = usePalette();
  if (hasFailed && !message) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
  return (
    <View style={GiftCardTnCStyles(palette).placeholder}>
      {hasFailed && message ? (
        <LoadFailed message={message} onRetry={retry} />
      ) : (
        <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} />
      )}
    </View>
  );
}
