/*
 * Lets a club member pay part of the bag with X coins through a checkbox row. The applied and
 * usable amounts come from the cart totals, so a press only changes the wish to use coins and the
 * row then follows the recalculated totals. When sale items rule coins out, a press also brings up
 * a short note.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useThrottle } from '#/core/hooks/useThrottle';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { roundOff } from '#/core/utils/prices';
import { SvgIcon, Text, Tooltip, Touchable } from '#/ui';
import { setAreCoinsApplied } from '../cartSlice';
import { selectCartTotals } from '../prices';
import { changeInSight } from '../seenBag';
import { cartStyles } from './cartStyles';

export function CartCoinsCard() {
  const palette = usePalette();
  const styles = cartStyles(palette);
  const store = useAppStore();
  const club = useAppSelector((state) => state.cart.xEligibility);
  const { usableXCoins, appliedXCoins, totalSalePurchaseValue } = useAppSelector(selectCartTotals);
  const areCoinsEnabled = useAppSelector((state) => state.SaleHome.areCoinsEnabled);
  const [isSaleNoteShown, setSaleNoteShown] = useState(false);
  // Taken from the amount in the totals, not from the stored choice: a choice that yields 0 coins
  // shows an empty box.
  const isApplied = appliedXCoins > 0;
  // Only greys the row and blocks the change; the row still takes presses, so that the sale note
  // can explain why.
  const isDisabled = usableXCoins === 0;

  // Throttled to one run per 500 ms, so a quick double tap does not switch the coins on and
  // straight off again.
  const toggle = useThrottle(() => {
    if (totalSalePurchaseValue > 0 && !areCoinsEnabled) setSaleNoteShown(true);
    if (!isApplied) addFirebaseEvent(eventName.cart_redeem_x_coins);
    if (!isDisabled) changeInSight(store, setAreCoinsApplied(!isApplied));
  }, 500);

  const balance = club.coins_balance ?? 0;
  // Must stay below the hooks, which have to run in the same order on every render. A missing
  // balance counts as 0 and hides the card.
  if (!club.is_eligible || !club.is_active || balance <= 0) return null;
  // With a balance of 120 and 50 coins applied, the row below reads 70 remaining.
  const color = isDisabled ? palette.iconDisabledColor : palette.primaryText;
  return (
    <Tooltip
      content="Coins can’t be redeemed on sale items"
      placement="bottom"
      position="left"
      tooltipStyle={styles.coinsNote}
      autoShow={isSaleNoteShown}
      callback={() => setSaleNoteShown(false)}
    >
      <Touchable accessibilityRole="checkbox" aria-checked={isApplied} onPress={toggle} style={styles.row}>
        <SvgIcon name="CartCoinsSvg" primaryColor={color} />
        <View style={styles.rowTexts}>
          <Text variant="textRegular14" style={isDisabled && styles.disabled}>
            {isApplied ? `${appliedXCoins} X coins applied` : 'Pay via X coins'}
          </Text>
          <Text variant="textLight12">
            You have{' '}
            <Text variant="textMedium12" style={isDisabled ? styles.disabled : styles.success}>
              {roundOff(balance - appliedXCoins)}
            </Text>
            {isApplied ? ' X coins remaining' : ' X coins'}
          </Text>
        </View>
        <SvgIcon
          name={isApplied ? 'CheckedBoxSvg' : 'UnCheckedBoxSvg'}
          width={ms(16)}
          height={ms(16)}
          primaryColor={color}
        />
      </Touchable>
    </Tooltip>
  );
}
