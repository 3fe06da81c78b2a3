import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { LoadFailed } from '#/ui';
import { GiftCardTnCStyles } from './GiftCardTnCStyles';

type Props = { hasFailed: boolean; message: string; retry: () => void };

/** Stands in for content that is not there: a spinner, or `message` and a retry once the load has failed. */
export function LoadPlaceholder({ hasFailed, message, retry }: Props) {
  const palette = usePalette();
  return (
    <View style={GiftCardTnCStyles(palette).placeholder}>
      {hasFailed ? (
        <LoadFailed message={message} onRetry={retry} />
      ) : (
        <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} />
      )}
    </View>
  );
}
