/*
 * Turns a product record into the props of a `ProductCard`. `getProductCardData` first levels the
 * two kinds of record, then the tile adds its size, gap and selection state. The press handlers
 * are shared by the whole list, so each tile closes over its own record when it calls them.
 * Memoisation compares props by reference, so the caller has to pass stable objects and functions.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { ProductCard, type ProductCardProps } from '#/ui/molecules/ProductCard/ProductCard';
import { getProductCardData, type ListedProduct } from './cardData';
import { fullTile, ProductListStyles } from './ProductListStyles';

/** Props that the list forwards unchanged to every card. */
export type CardLook = Pick<
  ProductCardProps,
  | 'showDetails'
  | 'showPrice'
  | 'showWishlistIcon'
  | 'showAddToCartIcon'
  | 'showColors'
  | 'showCheckbox'
  | 'showLock'
  | 'ignoreOffers'
  | 'showCarousel'
  | 'displayTimer'
  | 'showDropsIn'
  | 'wtwEvents'
>;

type ProductTileProps = {
  record: ListedProduct;
  /**
   * Has to stay the same object between renders; a fresh literal with equal values would rerender
   * the tile.
   */
  look: CardLook;
  height: number;
  width: number;
  /**
   * When true, the card takes `fullTile` and the `height` and `width` props are ignored.
   */
  isFullWidth: boolean;
  hasGap: boolean;
  badgeLabel?: string;
  isSelected: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onPress: (record: ListedProduct, badgeLabel?: string) => void;
  onPressIcon: (record: ListedProduct) => void;
  onWishlist: (isListed: boolean) => void;
};

/** One card of a product list; memoised so that list updates do not rerender unchanged cards. */
export const ProductTile = memo(function ProductTile({
  record,
  look,
  height,
  width,
  isFullWidth,
  hasGap,
  badgeLabel,
  isSelected,
  containerStyle,
  onPress,
  onPressIcon,
  onWishlist,
}: ProductTileProps) {
  const styles = ProductListStyles(usePalette());
  // An image search match yields only id, title, image and discount price, so the card's other
  // product props are undefined for it.
  const card = getProductCardData(record);
  return (
    <ProductCard
      {...look}
      productId={card.id}
      productTitle={card.title}
      productPrice={card.price}
      discountedPrice={card.discountPrice}
      wishlistCount={card.wishlist_count}
      colorsList={card.colors}
      isQuickComProduct={card.quick_com}
      badgeLabel={badgeLabel}
      isSelected={isSelected}
      bannerCardProps={{
        url: card.image,
        images_url: card.images,
        recyclingKey: String(card.id),
        isInViewport: true,
        onPress: () => onPress(record, badgeLabel),
        ...(isFullWidth ? fullTile : { height, width }),
      }}
      onPressIcon={() => onPressIcon(record)}
      callback={onWishlist}
      containerStyle={[hasGap && styles.gap, look.showDetails && styles.withDetails, containerStyle]}
      detailsStyle={styles.details}
    />
  );
});
