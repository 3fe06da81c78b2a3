import AsyncStorage from '@react-native-async-storage/async-storage';
import axios from 'axios';
import { logFailure } from '#/net/log';
import { remoteConfigUrl } from '#/net/settings';

type Fetched = { at: number; values: Record<string, string> };

const storageKey = 'remoteConfig';

let active: Fetched = { at: 0, values: {} };

/** What an earlier run fetched holds until this one has fetched anew. */
const restored = AsyncStorage.getItem(storageKey)
  .then((text) => {
    if (text) active = JSON.parse(text);
  })
  .catch((error) => logFailure(storageKey, error));

/**
 * Stands in for Firebase Remote Config: texts by key, which the retailer changes without a new version of the app.
 * Whoever has the retailer's account puts its calls here.
 */
export const remoteConfig = {
  /** Gives whether new values came; younger ones than the interval, in milliseconds, are not asked for again. */
  async fetchAndActivate(minimumInterval: number): Promise<boolean> {
    await restored;
    const age = Date.now() - active.at;
    if (age >= 0 && age < minimumInterval) return false;
    const { data } = await axios.get<unknown>(remoteConfigUrl, { timeout: 15_000 });
    if (!data || typeof data !== 'object') throw new Error('the answer is no record');
    const texts = Object.entries(data).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    );
    active = { at: Date.now(), values: Object.fromEntries(texts) };
    await AsyncStorage.setItem(storageKey, JSON.stringify(active));
    return true;
  },
  /** The text of a key, empty where there is none. */
  getText: (key: string): string => active.values[key] ?? '',
};
