/** A physical store. */
export type StoreFacility = {
  id: number | string;
  name: string;
  address: string;
  city: string;
  state: string;
  /** The last ten characters of the phone are the national number. */
  poc?: { phone?: string };
  /** Opens the store's location in a maps app. */
  maps_link?: string;
};

export type StoreList = { stores: StoreFacility[]; total: number };
