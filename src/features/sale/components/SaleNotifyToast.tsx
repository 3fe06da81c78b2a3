/*
 * Tells the shopper that a sale reminder was set, or that it could not be. Two flags in the
 * SaleHome state control the two messages; this code only lowers them, and other code has to raise
 * them. The confirmation covers its parent and goes away by itself or on a back press.
 */
import { View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { SvgIcon } from '#/icons';
import { Text, Timer, Toast } from '#/ui';
import { useBackPress } from '#/ui/hooks/useBackPress';
import { setSaleNotifyToastVisible, setSaleReminderRefused } from '../SaleHomeSlice';
import { saleOpening } from '../useSale';
import { SaleNotifyToastStyles } from './SaleNotifyToastStyles';

const showTime = 5000;

/**
 * A component of its own, mounted only while its flag is set, so that the timeout and the back
 * handling begin when it appears and end when it goes.
 */
function Confirmation() {
  const dispatch = useAppDispatch();
  const isXUser = useAppSelector((state) => state.global.isXUser);
  // Without an opening time the countdown row is left out and the rest of the card stays.
  const opening = useAppSelector(saleOpening);
  const styles = SaleNotifyToastStyles(usePalette());

  // Used by both the timeout and the back press: whichever comes first lowers the flag, and that
  // unmounts the confirmation.
  const hide = () => dispatch(setSaleNotifyToastVisible(false));
  useTimeout(hide, showTime);
  useBackPress(true, hide);

  return (
    <View style={styles.backdrop}>
      <View role="status" style={[styles.card, isXUser && styles.tallCard]}>
        <View style={styles.badge}>
          <SvgIcon name={isXUser ? 'SaleXSvg' : 'SaleNotifyMeSvg'} />
        </View>
        {isXUser && (
          <Text variant="textBold12" style={styles.text}>
            Early sale access unlocked for X
          </Text>
        )}
        <Text variant="textLight12" style={styles.text}>
          We will notify you when the sale starts
        </Text>
        {opening && (
          <View style={styles.row}>
            <Text variant="textLight12" style={styles.text}>
              Sale starts in
            </Text>
            <Timer
              endDate={opening}
              showOnlyHrs
              timerVariant="textBold10"
              containerStyle={styles.timer}
              timerTextStyle={styles.text}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/** Shows whether the sale reminder was set. */
export function SaleNotifyToast() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector((state) => state.SaleHome.isSaleNotifyToastVisible);
  const styles = SaleNotifyToastStyles(usePalette());
  const isRefused = useAppSelector((state) => state.SaleHome.isSaleReminderRefused);
  // The refusal toast stays mounted and is switched by its prop, unlike the confirmation. Its flag
  // must be lowered on hiding, or it would remain true and a second refusal would change nothing.
  return (
    <>
      {isVisible && <Confirmation />}
      <Toast
        isVisible={isRefused}
        message="The reminder could not be set. Please try again."
        onHide={() => dispatch(setSaleReminderRefused(false))}
        containerStyle={styles.refusal}
      />
    </>
  );
}
