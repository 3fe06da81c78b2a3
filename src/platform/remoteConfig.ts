import AsyncStorage from '@react-native-async-storage/async-storage';
import axios from 'axios';
import { logFailure } from '#/net/log';
import { remoteConfigUrl } from '#/net/settings';
import { required, withDefaults } from '#/net/shape';

type Fetched = { at: number; values: Record<string, string> };

const storageKey = 'remoteConfig';

let active: Fetched = { at: 0, values: {} };

const stringValues = (record: object): Fetched['values'] =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => typeof value === 'string'));

/** The values of an earlier run apply until this one has fetched its own. */
const restored = AsyncStorage.getItem(storageKey)
  .then((text) => {
    const { at, values } = withDefaults<Fetched>(JSON.parse(text ?? 'null'), active);
    active = { at, values: stringValues(values) };
  })
  .catch((error) => logFailure(storageKey, error));

/**
 * Stub for Firebase Remote Config: strings by key that can change without a release. The SDK calls go here
 * once the retailer's account is available.
 */
export const remoteConfig = {
  /**
   * Resolves to whether new values were fetched; skips the request within `minimumInterval` milliseconds of
   * the last.
   */
  async fetchAndActivate(minimumInterval: number): Promise<boolean> {
    await restored;
    const age = Date.now() - active.at;
    if (age >= 0 && age < minimumInterval) return false;
    const { data } = await axios.get<object>(remoteConfigUrl, { timeout: 15_000, withCredentials: false });
    active = { at: Date.now(), values: stringValues(required(data)) };
    await AsyncStorage.setItem(storageKey, JSON.stringify(active));
    return true;
  },
  /** The key's value, or an empty string. */
  getText: (key: string): string => active.values[key] ?? '',
};
