/*
 * Lists the products the shopper has bought and lets them rate each one or edit an earlier review.
 * A hook requests the purchases and then the product details that are not in the store yet, of
 * which this screen uses the product type. A tap on a card records the stars and selects the
 * product, and that selection alone decides whether the review sheet is open and what it shows.
 * Ratings are kept on the screen by product id, so they outlive the sheet but not the screen.
 */
import { Fragment, useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { eventName } from '#/core/analytics';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { ErrorScreen, errorScreenTypes, NavHeader, SvgIcon, Text } from '#/ui';
import { ClubBand } from '../components/review/ClubBand';
import { ReviewModal } from '../components/review/ReviewModal';
import { UGCCard, UGCShimmers } from '../components/review/UGCCard';
import { UGCStyles } from '../components/review/UGCStyles';
import type { UGCProduct } from '../feedbackTypes';
import { fetchUGCData } from '../ugcSlice';

/** Requested at each opening, since an order may have been delivered meanwhile. */
function usePastPurchases() {
  const { dispatch, getState } = useAppStore();
  const list = useAppSelector((state) => state.ugc);
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);

  const load = useCallback(() => {
    if (jwtToken) dispatch(fetchUGCData({ jwtToken }));
  }, [dispatch, jwtToken]);
  // A layout effect, so that the empty state does not flash.
  useLayoutEffect(load, [load]);

  useEffect(() => {
    // Read with getState and not with a selector, so that the arrival of details does not run the
    // effect again. With purchases 4 and 9 and details for 4 in the store, only 9 is requested.
    const { cartProductDetails } = getState().cart;
    const productIds = list.ugcData
      .map(({ product_id }) => product_id)
      .filter((id) => !cartProductDetails[id]);
    if (productIds.length) dispatch(fetchCartProducts({ productIds }));
  }, [dispatch, getState, list.ugcData]);

  return { ...list, load };
}

function NothingToReview() {
  const styles = UGCStyles(usePalette());
  return (
    <View style={styles.empty}>
      <SvgIcon name={svgIconsName.NoProductReviewSvg} width={s(290)} height={vs(290)} />
      <Text variant="textBold16" uppercase accessibilityRole="header" style={styles.centred}>
        {stringConstants.noProductReviews}
      </Text>
      <Text variant="textLight14" style={styles.centred}>
        {stringConstants.viewedAllPastOrders}
      </Text>
    </View>
  );
}

/** "Rate & Review": the shopper's past purchases, to review or to edit a review. */
export function UGC() {
  const styles = UGCStyles(usePalette());
  const { ugcData, ugcDataLoading, hasFailed, load } = usePastPurchases();
  const [ratings, setRatings] = useState<Record<number, number>>({});
  /** The product whose sheet is open. */
  const [current, setCurrent] = useState<UGCProduct>();
  // With no product selected the id is 0, so the selector below can run in every render, as hooks
  // must. It gives undefined for an id without details.
  const productId = current?.product_id ?? 0;
  // Only a purchase with status "edit" hands over its earlier review. The sheet's editing mode
  // follows from these details, so a purchase that lacks them opens as a new review.
  const reviewUnderEdit = current?.review_status === 'edit' ? current.review_details : undefined;
  const type = useAppSelector((state) => state.cart.cartProductDetails[productId]?.shopify_product_type);
  const customerName = useAppSelector((state) => state.login.customersData.first_name);

  // Both updates land in the same render, so the sheet opens with the stars just tapped. The other
  // products keep theirs through the copy.
  const handleReviewClick = (product: UGCProduct, stars: number) => {
    setRatings({ ...ratings, [product.product_id]: stars });
    setCurrent(product);
  };

  function renderBody() {
    // Purchases already in the store are shown even while they are loaded again or after that has
    // failed. The order of the checks matters for an empty list: loading comes first, then
    // failure, and only what is left means that there is nothing to review. That also covers a
    // shopper without a token, for whom no request is made.
    if (!ugcData.length) {
      if (ugcDataLoading) return <UGCShimmers />;
      if (hasFailed) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={load} />;
      return <NothingToReview />;
    }
    return (
      <ScrollView showsVerticalScrollIndicator={false}>
        <ClubBand tapEvent={eventName.rate_review_tap_coins_info} />
        {ugcData.map((product, index) => (
          <Fragment key={product.product_id}>
            {index > 0 && <View style={styles.divider} />}
            <UGCCard
              product={product}
              stars={ratings[product.product_id]}
              onOpen={(stars) => handleReviewClick(product, stars)}
            />
          </Fragment>
        ))}
      </ScrollView>
    );
  }

  // The sheet stays mounted and is shown or hidden by whether a product is selected. Closing
  // clears the selection, which also takes the id back to 0 and drops the review under edit.
  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.productReview} headerRight={false} />
      {renderBody()}
      <ReviewModal
        showModal={!!current}
        closeModal={() => setCurrent(undefined)}
        initialRating={ratings[productId]}
        productId={productId}
        productType={type}
        customerName={customerName ?? ''}
        isEditing={!!reviewUnderEdit}
        reviewDetails={reviewUnderEdit}
      />
    </View>
  );
}
