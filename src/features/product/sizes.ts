import { sizeArray } from '#/core/vocabulary';
import { updateQuickComInventory } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import type { SizeInfo, SizeVariant } from './types';

/** Letter sizes by their usual order, everything else by number. The first size says which of the two it is. */
function inSizeOrder(variants: SizeVariant[]): SizeVariant[] {
  const isNumeric = !Number.isNaN(Number(variants[0].size));
  const rank = ({ size }: SizeVariant) => (isNumeric ? Number(size) : sizeArray.indexOf(size ?? ''));
  return [...variants].sort((a, b) => rank(a) - rank(b) || 0);
}

/** Adds the quick-delivery stock available at this location to the sizes. */
export function withinReach(
  info: SizeInfo,
  location?: Partial<Position> | null,
  eligibleDistanceInKm?: number,
): SizeInfo {
  const variants = location
    ? updateQuickComInventory(info.variants, location, eligibleDistanceInKm)
    : info.variants;
  return {
    ...info,
    variants,
    total_quick_com_inventory: variants.reduce(
      (sum, variant) => sum + (variant.total_quick_com_inventory ?? 0),
      0,
    ),
  };
}

/** Converts a sizes response to its stored form. */
export const readSizeInfo = (
  info: SizeInfo,
  location?: Partial<Position> | null,
  eligibleDistanceInKm?: number,
): SizeInfo =>
  info.variants?.length
    ? withinReach({ ...info, variants: inSizeOrder(info.variants) }, location, eligibleDistanceInKm)
    : info;

/** Units of a size that the shopper can order. */
export const stockOfSize = (variant: SizeVariant, isQuickDeliveryHere: boolean): number =>
  Math.max(variant.total_omni_inventory, isQuickDeliveryHere ? (variant.total_quick_com_inventory ?? 0) : 0);

export const isLow = (stock: number) => stock > 0 && stock < 10;

/** Bags, totes and the like: the one size has no name. */
export const oneSizeOf = (info?: SizeInfo | null): SizeVariant | undefined => {
  const first = info?.variants?.[0];
  return first && first.size === null ? first : undefined;
};

type QuickStock = Pick<SizeVariant, 'total_quick_com_inventory'>;

/** The size has a quick-delivery mark. */
export const isQuick = ({ total_quick_com_inventory }: QuickStock) => (total_quick_com_inventory ?? 0) > 0;

/** The accessibility label of a size's button. */
export function sizeLabel(name: string, variant: QuickStock, stock: number) {
  if (stock <= 0) return `${name}, sold out`;
  const notes = [isLow(stock) && `${stock} left`, isQuick(variant) && 'quick delivery'];
  return [name, ...notes].filter(Boolean).join(', ');
}
