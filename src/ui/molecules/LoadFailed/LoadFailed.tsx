import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { LoadFailedStyles } from './LoadFailedStyles';

/** Error message with a retry button, shown in place of content that failed to load. */
export function LoadFailed({ message, onRetry }: { message: string; onRetry: () => void }) {
  const palette = usePalette();
  const styles = LoadFailedStyles(palette);
  return (
    <View style={styles.container}>
      <Text variant="textRegular14" role="alert" style={styles.message}>
        {message}
      </Text>
      <TextButton
        title="Try again"
        titleVariant="textLight14"
        color={palette.primaryText}
        textColor={palette.primaryText}
        onPress={onRetry}
        style={styles.button}
      />
    </View>
  );
}
