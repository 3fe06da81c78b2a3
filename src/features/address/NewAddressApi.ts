/*
 * Wraps the backend's address and place requests for the address forms. Answers are unwrapped and
 * checked for the fields that the forms depend on, and locations are brought into one form,
 * whether they come from coordinates or from a searched place.
 */
import { apiEndPoints, send } from '#/net';
import { recordsOf, required, withDefaults } from '#/net/shape';
import { postAddress } from './addressApi';
import type { AddressBody, PincodePosition, PlaceDetails, PlaceResult, ResolvedLocation } from './types';

async function post<Data>(url: string, params: object, jwtToken: string) {
  const response = await send<{ data: Data }>({ method: 'POST', url, params, jwtToken });
  return required(response.data, 'data').data;
}

function cleaned<Location extends ResolvedLocation>(data: Location): Location {
  const location = withDefaults<ResolvedLocation>(data, {
    address: '',
    cleaned_address: '',
    city: '',
    state: '',
  });
  // The order matters: `address` comes after the spreads, so the cleaned text wins and the plain
  // one is used when that is empty. A numeric pincode of 560038 becomes '560038', and a missing
  // one becomes ''.
  return {
    ...data,
    ...location,
    address: location.cleaned_address || location.address,
    pincode: String(data.pincode ?? ''),
  };
}

export const NewAddressApi = {
  getAddressByCoordinates: async (lat: number, long: number, token: string) =>
    cleaned(required(await post<ResolvedLocation>(apiEndPoints.getAddress, { lat, long }, token), 'address')),

  createAddress: (body: AddressBody, token: string) => postAddress(apiEndPoints.saveAddress, body, token),

  searchPlace: async (query: string, token: string) =>
    recordsOf(await post<PlaceResult[]>(apiEndPoints.searchPlace, { query }, token)).map((place) =>
      withDefaults(place, { name: '', address: '' }),
    ),

  async placeDetails(place_id: string, token: string) {
    const place = await post<PlaceDetails>(apiEndPoints.placeDetails, { place_id }, token);
    required(place.location, 'lat', 'lng');
    return cleaned(place);
  },

  async getLocationInfo(pincode: string) {
    const url = `${apiEndPoints.locationInfo}?pincode=${encodeURIComponent(pincode)}`;
    return required(await send<PincodePosition>({ method: 'GET', url }), 'latitude', 'longitude');
  },
};
