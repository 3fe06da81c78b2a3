import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { logFailure } from '#/net';
import { AnimatedBottomSheet, Text, TextButton } from '#/ui';
import type { CouponOffer } from '../types';
import { useCouponPrice } from '../useCoupons';
import { CouponsStyle } from './CouponsStyle';

type TermsProps = { couponData: CouponOffer; isAvailable: boolean; handleApply: (code: string) => void };

function Terms({ couponData, isAvailable, handleApply }: TermsProps) {
  const palette = usePalette();
  const styles = CouponsStyle(palette);
  const { code } = couponData;
  const { price } = useCouponPrice({ coupon: couponData, isAvailable: true });
  const [isCopied, setCopied] = useState(false);
  const copy = () =>
    setStringAsync(code).then(setCopied, (error) => logFailure('copying a coupon code', error));
  return (
    <View style={styles.sheet}>
      <Text variant="h2" accessibilityRole="header" style={styles.sheetTitle}>
        {`APPLY AND SAVE ${price}`}
      </Text>
      <ScrollView>
        {couponData.Terms.map((term, index) => (
          <View key={term} style={styles.term}>
            <Text variant="textRegular14" style={styles.termNumber}>{`${index + 1}.`}</Text>
            <Text variant="textRegular14" style={styles.fill}>
              {term}
            </Text>
          </View>
        ))}
      </ScrollView>
      <View style={styles.row}>
        <TextButton
          title={isCopied ? 'copied' : 'copy'}
          color={palette.primaryText}
          textColor={palette.primaryText}
          onPress={copy}
          style={styles.fill}
        />
        {isAvailable && (
          <TextButton
            variant="contained"
            title="APPLY"
            color={palette.primaryText}
            textColor={palette.primaryBackground}
            onPress={() => handleApply(code)}
            style={styles.fill}
          />
        )}
      </View>
    </View>
  );
}

type ModalProps = Omit<TermsProps, 'couponData'> & {
  /** Kept while the sheet closes, because it sets the height. */
  couponData?: CouponOffer;
  showModal: boolean;
  closeModal: () => void;
};

export function CouponsDetailsModal({ showModal, closeModal, couponData, ...rest }: ModalProps) {
  if (!couponData) return null;
  return (
    <AnimatedBottomSheet
      isOpen={showModal}
      backdropOnPress={closeModal}
      height={vs(250) + 20 * couponData.Terms.length}
      needKeyboardHeight={false}
    >
      <Terms key={couponData.code} couponData={couponData} {...rest} />
    </AnimatedBottomSheet>
  );
}
