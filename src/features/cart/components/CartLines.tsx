import { memo, useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { QuantityModal } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { addToBag, deleteLine, moveToWishlist } from '../bagChanges';
import { addCartItem } from '../cartSlice';
import { hasPrice } from '../lines';
import { selectCartTotals } from '../prices';
import type { CartLine } from '../types';
import { CartCard, GoneCard } from './CartCard';
import { CartItemShimmers } from './CartShimmers';

type LineProps = {
  line: CartLine;
  /** Its quantity is being changed. */
  isChanging: boolean;
  onPressShowQuantity: (line: CartLine) => void;
};

const Line = memo(function Line({ line, isChanging, onPressShowQuantity }: LineProps) {
  const store = useAppStore();
  const [isMoving, setMoving] = useState(false);
  const isDeleting = useAppSelector((state) => !!state.cart.isDeleteLoading[line.product_variant_id]);
  const onDelete = () => deleteLine(store, line);

  async function move() {
    setMoving(true);
    await moveToWishlist(store, line);
    setMoving(false);
  }

  if (line.isGone) return <GoneCard isLoading={isDeleting} onDelete={onDelete} />;
  if (!hasPrice(line)) return <CartItemShimmers />;
  return (
    <CartCard
      moveTo="wishlist"
      productDetails={line}
      cartItem={line}
      isOutOfStock={line.isOutOfStock}
      isLoading={isDeleting || isMoving || isChanging}
      onDelete={onDelete}
      onPressAddToCart={move}
      onPressShowQuantity={() => onPressShowQuantity(line)}
    />
  );
});

/** Only one unit of a gift is free, so an unlocked gift line with more is set back to one. */
function useGiftQuantityGuard() {
  const store = useAppStore();
  const isInFront = useInFront();
  const line = useAppSelector((state) => {
    const { giftLine, giftShortfall } = selectCartTotals(state);
    return giftLine && giftLine.quantity > 1 && giftShortfall <= 0 ? giftLine : undefined;
  });
  const { product_id, product_variant_id, size = null } = line ?? {};
  useEffect(() => {
    if (!isInFront || !product_id || !product_variant_id) return;
    const params = { product_id, product_variant_id, quantity: 1, size, type: 'cart' } as const;
    store.dispatch(addCartItem({ method: 'PUT', params, jwtToken: store.getState().login.loginAccessToken }));
  }, [store, isInFront, product_id, product_variant_id, size]);
}

/** The screen renders `sheet` outside its scroller, because a sheet fills its parent. */
export function useQuantitySheet() {
  const store = useAppStore();
  const [sheetLine, setSheetLine] = useState<CartLine>();
  const [changingIds, setChangingIds] = useState<number[]>([]);

  async function changeQuantity(quantity: number) {
    const product = store.getState().cart.selectedProduct;
    if (!sheetLine || !product || quantity === sheetLine.quantity) return;
    const { product_variant_id: variant_id, size } = sheetLine;
    setChangingIds((ids) => [...ids, variant_id]);
    await addToBag(store, product, { variant_id, size }, quantity);
    setChangingIds((ids) => ids.filter((id) => id !== variant_id));
  }

  const sheet = (
    <QuantityModal
      showModal={!!sheetLine}
      defaultValue={sheetLine?.quantity}
      callback={changeQuantity}
      closeModal={() => setSheetLine(undefined)}
    />
  );
  return { sheet, changingIds, open: setSheetLine };
}

type CartLinesProps = Pick<LineProps, 'onPressShowQuantity'> & { changingIds: number[] };

/** The bag's lines, except the gift wrap. */
export function CartLines({ changingIds, onPressShowQuantity }: CartLinesProps) {
  const lines = useAppSelector((state) => state.cart.cartProductList);
  const giftWrapId = useAppSelector(
    ({ cart: { giftWrapData } }) => giftWrapData.eligible && giftWrapData.data?.productId,
  );
  useGiftQuantityGuard();
  return lines
    .filter((line) => line.product_id !== giftWrapId || line.isGone)
    .map((line) => (
      <Line
        key={line.product_variant_id}
        line={line}
        isChanging={changingIds.includes(line.product_variant_id)}
        onPressShowQuantity={onPressShowQuantity}
      />
    ));
}
