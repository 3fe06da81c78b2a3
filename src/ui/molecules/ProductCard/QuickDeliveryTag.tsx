import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductCardStyles } from './ProductCardStyles';

/** Quick delivery estimate. */
export function QuickDeliveryTag({ isOpen }: { isOpen: boolean }) {
  const palette = usePalette();
  const styles = ProductCardStyles(palette);
  return (
    <View style={styles.quickDelivery}>
      <SvgIcon
        name={svgIconsName.QCLogo}
        height={ms(12)}
        width={ms(12)}
        primaryColor={palette.tertiaryColor}
      />
      <Text allowFontScaling={false} variant="textRegular10" style={styles.quickDeliveryText}>
        {isOpen ? '60 Minutes' : 'Get it by 11\u00a0AM'}
      </Text>
    </View>
  );
}
