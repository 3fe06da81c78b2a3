import { memo, useMemo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { DeliveryChecker } from '#/features/delivery/components/DeliveryChecker';
import { setOpenReviewsCollapse } from '#/features/reviews/reviewsSlice';
import { useSale } from '#/features/sale/useSale';
import { CollapsibleGroup, LoadFailed, ServerText, SvgIcon, Text, Touchable } from '#/ui';
import { getDescription, getSKU } from '../description';
import { fetchReturnDetails } from '../pdpSlice';
import type { ProductDetailRecord, ProductId } from '../types';
import { useIsLaunchingSoon } from '../useIsLaunchingSoon';
import { ProductDetailsStyles } from './ProductDetailsStyles';
import { ReviewsRow } from './ReviewsRow';

type ProductDetailsProps = {
  productDetails: ProductDetailRecord;
  productId: ProductId;
  productType: string;
  /** Opens the sheet in which the pincode is changed. */
  deliveryCallback: () => void;
};

const collapsibleListData = [
  { name: 'Details', GAEventName: 'pdp_details_open' },
  { name: 'Reviews', GAEventName: 'pdp_reviews_open' },
  { name: 'Delivery', GAEventName: 'pdp_delivery_open' },
  { name: 'Returns', GAEventName: 'pdp_returns_open' },
] as const;

/** Unreleased products have no reviews or delivery section. */
const wtwCollapsibleListData = collapsibleListData.filter(
  ({ name }) => name === 'Details' || name === 'Returns',
);

/** Product information in collapsible sections. */
export const ProductDetails = memo(function ProductDetails({
  productDetails,
  productId,
  productType,
  deliveryCallback,
}: ProductDetailsProps) {
  const dispatch = useAppDispatch();
  const isReviewsAsked = useAppSelector((state) => !!state.reviews.openReviewsCollapse[productId]);
  const styles = ProductDetailsStyles(usePalette());
  const { isSaleLive } = useSale();
  const isSaleProduct = useAppSelector((state) => !!state.SaleHome.saleProductsMap[productId]);
  const isLaunchingSoon = useIsLaunchingSoon(productId) && !(isSaleLive && isSaleProduct);
  const comesQuickly = useAppSelector((state) => state.pdp.isDeliveryCollapsibleRequired);
  const rows = useMemo(() => {
    if (isLaunchingSoon) return wtwCollapsibleListData;
    return collapsibleListData.filter(({ name }) => name !== 'Delivery' || !comesQuickly);
  }, [isLaunchingSoon, comesQuickly]);

  return (
    <CollapsibleGroup
      data={rows}
      titleKey="name"
      titleVariant="textMedium14"
      expandedTitleVariant="textBold14"
      logExpansions
      expandByDefault
      getExpandedByDefault={({ name }) => name === 'Reviews' && isReviewsAsked}
      handleOnCollapseOpen={({ Reviews: isOpen }) => {
        // A request that is not rendered yet would be lost.
        if (isOpen || !isReviewsAsked) return;
        dispatch(setOpenReviewsCollapse({ shopify_product_id: productId, open: false }));
      }}
      containerStyle={styles.group}
    >
      {({ name }) => {
        if (name === 'Details') return <Description product={productDetails} />;
        if (name === 'Delivery') return <Delivery deliveryCallback={deliveryCallback} />;
        if (name === 'Returns') return <Returns />;
        return <ReviewsRow productDetails={productDetails} productId={productId} productType={productType} />;
      }}
    </CollapsibleGroup>
  );
});

function Description({ product }: { product: ProductDetailRecord }) {
  const styles = ProductDetailsStyles(usePalette());
  const sku = useMemo(() => getSKU(product.description), [product.description]);
  if (!product.short_description) {
    return <ServerText html={product.description} variant="textLight12" containerStyle={styles.body} />;
  }
  return (
    <View style={styles.body}>
      <Text variant="textLight12">{product.short_description}</Text>
      {getDescription(product)
        .filter(({ value }) => value)
        .map(({ title, value }) => (
          <View key={title}>
            <Text variant="textMedium12">{title}</Text>
            <Text variant="textLight12">{value}</Text>
          </View>
        ))}
      {!!sku && <Text variant="textLight12">SKU: {sku}</Text>}
    </View>
  );
}

function Delivery({ deliveryCallback }: Pick<ProductDetailsProps, 'deliveryCallback'>) {
  const palette = usePalette();
  const styles = ProductDetailsStyles(palette);
  const isLoading = useAppSelector((state) => state.clickPost.loading);
  const day = useAppSelector((state) => state.clickPost.clickPostData);
  const pinCode = useAppSelector((state) => state.global.pinCode);

  if (isLoading) {
    return (
      <View style={styles.body}>
        <ActivityIndicator
          size="small"
          color={palette.primaryText}
          accessibilityLabel="Checking the delivery"
        />
      </View>
    );
  }
  if (!day) return <DeliveryChecker />;
  return (
    <View style={[styles.body, styles.centred]}>
      <SvgIcon name={svgIconsName.DeliverySvg} height={45} width={45} />
      <Text variant="textBold14" uppercase>
        {stringConstants.shipsWithin}
        <Text variant="textBold14" style={styles.accent}>
          {' '}
          24hrs
        </Text>
      </Text>
      <Touchable accessibilityHint="Changes the pincode" onPress={deliveryCallback} style={styles.pincode}>
        <Text variant="textLight12">
          {stringConstants.deliverTo}{' '}
          <Text variant="textBold12" style={styles.link}>
            {pinCode}
          </Text>{' '}
          by {day}
        </Text>
      </Touchable>
    </View>
  );
}

function Returns() {
  const styles = ProductDetailsStyles(usePalette());
  const dispatch = useAppDispatch();
  const lines = useAppSelector((state) => state.pdp.returnPolicy.return_info);
  const hasFailed = useAppSelector((state) => state.pdp.hasReturnPolicyFailed);
  if (!lines && hasFailed) {
    return (
      <LoadFailed
        message="The return policy could not be loaded."
        onRetry={() => dispatch(fetchReturnDetails())}
      />
    );
  }
  if (!lines) return null;
  return (
    <View style={styles.body}>
      {lines.map((line, index) => (
        <View key={line} style={styles.numbered}>
          <Text variant="textLight12">{index + 1}.</Text>
          <Text variant="textLight12" style={styles.lineText}>
            {line.replace('- ', '')}
          </Text>
        </View>
      ))}
    </View>
  );
}
