/*
 * Looks up and requests live chat reminders at the notifications service, both with the shopper's
 * own token.
 */
import { apiEndPoints, NotificationsApiBaseUrl, send } from '#/net';
import { withQuery } from './orderDetailsApi';

type Shopper = { userId: string; token: string };

export const CSUnavailableApi = {
  async checkLiveChatReminderExists({ userId, token }: Shopper) {
    const body = await send<{ data?: { exists?: boolean } } | null>({
      method: 'GET',
      url: withQuery(apiEndPoints.liveChatReminderCheck, { userId }),
      baseUrl: NotificationsApiBaseUrl,
      jwtToken: token,
    });
    // Only a literal true counts, so an empty body or an absent field means no reminder. A
    // rejected request is not caught and reaches the caller.
    return body?.data?.exists === true;
  },

  // An empty name falls back to "there" just like an absent one, because `||` covers both.
  sendLiveChatReminder: ({
    userId,
    token,
    phone,
    customerName,
  }: Shopper & { phone: string; customerName?: string }) =>
    send({
      method: 'POST',
      url: apiEndPoints.sendNotification,
      baseUrl: NotificationsApiBaseUrl,
      jwtToken: token,
      params: {
        userId,
        notificationType: 'live_chat_reminder',
        channels: { sms: { recipient: phone, payload: { name: customerName || 'there' } } },
        useDefaults: true,
      },
    }),
};
