/*
 * Shows a fixed failure message with a refetch button below it. Loading is left to the caller: a
 * press only runs `onRetry`, and the prompt stays until the parent renders something else. One
 * colour is resolved up front and shared by the message, the button title and the icon.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { SectionFailedStyles } from './SectionFailedStyles';

type SectionFailedProps = {
  /** Text colour; defaults to the theme's. */
  color?: string;
  /**
   * The button is shown even without this, and a press then does nothing.
   */
  onRetry?: () => void;
};

/** Retry prompt shown in place of a page section that failed to load. */
export function SectionFailed({ color, onRetry }: SectionFailedProps) {
  const palette = usePalette();
  const styles = SectionFailedStyles(palette);
  const textColor = color ?? palette.primaryText;
  const icon = { name: svgIconsName.RefreshSvg, height: vs(16), width: s(16), primaryColor: textColor };
  return (
    <View style={styles.container}>
      <Text variant="textRegular14" style={{ color: textColor }}>
        Could not load the content
      </Text>
      <TextButton
        title="Refetch"
        variant="text"
        titleVariant="textBold10"
        textColor={textColor}
        rightIconProps={{ svgIconProps: icon, style: styles.icon }}
        onPress={onRetry}
        style={styles.button}
      />
    </View>
  );
}
