import { apiEndPoints } from '#/net';
import { recordsOf, required, withDefaults } from '#/net/shape';
import { adminPath, getAdminData, sendAdmin } from './adminRequest';
import type { CreatorNotificationRecord } from './types';

type NotificationsPage = { notifications: CreatorNotificationRecord[] };
type PageRequest = { page?: number; limit?: number; jwtToken: string };

const shapeNotification = (record: CreatorNotificationRecord): CreatorNotificationRecord => ({
  ...withDefaults(record, { isRead: true, type: '', updatedAt: '' }),
  gigId: String(record.gigId ?? ''),
  gigApplicationId: String(record.gigApplicationId ?? ''),
  metaInfo: withDefaults(record.metaInfo, { title: '', description: '', count: 1 }),
});

export const NotificationApi = {
  /** Newest first. */
  async getNotifications({ page = 1, limit = 10, jwtToken }: PageRequest): Promise<NotificationsPage> {
    const url = adminPath(apiEndPoints.creatorNotifications, {}, { page, limit });
    const { notifications } = required(await getAdminData<NotificationsPage>(url, jwtToken));
    return { notifications: recordsOf(notifications).map(shapeNotification) };
  },

  markNotificationRead: ({ notificationId, jwtToken }: { notificationId: string; jwtToken: string }) =>
    sendAdmin('PATCH', adminPath(apiEndPoints.markNotificationRead, { notificationId }), jwtToken),
};
