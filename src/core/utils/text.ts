import { recordLog } from '#/core/analytics/crashLog';

export function toTitleCase<Text extends string | undefined>(text: Text): Text {
  const title = text
    ?.toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
  return title as Text;
}

/** A product type as the key of its pictures: "T-Shirts" is "tshirts". */
export const formatString = (text: string) => text.toLowerCase().replace(/[ \-&]/g, '');

/** The services name a colour plainly, in a list, or as the text of a list of one. */
export function formatColor<Value>(value: Value | Value[]): Value | string {
  if (Array.isArray(value)) return value[0] || '';
  if (typeof value !== 'string') return value || '';
  return /^\[["']([^"']+)["']\]$/.exec(value)?.[1] ?? value;
}

/** What fits into the two lines of a review card. */
export function truncateToTwoLines(text?: string | null, limit = 50): string {
  if (!text) return '';
  return text.length <= limit ? text : `${text.slice(0, limit - 3)}...`;
}

/** The "st" of 1st. */
export function getOrdinalSuffix(number: number): string {
  const isTeen = number % 100 >= 11 && number % 100 <= 13;
  return (!isTeen && ['', 'st', 'nd', 'rd'][number % 10]) || 'th';
}

/** What a text holds as JSON; an empty record when it holds none. */
export function parseJSON<Value = Record<string, unknown>>(text?: string | number | null): Value {
  try {
    return JSON.parse(String(text ?? ''));
  } catch {
    recordLog('unable to parse string', text);
    return {} as Value;
  }
}
