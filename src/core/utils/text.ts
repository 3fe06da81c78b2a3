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

/** A character as a reader counts it: an emoji with all its parts is one. Hermes has no `Intl.Segmenter`. */
const character = /[\u{1f1e6}-\u{1f1ff}]{2}|.(?:[\u0300-\u036f\ufe0f\u20e3\u{1f3fb}-\u{1f3ff}]|\u200d.)*/gsu;

/** Truncates a string to fit the two lines of a review card. */
export function truncateToTwoLines(text?: string | null, limit = 50): string {
  if (!text) return '';
  const characters = text.match(character) ?? [];
  return characters.length <= limit ? text : `${characters.slice(0, limit - 3).join('')}...`;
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
