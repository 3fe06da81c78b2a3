import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { Image, MainButton, Text } from '#/ui';
import { refundAmountDetailsStyle } from './refundStyles';
import type { RefundRecord } from './types';

function SheetBody({
  title,
  onClose,
  children,
}: {
  title: string;
  onClose: () => void;
  children: ReactNode;
}) {
  const styles = refundAmountDetailsStyle(usePalette());
  return (
    <View style={styles.sheet}>
      <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
      <MainButton title={stringConstants.close} onPress={onClose} />
    </View>
  );
}

export const amountSheetHeight = ({ paymentMode: { length } }: RefundRecord) =>
  vs(length > 2 ? 450 : length === 2 ? 380 : 340);

function amountRows(refund: RefundRecord) {
  const prepaidMode = refund.paymentMode.find((mode) => mode !== 'Wallet');
  return [
    { label: 'Product total', amount: refund.totalItemPrice },
    { label: 'Return Fees', amount: refund.returnFee },
    { label: 'Refund Amount', amount: refund.refundAmount, isBold: true },
    { label: 'Refund to Wallet', amount: refund.walletAmount },
    { label: 'Coins Amount', amount: Number(refund.coinsAmount) ? refund.coinsAmount : 0 },
    {
      label: `Refund to ${prepaidMode}`,
      amount: prepaidMode && Number(refund.prepaidAmount) > 0 ? refund.prepaidAmount : 0,
    },
  ].filter(({ amount }) => String(amount) !== '0');
}

export function RefundAmountDetails({
  refundData,
  onClose,
}: {
  refundData: RefundRecord;
  onClose: () => void;
}) {
  const styles = refundAmountDetailsStyle(usePalette());
  return (
    <SheetBody title={stringConstants.refundAmountDetails} onClose={onClose}>
      <ScrollView>
        {amountRows(refundData).map(({ label, amount, isBold }) => {
          const variant = isBold ? 'textBold14' : 'textRegular14';
          return (
            <View key={label} style={styles.row}>
              <Text variant={variant}>{label}</Text>
              <Text variant={variant}>{`₹ ${amount}`}</Text>
            </View>
          );
        })}
        <Text variant="textRegular12" style={styles.statement}>
          {stringConstants.refundStatement}
        </Text>
      </ScrollView>
    </SheetBody>
  );
}

export function ImageGallery({
  lineItems,
  onClose,
}: Pick<RefundRecord, 'lineItems'> & { onClose: () => void }) {
  const styles = refundAmountDetailsStyle(usePalette());
  const products = useAppSelector((state) => state.cart.cartProductDetails);
  return (
    <SheetBody title={stringConstants.refundIssued} onClose={onClose}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {lineItems.map(({ shopifyProductId: id }, index) => (
          <Image
            // biome-ignore lint/suspicious/noArrayIndexKey: two sizes of a product share its id
            key={index}
            uri={products[id]?.preview_image}
            width={s(78)}
            height={vs(120)}
            resizeMode="cover"
            isProduct
            accessibilityLabel={products[id]?.title}
          />
        ))}
      </ScrollView>
    </SheetBody>
  );
}
