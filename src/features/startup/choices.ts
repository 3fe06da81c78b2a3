import type { GridName } from '#/core/globalSlice';
import { getLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import type { StoredPromise } from '#/features/delivery/useLocationService';

/** What the shopper chose in earlier runs, as the record `app` keeps it. */
export type StoredChoices = StoredPromise &
  Partial<{
    useSystemTheme: boolean;
    theme: string;
    isPlusStore: boolean;
    sound: boolean;
    plpGrid: GridName;
    newArrivalsGrid: GridName;
    luckySizeGrid: GridName;
    preferred_address_id: DeliveryAddress['id'];
  }>;

export const readChoices = async (): Promise<StoredChoices> =>
  (await getLocalStorageItem<StoredChoices>(keysOfAsyncStorage.app)) ?? {};
