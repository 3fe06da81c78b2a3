/*
 * Draws one refund as a pressable card with the order number, a bank or shop reference that can be
 * copied, and a sentence on the amount, payment modes and date. The card holds no state: presses
 * and messages go to the parent through the callbacks. The product image is built once and then
 * placed either bare or inside a gallery button, depending on how many items the refund covers.
 */
import { setStringAsync } from 'expo-clipboard';
import { View } from 'react-native';
import { addFirebaseEvent } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { Image, SvgIcon, Text, Touchable } from '#/ui';
import { refundStyles } from './refundStyles';
import type { RefundRecord } from './types';

type Props = {
  refundData: RefundRecord;
  /** The first item's image. */
  productImage?: string;
  onPriceDetailPress: () => void;
  onGalleryPress: () => void;
  onShowToast: (message: string) => void;
};

/**
 * ['Wallet', 'UPI'] gives "Wallet + UPI"; an empty list gives an empty string.
 */
const formatPaymentMethods = (modes: string[]) => modes.join(' + ');

export function RefundsCard({
  refundData,
  productImage,
  onPriceDetailPress,
  onGalleryPress,
  onShowToast,
}: Props) {
  const palette = usePalette();
  const styles = refundStyles(palette);
  const { shopifyOrderNumber, utr, rrn, refundAmount, paymentMode, refundCreatedAt, lineItems } = refundData;
  // `||` also skips an empty string, which is what `readRefund` puts in place of a missing `utr`.
  // If both are empty, the whole reference row is left out, so there is nothing to copy.
  const reference = utr || rrn;
  const label = utr ? 'Bank UTR' : 'Reference';
  // Three items give 2, shown as "+2" over the image. One item gives 0 and an empty list gives -1;
  // both show the plain image without the gallery button.
  const additionalItemsCount = lineItems.length - 1;
  // `Number` drops trailing zeros, so "499.00" reads as 499. The sentence serves both as visible
  // text and as part of the card's accessibility label.
  const summary = `₹ ${Number(refundAmount)} refunded to ${formatPaymentMethods(paymentMode)} on ${refundCreatedAt}`;
  const image = <Image uri={productImage} width={s(60)} height={vs(86)} resizeMode="cover" isProduct />;

  // A refused copy is turned into an exception, so a false result and a rejected promise share one
  // path: a log entry and the failure toast.
  async function handleCopyToClipboard() {
    try {
      // Copying resolves to false when the browser denies clipboard access.
      if ((await setStringAsync(reference)) === false) throw new Error('refused');
      // Sent only once the copy has succeeded, and with the same name for a `utr` and an `rrn`.
      addFirebaseEvent('refunds_tap_utr');
      onShowToast('Successfully copied!');
    } catch (error) {
      logFailure('Failed to copy to clipboard:', error);
      onShowToast('Failed to copy');
    }
  }

  return (
    <Touchable
      holdsButtons
      accessibilityLabel={`Order ${shopifyOrderNumber}: ${summary}`}
      onPress={onPriceDetailPress}
      style={styles.card}
    >
      <Text variant="textBold12">{`Order # : ${shopifyOrderNumber}`}</Text>
      {!!reference && (
        <View style={styles.row}>
          <Text variant="textRegular12">{`${label} # :`}</Text>
          <Touchable
            accessibilityLabel={`Copy ${label} ${reference}`}
            onPress={handleCopyToClipboard}
            hitSlop={13}
            style={styles.reference}
          >
            <Text variant="textRegular12" numberOfLines={1} style={styles.referenceValue}>
              {reference}
            </Text>
            <SvgIcon name={svgIconsName.CopySvg} width={s(14)} height={s(14)} />
          </Touchable>
        </View>
      )}
      <View style={styles.summary}>
        {additionalItemsCount > 0 ? (
          <Touchable accessibilityLabel={`Show all ${lineItems.length} items`} onPress={onGalleryPress}>
            {image}
            <View style={styles.veil}>
              <Text variant="textBold16" style={styles.veilText}>{`+${additionalItemsCount}`}</Text>
            </View>
          </Touchable>
        ) : (
          image
        )}
        <View style={styles.texts}>
          <Text variant="textBold14">{stringConstants.refundIssued}</Text>
          <Text variant="textRegular12">{summary}</Text>
        </View>
        <SvgIcon name={svgIconsName.ChevronRightSvg} width={s(24)} height={s(24)} />
      </View>
    </Touchable>
  );
}
