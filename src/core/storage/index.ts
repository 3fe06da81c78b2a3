import AsyncStorage from '@react-native-async-storage/async-storage';
import { createQueue } from '#/core/utils/queue';
import { logFailure } from '#/net/log';

type Fields = Record<string, unknown>;

/** Reads and writes of one key run in the order of their calls, so a read sees every earlier write. */
const enqueue = createQueue();

/** By key: the texts that the storage has refused, mostly because it is full. They last until the app is closed. */
const refused = new Map<string, string>();

async function store(key: string, text: string) {
  try {
    // Most full storages still delete.
    await (text === 'null' ? AsyncStorage.removeItem(key) : AsyncStorage.setItem(key, text));
    refused.delete(key);
  } catch (error) {
    refused.set(key, text);
    logFailure(`storage ${key}`, error);
    return;
  }
  // There may be room for the others now.
  for (const other of refused.keys()) {
    enqueue(other, async () => {
      const latest = refused.get(other);
      if (latest) await store(other, latest);
    });
  }
}

const write = (key: string, value: unknown) => store(key, JSON.stringify(value ?? null));

async function read(key: string): Promise<unknown> {
  const text = refused.get(key) ?? (await AsyncStorage.getItem(key));
  try {
    return text ? (JSON.parse(text) ?? undefined) : undefined;
  } catch (error) {
    logFailure(`storage ${key}`, error);
  }
}

// For data that must not be lost, such as the guest bag: these two reject when the storage cannot be read.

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

// For preferences: these never reject.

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
export const setLocalStorageItem = (key: string, value: unknown) => enqueue(key, () => write(key, value));

/** Replaces the key's value by a record with this one field. */
export const setLocalStorage = (key: string, field: string, value: unknown) =>
  setLocalStorageItem(key, { [field]: value });

/** Merges fields into the stored record and keeps the others. Nothing changes if that cannot be read. */
export async function setMultiItemToLocalStorage(key: string, fields: Fields) {
  try {
    await changeLocalStorageItem(key, (stored) => ({ ...(typeof stored === 'object' && stored), ...fields }));
  } catch (error) {
    logFailure(`storage ${key}`, error);
  }
}

export const updateLocalStorageItem = (key: string, field: string, value: unknown) =>
  setMultiItemToLocalStorage(key, { [field]: value });
