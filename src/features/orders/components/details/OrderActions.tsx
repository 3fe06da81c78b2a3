/*
 * Decides which buttons an order line gets. Cancelling combines clock checks on the order with the
 * eligibility answer kept in the store, while returning and exchanging rest on that answer alone.
 * Until the answer is there, a placeholder replaces everything, the support link included. A
 * failed check keeps the link and adds a retry that calls the line's validate.
 */
import { View } from 'react-native';
import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { ActionButton } from '#/features/account/components/ActionButton';
import { LoadFailed, SvgIcon, Text, Touchable } from '#/ui';
import { isLate, isWithinCancelWindow } from '../../orderLines';
import type { OrderLine } from '../../useOrderLine';
import { ReturnExchangeShimmer } from './DetailsShimmers';
import { OrderDetailsStyles } from './OrderDetailsStyles';

type Props = {
  orderLine: OrderLine;
  isBusy: boolean;
  isCanceled: boolean;
  onCancel: () => void;
  onReturn: () => void;
  onExchange: () => void;
  onContactSupport: () => void;
};

/** The buttons at the foot of the details screen. */
export function OrderActions({ orderLine, isBusy, isCanceled, ...on }: Props) {
  const styles = OrderDetailsStyles(usePalette());
  const { route, order, status, validate } = orderLine;
  // This window and the order feed isWithinCancelWindow below.
  const cancelWindow = useAppSelector((state) => state.profileLanding.profileList.order_cancel_window_mins);
  const validation = useAppSelector((state) => state.orderDetails.validatedOrder[route.lineItemId]);
  const eligibility = validation?.data;
  // The result changes as time passes, without any change of state, so it is computed through
  // useEachMinute. Quick products never count as being in the window.
  const isInWindow = useEachMinute(
    () => !!order && !route.isQuickProduct && isWithinCancelWindow(order, cancelWindow),
  );
  // A late order can be cancelled if it was never packed, which only the services know.
  const isOverdue = useEachMinute(() => !!order && isLate(order));
  // The two routes treat a missing answer differently. An overdue order needs an explicit
  // cancel_eligible, while inside the window only an explicit false blocks. If the check failed
  // without data, eligibility is undefined: the window route still offers CANCEL and the overdue
  // route does not. The strict null test also rejects a missing order, because its cancel_reason
  // reads as undefined.
  const canCancel =
    (isOverdue ? eligibility?.cancel_eligible : isInWindow && eligibility?.cancel_eligible !== false) &&
    order?.cancel_reason === null &&
    !isCanceled &&
    status?.order_short_status !== 'ORDER CANCELLED';

  // A missing validation entry counts as loading, so the buttons do not flash in a wrong
  // combination before the check has started.
  if (isBusy || !validation || validation.status === 'loading') return <ReturnExchangeShimmer />;
  return (
    <>
      <View style={styles.buttons}>
        {canCancel && (
          <ActionButton tone="white" title="CANCEL" onPress={on.onCancel} style={styles.button} />
        )}
        {!!eligibility?.return_eligible && (
          <ActionButton tone="white" title="RETURN" onPress={on.onReturn} style={styles.button} />
        )}
        {!!eligibility?.exchange_eligible && (
          <ActionButton title="EXCHANGE" onPress={on.onExchange} style={styles.button} />
        )}
        {validation.status === 'failed' && (
          <LoadFailed message="We could not check whether this item can be returned." onRetry={validate} />
        )}
      </View>
      <Touchable onPress={on.onContactSupport} style={[styles.inline, styles.support]}>
        <SvgIcon name={svgIconsName.ContactSupportSvg} width={s(22)} height={s(22)} />
        <Text variant="textLight14">
          {`${stringConstants.needHelp} `}
          <Text variant="textLight14" style={styles.underlined}>
            {stringConstants.contactSupport.trim()}
          </Text>
        </Text>
      </Touchable>
    </>
  );
}
