// Gives outside data (responses, stored records, remote values) its shape where it enters the app.

type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) => {
  if (Array.isArray(value)) return 'array';
  return value === null || Number.isNaN(value) ? 'undefined' : typeof value;
};

/** `value` if it is of the same kind as `fallback` (string, number, boolean, array, object); otherwise `fallback`. */
export const orDefault = <Value>(value: unknown, fallback: Value): Value =>
  kindOf(value) === kindOf(fallback) ? (value as Value) : fallback;

/** The objects of an array. Anything else in it is left out, and anything but an array gives an empty one. */
export const recordsOf = <Item extends object>(value: readonly Item[] | null | undefined): Item[] =>
  Array.isArray(value) ? value.filter((item): item is Item => isRecord(item)) : [];

/** Likewise the strings of an array. */
export const stringsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : [];

/** A copy in which every field of `defaults` that is missing, or of another kind, has its default. */
export function withDefaults<Shape extends object>(
  value: Shape | null | undefined,
  defaults: Partial<Shape>,
): Shape {
  const record: Fields = isRecord(value) ? { ...value } : {};
  for (const [name, fallback] of Object.entries(defaults)) record[name] = orDefault(record[name], fallback);
  return record as Shape;
}

/** Throws unless `value` is an object with all these fields, so that a response such as `{}` counts as a failure. */
export function required<Shape extends object>(
  value: Shape | null | undefined,
  ...names: (keyof Shape & string)[]
): Shape {
  if (!isRecord(value)) throw new Error('malformed response: not an object');
  const missing = names.find((name) => value[name] == null);
  if (missing) throw new Error(`malformed response: no ${missing}`);
  return value;
}
