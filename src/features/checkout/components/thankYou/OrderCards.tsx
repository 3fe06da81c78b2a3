/*
 * Draws the cards of the page shown after an order: one for a confirmed order, one for products
 * that ran out, and a notice for a cancelled order. Both cards show their products through
 * `Thumbnails`, which looks up each id in the same `images` map. Nothing is fetched here; orders
 * and images come in as props.
 */
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { getTimeFromDate } from '#/core/utils/dates';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Image, Text, Touchable } from '#/ui';
import type { ConfirmedOrder } from './confirmedOrders';
import { thankYouPageStyles, thumbnailSide } from './ThankYouStyles';

/** Image URLs by product id. */
export type ProductImages = Record<number, string | undefined>;

/**
 * Without an image the box is still drawn, so the row keeps one place per product while URLs are
 * missing.
 */
function TypProductCard({ data, isOutOfStock }: { data?: string; isOutOfStock?: boolean }) {
  const styles = thankYouPageStyles(usePalette());
  return (
    <View style={styles.thumbnail}>
      {!!data && (
        <Image uri={data} width={thumbnailSide} height={thumbnailSide} resizeMode="cover" isProduct />
      )}
      {isOutOfStock && (
        <View style={styles.soldOut}>
          <Text variant="textRegular10" style={styles.onDark}>
            Out of stock
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * `isOutOfStock` applies to the whole row, not to single products.
 */
type ThumbnailsProps = { productIds: number[]; images: ProductImages; isOutOfStock?: boolean };

function Thumbnails({ productIds, images, isOutOfStock }: ThumbnailsProps) {
  const styles = thankYouPageStyles(usePalette());
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.thumbnails}>
      {productIds.map((id, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two sizes of one product share an id, and the row never changes
        <TypProductCard key={index} data={images[id]} isOutOfStock={isOutOfStock} />
      ))}
    </ScrollView>
  );
}

type OrderCardProps = { order: ConfirmedOrder; images: ProductImages; onKnowMore: () => void };

/**
 * The wording depends on the order's type and on the kind of estimate. A quick order with the
 * number 25 reads "Arriving in 25 Mins". A quick order with a date text reads "Order is confirmed"
 * and "Get it delivered by" a time. Other types read "Get it before" and the estimate as it
 * stands.
 */
export function OrderCard({
  order: { type, orderId, productIds, estimate },
  images,
  onKnowMore,
}: OrderCardProps) {
  const styles = thankYouPageStyles(usePalette());
  const isQuick = type === 'quick_com';
  // Tests the type and not the value, so an estimate of 0 still counts as minutes; the title then
  // shows 60 in its place.
  const isInMinutes = isQuick && typeof estimate === 'number';
  // Unused when the estimate is in minutes, as that case has its own line. An empty arrival leaves
  // the line out.
  const arrival = isQuick ? getTimeFromDate(String(estimate)) : estimate;
  return (
    <View style={styles.card}>
      <View style={styles.titleRow}>
        <Text variant="textBold16" accessibilityRole="header">
          {isInMinutes ? 'Arriving in ' : 'Order is '}
          <Text variant="textBold16" style={styles.highlight}>
            {isInMinutes ? `${estimate || 60} Mins` : 'confirmed'}
          </Text>
        </Text>
        {isQuick && (
          <Touchable accessibilityLabel="Know More" onPress={onKnowMore} style={styles.knowMore}>
            <Text variant="textRegular12" style={styles.link}>
              Know More
            </Text>
          </Touchable>
        )}
      </View>
      {isInMinutes && <Text variant="textRegular14">Tracking link will be shared in 10 mins</Text>}
      {!isInMinutes && !!arrival && (
        <Text variant="textRegular14">
          {isQuick ? 'Get it delivered by ' : 'Get it before '}
          <Text variant="textSemiBold14" style={styles.arrival}>
            {arrival}
          </Text>
        </Text>
      )}
      <Text variant="textRegular12" style={styles.items}>{`Items in Order ${orderId}`}</Text>
      <Thumbnails productIds={productIds} images={images} />
    </View>
  );
}

/**
 * Merges several orders into one card. Every order passed in is named, even one whose
 * `outOfStockIds` is empty, so the caller chooses which belong here. Orders 7 and 8 give "Items in
 * Order 7, 8", followed by the missing products of 7 and then those of 8.
 */
export function RefundCard({ orders, images }: { orders: ConfirmedOrder[]; images: ProductImages }) {
  const styles = thankYouPageStyles(usePalette());
  return (
    <View style={[styles.card, styles.cream]}>
      <Text variant="textBold16" accessibilityRole="header" style={styles.onLight}>
        {'Products '}
        <Text variant="textBold16" style={styles.highlight}>
          Out of Stock
        </Text>
      </Text>
      <Text variant="textRegular14" style={styles.onLight}>
        Refund initiated. It'll reflect within 3-4 business days.
      </Text>
      <Text variant="textRegular12" style={[styles.items, styles.onLight]}>
        {`Items in Order ${orders.map((order) => order.orderId).join(', ')}`}
      </Text>
      <Thumbnails productIds={orders.flatMap((order) => order.outOfStockIds)} images={images} isOutOfStock />
    </View>
  );
}

/**
 * Takes no order, so it suits only a page where nothing of the purchase is left to show.
 */
export function OrderCancelled() {
  const styles = thankYouPageStyles(usePalette());
  return (
    <View style={styles.cancelled}>
      <SvgIcon name={svgIconsName.OutOfStock} width={150} height={150} />
      <Text variant="textBold18" uppercase accessibilityRole="header">
        Order cancelled
      </Text>
      <Text variant="textRegular14">We apologize for the inconvenience caused</Text>
    </View>
  );
}
