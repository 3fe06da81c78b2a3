import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { SectionFailedStyles } from './SectionFailedStyles';

type SectionFailedProps = {
  /** Of the texts; the usual one when absent. */
  color?: string;
  onRetry?: () => void;
};

/** Stands where a section of a page could not be loaded. Its place says which one it is. */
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
