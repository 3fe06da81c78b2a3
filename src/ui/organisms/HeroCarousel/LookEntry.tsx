/*
 * Reads the pieces that belong to one product from the store and offers them through a card and an
 * icon button, which share the `open` handler. Whether the card shows is local state: an effect
 * sets it, the card reports changes to it, and opening clears it. Without pieces nothing renders.
 */
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import type { ProductId } from '#/features/product/types';
import { IconButton } from '#/ui/atoms/IconButton/IconButton';
import { ShopTheLookPreview } from '#/ui/atoms/ShopTheLookPreview/ShopTheLookPreview';
import { HeroCarouselStyles } from './HeroCarouselStyles';

const title = 'IN THIS STYLE';

/** "Shop the look" entry over the product images: an auto-hiding preview card and a permanent icon. */
export function LookEntry({ productId, onOpen }: { productId: ProductId; onOpen?: () => void }) {
  const palette = usePalette();
  const styles = HeroCarouselStyles(palette);
  const pieces = useAppSelector((state) => state.pdp.shopTheLookData[productId]?.shop_the_look);
  // Only the icon waits for the product details; the card needs just the pieces.
  const isLoaded = useAppSelector((state) => state.pdp.productDetailsList[productId]?.status === 'success');
  const hasPieces = !!pieces?.length;
  // Pieces with neither a preview nor a first image are dropped, so this can be shorter than
  // `pieces`.
  const images = useMemo(
    () => (pieces ?? []).map((piece) => piece.preview_image || piece.images?.[0]).filter((url) => !!url),
    [pieces],
  );

  const [isPreviewShown, setPreviewShown] = useState(false);
  // Depends on the boolean, not on `pieces`, so new data that still has pieces does not reopen a
  // closed card.
  useEffect(() => setPreviewShown(hasPieces), [hasPieces]);
  if (!hasPieces) return null;

  const open = () => {
    setPreviewShown(false);
    onOpen?.();
  };
  return (
    <>
      <View pointerEvents="box-none" style={styles.lookPreview}>
        <ShopTheLookPreview
          title={title}
          images={images}
          visible={isPreviewShown}
          onVisibleChange={setPreviewShown}
          onPress={open}
        />
      </View>
      {isLoaded && (
        <IconButton
          accessibilityLabel="Shop the look"
          svgIconProps={{
            name: svgIconsName.ShopTheLookSvg,
            primaryColor: palette.black,
            height: vs(27),
            width: s(35),
          }}
          containerStyle={styles.look}
          onPress={open}
        />
      )}
    </>
  );
}
