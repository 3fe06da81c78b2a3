/*
 * Draws the round-the-clock way out of the creators' screens: a small button with logo and label
 * that goes to the shop's home route and logs the tap.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { CreatorsHeaderStyles } from './CreatorsHeaderStyles';

/**
 * Kept outside the component because it needs nothing from props or state, so the handler stays
 * the same between renders.
 */
function openShop() {
  navigate(navigationRoutes.Home);
  addFirebaseEvent(eventName.cp_tap_shop);
}

/**
 * `hitSlop` widens the touch area by 8 on each side without changing the layout. The label ignores
 * the system font size so that it cannot outgrow the small button.
 */
export function ShopFloatingButton() {
  const palette = usePalette();
  const styles = CreatorsHeaderStyles(palette);
  return (
    <Touchable accessibilityLabel="Go to the shop" hitSlop={8} onPress={openShop} style={styles.shop}>
      <SvgIcon
        name={svgIconsName.LogoSvg}
        primaryColor={palette.primaryBackground}
        width={s(14)}
        height={s(14)}
      />
      <Text allowFontScaling={false} variant="textBold10" style={styles.shopText}>
        SHOP
      </Text>
    </Touchable>
  );
}
