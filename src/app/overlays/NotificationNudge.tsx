/*
 * Covers the app with a prompt whose buttons log an event and then either ask for permission or
 * dismiss it. Dismissal goes through the store, so the component keeps no open state of its own.
 * Asking and closing are separate steps: the answer comes back through `onNotificationsAllowed`,
 * not through the button's handler.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowNotificationNudge } from '#/core/globalSlice';
import { handleEnabledNotification, requestNotificationPermission } from '#/core/notifications';
import { useAppDispatch, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { nudgePictureUrl } from '#/net/settings';
import { onNotificationsAllowed } from '#/platform/notifications';
import { Image, Text, TextButton } from '#/ui';
import { FullScreen } from '#/ui/molecules/FullScreen/FullScreen';
import { NotificationNudgeStyles } from './NotificationNudgeStyles';

/** Prompts the shopper to enable notifications; closes once they are enabled. */
export function NotificationNudge() {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = NotificationNudgeStyles(palette);

  // The arrow passes on what `onNotificationsAllowed` returns, so React uses it as the effect's
  // cleanup when the prompt unmounts.
  useEffect(
    () =>
      onNotificationsAllowed(() => {
        handleEnabledNotification();
        dispatch(setShowNotificationNudge(false));
      }),
    [dispatch],
  );

  // Builds a handler for one event name. Close and the back key share an event, while "Not now"
  // logs its own, so the two ways of declining can be told apart in analytics.
  const leave = (event: string) => () => {
    addFirebaseEvent(event);
    dispatch(setShowNotificationNudge(false));
  };
  // Leaves the prompt open: after a refused request the shopper can still tap again or leave.
  const enable = () => {
    addFirebaseEvent(eventName.notification_nudge_tap_to_enable);
    requestNotificationPermission();
  };

  return (
    <FullScreen
      label="Turn on Notifications"
      onBack={leave(eventName.notification_nudge_tap_close)}
      style={styles.container}
    >
      <TextButton
        title="Close"
        variant="text"
        titleVariant="textRegular14"
        textColor={palette.white}
        style={styles.close}
        onPress={leave(eventName.notification_nudge_tap_close)}
      />
      <View style={styles.content}>
        <Image uri={nudgePictureUrl} width={s(286)} height={s(345)} style={styles.picture} />
        <Text variant="textBold18" uppercase accessibilityRole="header" style={styles.text}>
          Turn on Notifications
        </Text>
        <Text variant="textRegular14" style={styles.text}>
          Switch on notifications to stay updated on order delivery, exclusive sales, and reward points.
        </Text>
      </View>
      <TextButton
        title="Yes, enable notifications"
        variant="contained"
        titleVariant="textMedium15"
        color={palette.white}
        textColor={palette.black}
        style={styles.enable}
        onPress={enable}
      />
      <TextButton
        title="Not now"
        variant="underline"
        titleVariant="textRegular14"
        textColor={palette.white}
        style={styles.notNow}
        onPress={leave(eventName.notification_nudge_tap_not_now)}
      />
    </FullScreen>
  );
}
