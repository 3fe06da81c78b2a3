import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { LookStyles, ShopTheLookHeight, ShopTheLookWidth } from './LookStyles';

type LookCardsProps = {
  products: readonly ProductSummary[];
  /** Whether a piece is on the very picture, not only something that goes with it. */
  isExact: (product: ProductSummary) => boolean;
  /** Where its taps are counted. */
  place: 'modal' | 'widget';
  onAdd: (product: ProductSummary) => void;
};

const card = { height: ShopTheLookHeight, width: ShopTheLookWidth };

/** Pieces of a look in a row, each with the way into the bag. */
export function LookCards({ products, isExact, place, onAdd }: LookCardsProps) {
  const styles = LookStyles(usePalette());
  return (
    <ProductList
      data={products}
      horizontal
      dimensions={card}
      showWishlistIcon={false}
      showColors={false}
      showPrice
      showAddToCartIcon
      getBadgeLabel={(product) => (isExact(product) ? 'EXACT MATCH' : undefined)}
      navEventGroup={place}
      contentContainerStyle={styles.cards}
      // The page asks for the sizes itself when it does not know them.
      skipFetchSizeOnAddToCart
      onPressAddToCart={(_, product) => {
        addFirebaseEvent(
          isExact(product) ? eventName.pdp_stl_add_to_cart : eventName.pdp_stl_piw_add_to_cart,
        );
        onAdd(product);
      }}
    />
  );
}
