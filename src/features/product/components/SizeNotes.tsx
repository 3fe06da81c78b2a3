import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { SizesStyles } from './SizesStyles';

/** "Notify Me" link below sold-out sizes. */
export function OutOfStock({ onPressNotifyMe }: { onPressNotifyMe: () => void }) {
  const styles = SizesStyles(usePalette());
  return (
    <View style={styles.notifyRow}>
      <Text isTight variant="textLight12">
        {stringConstants.sizeOutOfStock}
      </Text>
      <Touchable hitSlop={{ top: 14, bottom: 14, left: 8, right: 16 }} onPress={onPressNotifyMe}>
        <Text isTight variant="textBold12" style={styles.link}>
          {stringConstants.notifyMe}
        </Text>
      </Touchable>
    </View>
  );
}

/** Shown when some sizes are available by quick delivery. */
export function QuickStrip({ text, iconSize = 18 }: { text: string; iconSize?: number }) {
  const palette = usePalette();
  const styles = SizesStyles(palette);
  return (
    <View style={styles.quickStrip}>
      <SvgIcon
        name={svgIconsName.QCLogo}
        primaryColor={palette.black}
        height={ms(iconSize)}
        width={ms(iconSize)}
      />
      <Text isTight variant="textLight12" style={styles.onSand}>
        {text}
      </Text>
    </View>
  );
}
