/*
 * Shows the summary of one order line: its status, picture, name, variant and price, plus rating
 * stars and a rider's contact where they apply. The line and its status arrive through orderLine,
 * and isBusy swaps just the status texts for a placeholder while the product stays visible. A
 * tapped star is passed up through onRate, whereas a saved review is read from the store after
 * RatingStars has asked for it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { isInFront, push } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { LinkableText, SectionFailed, Text, Touchable } from '#/ui';
import { fetchReviews } from '../../orderDetailsSlice';
import { riderOf, statusLabelOf } from '../../orderLines';
import type { OrderLine } from '../../useOrderLine';
import { OrderPicture } from '../OrderPicture';
import { RiderContactCard } from '../RiderContactCard';
import { StarRating } from '../review/StarRating';
import { OrderStatusShimmer } from './DetailsShimmers';
import { OrderDetailsStyles } from './OrderDetailsStyles';

type Rating = {
  /** The tapped star, while the review sheet is open. */
  shownRating: number;
  onRate: (stars: number) => void;
};

/**
 * Mounted for delivered lines with a product id, so reviews are not requested for other lines. A
 * saved rating wins over the tapped one and also locks the stars.
 */
function RatingStars({ productId, shownRating, onRate }: Rating & { productId: number }) {
  const dispatch = useAppDispatch();
  const review = useAppSelector((state) => state.orderDetails.CustomerReview[productId]?.data);
  // The void discards what dispatch returns, because an effect may return nothing but a cleanup
  // function.
  useEffect(() => void dispatch(fetchReviews({ product_id: productId })), [dispatch, productId]);

  const value = review?.rating ?? shownRating;
  return <StarRating label="Rate this product" value={value} disabled={!!review} onChange={onRate} />;
}

const noStatus = 'Status not available';

type Props = Rating & { orderLine: OrderLine; isBusy: boolean };

export function ProductDetail({ orderLine, isBusy, ...rating }: Props) {
  const styles = OrderDetailsStyles(usePalette());
  const giftWrapId = useAppSelector((state) => state.cart.giftWrapData.data?.productId);
  const { route, line, status, loadStatus } = orderLine;
  const { productId } = route;
  // The size comes first: 'M / Blue' gives size M and colour Blue. A title without the separator
  // leaves the colour undefined, and it is then dropped from the text below.
  const [size, colour] = line?.variant_title.split(' / ') ?? [];
  // Keeps what stands before the first ' - ', so 'Linen Shirt - M' becomes 'Linen Shirt'. Using ||
  // instead of ?? makes an empty name fall back as well.
  const name = line?.name.split(' - ')[0] || 'N/A';
  // '999.50' becomes 999. A missing line gives NaN, which hides the price and, being falsy, also
  // disables the product link.
  const price = Math.floor(Number(line?.price));
  const rider = riderOf(status, route.isQuickProduct);
  // A free item, a line without a product id and the gift wrap cannot be opened. A price of 0 is
  // still displayed.
  const hasPage = !!price && !!productId && productId !== giftWrapId;

  const openProduct = () => {
    // Once another screen is in front, further taps do nothing, so the product page is not stacked
    // twice.
    if (productId && isInFront(navigationRoutes.OrderDetails, {})) push(navigationRoutes.PDP, { productId });
  };

  // When isBusy is false and there is still no status, the retry appears and calls loadStatus. A
  // status with an empty long text is a different case: it shows the fallback wording without a
  // retry.
  return (
    <View style={styles.summary}>
      <Text variant="textLight14" uppercase>{`${stringConstants.orderNumber} : ${route.orderNumber}`}</Text>
      {isBusy ? (
        <OrderStatusShimmer />
      ) : (
        <>
          <Text variant="textLight14" uppercase>
            {'Status : '}
            <Text variant="textSemiBold14" style={styles.accent}>
              {statusLabelOf(status) ?? noStatus}
            </Text>
          </Text>
          {status ? (
            <LinkableText
              variant="textLight12"
              text={status.order_long_status || noStatus}
              openExternalInWebView
            />
          ) : (
            <SectionFailed onRetry={loadStatus} />
          )}
        </>
      )}
      <View style={styles.product}>
        <Touchable accessibilityLabel={`View ${name}`} disabled={!hasPage} onPress={openProduct}>
          <OrderPicture productId={productId} width={s(116)} height={vs(143)} />
        </Touchable>
        <View style={styles.productTexts}>
          <Text variant="textMedium14" numberOfLines={2}>
            {name}
          </Text>
          <Text variant="textLight12">{[colour, size || 'N/A'].filter(Boolean).join(' | ')}</Text>
          {!Number.isNaN(price) && <Text variant="textSemiBold14">{`₹ ${price}`}</Text>}
          {status?.order_short_status === 'DELIVERED' && !!productId && (
            <RatingStars productId={productId} {...rating} />
          )}
          {rider && <RiderContactCard riderDetails={rider} />}
        </View>
      </View>
    </View>
  );
}
