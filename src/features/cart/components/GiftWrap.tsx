import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { SvgIcon, Text, TextButton } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { putLine, removeLine } from '../bagChanges';
import { AddOnsStyles } from './AddOnsStyles';

/** The gift wrap is a bag line without a card: this row adds and removes it. */
export function GiftWrap() {
  const palette = usePalette();
  const styles = AddOnsStyles(palette);
  const store = useAppStore();
  const { eligible, data } = useAppSelector((state) => state.cart.giftWrapData);
  const line = useAppSelector((state) =>
    state.cart.cartProductList.find((each) => each.product_variant_id === data?.productVariantId),
  );

  const [toggle, isBusy] = useSingleFlight(async () => {
    if (!data) return;
    addFirebaseEvent(line ? eventName.cart_giftwrap_removed : eventName.cart_giftwrap_redeemed);
    if (line) await removeLine(store, line);
    else {
      const product = { productId: data.productId, productTitle: 'Gift wrap' };
      await putLine(store, product, { variant_id: data.productVariantId, size: '' });
    }
    // The opposite button takes this one's place.
    shieldSecondTap();
  });

  if (!eligible || !data || line?.isGone) return null;
  return (
    <View style={styles.giftWrap}>
      <SvgIcon name="GiftBoxNotRoundSvg" width={20} height={20} primaryColor={palette.tertiaryColor} />
      <Text variant="textRegular12" style={styles.giftWrapText}>
        {line ? data.appliedText : data.text}
      </Text>
      {isBusy ? (
        <ActivityIndicator
          accessibilityLabel="Updating the gift wrap"
          color={palette.black}
          style={styles.giftWrapButton}
        />
      ) : (
        <TextButton
          variant="text"
          uppercase
          title={line ? 'Remove' : 'Add'}
          accessibilityLabel={line ? 'Remove the gift wrap' : 'Add the gift wrap'}
          titleVariant="textBold12"
          textColor={palette.black}
          onPress={() => toggle()}
          style={styles.giftWrapButton}
        />
      )}
    </View>
  );
}
