export type EventParams = Record<string, unknown>;

export type RecordedEvent = {
  receiver: 'firebase' | 'clevertap' | 'facebook';
  name: string;
  params: EventParams;
};

const longest = 1000;
let events: RecordedEvent[] = [];

/** Records an event in memory only; nothing is persisted. */
export function recordEvent(receiver: RecordedEvent['receiver'], name: string, params: EventParams) {
  events = [...events.slice(1 - longest), { receiver, name, params: { ...params } }];
}

/** Recorded events, oldest first, optionally filtered by name. */
export const recordedEvents = (name?: string): readonly RecordedEvent[] =>
  name === undefined ? events : events.filter((event) => event.name === name);

export function forgetEvents() {
  events = [];
}
