/** The value under `key`. Undefined for a key that every object inherits, such as "constructor". */
export const ownValue = <Value>(record: Record<string, Value> | null | undefined, key: string) =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;
