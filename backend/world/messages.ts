import type { Clock } from './clock';
import type { Saved } from './storage';

export type Message = { to: string; at: number; text: string };

const keptMessages = 200;

/** The latest text messages and e-mails that shoppers were sent. */
export function createMessages(clock: Clock, saved: Saved, onMessage?: (message: Message) => void) {
  const sent = saved<Message[]>('messages', []);
  /** Texts with their secrets. In memory only, so a restart leaves the masked ones. */
  const fullTexts = new WeakMap<Message, string>();
  return {
    list: () => sent.map((message) => ({ ...message, text: fullTexts.get(message) ?? message.text })),
    /** `secret` is a part of `text` that is worth money. It is masked in the saved records and for `onMessage`. */
    send(to: string, text: string, secret?: string) {
      const message = { to, at: clock.now(), text: secret ? text.replaceAll(secret, '****') : text };
      fullTexts.set(message, text);
      sent.push(message);
      onMessage?.(message);
      if (sent.length > keptMessages) sent.shift();
    },
  };
}
