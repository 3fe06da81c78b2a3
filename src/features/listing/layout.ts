import type { GridName } from '#/core/globalSlice';
import { s, vs } from '#/core/theme';
import { ownValue } from '#/core/utils/ownValue';
import { screenWidth } from '#/core/vocabulary';

/** The bar that floats over a listing, with its row of chips and without. */
export const NAVBAR_HEIGHT = vs(106);
export const NAVBAR_HEIGHT_WITHOUT_CHIP = vs(50);
/** Extra bar height for the corrected-query notice. */
export const PARTIAL_SEARCH_HEIGHT = vs(50);

const halfCard = { height: vs(282), width: screenWidth / 2 - s(2.5) };

type GridMode = { columns: number; card: { height: number; width: number } };

const grids: Record<GridName, GridMode> = {
  Grid22Svg: { columns: 2, card: halfCard },
  Grid333Svg: { columns: 3, card: { height: vs(175), width: screenWidth / 3 - s(3) } },
  // A column count that cannot fit in a row selects the product list's mosaic layout.
  Grid21Svg: { columns: 9, card: halfCard },
  Grid11Svg: { columns: 1, card: { height: vs(580), width: screenWidth } },
};

// The name can come from what an earlier version of the app stored.
const gridOf = (name: string) => ownValue(grids, name);

export const getNumOfColumns = (grid: string) => gridOf(grid)?.columns;
export const getDimensions = (grid: string) => gridOf(grid)?.card;
