import { recordLog } from '#/core/analytics/crashLog';

export function toTitleCase<Text extends string | undefined>(text: Text): Text {
  const title = text
    ?.toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
  return title as Text;
}

/** A product type as an image key: "T-Shirts" is "tshirts". */
export const formatString = (text: string) => text.toLowerCase().replace(/[ \-&]/g, '');

/** The API returns a colour as a string, an array, or a stringified array of one. */
export function formatColor<Value>(value: Value | Value[]): Value | string {
  if (Array.isArray(value)) return value[0] || '';
  if (typeof value !== 'string') return value || '';
  return /^\[["']([^"']+)["']\]$/.exec(value)?.[1] ?? value;
}

/** Truncates a string to fit the two lines of a review card. */
export function truncateToTwoLines(text?: string | null, limit = 50): string {
  if (!text) return '';
  return text.length <= limit ? text : `${text.slice(0, limit - 3)}...`;
}

/** The "st" of 1st. */
export function getOrdinalSuffix(number: number): string {
  const isTeen = number % 100 >= 11 && number % 100 <= 13;
  return (!isTeen && ['', 'st', 'nd', 'rd'][number % 10]) || 'th';
}

/** Parses JSON; returns an empty object for missing or invalid input. */
export function parseJSON<Value = Record<string, unknown>>(text?: string | number | null): Value {
  try {
    return JSON.parse(String(text ?? ''));
  } catch {
    recordLog('unable to parse string', text);
    return {} as Value;
  }
}
