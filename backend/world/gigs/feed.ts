import { randomUUID } from 'node:crypto';
import type { Clock } from '../clock';
import type { Creator } from '../creators';
import { Refusal } from '../refusal';
import type { Saved } from '../storage';
import type { Application, Submission } from './applications';

export type FeedEntry = {
  id: string;
  applicationId: string;
  kind: 'activity' | 'comment';
  isAdmin: boolean;
  text: string;
  content?: Submission['content'];
  at: number;
};

export type Notification = {
  id: string;
  creatorId: string;
  applicationId: string;
  gigId: string;
  kind: FeedEntry['kind'];
  text: string;
  /** The number of comments that this notification groups. */
  count: number;
  isRead: boolean;
  at: number;
};

/** The conversation of each application. Every entry by the staff notifies the creator. */
export function createFeed(clock: Clock, saved: Saved) {
  const records = saved('gigFeed', { entries: [] as FeedEntry[], notifications: [] as Notification[] });

  /** Unread comments on one application share a notification. */
  function notify({ creatorId, gigId }: Application, { applicationId, kind, text, at }: FeedEntry) {
    const index = records.notifications.findIndex(
      (each) => each.applicationId === applicationId && each.kind === 'comment' && !each.isRead,
    );
    const [group] = kind === 'comment' && index >= 0 ? records.notifications.splice(index, 1) : [];
    const [id, count] = group ? [group.id, group.count + 1] : [randomUUID(), 1];
    records.notifications.push({ id, creatorId, applicationId, gigId, kind, text, count, isRead: false, at });
  }

  /** Newest first. */
  const notificationsOf = ({ id }: Creator) =>
    records.notifications.filter(({ creatorId }) => creatorId === id).reverse();

  return {
    add(application: Application, details: Omit<FeedEntry, 'id' | 'applicationId' | 'at'>) {
      const entry = { ...details, id: randomUUID(), applicationId: application.id, at: clock.now() };
      records.entries.push(entry);
      if (entry.isAdmin) notify(application, entry);
      return entry;
    },

    /** Newest first. */
    of: ({ id }: Application) => records.entries.filter((entry) => entry.applicationId === id).reverse(),

    notificationsOf,

    markRead(creator: Creator, id: string) {
      const notification = records.notifications.find((each) => each.id === id);
      if (!notification) throw new Refusal('This notification does not exist.', 404);
      if (notification.creatorId !== creator.id) throw new Refusal('This belongs to another creator.', 403);
      notification.isRead = true;
    },

    /** Deletes all but the creator's newest notifications. */
    keepNotifications(creator: Creator, count: number) {
      const old = notificationsOf(creator).slice(count);
      records.notifications = records.notifications.filter((each) => !old.includes(each));
    },
  };
}

export type Feed = ReturnType<typeof createFeed>;
