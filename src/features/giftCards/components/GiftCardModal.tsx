/*
 * Draws a bottom sheet with a title, a short text and one button that opens the web shop's
 * address. The sheet keeps no state of its own: the parent holds `isOpen`, and both the backdrop
 * and the button ask it to close through `closeModal`.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { webOrigin } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { AnimatedBottomSheet, Text } from '#/ui';
import { GiftCardButton } from './GiftCardButton';
import { GiftCardRedeemStyles } from './GiftCardRedeemStyles';

type Props = { isOpen: boolean; closeModal: () => void };

/** Sends the shopper to the web shop to redeem a card. Only the gallery shows it: screens use `RedeemGiftCardModal`. */
export function GiftCardModal({ isOpen, closeModal }: Props) {
  const styles = GiftCardRedeemStyles(usePalette());
  // The theme decides only the button's look: outlined in dark mode, contained in any other.
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  // Nothing waits for the address to open, so the sheet is asked to close at once.
  function proceed() {
    openAddress(webOrigin);
    closeModal();
  }
  return (
    <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={closeModal} height={vs(280)}>
      <View style={styles.notice}>
        <Text variant="h2" accessibilityRole="header" style={styles.heading}>
          {stringConstants.giftCardTitle}
        </Text>
        <Text variant="textLight13" style={styles.noticeText}>
          {stringConstants.giftCardDesc}
        </Text>
        <GiftCardButton
          title={stringConstants.proceed}
          variant={isDark ? 'outlined' : 'contained'}
          onPress={proceed}
        />
      </View>
    </AnimatedBottomSheet>
  );
}
