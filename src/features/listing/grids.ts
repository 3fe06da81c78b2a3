/*
 * Pairs four grid layouts with their button labels and tap events, and gives three kinds of
 * listing separate entries for reading, setting and storing the chosen grid. A caller picks the
 * entry by kind, reads the current grid from global state and dispatches what `set` returns, so
 * choosing a grid in one kind leaves the others alone.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { eventName } from '#/core/analytics';
import {
  type GlobalState,
  type GridName,
  setLuckySizeGrid,
  setNewArrivalsGrid,
  setSelectedPLPGrid,
} from '#/core/globalSlice';
import { keysOfAsyncStorage } from '#/core/vocabulary';

/** Grid layouts, in button order. */
export const gridData: readonly { name: GridName; label: string; event: string }[] = [
  { name: 'Grid22Svg', label: 'Two in a row', event: eventName.plp_grid_2_2_tap },
  { name: 'Grid333Svg', label: 'Three in a row', event: eventName.plp_grid_3_3_tap },
  { name: 'Grid21Svg', label: 'Large and small', event: eventName.plp_grid_2_1_tap },
  { name: 'Grid11Svg', label: 'One in a row', event: eventName.plp_grid_1_1_tap },
];

export type ListingKind = 'newArrivals' | 'luckySize' | 'others';

/**
 * `set` only builds the action: nothing changes until the caller dispatches it.
 */
type Memory = {
  read: (state: GlobalState) => GridName;
  set: (grid: GridName) => UnknownAction;
  /** Local storage field. */
  field: string;
};

/** Each kind of listing remembers a grid of its own. */
export const gridMemory: Record<ListingKind, Memory> = {
  newArrivals: {
    read: (state) => state.newArrivalsGrid,
    set: setNewArrivalsGrid,
    field: keysOfAsyncStorage.newArrivalsGrid,
  },
  luckySize: {
    read: (state) => state.luckySizeGrid,
    set: setLuckySizeGrid,
    field: keysOfAsyncStorage.luckySizeGrid,
  },
  others: {
    read: (state) => state.selectedPLPGrid,
    set: setSelectedPLPGrid,
    field: keysOfAsyncStorage.plpGrid,
  },
};
