import AsyncStorage from '@react-native-async-storage/async-storage';
import { logFailure } from '#/net/log';

type Fields = Record<string, unknown>;

/** Writes of one key wait for each other, so that no merge loses what another one stored. */
const queues = new Map<string, Promise<void>>();

function queued(key: string, write: () => Promise<void>): Promise<void> {
  const turn = (queues.get(key) ?? Promise.resolve())
    .then(write)
    .catch((error) => logFailure(`storage ${key}`, error));
  queues.set(key, turn);
  return turn;
}

const store = (key: string, value: unknown) => AsyncStorage.setItem(key, JSON.stringify(value ?? null));

const merge = (key: string, fields: Fields) =>
  queued(key, async () => {
    // A record that could not be read is left alone: the error ends the write.
    const text = await AsyncStorage.getItem(key);
    let stored: Fields = {};
    try {
      stored = text ? JSON.parse(text) : {};
    } catch {
      // Not a record any more; the given fields take its place.
    }
    await store(key, { ...stored, ...fields });
  });

/** The stored value, or `fallback` for a key that holds none; nothing when it cannot be read. */
export async function getLocalStorageItem<Value = Fields>(
  key: string,
  fallback: Value = {} as Value,
): Promise<Value | undefined> {
  try {
    const text = await AsyncStorage.getItem(key);
    return text ? JSON.parse(text) : fallback;
  } catch (error) {
    logFailure(`storage ${key}`, error);
  }
}

/** One field of a stored record. */
export const getLocalStorage = async <Value>(key: string, field: string): Promise<Value | undefined> =>
  (await getLocalStorageItem<Fields>(key))?.[field] as Value | undefined;

/** Puts `value` in the place of whatever the key held. */
export const setLocalStorageItem = (key: string, value: unknown) => queued(key, () => store(key, value));

/** Puts a record with this one field in the place of whatever the key held. */
export const setLocalStorage = (key: string, field: string, value: unknown) =>
  setLocalStorageItem(key, { [field]: value });

/** Merges fields into the stored record; the fields that it does not name stay. */
export const setMultiItemToLocalStorage = (key: string, fields: Fields) => merge(key, fields);

export const updateLocalStorageItem = (key: string, field: string, value: unknown) =>
  merge(key, { [field]: value });
