import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Image, Shimmer, Text } from '#/ui';
import { QueltoXRedeemStyles, tileSize } from './QueltoXRedeemStyles';

/** A centred row that scrolls when an order has more tiles than fit. */
export function TileRow({ children }: { children: ReactNode }) {
  const styles = QueltoXRedeemStyles(usePalette());
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.tiles}
      contentContainerStyle={styles.tileRow}
    >
      {children}
    </ScrollView>
  );
}

type OrderTileProps = { productId: number; isReturned?: boolean; children: ReactNode };

/** One item of an order, with `children` as its caption. The caller fetches the product. */
export function OrderTile({ productId, isReturned, children }: OrderTileProps) {
  const styles = QueltoXRedeemStyles(usePalette());
  const product = useAppSelector((state) => state.cart.cartProductDetails[productId]);
  return (
    <View style={styles.tile}>
      <View style={styles.image}>
        {product && (
          <Image
            uri={product.preview_image}
            accessibilityLabel={product.title}
            {...tileSize}
            resizeMode="cover"
            isProduct
          />
        )}
        {isReturned && (
          <View style={styles.returned}>
            <Text variant="textBold10" style={styles.white}>
              RETURNED
            </Text>
          </View>
        )}
      </View>
      <View style={styles.caption}>{children}</View>
    </View>
  );
}

export function QueltoXRedeemShimmer() {
  const styles = QueltoXRedeemStyles(usePalette());
  return (
    <TileRow>
      {[1, 2, 3].map((tile) => (
        <View key={tile} style={styles.tile}>
          <Shimmer {...tileSize} />
          <View style={styles.caption}>
            <Shimmer width={s(12)} height={vs(14)} />
            <Shimmer width={s(44)} height={vs(14)} />
          </View>
        </View>
      ))}
    </TileRow>
  );
}
