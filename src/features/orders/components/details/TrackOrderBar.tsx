/*
 * Draws the tracking rows of an order line as a numbered vertical list. For each row, the status
 * decides how the circle looks, the state decides the wording and the exchange link, and the
 * position decides whether a connector leads on to a next step. The exchange link goes to the
 * orders list and has it loaded again.
 */
import { View } from 'react-native';
import { navigate } from '#/core/navigation';
import { useAppStore, usePalette } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { LinkableText, Text, Touchable } from '#/ui';
import { fetchOrdersListItem } from '../../ordersSlice';
import type { OrderLineStatus, TrackingRow } from '../../orderTypes';
import { TrackOrderStyles } from './OrderDetailsStyles';

type Props = { trackingStates: TrackingRow[]; exchangeDetails?: OrderLineStatus['exchange_order_details'] };

export function TrackOrderBar({ trackingStates, exchangeDetails }: Props) {
  const { dispatch, getState } = useAppStore();
  const styles = TrackOrderStyles(usePalette());

  // Navigation comes first, so the list is in view while the request runs. The token is read from
  // the store at the moment of the press, which spares this component a subscription to the login
  // state.
  const trackExchange = () => {
    navigate(navigationRoutes.Orders);
    // The list below this screen may be older than the exchange order.
    dispatch(fetchOrdersListItem({ jwtToken: getState().login.loginAccessToken }));
  };

  const renderState = ({ state, status, timestamp, text }: TrackingRow, index: number) => {
    // Lower-casing makes 'Completed' and 'COMPLETED' count alike, here and in the next test.
    const isDone = status.toLowerCase() === 'completed';
    // The state alone is not enough: a 'Delivered' row that is still pending keeps the ordinary
    // look.
    const isDelivered = isDone && state.toLowerCase() === 'delivered';
    // The last row has neither a connector nor the padding that would carry one. A single row is
    // both first and last, so it shows just its circle.
    const isLast = index === trackingStates.length - 1;
    // This state is matched exactly, with its capitals, unlike the tests above. The !! turns the
    // id into a boolean, because React Native fails on a bare number or string rendered directly
    // inside a View.
    const hasExchange = state === 'Pickup Complete' && !!exchangeDetails?.exchange_item_id;
    return (
      <View key={index} role="listitem" style={styles.step}>
        <View style={styles.rail}>
          <View style={[styles.circle, isDone && styles.doneCircle]}>
            <Text
              allowFontScaling={false}
              variant={isDone ? 'textBold10' : 'textLight10'}
              style={isDone && styles.doneNumber}
            >
              {index + 1}
            </Text>
          </View>
          {!isLast && <View style={styles.connector} />}
        </View>
        <View style={[styles.texts, !isLast && styles.textsAboveNext]}>
          <Text
            variant={isDelivered ? 'textBold14' : 'textRegular14'}
            style={isDelivered && styles.delivered}
          >
            {state}
          </Text>
          {!!timestamp && <Text variant="textLight12">{timestamp}</Text>}
          <View style={styles.statusLine}>
            <Text variant="textLight10">
              {status}
              {hasExchange && stringConstants.exchangeTrackingText}
            </Text>
            {hasExchange && (
              <Touchable hitSlop={14} onPress={trackExchange}>
                <Text variant="textLight10" style={styles.track}>
                  {stringConstants.track}
                </Text>
              </Touchable>
            )}
          </View>
          {!!text && <LinkableText variant="textBold13" text={text} removeUnderline openExternalInWebView />}
        </View>
      </View>
    );
  };

  // The index serves as the key because the rows are drawn by position. The list role here and the
  // listitem role on each step belong together.
  return <View role="list">{trackingStates.map(renderState)}</View>;
}
