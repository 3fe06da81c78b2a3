import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { QueltoXInfoStyles } from './QueltoXInfoStyles';

const facts = [
  [stringConstants.eachXCoin, svgIconsName.QueltoXSvg],
  [stringConstants.validityXCoins, svgIconsName.DropJarSvg],
  [stringConstants.redeemXCoins, svgIconsName.DeliveryXSvg],
] as const;

/** Three facts about coins, for a sheet that a tap on them closes. */
export function QueltoXInfo({ handleCloseXInfo }: { handleCloseXInfo: () => void }) {
  const palette = usePalette();
  const styles = QueltoXInfoStyles(palette);
  return (
    <Touchable accessibilityHint="Closes the sheet" onPress={handleCloseXInfo} style={styles.card}>
      {facts.map(([text, icon], index) => (
        <View key={text} style={[styles.fact, index > 0 && styles.divided]}>
          <SvgIcon
            name={icon}
            width={s(20)}
            height={s(20)}
            // The emblem brings its own dark disc.
            primaryColor={icon === svgIconsName.QueltoXSvg ? palette.white : palette.primaryText}
            secondaryColor={palette.primaryBackground}
          />
          <Text variant="textRegular14">{text}</Text>
        </View>
      ))}
    </Touchable>
  );
}
