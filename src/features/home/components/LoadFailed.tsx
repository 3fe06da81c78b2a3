import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { Text, TextButton } from '#/ui/atoms';
import { LoadFailedStyles } from './LoadFailedStyles';

type LoadFailedProps = {
  /** Of the texts; the usual one when absent. */
  color?: string;
  onRetry?: () => void;
};

/** Stands where a section of the page could not be loaded. */
export function LoadFailed({ color, onRetry }: LoadFailedProps) {
  const palette = usePalette();
  const styles = LoadFailedStyles(palette);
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
