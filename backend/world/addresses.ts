import type { Address, Customer } from './customers';
import type { createDelivery } from './delivery';
import { Refusal } from './refusal';
import type { Saved } from './storage';

const identity = ['name', 'phone', 'address1', 'address2', 'city', 'province', 'zip'] as const;
const isSame = (a: Address, b: Omit<Address, 'id'>) => identity.every((field) => a[field] === b[field]);

/** The shoppers' address books. An id is looked up in its owner's book only, and is never given out twice. */
export function createAddresses(delivery: ReturnType<typeof createDelivery>, saved: Saved) {
  const ids = saved('addressIds', { last: 8_450_000_000 });

  /** The app reads status 422 as "this pincode is not served"; no other refusal here may use it. */
  function servedArea(pincode: string) {
    const area = delivery.area(pincode);
    if (!area?.served) throw new Refusal('Pincode is not serviceable', 422);
    return area;
  }

  function indexOf({ addresses }: Customer, id: number) {
    const index = addresses.findIndex((address) => address.id === id);
    if (index < 0) throw new Refusal('This address is no longer saved', 404);
    return index;
  }

  return {
    servedArea,

    /** Replaces the address with this id, or adds one unless the book has it already (a repeated request). Returns its id. */
    save(customer: Customer, fields: Omit<Address, 'id'>, givenId?: number) {
      const { addresses } = customer;
      const id = givenId ?? addresses.find((address) => isSame(address, fields))?.id;
      const index = id ? indexOf(customer, id) : addresses.length;
      servedArea(fields.zip);
      if (fields.default) for (const address of addresses) address.default = false;
      addresses[index] = { ...fields, id: id ?? ++ids.last };
      return addresses[index].id;
    },

    remove(customer: Customer, id: number) {
      customer.addresses.splice(indexOf(customer, id), 1);
    },
  };
}
