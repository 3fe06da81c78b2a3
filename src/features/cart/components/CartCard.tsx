/*
 * Draws one row of the bag or the wishlist: image, price, gift and coupon notes, and the controls
 * for quantity, moving and removing. The host passes the line and the callbacks, while `figuresOf`
 * derives the amounts and flags from those props and the store's totals, price rules and launch
 * data. Before a quantity change or a move, the card puts its line into the store as the selected
 * product and then calls the host, which can read it from there. A line whose product is gone gets
 * a reduced card with the same delete corner.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { push } from '#/core/navigation';
import { type RootState, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { displayDroppingSoon, roundOff } from '#/core/utils/prices';
import { navigationRoutes } from '#/core/vocabulary';
import { codeToShow } from '#/features/coupons/couponRules';
import { IconButton, PriceView, SvgIcon, Text, TextButton, Tooltip, Touchable } from '#/ui';
import { useProductOffer } from '#/ui/molecules/ProductCard/useProductOffer';
import { setSelectedProduct } from '../cartSlice';
import { priceLine, selectCartTotals, selectPriceRules } from '../prices';
import type { CartLine, CartProduct } from '../types';
import { CartCardImage } from './CartCardImage';
import { CartCardStyles } from './CartCardStyles';

/**
 * `moveTo` names the destination, not the place: "wishlist" means that the card stands in the bag,
 * and bag-only parts such as quantity, gift and coupon depend on it.
 */
export type CartCardProps = {
  /** "wishlist" on a bag line, "cart" on a wishlist entry. */
  moveTo: 'wishlist' | 'cart';
  productDetails: Partial<CartProduct> & { id?: number | string; isQuickComProduct?: boolean };
  /**
   * The variant id may be null, as for a wishlist entry without a chosen size; lookups by variant
   * then find no coupon share and no gift.
   */
  cartItem: Pick<CartLine, 'product_id' | 'quantity' | 'size'> & { product_variant_id: number | null };
  onDelete: () => void;
  /** Starts the move, after `selectedProduct` is set. The host deletes the source once the move has succeeded. */
  onPressAddToCart: () => void;
  /**
   * Called once the line is the selected product, so the host can open its quantity sheet straight
   * away.
   */
  onPressShowQuantity?: () => void;
  /** A change of this line is running. */
  isLoading?: boolean;
  /**
   * Out of stock alone does not block the card: with `unitsLeft` above 0 the quantity stays open
   * to change and a hint asks for fewer.
   */
  isOutOfStock?: boolean;
  /** Of an out-of-stock line: a smaller quantity can still be bought. */
  unitsLeft?: number;
};

/** Only primitives, so that a card re-renders when its own figures change and not with every total. */
function figuresOf(state: RootState, { moveTo, productDetails, cartItem }: CartCardProps) {
  const isBagLine = moveTo === 'wishlist';
  const totals = selectCartTotals(state);
  // `cartItem` is spread last, so its product id, variant, size and quantity win over fields of
  // the same name in `productDetails`.
  const line = { ...productDetails, ...cartItem };
  // A wishlist entry is priced as a single unit, whatever quantity it carries.
  const quantity = isBagLine ? cartItem.quantity : 1;
  // Without a gift line the left side is undefined, which is not equal to a null variant id, so no
  // card is taken for the gift by mistake.
  const isGift = isBagLine && totals.giftLine?.product_variant_id === cartItem.product_variant_id;
  const rules = selectPriceRules(state);
  const { launchingSoonSkus2: comingIds, launchingSoonOfferDetails: offer } = state.wtw;
  // The wishlist announces the launch price, as the product's page does; the bag charges it only once it holds.
  const isComing = !isBagLine && comingIds.includes(cartItem.product_id);
  // Only the launch rule is swapped for an announced wishlist entry; the other price rules stay as
  // they are. Without offer details the regular launch rule applies here too.
  const launch = isComing && offer ? { productIds: comingIds, offer } : rules.launch;
  // Gives the price of one unit; the quantity is applied below.
  const unit = priceLine(line, { ...rules, launch });
  // The coupon's share belongs to the whole line, not to one unit, which is why it is subtracted
  // after multiplying by the quantity. A wishlist entry, a null variant or a line without a
  // discount all end up as 0.
  const share = (isBagLine && totals.couponDiscountByVariant[cartItem.product_variant_id ?? '']) || 0;
  // With a unit list price of 800, a unit price of 500, quantity 2 and a coupon share of 100, the
  // card shows 900 against 1000: under a coupon the struck price starts from the selling price.
  // Without a share it shows 1000 against 1600. A gift is free once no shortfall is left; until
  // then it keeps its price. The exclusion note needs a signed-in user and a line that is already
  // reduced.
  return {
    listPrice: (share ? unit.price : unit.listPrice) * quantity,
    price: roundOff(unit.price * quantity - share),
    isFree: isGift && totals.giftShortfall <= 0,
    isStreakGift: isGift && !state.cart.xEligibility.welcome_gift_flag,
    shortfall: isGift ? totals.giftShortfall : 0,
    couponCode: share ? codeToShow(totals.appliedCouponDetails.code) : '',
    isCouponExcluded:
      isBagLine &&
      !share &&
      !!state.login.loginAccessToken &&
      (unit.isSale || unit.isMarkedDown || unit.isLaunch),
  };
}

/**
 * A press sets the flag that shows the tooltip, and the tooltip's callback clears it again. If the
 * flag stayed true, a second press would change no state and show nothing.
 */
function CouponExclusion() {
  const palette = usePalette();
  const styles = CartCardStyles(palette);
  const [isExplained, setExplained] = useState(false);
  return (
    <Tooltip
      content="Coupons can’t be used on already discounted items"
      placement="bottom"
      position="left"
      duration={2000}
      textVariant="textRegular10"
      tooltipStyle={styles.tooltip}
      autoShow={isExplained}
      callback={() => setExplained(false)}
    >
      <Touchable
        accessibilityLabel="Not eligible for coupon. Show why"
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => setExplained(true)}
        style={styles.exclusion}
      >
        <Text variant="textRegular10" style={styles.muted}>
          Not eligible for coupon
        </Text>
        <SvgIcon name="InfoSvg" width={ms(10)} height={ms(10)} primaryColor={palette.grey} />
      </Touchable>
    </Tooltip>
  );
}

/** One line of the bag, or one entry of the wishlist. */
export function CartCard(props: CartCardProps) {
  const { moveTo, productDetails, cartItem, isLoading = false, isOutOfStock = false, unitsLeft = 0 } = props;
  const palette = usePalette();
  const styles = CartCardStyles(palette);
  const store = useAppStore();
  // `figuresOf` builds a new object on each run, so the shallow comparison is needed: by
  // reference, the result would count as changed after every store update.
  const figures = useAppSelector((state) => figuresOf(state, props), shallowEqual);
  const { product_id: productId, quantity, size } = cartItem;
  const { title = '', color } = productDetails;
  const isBagLine = moveTo === 'wishlist';
  const offer = useProductOffer(productId, { displayTimer: true, showDropsIn: false });
  // An announced product that is sold out does not get the "OUT OF STOCK" cover on its image.
  const isAnnounced = useAppSelector((state) => state.wtw.launchingSoonSkus2.includes(productId));
  const isOfferOver = useAppSelector((state) => displayDroppingSoon(state.wtw.launchingSoonOfferDetails));
  // A streak gift has a fixed quantity even before it is free; another gift is fixed only once the
  // shortfall is gone.
  const isQuantityFixed = figures.isFree || figures.isStreakGift;
  // Out of stock with 2 units left is not sold out: the card then says "Only 2 left" and can still
  // be moved.
  const isSoldOut = isOutOfStock && !unitsLeft;

  // Must run before either host callback, because the bag's quantity change takes the product from
  // the store and stops when there is none. Null variant ids and sizes become undefined, and a
  // missing `id` falls back to the product id.
  function setCurrentProduct() {
    store.dispatch(
      setSelectedProduct({
        id: productDetails.id ?? productId,
        productId,
        productVariantId: cartItem.product_variant_id ?? undefined,
        productType: productDetails.shopify_product_type,
        size: size ?? undefined,
        quantity,
        sellingPrice: productDetails.selling_price,
        productTitle: title,
      }),
    );
  }
  function onPressQuantity() {
    addFirebaseEvent(eventName.cart_tap_quantity_change);
    setCurrentProduct();
    props.onPressShowQuantity?.();
  }
  // The user id is read at the time of the press, so the card needs no subscription to it. Without
  // one the login modal opens instead of the move, and the line stays the selected product.
  function onPressMoveTo() {
    setCurrentProduct();
    if (store.getState().global.userId) props.onPressAddToCart();
    else store.dispatch(setShowLoginModal({ open: true, type: 'MOVE_TO_WISHLIST' }));
  }

  // Returns a nested text, so an accented part can stand alone or inside a running sentence, as in
  // the streak gift note.
  const accent = (text: string) => (
    <Text variant="textBold10" style={styles.accent}>
      {text}
    </Text>
  );
  // A gift that is still short of its threshold can be moved; one that is already free cannot, nor
  // can a product before its launch or one that is sold out.
  const canMove = !figures.isFree && !offer.isLaunchingSoon && !isSoldOut;
  return (
    <View style={styles.card}>
      <CartCardImage
        productId={productId}
        product={productDetails}
        isBeforeLaunch={offer.isLaunchingSoon}
        isBlocked={isSoldOut && !isAnnounced}
        onPress={figures.isFree ? undefined : () => push(navigationRoutes.PDP, { productId })}
      />
      <View style={styles.details}>
        <Text variant="textLight12" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {!!(size || color) && (
          <Text variant="textLight12" style={styles.muted}>
            {[size, color].filter(Boolean).join(' | ')}
          </Text>
        )}
        {isBagLine && (
          <Touchable
            accessibilityLabel={`Quantity of ${title}: ${quantity}`}
            disabled={isSoldOut || isQuantityFixed || isLoading}
            hitSlop={8}
            onPress={onPressQuantity}
            style={styles.quantity}
          >
            <Text variant="textRegular12" style={isSoldOut && styles.muted}>{`QTY | ${quantity} `}</Text>
            {!isQuantityFixed && (
              <SvgIcon name="ArrowDownSvg" width={15} height={15} primaryColor={palette.primaryText} />
            )}
          </Touchable>
        )}
        {isOutOfStock && !isSoldOut && accent(`Only ${unitsLeft} left. Please choose fewer`)}
        {figures.isStreakGift && figures.shortfall > 0 && (
          <Text variant="textRegular10">
            Get this for {accent('free')} by shopping for {accent(`₹${figures.shortfall}`)} more
          </Text>
        )}
        {!!figures.couponCode && accent(`${figures.couponCode} applied`)}
        {figures.isCouponExcluded && !figures.isFree && <CouponExclusion />}
        <View style={styles.bottom}>
          {offer.isLaunchingSoon && isOfferOver && accent('Dropping Soon')}
          {canMove && (
            <TextButton
              variant="text"
              uppercase
              title={isBagLine ? 'Move to wishlist' : 'MOVE TO BAG'}
              titleVariant="textMedium10"
              disabled={isLoading}
              hitSlop={{ top: 10, bottom: 20 }}
              onPress={onPressMoveTo}
            />
          )}
          <PriceView
            productPrice={roundOff(figures.listPrice)}
            discountedPrice={figures.price}
            showFreePrice={figures.isFree}
            textVariant="textLight12"
            discountTextVariant="h5"
            containerStyle={styles.price}
          />
        </View>
      </View>
      <CardDelete title={title} isLoading={isLoading} onDelete={props.onDelete} />
    </View>
  );
}

type DeleteProps = Pick<CartCardProps, 'isLoading' | 'onDelete'>;

/**
 * The spinner takes the button's place while a change runs, so a second removal cannot be started
 * from here in the meantime.
 */
function CardDelete({ title, isLoading, onDelete }: DeleteProps & { title: string }) {
  const palette = usePalette();
  return (
    <View style={CartCardStyles(palette).delete}>
      {isLoading ? (
        <ActivityIndicator accessibilityLabel={`Updating ${title}`} color={palette.primaryText} />
      ) : (
        <IconButton
          accessibilityLabel={`Remove ${title}`}
          svgIconProps={{ name: 'DeleteSvg', primaryColor: palette.primaryText }}
          hitSlop={14}
          onPress={onDelete}
        />
      )}
    </View>
  );
}

/** Stands for a line or wishlist entry whose product has left the catalogue. */
export function GoneCard(props: DeleteProps) {
  // Uses the same card style and an empty block of the image's size, so the row lines up with its
  // neighbours; no press leads to a product page.
  const styles = CartCardStyles(usePalette());
  return (
    <View style={styles.card}>
      <View style={styles.noImage} />
      <View style={styles.details}>
        <Text variant="textRegular12" style={styles.title}>
          This style is no longer available
        </Text>
        <Text variant="textLight12" style={styles.muted}>
          You can remove it.
        </Text>
      </View>
      <CardDelete title="the unavailable style" {...props} />
    </View>
  );
}
