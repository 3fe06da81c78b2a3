export type EventParams = Record<string, unknown>;

export type RecordedEvent = {
  receiver: 'firebase' | 'clevertap' | 'facebook';
  name: string;
  params: EventParams;
};

const longest = 1000;
let events: RecordedEvent[] = [];

/** Keeps what a receiver was told, in memory alone and never longer than the app runs. */
export function recordEvent(receiver: RecordedEvent['receiver'], name: string, params: EventParams) {
  events = [...events.slice(1 - longest), { receiver, name, params: { ...params } }];
}

/** What the receivers were told, oldest first; only the events of one name when it is given. */
export const recordedEvents = (name?: string): readonly RecordedEvent[] =>
  name === undefined ? events : events.filter((event) => event.name === name);

export function forgetEvents() {
  events = [];
}
