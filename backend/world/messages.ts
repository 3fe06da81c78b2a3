import type { Clock } from './clock';

export type Message = { to: string; at: number; text: string };

/** The text messages and e-mails that shoppers were sent. */
export function createMessages(clock: Clock) {
  const sent: Message[] = [];
  return {
    list: () => [...sent],
    send(to: string, text: string) {
      sent.push({ to, at: clock.now(), text });
    },
  };
}
