import AsyncStorage from '@react-native-async-storage/async-storage';
import { createQueue } from '#/core/utils/queue';
import { logFailure } from '#/net/log';

type Fields = Record<string, unknown>;

/** Reads and writes of one key run in the order of their calls, so a read sees every earlier write. */
const enqueue = createQueue();

const write = (key: string, value: unknown) => AsyncStorage.setItem(key, JSON.stringify(value ?? null));

async function read(key: string): Promise<unknown> {
  const text = await AsyncStorage.getItem(key);
  try {
    return text ? (JSON.parse(text) ?? undefined) : undefined;
  } catch (error) {
    logFailure(`storage ${key}`, error);
  }
}

const succeeds = (key: string, operation: Promise<unknown>) =>
  operation.then(
    () => true,
    (error) => {
      logFailure(`storage ${key}`, error);
      return false;
    },
  );

// For data that must not be lost, such as the guest bag: these two reject when the storage fails.

/** Resolves to undefined when the key holds nothing, or nothing that parses. */
export const readLocalStorageItem = (key: string) => enqueue(key, () => read(key));

/** Reads, changes and writes a value as one step. Nothing is written when the read fails or `change` throws. */
export const changeLocalStorageItem = <Value>(
  key: string,
  change: (stored: unknown) => Value | Promise<Value>,
): Promise<Value> =>
  enqueue(key, async () => {
    const value = await change(await read(key));
    await write(key, value);
    return value;
  });

// For preferences: these never reject. A write resolves to whether it was stored.

/** The stored value, `fallback` when there is none, and undefined when the storage fails. */
export async function getLocalStorageItem<Value = Fields>(
  key: string,
  fallback: Value = {} as Value,
): Promise<Value | undefined> {
  try {
    return ((await readLocalStorageItem(key)) as Value | undefined) ?? fallback;
  } catch (error) {
    logFailure(`storage ${key}`, error);
  }
}

/** One field of a stored object. */
export const getLocalStorage = async <Value>(key: string, field: string): Promise<Value | undefined> =>
  (await getLocalStorageItem<Fields>(key))?.[field] as Value | undefined;

/** Replaces the key's value. */
export const setLocalStorageItem = (key: string, value: unknown) =>
  succeeds(
    key,
    enqueue(key, () => write(key, value)),
  );

/** Replaces the key's value by a record with this one field. */
export const setLocalStorage = (key: string, field: string, value: unknown) =>
  setLocalStorageItem(key, { [field]: value });

/** Merges fields into the stored record and keeps the others. */
export const setMultiItemToLocalStorage = (key: string, fields: Fields) =>
  succeeds(
    key,
    changeLocalStorageItem(key, (stored) => ({ ...(typeof stored === 'object' && stored), ...fields })),
  );

export const updateLocalStorageItem = (key: string, field: string, value: unknown) =>
  setMultiItemToLocalStorage(key, { [field]: value });
