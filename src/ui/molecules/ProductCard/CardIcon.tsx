import { usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui/atoms/IconButton/IconButton';
import type { ProductCardProps } from './ProductCard';
import { ProductCardStyles } from './ProductCardStyles';
import { useWishlistToggle } from './useWishlistToggle';

type CardIconProps = ProductCardProps & {
  /** The product is not on sale yet. */
  isLaunchingSoon: boolean;
};

function Heart(props: CardIconProps) {
  const styles = ProductCardStyles(usePalette());
  const { wishlistCount = 0, isLaunchingSoon, wtwEvents, callback, onPressIcon } = props;
  const { isListed, count, toggle } = useWishlistToggle(props, {
    wtwEvents,
    onToggle: isLaunchingSoon ? callback : undefined,
  });
  const showCount = isLaunchingSoon && wishlistCount > 0;
  const plain = isListed ? svgIconsName.WishListActiveSvg : svgIconsName.WishListSvg;
  const withCount = isListed ? svgIconsName.WishListActiveStatsSvg : svgIconsName.WishListStatsSvg;
  return (
    <IconButton
      accessibilityLabel={isListed ? 'Remove from wishlist' : 'Add to wishlist'}
      svgIconProps={{ name: showCount ? withCount : plain, height: ms(24), width: ms(24) }}
      showCount={showCount}
      count={count}
      counterStyle={styles.count}
      onPress={() => {
        onPressIcon?.();
        toggle();
      }}
      containerStyle={[styles.icon, showCount && styles.iconWithCount]}
    />
  );
}

/** Control at the top right of the product image: wishlist heart, add-to-bag button or checkbox. */
export function CardIcon(props: CardIconProps) {
  const palette = usePalette();
  const styles = ProductCardStyles(palette);
  const { showWishlistIcon, showAddToCartIcon, showCheckbox, isSelected = false, onPressIcon } = props;
  if (showWishlistIcon) return <Heart {...props} />;
  if (showAddToCartIcon) {
    return (
      <IconButton
        accessibilityLabel="Add to bag"
        svgIconProps={{ name: svgIconsName.AddToCartSvg, height: ms(10), width: ms(10) }}
        onPress={onPressIcon}
        containerStyle={[styles.icon, styles.addToBag]}
      />
    );
  }
  if (!showCheckbox) return null;
  return (
    <IconButton
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      accessibilityLabel={`Select ${props.productTitle ?? ''}`.trim()}
      svgIconProps={{
        name: isSelected ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg,
        // Black in both themes because product images are light.
        primaryColor: palette.black,
        height: ms(20),
        width: ms(20),
      }}
      onPress={onPressIcon}
      containerStyle={styles.icon}
    />
  );
}
