import { useRef, useState } from 'react';
import { View } from 'react-native';
import { getRouteParams } from '#/core/navigation';
import { type RootState, useAppSelector, usePalette } from '#/core/store';
import { CartFooter } from '#/features/checkout/components/CartFooter';
import { ErrorScreen, Feed, type FeedHandle, LoadFailed, Text } from '#/ui';
import { type AddSource, BagSizeSheet } from '../components/BagSizeSheet';
import { CartCoinsCard } from '../components/CartCoinsCard';
import { CartHeader } from '../components/CartHeader';
import { CartLines, useQuantitySheet } from '../components/CartLines';
import { CartShimmers } from '../components/CartShimmers';
import { CartWalletCard } from '../components/CartWalletCard';
import { cartStyles } from '../components/cartStyles';
import { DetailPriceView } from '../components/DetailPriceView';
import { FreeGift } from '../components/FreeGift';
import { JoinClub, NewMemberToast } from '../components/JoinClub';
import { RecommendationChips, Recommendations } from '../components/Recommendations';
import { StockNotice } from '../components/StockNotice';
import { useFetchCart } from '../useFetchCart';

const isGiftWrap = ({ cart: { giftWrapData } }: RootState, productId: number) =>
  giftWrapData.eligible && giftWrapData.data?.productId === productId;

const selectHasGoods = (state: RootState) =>
  state.cart.cartProductList.some((line) => !isGiftWrap(state, line.product_id));

function selectGiftWrapPrice(state: RootState) {
  const line = state.cart.cartProductList.find((each) => isGiftWrap(state, each.product_id));
  return line ? (line.selling_price ?? 0) * line.quantity : 0;
}

function CartWidgets() {
  const styles = cartStyles(usePalette());
  const giftWrapPrice = useAppSelector(selectGiftWrapPrice);
  const [addSource, setAddSource] = useState<AddSource>();
  const hasGoods = useAppSelector(selectHasGoods);
  const quantity = useQuantitySheet();
  const feed = useRef<FeedHandle>(null);

  /** In display order. */
  const widgets = {
    freeGift: <FreeGift openSizeSheet={() => setAddSource('freeGift')} />,
    joinX: <JoinClub />,
    CartCard: <CartLines changingIds={quantity.changingIds} onPressShowQuantity={quantity.open} />,
    Coupon: (
      <>
        <CartWalletCard />
        <CartCoinsCard />
      </>
    ),
    Price: <DetailPriceView giftWrapPrice={giftWrapPrice} />,
    YouMayAlsoLikeHeader: (
      <Text variant="h2" uppercase accessibilityRole="header" style={styles.heading}>
        You may also like
      </Text>
    ),
    YouMayAlsoLikeChips: <RecommendationChips />,
    YouMayAlsoLike: <Recommendations onPressAddToCart={() => setAddSource('ymal')} />,
  };
  const entries = Object.entries(widgets);
  const pinned = entries.findIndex(([name]) => name === 'YouMayAlsoLikeChips');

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
      {hasGoods && <CartFooter />}
      {quantity.sheet}
      <BagSizeSheet
        source={addSource}
        close={() => setAddSource(undefined)}
        onAdded={() => feed.current?.scrollToOffset({ offset: 0 })}
      />
    </>
  );
}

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
      return <LoadFailed message="Your bag could not be loaded." onRetry={fetchCart} />;
    }
    if (isLoading) return <CartShimmers />;
    return hasGoods || hasGift ? <CartWidgets /> : <ErrorScreen type="EMPTY_BAG" />;
  }

  return (
    <View style={styles.screen}>
      <CartHeader fromBottomNav={params?.fromBottomNav} />
      {body()}
      <NewMemberToast />
    </View>
  );
}
