import { day, hour, indianOffset } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Customer } from './customers';
import type { Saved } from './storage';

const chatOpens = 9 * hour;

/** Text messages that tell shoppers when the live chat is staffed again. */
export function createChatReminders(clock: Clock, saved: Saved, send: (to: string, text: string) => void) {
  /** Due times by phone number. */
  const reminders = saved<Record<string, number>>('chatReminders', {});

  function sendDue() {
    for (const [phone, dueAt] of Object.entries(reminders)) {
      if (dueAt > clock.now()) continue;
      delete reminders[phone];
      send(phone, 'Our live chat is back. Open your order in the Quelto app to talk to us.');
    }
  }

  return {
    sendDue,
    has: ({ phone }: Customer) => reminders[phone] > clock.now(),
    forget({ phone }: Customer) {
      delete reminders[phone];
    },
    add({ phone }: Customer) {
      sendDue();
      const sinceOpening = (clock.now() + indianOffset - chatOpens) % day;
      reminders[phone] ??= clock.now() - sinceOpening + day;
    },
  };
}
