/*
 * Shows how much of the wallet balance the bag uses and what is left. The balance comes from the
 * cart state and the used amount from the totals, and the ticked box is only a picture.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { roundOff } from '#/core/utils/prices';
import { SvgIcon, Text } from '#/ui';
import { selectCartTotals } from '../prices';
import { cartStyles } from './cartStyles';

/** Wallet credits are always spent first, so the card has no control. */
export function CartWalletCard() {
  const palette = usePalette();
  const styles = cartStyles(palette);
  const balance = useAppSelector((state) => state.cart.walletBalance);
  // Selects the single number, so a change elsewhere in the totals does not render the card again.
  const used = useAppSelector((state) => selectCartTotals(state).walletDiscount);
  // From here on the balance is above 0: with 300 and 120 used, the text shows 180 remaining.
  if (balance <= 0) return null;
  return (
    <View style={styles.row}>
      <SvgIcon name="CartWalletSvg" primaryColor={palette.primaryText} />
      <View style={styles.rowTexts}>
        <Text variant="textRegular14">
          {used > 0 ? `₹${used} wallet credits applied` : 'Pay via wallet credits'}
        </Text>
        <Text variant="textLight12">
          You have <Text variant="textMedium12" style={styles.success}>{`₹${roundOff(balance - used)}`}</Text>
          {used > 0 ? ' wallet credits remaining' : ' wallet credits'}
        </Text>
      </View>
      <SvgIcon name="CheckedBoxSvg" width={ms(16)} height={ms(16)} primaryColor={palette.disableButton} />
    </View>
  );
}
