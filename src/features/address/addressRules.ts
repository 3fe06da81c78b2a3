import { validateInput, validCharactersPattern } from '#/core/utils/validation';
import { stringConstants as texts } from '#/core/vocabulary';
import type { DeliveryAddress, ResolvedLocation } from './types';

export type AddressField = 'name' | 'phone' | 'zip' | 'address1' | 'address2' | 'city' | 'province';

/** What is wrong with a field of either address form; empty when it is fine. */
export function fieldError(field: AddressField, value: string): string {
  if (!validCharactersPattern(value)) return texts.enterValidAddressError;
  if (!value.trim()) return texts.mandatoryField;
  if (validateInput(field, value)) return '';
  if (field === 'phone') return texts.phoneNumberError;
  if (field === 'zip') return texts.zipError;
  return field === 'name' ? texts.enterValidAddressError : texts.address1Error;
}

/** The address line, followed by the city, state and pincode that it does not name already. */
export function formatLocationAddress(location: Partial<ResolvedLocation> | null) {
  let line = location?.address ?? '';
  for (const part of [location?.city, location?.state, location?.pincode]) {
    if (part && !line.toLowerCase().includes(part.toLowerCase())) line = line ? `${line}, ${part}` : part;
  }
  return line;
}

export const formatDistance = (km: number) => (km < 1 ? `${Math.round(km * 1000)} m` : `${km} Kms`);

/** The first default address, and all the others, newest first. A further default address is listed among those. */
export function addressSections(list: DeliveryAddress[]) {
  const defaultAddress = list.find((address) => address.default);
  return { defaultAddress, others: list.filter((address) => address !== defaultAddress).reverse() };
}
