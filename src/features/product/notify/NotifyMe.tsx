import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { addClevertapEvent, addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { shopperContact } from '#/features/account/contact';
import { Text, TextButton } from '#/ui';
import { stockOfSize } from '../sizes';
import type { ProductId, ProductRequest } from '../types';
import { NotifyMeStyles } from './NotifyMeStyles';
import { useProductRequest } from './useProductRequest';

type NotifyMeProps = {
  productId: ProductId;
  productName: string;
  productType: string;
  setIsOpenNotifyMe: (isOpen: boolean) => void;
};

/** A signed-in shopper picks a sold-out size to be told when it is back. */
export function NotifyMe({ productId, productName, productType, setIsOpenNotifyMe }: NotifyMeProps) {
  const palette = usePalette();
  const styles = NotifyMeStyles(palette);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const variants = useAppSelector((state) => state.pdp.sizeInfoData[productId]?.variants) ?? [];
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);
  const contact = useAppSelector(shopperContact, shallowEqual);
  const [size, setSize] = useState('');
  const isMounted = useIsMounted();

  useEffect(() => {
    addFirebaseEvent(eventName.PDP_NOTIFY_ME_OPEN, {
      product_id: String(productId),
      product_name: productName,
      product_type: String(productType),
    });
  }, [productId, productName, productType]);

  const [send, isLoading] = useProductRequest(stringConstants.notifyMeAlert, (request, isNew) => {
    if (isNew) reportRequest(request, productType);
    // The sheet can be open for another size by now.
    if (isMounted.current) setIsOpenNotifyMe(false);
  });
  const chosen = variants.find((variant) => variant.size === size);
  const submit = () => {
    if (!chosen) return;
    send({
      product_name: productName,
      shopify_product_id: productId,
      variant_id: chosen.variant_id,
      size,
      ...contact,
      request_type: 'notify_me',
    });
  };

  return (
    <View style={styles.sheet}>
      <Text variant="h3" uppercase accessibilityRole="header">
        {stringConstants.selectASize}
      </Text>
      <Text variant="h4" style={styles.text}>
        {stringConstants.notifyMeCTA}
      </Text>
      <View style={styles.sizes} accessibilityRole="radiogroup">
        {variants
          .filter((variant) => stockOfSize(variant, qcServiceable) <= 0)
          .map((variant) => (
            <TextButton
              key={variant.variant_id}
              accessibilityRole="radio"
              aria-checked={variant === chosen}
              title={variant.size ?? 'One size'}
              titleVariant="textLight14Caps"
              variant={variant === chosen ? 'contained' : 'outlined'}
              color={palette.primaryText}
              textColor={variant === chosen ? palette.buttonTitle : palette.primaryText}
              style={styles.size}
              onPress={() => {
                recordLog('PDP', 'clicked on unavailable size');
                setSize(variant.size ?? '');
              }}
            />
          ))}
      </View>
      <Text variant="h3" uppercase accessibilityRole="header">
        {stringConstants.weNotifyYou}
      </Text>
      <Text variant="textRegular14">+91 {contact.phone_number}</Text>
      <TextButton
        title={isLoading ? '' : stringConstants.notifyMe}
        accessibilityLabel={stringConstants.notifyMe}
        uppercase
        variant={isDark ? 'outlined' : 'contained'}
        color={palette.primaryTabIcon}
        textColor={palette.white}
        showDotLoader={isLoading}
        disabled={isLoading || !chosen}
        style={[styles.submit, !chosen && styles.waiting]}
        onPress={submit}
      />
    </View>
  );
}

function reportRequest(
  { shopify_product_id, variant_id, size, product_name, ...who }: ProductRequest,
  product_type: string,
) {
  const product = {
    product_id: String(shopify_product_id),
    variant_id: String(variant_id),
    size,
    product_name,
  };
  addFirebaseEvent(eventName.PDP_NOTIFY_ME_SUCCESS, { ...product, product_type });
  addClevertapEvent(eventName.notify_me, {
    ...product,
    request_type: who.request_type,
    computed_product_id: `PRD_${shopify_product_id}`,
    computed_variant_id: `VAR_${variant_id}`,
    customer_id: who.user_id,
    Phone: who.phone_number,
    Email: who.email,
    Identity: who.email || who.user_id,
  });
}
