import { memo, useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getRouteParams } from '#/core/navigation';
import { type RootState, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { CartFooter } from '#/features/checkout/components/CartFooter';
import { CartCouponCard } from '#/features/coupons/components/CartCouponCard';
import { CouponSuccessToast } from '#/features/coupons/components/CouponSuccessToast';
import { GiftCardRedeemSuccessToast } from '#/features/giftCards/components/GiftCardRedeemSuccessToast';
import type { SizeVariant } from '#/features/product/types';
import { ErrorScreen, errorScreenTypes, Feed, type FeedHandle, Text } from '#/ui';
import { shieldTaps } from '#/ui/hooks/TapShield';
import { addToBag, canBeGift } from '../bagChanges';
import { AddOns } from '../components/AddOns';
import { BagSizeSheet } from '../components/BagSizeSheet';
import { CartCoinsCard } from '../components/CartCoinsCard';
import { CartHeader } from '../components/CartHeader';
import { CartLines } from '../components/CartLines';
import { CartShimmers } from '../components/CartShimmers';
import { CartWalletCard } from '../components/CartWalletCard';
import { cartStyles } from '../components/cartStyles';
import { DetailPriceView } from '../components/DetailPriceView';
import { FreeGift } from '../components/FreeGift';
import { GiftWrap } from '../components/GiftWrap';
import { JoinClub, NewMemberToast } from '../components/JoinClub';
import { LuckySize, selectHasLuckySizes } from '../components/LuckySize';
import { QuantitySheet, type QuantitySheetHandle } from '../components/QuantitySheet';
import { RecommendationChips, Recommendations } from '../components/Recommendations';
import { StockNotice } from '../components/StockNotice';
import { isGiftWrap, selectHasGoods } from '../lines';
import type { SelectedProduct } from '../types';
import { useFetchCart } from '../useFetchCart';
import { useSeenBag } from '../useSeenBag';

/** The widgets that open the size sheet, with the event of an add from each. */
const sourceEvents = {
  ymal: eventName.cart_ymal_add_to_cart,
  addOns: eventName.cart_complete_your_look_add_to_cart,
  luckySize: eventName.cart_lucky_size_add_to_cart,
  freeGift: undefined,
};
type Asked = { source?: keyof typeof sourceEvents; product: SelectedProduct | null };

function selectGiftWrapPrice(state: RootState) {
  const line = state.cart.cartProductList.find((each) => isGiftWrap(state, each.product_id));
  return line ? (line.selling_price ?? 0) * line.quantity : 0;
}

/** It is there only while the bag shows its lines. */
function BagFooter() {
  useSeenBag();
  return <CartFooter />;
}

/** Memoised, because `Cart` re-renders on losing focus, in the same frame that opens the next screen. */
const CartWidgets = memo(function CartWidgets() {
  const styles = cartStyles(usePalette());
  const store = useAppStore();
  const hasLuckySizes = useAppSelector(selectHasLuckySizes);
  const giftWrapPrice = useAppSelector(selectGiftWrapPrice);
  const [asked, setAsked] = useState<Asked>({ product: null });
  const askForSize = useCallback(
    (source: Asked['source']) => setAsked({ source, product: store.getState().cart.selectedProduct }),
    [store],
  );
  const hasGoods = useAppSelector(selectHasGoods);
  const quantitySheet = useRef<QuantitySheetHandle>(null);
  const feed = useRef<FeedHandle>(null);

  async function add(product: SelectedProduct, variant: SizeVariant) {
    if (asked.source === 'freeGift' && !canBeGift(store, variant, 'It is free if you set its quantity to 1.'))
      return;
    if (!(await addToBag(store, product, variant))) return;
    const event = asked.source && sourceEvents[asked.source];
    if (event) addFirebaseEvent(event);
    // Not under the finger of a double tap.
    setTimeout(() => {
      shieldTaps();
      feed.current?.scrollToOffset({ offset: 0 });
    }, 500);
  }

  /** In display order. Kept, so that opening a sheet or pinning another row does not re-render the bag. */
  const entries = useMemo(
    () =>
      Object.entries({
        freeGift: <FreeGift openSizeSheet={() => askForSize('freeGift')} />,
        joinX: <JoinClub />,
        CartCard: <CartLines quantitySheet={quantitySheet} />,
        Coupon: (
          <>
            <CartCouponCard />
            <CartWalletCard />
            <CartCoinsCard />
          </>
        ),
        LuckySize: <LuckySize onPressAddToCart={() => askForSize('luckySize')} />,
        AddOns: <AddOns onPressAddToCart={() => askForSize('addOns')} />,
        GiftWrap: <GiftWrap />,
        Price: <DetailPriceView giftWrapPrice={giftWrapPrice} />,
        YouMayAlsoLikeHeader: (
          <Text variant="h2" uppercase accessibilityRole="header" style={styles.heading}>
            You may also like
          </Text>
        ),
        YouMayAlsoLikeChips: <RecommendationChips />,
        YouMayAlsoLike: <Recommendations onPressAddToCart={() => askForSize('ymal')} />,
      }),
    [giftWrapPrice, styles, askForSize],
  );
  const pinned = entries.findIndex(
    ([name]) => name === (hasLuckySizes ? 'YouMayAlsoLikeChips' : 'YouMayAlsoLikeHeader'),
  );

  return (
    <>
      <Feed ref={feed} stickyHeaderIndices={[pinned]}>
        {entries.map(([name, widget], index) => (
          // A widget's tooltip lies over the widgets below it.
          <View key={name} style={index === pinned ? styles.pinned : { zIndex: Math.max(pinned - index, 0) }}>
            {widget}
          </View>
        ))}
      </Feed>
      <StockNotice />
      {hasGoods && <BagFooter />}
      <QuantitySheet ref={quantitySheet} />
      <BagSizeSheet product={asked.product} close={() => setAsked({ product: null })} onPick={add} />
    </>
  );
});

export function Cart() {
  const styles = cartStyles(usePalette());
  const { params } = getRouteParams<'CartScreen'>();
  const { isLoading, lacksPrice, fetchCart } = useFetchCart(params?.fromDeepLinking);
  const hasFailed = useAppSelector((state) => state.cart.hasBagFailed);
  const hasGoods = useAppSelector(selectHasGoods);
  const hasGift = useAppSelector(
    ({ cart: { xEligibility: club } }) => club.is_eligible && club.is_active && club.gift_eligibility,
  );

  function body() {
    if (hasFailed && (isLoading || lacksPrice)) {
      return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={fetchCart} />;
    }
    if (isLoading) return <CartShimmers />;
    return hasGoods || hasGift ? <CartWidgets /> : <ErrorScreen type="EMPTY_BAG" />;
  }

  return (
    <View style={styles.screen}>
      <CartHeader fromBottomNav={params?.fromBottomNav} />
      {body()}
      <CouponSuccessToast />
      <GiftCardRedeemSuccessToast />
      <NewMemberToast />
    </View>
  );
}
