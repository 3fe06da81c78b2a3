/** The calendar date of a stored value as "YYYY-MM-DD", or "". Never parsed as a moment: a time zone would shift it. */
export const calendarDate = (stored?: string | null) => /^\d{4}-\d\d-\d\d/.exec(stored ?? '')?.[0] ?? '';

/** "2000-05-17" as "05/17/2000". */
export const shownDate = (date: string) => date.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$2/$3/$1');
