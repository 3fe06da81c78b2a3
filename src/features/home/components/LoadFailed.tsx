import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { Text, TextButton } from '#/ui/atoms';
import { LoadFailedStyles } from './LoadFailedStyles';

type LoadFailedProps = { onRetry?: () => void; style?: StyleProp<ViewStyle> };

/** Stands where a section of the page could not be loaded. */
export function LoadFailed({ onRetry, style }: LoadFailedProps) {
  const palette = usePalette();
  const styles = LoadFailedStyles(palette);
  const icon = {
    name: svgIconsName.RefreshSvg,
    height: vs(16),
    width: s(16),
    primaryColor: palette.primaryText,
  };
  return (
    <View style={[styles.container, style]}>
      <Text variant="textRegular14">Could not load the content</Text>
      <TextButton
        title="Refetch"
        variant="text"
        titleVariant="textBold10"
        rightIconProps={{ svgIconProps: icon, style: styles.icon }}
        onPress={onRetry}
        style={styles.button}
      />
    </View>
  );
}
