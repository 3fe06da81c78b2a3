/*
 * Talks to the creator and area services and turns their answers into shapes the app can rely on.
 * Registration reads and submissions share one reader, which fills in missing fields. Failed
 * requests are not caught here, so callers have to handle them.
 */
import { apiEndPoints, adminApiBaseUrl as baseUrl, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, withDefaults } from '#/net/shape';
import type { Area, CreatorApplication, CreatorConfig, CreatorRecord } from './types';

export type Registration = Required<CreatorRecord>;

/**
 * A record without an id counts as no registration. A missing or empty `kycStatus` becomes
 * "pending", while a missing `status` stays empty, which means undecided.
 */
function readRegistration(data?: CreatorRecord | null): Registration | undefined {
  if (!data?.id) return undefined;
  const details = orDefault(data.kycDetails, {} as Required<CreatorRecord>['kycDetails']);
  return {
    id: String(data.id),
    status: orDefault(data.status, ''),
    kycStatus: orDefault(data.kycStatus, '') || 'pending',
    kycDetails: withDefaults(details, { name: '', panNumber: '', address: '' }),
  };
}

/** Resolves to undefined for a shopper who has not registered. */
export async function getCreatorRegistrationStatus(jwtToken: string) {
  const url = apiEndPoints.creators;
  const body = await send<{ data?: CreatorRecord | null }>({ method: 'GET', baseUrl, url, jwtToken });
  return readRegistration(required(body).data);
}

/**
 * Resolves to the registration, which an earlier decision can have closed. `isDraft` keeps a filled-in form that was
 * never submitted from counting as an application.
 */
export async function createCreatorRegistration(
  params: CreatorApplication,
  jwtToken: string,
  isDraft = false,
) {
  const url = isDraft ? `${apiEndPoints.creators}?draft=true` : apiEndPoints.creators;
  const { data } = await send<{ data?: CreatorRecord | null }>({
    method: 'POST',
    baseUrl,
    url,
    params,
    jwtToken,
  });
  // An empty body must not pass as a successful submission. A body that has content but no
  // registration with an id still resolves to undefined.
  if (!isRecord(data) || !Object.keys(data).length) throw new Error('malformed response: empty');
  return readRegistration(data.data);
}

export async function getCityState(pincode: string): Promise<Area[]> {
  const url = `${apiEndPoints.areaInfo}?postalcode=${encodeURIComponent(pincode)}&countrycode=IN`;
  // Items keep their place and get empty strings for missing names, so the first area may have a
  // blank district.
  return recordsOf(await send<Area[]>({ method: 'GET', url })).map(({ district, state }) => ({
    district: orDefault(district, ''),
    state: orDefault(state, ''),
  }));
}

export async function getCreatorStrings(): Promise<CreatorConfig> {
  const body = await send<{ data: CreatorConfig }>({
    method: 'GET',
    baseUrl,
    url: apiEndPoints.creatorConfig,
  });
  const config = orDefault<CreatorConfig>(required(body, 'data').data, {});
  // Entries that are not strings are dropped: { a: 'x', b: 3 } becomes { a: 'x' }. The filtered
  // texts come after the spread so that they replace the received ones.
  const texts = Object.entries(orDefault(config.gigs_metadata, {}));
  return {
    ...config,
    gigs_metadata: Object.fromEntries(
      texts.filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
    ),
  };
}
