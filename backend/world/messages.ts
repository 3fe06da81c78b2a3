import type { Clock } from './clock';
import type { Saved } from './storage';

export type Message = { to: string; at: number; text: string };

const keptMessages = 200;

/** The latest text messages and e-mails that shoppers were sent. They stand for the shoppers' phones. */
export function createMessages(clock: Clock, saved: Saved, onMessage?: (message: Message) => void) {
  const sent = saved<Message[]>('messages', []);
  return {
    list: () => [...sent],
    /** `secret` is a part of `text` that is worth money. It is masked for `onMessage`, which writes to the log. */
    send(to: string, text: string, secret?: string) {
      const message = { to, at: clock.now(), text };
      sent.push(message);
      onMessage?.({ ...message, text: secret ? text.replaceAll(secret, '****') : text });
      if (sent.length > keptMessages) sent.shift();
    },
  };
}
