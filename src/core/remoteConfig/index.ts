import { recordLog } from '#/core/analytics/crashLog';
import { parseJSON } from '#/core/utils/text';
import { logFailure } from '#/net/log';
import { isRecord } from '#/net/shape';
import { remoteConfig } from '#/platform/remoteConfig';
import { defaultRemoteConfigData, type RemoteRecords } from './defaults';

export {
  deepLinkProductType,
  defaultRemoteConfigData,
  searchProductTypes,
  searchRedirection,
  topSearches,
} from './defaults';

const halfAnHour = 1_800_000;
const defaults: Readonly<Record<string, string | number | undefined>> = defaultRemoteConfigData;

let fetching: Promise<unknown> | undefined;

/** Fetches the current values. Until they arrive, reads give the stored or built-in ones. */
export function fetchRemoteConfig() {
  fetching ??= remoteConfig
    .fetchAndActivate(halfAnHour)
    .catch((error) => logFailure('remote configuration', error))
    .finally(() => {
      fetching = undefined;
    });
  return fetching;
}

type Kind = 'list' | 'record' | 'number' | 'text';

function kindOf(value: string | number): Kind {
  try {
    const held: unknown = JSON.parse(String(value));
    if (Array.isArray(held)) return 'list';
    if (held && typeof held === 'object') return 'record';
    return typeof held === 'number' ? 'number' : 'text';
  } catch {
    return 'text';
  }
}

const isString = (value: unknown) => typeof value === 'string';
const hasStrings = (value: unknown, ...names: string[]) =>
  isRecord(value) && names.every((name) => isString(value[name]));

/** Checks of the content of JSON values, made after their kind has matched. */
const contentChecks: { [Key in keyof RemoteRecords]?: (value: RemoteRecords[Key]) => boolean } = {
  TopSearches: (terms) => terms.every(isString),
  SearchProductTypes: (types) => Object.values(types).every(isString),
  SearchRedirection: (targets) =>
    Object.values(targets).every((target) => hasStrings(target, 'key', 'value')),
  productTypes: (targets) => Object.values(targets).every((target) => hasStrings(target, 'type', 'value')),
  GiftWrapData: ({ eligible, data }) =>
    !eligible || (hasStrings(data, 'text') && Number.isFinite(data.price)),
};

/** A remote value counts only when it has the shape of the built-in one. */
function isUsable(key: string, text: string): boolean {
  const builtIn = defaults[key];
  if (builtIn === undefined || kindOf(builtIn) === 'text') return true;
  const check = contentChecks[key as keyof RemoteRecords];
  if (kindOf(text) === kindOf(builtIn) && (!check || check(JSON.parse(text)))) return true;
  recordLog('unable to parse string', text);
  return false;
}

/** The key's remote string, falling back to its default, if any. */
export function getRemoteConfigData<Key extends string>(
  key: Key,
):
  | string
  | (Key extends keyof typeof defaultRemoteConfigData ? (typeof defaultRemoteConfigData)[Key] : undefined) {
  const text = remoteConfig.getText(key);
  return (text && isUsable(key, text) ? text : defaults[key]) as never;
}

type Parsed<Key> = Key extends keyof RemoteRecords ? RemoteRecords[Key] : Record<string, unknown>;

/** Reads several keys, parsing each as JSON except those in `unparsed`. */
export const getMultipleRemoteConfigData = <Key extends string, Plain extends Key = never>(
  keys: readonly Key[],
  unparsed: readonly Plain[] = [],
) =>
  Object.fromEntries(
    keys.map((key) => {
      const value = getRemoteConfigData(key);
      return [key, (unparsed as readonly string[]).includes(key) ? value : parseJSON(value)];
    }),
  ) as { [Name in Key]: Name extends Plain ? string : Parsed<Name> };
