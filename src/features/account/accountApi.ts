/*
 * Fetches the customer's record with the given token and converts its addresses.
 */
import { addressesOf } from '#/features/address/addressApi';
import { apiEndPoints, send } from '#/net';
import { required } from '#/net/shape';
import type { CustomerProfile } from './types';

export async function fetchCustomer(jwtToken: string): Promise<CustomerProfile> {
  const { data } = await send<{ data: CustomerProfile }>({
    method: 'GET',
    url: apiEndPoints.userData,
    jwtToken,
  });
  // Spread first, so that the converted `addresses` replace the raw ones.
  return { ...required(data, 'shopify_user_id'), addresses: addressesOf(data.addresses) };
}
