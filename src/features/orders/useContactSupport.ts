import { useEffect, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { navigate } from '#/core/navigation';
import { useAppSelector } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { webOrigin } from '#/net/settings';
import { CSUnavailableApi } from './chatReminderApi';
import { withQuery } from './orderDetailsApi';
import type { OrderLine } from './useOrderLine';
import { useWeatherNotice } from './weatherNotice';

export const isWithinBusinessHours = (now = new Date()) => now.getHours() >= 9 && now.getHours() < 21;

/** Opens the chat bot, or offers an SMS reminder outside support hours. */
export function useContactSupport({ route, order, status }: OrderLine, showToast: (message: string) => void) {
  const userId = useAppSelector((state) => state.global.userId);
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const followsHours = useWeatherNotice().notice?.is_live_chat_notification_enabled;
  const [hasReminder, setHasReminder] = useState(false);
  const [visible, setVisible] = useState(false);

  useEffect(() => {
    if (!userId) return;
    CSUnavailableApi.checkLiveChatReminderExists({ userId, token }).then(
      (exists) => exists && setHasReminder(true),
      (error) => logFailure('Error checking existing reminder:', error),
    );
  }, [userId, token]);

  const contactSupport = () => {
    addFirebaseEvent(eventName.customer_support_tap);
    if (!followsHours || isWithinBusinessHours()) {
      const query = {
        isMobile: true,
        fromOrder: true,
        orderId: route.orderId,
        status: status?.order_short_status,
      };
      navigate(navigationRoutes.WebViewScreenChatBot, { uri: withQuery(`${webOrigin}/chatbot`, query) });
    } else if (hasReminder) {
      showToast('SMS Reminder is already set for 9AM');
    } else {
      setVisible(true);
    }
  };

  const [handleRemindMe, isBusy] = useSingleFlight(async () => {
    try {
      const phone = order?.billing_address?.phone || order?.shipping_address?.phone;
      if (!phone) throw new Error('Customer phone number not available');
      const customerName = order.billing_address?.first_name;
      await CSUnavailableApi.sendLiveChatReminder({ userId, token, phone, customerName });
      setHasReminder(true);
      showToast('SMS Reminder is successfully set!');
    } catch (error) {
      logFailure('Failed to set reminder:', error);
      showToast("Sorry, we couldn't set your reminder. Please try again.");
    }
    setVisible(false);
  });

  const reminderSheet = { visible, isBusy, onClose: () => setVisible(false), onRemindMe: handleRemindMe };
  return { contactSupport, reminderSheet };
}
