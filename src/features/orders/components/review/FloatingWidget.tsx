/*
 * Shows a card that pages through the products of the last order and takes a star rating for each.
 * `FloatingWidget` decides whether the card may appear, from the stored order, its dismissal count
 * and the list of hidden products, and reports that to its parent. `Card` then runs the page timer
 * and keeps the tapped stars, and `ProductPage` draws one product. A rating is passed through the
 * store to the review sheet, which is rendered elsewhere.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import type { FloatingWidgetData } from '#/features/cart/types';
import { IconButton, Image, Pager, type PagerHandle, Text } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { setShowFloatingReviewModal } from '../../orderDetailsSlice';
import { checkToShowFloatingWidget, countDismissal } from './dismissals';
import { FloatingWidgetStyles, pageSize } from './FloatingWidgetStyles';
import { StarRating } from './StarRating';

type Product = FloatingWidgetData['products'][number];

/**
 * Milliseconds that a page stays before the card turns to the next.
 */
const turnTime = 3000;

function ProductPage({
  product,
  stars,
  onRate,
}: {
  product: Product;
  /**
   * The stars tapped on this card. A rating already in the product's review details wins over
   * them, and 0 shows when there is neither.
   */
  stars?: number;
  onRate: (stars: number) => void;
}) {
  const palette = usePalette();
  const styles = FloatingWidgetStyles(palette);
  const { product_id, product_title, review_details } = product;
  // Undefined until the product details that `Card` requests are in the store.
  const uri = useAppSelector((state) => state.cart.cartProductDetails[product_id]?.preview_image);
  // A product on the hidden list keeps its page while others are still open, but its stars no
  // longer respond.
  const isAnswered = useAppSelector((state) =>
    state.cart.hideProductsFloatingWidget.includes(Number(product_id)),
  );
  return (
    <View style={styles.page}>
      <Image uri={uri} width={s(36)} height={s(36)} resizeMode="cover" isProduct />
      <View style={styles.details}>
        <Text isTight variant="textRegular13" numberOfLines={1} style={styles.title}>
          {product_title}
        </Text>
        <StarRating
          label={`Rate ${product_title}`}
          value={review_details?.rating ?? stars ?? 0}
          color={palette.black}
          emptyColor={palette.sand}
          disabled={isAnswered}
          onChange={onRate}
        />
      </View>
    </View>
  );
}

function Card({ products, onClose }: { products: Product[]; onClose: () => void }) {
  const palette = usePalette();
  const styles = FloatingWidgetStyles(palette);
  const dispatch = useAppDispatch();
  const isSheetOpen = useAppSelector((state) => state.orderDetails.showFloatingReviewModal);
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [isHeld, setHeld] = useState(false);
  // Stars by product id, held here so that they outlast a page that the pager may unmount.
  const [ratings, setRatings] = useState<Record<number, number>>({});

  // Asks for the details that hold the preview pictures, and asks again when the order's products
  // change.
  useEffect(() => {
    dispatch(fetchCartProducts({ productIds: products.map(({ product_id }) => product_id) }));
  }, [dispatch, products]);

  const count = products.length;
  useEffect(() => {
    // The card does not turn with a single product, under the shopper's finger or behind the open
    // review sheet.
    if (count < 2 || isHeld || isSheetOpen) return;
    // The remainder wraps the last page to the first: with 3 products, index 2 gives (2 + 1) % 3 =
    // 0. Each new index runs the effect again, so a manual swipe also restarts the full wait.
    const timer = setTimeout(() => pager.current?.goTo((index + 1) % count), turnTime);
    return () => clearTimeout(timer);
  }, [count, index, isHeld, isSheetOpen]);

  // Keeps the stars for this card and also sends them to the store, where the review sheet reads
  // them as its first rating.
  const rate = (productId: number, rating: number) => {
    addFirebaseEvent(eventName.home_tap_on_product_review_widget);
    setRatings({ ...ratings, [productId]: rating });
    dispatch(setShowFloatingReviewModal({ show: true, rating, productId }));
  };

  return (
    <View style={styles.card}>
      <Text isTight variant="h5" accessibilityRole="header" style={styles.heading}>
        {stringConstants.reviewLastPurchase}
      </Text>
      <View style={styles.row}>
        <Pager
          ref={pager}
          pages={products}
          keyOf={({ product_id }) => String(product_id)}
          renderPage={(product) => (
            <ProductPage
              product={product}
              stars={ratings[product.product_id]}
              onRate={(stars) => rate(product.product_id, stars)}
            />
          )}
          {...pageSize}
          index={index}
          onIndexChange={setIndex}
          onHold={setHeld}
        />
        <IconButton
          accessibilityLabel="Hide the review card"
          svgIconProps={{
            name: svgIconsName.CrossSvg,
            width: s(24),
            height: s(24),
            primaryColor: palette.black,
          }}
          onPress={onClose}
        />
      </View>
      {count > 1 && (
        <View style={styles.dots}>
          {products.map(({ product_id }, each) => (
            <View key={product_id} style={[styles.dot, each === index && styles.currentDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

export type FloatingWidgetProps = {
  /** Called when the card appears, stays away or goes; undefined until that is decided. */
  onShownChange?: (isShown?: boolean) => void;
};

/** The card above the tab bar that asks for ratings of the last order. */
export function FloatingWidget({ onShownChange }: FloatingWidgetProps) {
  // The order and the hidden list come from the cart, so a product hidden by the review sheet
  // updates the card through the store.
  const lastOrder = useAppSelector((state) => state.cart.floatingProductsData);
  const hidden = useAppSelector((state) => state.cart.hideProductsFloatingWidget);
  /** Whether this order's dismissal count allows the card. */
  const [verdict, setVerdict] = useState<{ orderId: FloatingWidgetData['order_id']; isAllowed: boolean }>();
  const orderId = lastOrder?.order_id;

  useEffect(() => {
    if (orderId === undefined) return;
    // The order id is kept beside the answer, so a verdict on an earlier order does not count for
    // the current one.
    checkToShowFloatingWidget(orderId).then((isAllowed) => setVerdict({ orderId, isAllowed }));
  }, [orderId]);

  // Undefined means not decided yet, which differs from false. With products 5 and 7, hiding 5
  // still gives true, and hiding both gives false, as does an order with no products.
  const isShown =
    lastOrder && verdict && verdict.orderId === orderId
      ? verdict.isAllowed && lastOrder.products.some(({ product_id }) => !hidden.includes(Number(product_id)))
      : undefined;
  useEffect(() => {
    onShownChange?.(isShown);
    // Runs before each new report and on unmount, so the parent does not go on making room for a
    // card that is gone.
    return () => onShownChange?.();
  }, [isShown, onShownChange]);

  if (!lastOrder || !isShown) return null;
  const { order_id, products } = lastOrder;
  const handleCloseFloatingWidget = () => {
    shieldSecondTap();
    // Hides the card at once, without waiting for the dismissal to be counted.
    setVerdict({ orderId: order_id, isAllowed: false });
    countDismissal(order_id);
  };
  // The key gives a new order a fresh `Card`, so the page index and stars of the previous order
  // are not carried over.
  return <Card key={order_id} products={products} onClose={handleCloseFloatingWidget} />;
}
