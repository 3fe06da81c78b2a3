/*
 * Draws a pressable row with a title, an optional badge and a chevron at the far end; what a press
 * does is up to the caller.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { LinkRowStyles } from './LinkRowStyles';

type Props = { title: string; badge?: string; titleStyle?: StyleProp<TextStyle>; onPress: () => void };

/** A row of the profile or the settings. */
export function LinkRow({ title, badge, titleStyle, onPress }: Props) {
  const styles = LinkRowStyles(usePalette());
  // With a badge the label joins both texts, as in "Orders, 2". An empty badge counts as none, and
  // `!!badge` turns it into false, since React Native cannot render a bare string outside a text
  // element.
  return (
    <Touchable accessibilityLabel={badge ? `${title}, ${badge}` : title} onPress={onPress} style={styles.row}>
      <Text variant="textLight14" style={[styles.title, titleStyle]}>
        {title}
      </Text>
      {!!badge && (
        <View style={styles.badge}>
          <Text isTight variant="textRegular10" style={styles.badgeText}>
            {badge}
          </Text>
        </View>
      )}
      <View style={styles.chevron}>
        <SvgIcon name={svgIconsName.ChevronRightSvg} width={s(28)} height={s(28)} />
      </View>
    </Touchable>
  );
}
