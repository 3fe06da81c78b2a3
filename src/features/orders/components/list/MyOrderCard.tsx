/*
 * Draws one line of an online order and opens its details. The card requests nothing: it builds a
 * key from its row and reads the status that the list around it has asked for, with a placeholder
 * until that entry exists and has finished loading. Pressing the card, the picture or the chevron
 * ends in the same openDetails.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { isInFront, push } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { convertDateToMonthDDYYYY } from '#/core/utils/dates';
import { toTitleCase } from '#/core/utils/text';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { IconButton, LinkableText, Text, Touchable } from '#/ui';
import { statusKey } from '../../orderDetailsSlice';
import { isQuickOrder, riderOf, statusLabelOf, statusQueryOf } from '../../orderLines';
import type { OrderLineRow } from '../../orderTypes';
import { OrderPicture } from '../OrderPicture';
import { StatusShimmer } from '../OrderShimmers';
import { linePicture, OrderStyles } from '../OrderStyles';
import { RiderContactCard } from '../RiderContactCard';

type Props = { row: OrderLineRow; isFirstCard: boolean };

/** One order line. The first line of an order also carries the order's number and date. */
export const MyOrderCard = memo(function MyOrderCard({ row, isFirstCard }: Props) {
  const styles = OrderStyles(usePalette());
  // The key has to come from the same statusQueryOf that the list uses for its request; with
  // another query the entry would not be found and the placeholder would stay. Selecting a single
  // entry also means that other lines' statuses do not redraw this card.
  const entry = useAppSelector((state) => state.orderDetails.orderStatuses[statusKey(statusQueryOf(row))]);
  const line = row.line_items;
  const isQuickProduct = isQuickOrder(row);
  // Before the entry exists, the status passed here is undefined, and the rider card is drawn only
  // if riderOf returns something.
  const rider = riderOf(entry?.status, isQuickProduct);

  const openDetails = () => {
    // A double tap would push the screen twice.
    if (!isInFront(navigationRoutes.Orders, {})) return;
    // The route takes the order id as a string, so the number is converted here. The line item id
    // goes along because an order can have several lines and the details concern one of them.
    push(navigationRoutes.OrderDetails, {
      orderId: String(row.id),
      orderNumber: row.order_number,
      lineItemId: line.id,
      productId: line.product_id,
      productSku: line.sku,
      isQuickProduct,
    });
  };

  // row.index is the position within the order, while isFirstCard refers to the whole list. For an
  // order of two lines followed by an order of one, the indexes are 0, 1, 0: the first and third
  // cards carry a header, and the third alone has a separator. The picture is hidden from screen
  // readers because the labelled chevron does the same.
  return (
    <View>
      {row.index === 0 && !isFirstCard && <View style={styles.separator} />}
      {row.index === 0 && (
        <View style={styles.cardHeader}>
          <Text variant="textRegular12">{`Order Number: ${row.order_number}`}</Text>
          <Text variant="textRegular12">
            {`Order Date: ${toTitleCase(convertDateToMonthDDYYYY(row.created_at))}`}
          </Text>
        </View>
      )}
      <Touchable
        holdsButtons
        onPress={() => {
          // Logged before openDetails runs its check, so a press on the card counts even when no
          // screen is pushed. The picture and the chevron call openDetails directly.
          addFirebaseEvent(eventName.tap_order_details);
          openDetails();
        }}
        style={styles.line}
      >
        <Touchable aria-hidden tabIndex={-1} onPress={openDetails}>
          <OrderPicture productId={line.product_id} showQCLogo={isQuickProduct} {...linePicture} />
        </Touchable>
        <View style={styles.status}>
          {!entry || entry.loading ? (
            <StatusShimmer />
          ) : (
            <>
              <Text variant="textBold12">
                {toTitleCase(statusLabelOf(entry.status)) ?? 'Status not available'}
              </Text>
              <LinkableText
                variant="textLight12"
                text={entry.status?.order_long_status}
                showOnlyInternalLinks
              />
            </>
          )}
          {rider && <RiderContactCard riderDetails={rider} />}
        </View>
        <IconButton
          accessibilityLabel={`Details of ${line.name}, order ${row.order_number}`}
          svgIconProps={{ name: svgIconsName.ChevronRightSvg }}
          onPress={openDetails}
        />
      </Touchable>
    </View>
  );
});
