import type { StyleProp, ViewStyle } from 'react-native';
import { useAppSelector } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { PriceView } from '#/ui/atoms/PriceView/PriceView';
import { productPrices } from './productPrices';

export type ProductPriceWrapperProps = {
  productId: number | string;
  productPrice?: number | null;
  discountedPrice?: number | null;
  /** The product's drop has not ended. */
  setWTWTimer?: boolean;
  /** The sale is live for this shopper. */
  isSaleLive?: boolean;
  /** Applies neither sale nor drop. */
  ignoreOffers?: boolean;
  productPriceVariant?: TextVariant;
  productDiscountVariant?: TextVariant;
  showFreePrice?: boolean;
  showWhiteTheme?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Product prices with any sale or drop discount applied. */
export function ProductPriceWrapper({
  productId,
  productPrice,
  discountedPrice,
  setWTWTimer = false,
  isSaleLive = false,
  ignoreOffers = false,
  productPriceVariant,
  productDiscountVariant,
  showFreePrice = false,
  showWhiteTheme,
  containerStyle,
}: ProductPriceWrapperProps) {
  const isOnSaleList = useAppSelector((state) => !!state.SaleHome.saleProductsMap[productId]);
  const needDiscount = useAppSelector((state) => state.SaleHome.needDiscount);
  const percentageOff = useAppSelector((state) => state.SaleHome.percentageOff);
  const isAnnounced = useAppSelector((state) => state.wtw.launchingSoonSkus2.includes(Number(productId)));
  const launchOffer = useAppSelector((state) => state.wtw.launchingSoonOfferDetails);

  const [struck, toPay] = productPrices(productPrice, discountedPrice, {
    isSaleProduct: !ignoreOffers && isSaleLive && isOnSaleList,
    needDiscount,
    percentageOff,
    hasLaunchPrice: !ignoreOffers && (setWTWTimer || isAnnounced),
    launchOffer,
  });
  return (
    <PriceView
      productPrice={struck}
      discountedPrice={toPay}
      textVariant={productPriceVariant}
      discountTextVariant={productDiscountVariant}
      showFreePrice={showFreePrice}
      showWhiteTheme={showWhiteTheme}
      containerStyle={containerStyle}
    />
  );
}
