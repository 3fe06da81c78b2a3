/*
 * Lists the bag's lines and connects each card to the changes it can trigger. Rows come from the
 * cart in the store, and each row holds its own busy state while a move or quantity change runs.
 * For a new quantity, the card first stores its product, then the shared sheet opens and calls
 * back into the row that opened it.
 */
import { memo, type RefObject, useCallback, useMemo, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { useShieldedRemoval } from '#/ui/hooks/TapShield';
import { FeedRows } from '#/ui/organisms/Feed/FeedRows';
import { addToBag, deleteLine, moveToWishlist } from '../bagChanges';
import { hasPrice } from '../lines';
import type { CartLine } from '../types';
import { CartCard, GoneCard } from './CartCard';
import { cardHeight } from './CartCardStyles';
import { CartItemShimmers } from './CartShimmers';
import type { QuantitySheetHandle } from './QuantitySheet';

type LineProps = {
  line: CartLine;
  quantitySheet: RefObject<QuantitySheetHandle | null>;
};

/**
 * Memoised, so a row is skipped when the list renders again with the same line object and sheet
 * ref.
 */
const Line = memo(function Line({ line, quantitySheet }: LineProps) {
  const store = useAppStore();
  const [isChanging, setChanging] = useState(false);
  // Deletion is tracked in the store per variant, unlike `isChanging`, which lives in this row.
  const isDeleting = useAppSelector((state) => !!state.cart.isDeleteLoading[line.product_variant_id]);
  const onDelete = () => deleteLine(store, line);

  async function move() {
    setChanging(true);
    await moveToWishlist(store, line);
    setChanging(false);
  }

  // Called by the sheet with the picked quantity. The variant and size come from the line, so only
  // the amount changes; picking the current quantity sends nothing.
  async function changeQuantity(quantity: number) {
    const product = store.getState().cart.selectedProduct;
    if (!product || quantity === line.quantity) return;
    setChanging(true);
    await addToBag(store, product, { variant_id: line.product_variant_id, size: line.size }, quantity);
    setChanging(false);
  }

  // Checked before the price: a gone line without a price would otherwise shimmer and offer no way
  // to remove it.
  if (line.isGone) return <GoneCard isLoading={isDeleting} onDelete={onDelete} />;
  if (!hasPrice(line)) return <CartItemShimmers />;
  return (
    <CartCard
      moveTo="wishlist"
      productDetails={line}
      cartItem={line}
      isOutOfStock={line.isOutOfStock}
      unitsLeft={line.unitsLeft}
      isLoading={isDeleting || isChanging}
      onDelete={onDelete}
      onPressAddToCart={move}
      onPressShowQuantity={() => quantitySheet.current?.open(line.quantity, changeQuantity)}
    />
  );
});

/** The bag's lines, except the gift wrap. Only those near the viewport of the enclosing `Feed` are mounted. */
export function CartLines({ quantitySheet }: Pick<LineProps, 'quantitySheet'>) {
  const lines = useAppSelector((state) => state.cart.cartProductList);
  // False when the wrap is not eligible; no product id equals that, so no line is filtered out.
  const giftWrapId = useAppSelector(
    ({ cart: { giftWrapData } }) => giftWrapData.eligible && giftWrapData.data?.productId,
  );
  // A gift wrap that is gone stays listed, so that it can be removed. Keys use the variant, so two
  // sizes of one product are separate rows.
  const rows = useMemo(
    () =>
      lines
        .filter((line) => line.product_id !== giftWrapId || line.isGone)
        .map((line) => ({ key: String(line.product_variant_id), line })),
    [lines, giftWrapId],
  );
  useShieldedRemoval(rows.length);
  const renderRow = useCallback(
    ({ line }: { line: CartLine }) => <Line line={line} quantitySheet={quantitySheet} />,
    [quantitySheet],
  );
  return <FeedRows rows={rows} renderRow={renderRow} estimatedHeight={cardHeight} />;
}
