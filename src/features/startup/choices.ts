/*
 * Reads the preferences of earlier runs and prepares them for startup: missing switches become
 * false, the stored delivery place is merged in and unknown grid names are dropped.
 */
import type { GridName } from '#/core/globalSlice';
import { getLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { readStoredPlace, type StoredPlace } from '#/features/delivery/storedPlace';
import { gridData } from '#/features/listing/grids';
import { withDefaults } from '#/net/shape';

/** Preferences from earlier runs, stored in the `app` record. */
export type StoredChoices = StoredPlace &
  Partial<{
    useSystemTheme: boolean;
    theme: string;
    isPlusStore: boolean;
    sound: boolean;
    plpGrid: GridName;
    newArrivalsGrid: GridName;
    luckySizeGrid: GridName;
  }>;

/**
 * A missing name, or one that is not in gridData, gives undefined.
 */
const knownGrid = (grid?: GridName) => gridData.find(({ name }) => name === grid)?.name;

export async function readChoices(): Promise<StoredChoices> {
  const stored = await getLocalStorageItem<StoredChoices>(keysOfAsyncStorage.app);
  const choices = withDefaults(stored, { useSystemTheme: false, isPlusStore: false, sound: false });
  // Later entries win, so the fields from readStoredPlace replace the raw ones of the record, and
  // the checked grid names replace the stored ones.
  return {
    ...choices,
    ...(await readStoredPlace()),
    plpGrid: knownGrid(choices.plpGrid),
    newArrivalsGrid: knownGrid(choices.newArrivalsGrid),
    luckySizeGrid: knownGrid(choices.luckySizeGrid),
  };
}
