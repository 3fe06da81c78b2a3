import type { SizeVariant } from '#/features/product/types';

type Size = string | null | undefined;

/** Sizes come as numbers or as texts, and products of one size have none. */
const find = (variants: SizeVariant[], size: Size) =>
  variants.find((variant) => String(variant.size ?? '') === String(size ?? ''));

/** Whether a size cannot be bought. A count that is missing is not 0. */
export function checkOOS(variants: SizeVariant[] | undefined, size: Size, isQCEligible = false): boolean {
  if (!variants) return false;
  const variant = find(variants, size);
  if (!variant) return true;
  const stock = variant.location_info?.length ? variant.total_omni_inventory : variant.inventory_quantity;
  return stock === 0 && (!isQCEligible || variant.total_quick_com_inventory === 0);
}

/** Whether a size can come by quick delivery. */
export const checkQuickCom = (variants: SizeVariant[] | undefined, size: Size): boolean =>
  !!variants && (find(variants, size)?.total_quick_com_inventory ?? 0) > 0;
