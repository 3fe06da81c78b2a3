import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { LookStyles, ShopTheLookHeight, ShopTheLookWidth } from './LookStyles';

type LookCardsProps = {
  products: readonly ProductSummary[];
  /** Whether the product is in the photo itself, rather than a suggested match. */
  isExact: (product: ProductSummary) => boolean;
  /** Source for analytics events. */
  place: 'modal' | 'widget';
  onAdd: (product: ProductSummary) => void;
};

const card = { height: ShopTheLookHeight, width: ShopTheLookWidth };

/** Row of shop-the-look products, each with an add-to-bag button. */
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
      // The product page fetches missing sizes itself.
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
