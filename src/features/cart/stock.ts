import type { RootState } from '#/core/store';
import { quickReach, updateQuickComInventory } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import type { SizeVariant } from '#/features/product/types';
import type { CartLine } from './types';

type Size = string | null | undefined;

/** Sizes are numbers or strings, and missing for one-size products. */
const find = (variants: SizeVariant[], size: Size) =>
  variants.find((variant) => String(variant.size ?? '') === String(size ?? ''));

/** Quick-delivery units of a size near the shopper; those of all stores while the place is unknown. */
const quickStockOf = ({ total_quick_com_inventory, location_info = [] }: SizeVariant) =>
  total_quick_com_inventory ??
  location_info.reduce((sum, { quick_com_inventory }) => sum + (quick_com_inventory || 0), 0);

/** Units of a size that can be bought; Infinity when the stock is unknown. */
function stockOf(variants: SizeVariant[] | undefined, size: Size, isQCEligible: boolean): number {
  if (!variants) return Number.POSITIVE_INFINITY;
  const variant = find(variants, size);
  if (!variant) return 0;
  const stock = variant.location_info?.length ? variant.total_omni_inventory : variant.inventory_quantity;
  return Math.max(stock ?? Number.POSITIVE_INFINITY, isQCEligible ? quickStockOf(variant) : 0);
}

export const checkOOS = (
  variants: SizeVariant[] | undefined,
  size: Size,
  isQCEligible = false,
  quantity = 1,
) => stockOf(variants, size, isQCEligible) < quantity;

export const checkOOSWishlist = (variants: SizeVariant[] | undefined) =>
  !!variants?.length && variants.every((variant) => variant.inventory_quantity === 0);

/** Whether a size is available for quick delivery. */
export const checkQuickCom = (variants: SizeVariant[] | undefined, size: Size): boolean =>
  !!variants && (find(variants, size)?.total_quick_com_inventory ?? 0) > 0;

/** Where the shopper is, and what quick delivery can do there. */
export type Reach = {
  location?: Partial<Position> | null;
  isQCEligible?: boolean;
  eligibleDistanceInKm?: number;
};

/** Until the first estimate, goods that only nearby stores hold count as available: checkout asks again before it refuses. */
export const reachOf = (state: RootState): Reach => ({
  location: state.global.location,
  isQCEligible: state.clickPost.qcServiceable || state.clickPost.clickPostData === null,
  eligibleDistanceInKm: quickReach(state),
});

/** Whether standard delivery can bring the whole bag. */
export const canAllGoStandard = (state: RootState) =>
  state.cart.cartProductList.every(
    (line) => !stockFlags(line, { ...reachOf(state), isQCEligible: false }).isOutOfStock,
  );

function variantsWithin({ variants }: Partial<CartLine>, { location, eligibleDistanceInKm }: Reach) {
  const counted = variants && updateQuickComInventory(variants, location, eligibleDistanceInKm, true);
  return location
    ? counted
    : counted?.map((variant) => ({ ...variant, total_quick_com_inventory: undefined }));
}

/** Units of the line's size that can be bought from where the shopper is. */
export const stockOfLine = (line: Pick<CartLine, 'variants' | 'size'>, reach: Reach) =>
  stockOf(variantsWithin(line, reach), line.size, !!reach.isQCEligible);

export function stockFlags(line: CartLine, reach: Reach) {
  const variants = variantsWithin(line, reach);
  const { size, quantity } = line;
  return {
    isOutOfStock: !!line.isGone || checkOOS(variants, size, reach.isQCEligible, quantity),
    unitsLeft: stockOf(variants, size, !!reach.isQCEligible),
    isQuickComProduct: checkQuickCom(variants, line.size),
  };
}
