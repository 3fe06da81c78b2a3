/*
 * Sends the address requests and settles the shape of their replies in one place. Replies that
 * callers read go through `required` or the record helpers first, so screens get blank defaults
 * instead of having to check each field themselves.
 */
import { apiEndPoints, send, statusOf } from '#/net';
import { recordsOf, required, withDefaults } from '#/net/shape';
import type { AddressBody, AddressId, AddressSaved, AreaRecord, DeliveryAddress } from './types';

/** Whether the services refused the pincode itself, as opposed to any other failure. */
export const isUnservedPincode = (error: unknown) => statusOf(error) === 422;

export const blankAddress = {
  name: '',
  phone: '',
  address1: '',
  address2: '',
  city: '',
  province: '',
  zip: '',
  default: false,
};

/**
 * Drops records without an id before filling in blanks. The loose `!= null` catches both null and
 * undefined but keeps an id of 0.
 */
export const addressesOf = (list: DeliveryAddress[] | null | undefined) =>
  recordsOf(list)
    .filter(({ id }) => id != null)
    .map((address) => withDefaults(address, blankAddress));

export async function fetchAddresses(jwtToken: string) {
  const { data } = await send<{ data: { addresses: DeliveryAddress[] } }>({
    method: 'GET',
    url: apiEndPoints.userAddress,
    jwtToken,
  });
  return addressesOf(required(data, 'addresses').addresses);
}

export async function postAddress(url: string, params: AddressBody, jwtToken: string) {
  const { data } = await send<AddressSaved>({ method: 'POST', url, params, jwtToken });
  return required(data, 'address_id');
}

export const removeAddress = (id: AddressId, jwtToken: string) =>
  send({
    method: 'DELETE',
    url: `${apiEndPoints.updateAddress}?address_id=${encodeURIComponent(id)}`,
    jwtToken,
  });

export async function fetchAreas(zip: string) {
  // The reply here is the array itself, without the `data` wrapper of the address calls, and no
  // token is sent.
  const body = await send<AreaRecord[]>({
    method: 'GET',
    url: `${apiEndPoints.areaInfo}?postalcode=${encodeURIComponent(zip)}&countrycode=IN`,
  });
  const areas = recordsOf(body).map((area) =>
    withDefaults(area, { postalLocation: '', district: '', state: '' }),
  );
  // For an empty list `areas[0]` is undefined, so this check covers the case of a pincode without
  // areas.
  required(areas[0]);
  return areas;
}
