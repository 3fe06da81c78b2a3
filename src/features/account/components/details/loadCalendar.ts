/** On a phone the calendar is part of the bundle, and runs when it is first needed. */
export const loadCalendar = async (): Promise<typeof import('./Calendar')> => require('./Calendar');
