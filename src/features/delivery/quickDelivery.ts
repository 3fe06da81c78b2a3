import type { RootState } from '#/core/store';
import type { SizeVariant } from '#/features/product/types';
import type { Position } from './types';

const earthRadiusInKm = 6371;
const defaultReachInKm = 10;

type Place = { lat?: number | null; lon?: number | null } | null | undefined;

const isPosition = (place: Place): place is Position => place?.lat != null && place.lon != null;

/** Great-circle distance, to two decimals. */
export function getDistanceFromLatLonInKm(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.sin(radians(lon2 - lon1) / 2) ** 2;
  return Math.round(earthRadiusInKm * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) * 100) / 100;
}

const isWithin = (distance: number, from: Position) => (point: Place) =>
  isPosition(point) && getDistanceFromLatLonInKm(from.lat, from.lon, point.lat, point.lon) <= distance;

/** Whether a store within reach of the shopper holds the product, or the given size of it, for quick delivery. */
export function isEligibleForQuickCom(
  variants: SizeVariant[] | undefined,
  location: Place,
  distanceInKm = defaultReachInKm,
  size?: string | null,
): boolean {
  if (!isPosition(location) || !variants) return false;
  const wanted = size
    ? variants
        .filter((variant) => variant.size === size && (variant.total_quick_com_inventory ?? 0) > 0)
        .slice(0, 1)
    : variants;
  const isNear = isWithin(distanceInKm, location);
  return wanted.some(({ location_info }) =>
    (location_info ?? []).some((point) => (size || point.quick_com_inventory > 0) && isNear(point)),
  );
}

type MarkedProduct = { variants?: SizeVariant[]; quick_com?: boolean };

/** Notes on a product whether it comes quickly. The same record where nothing changes: its card is not drawn again. */
export function markQuickCom<Product extends MarkedProduct>(
  product: Product,
  location: Place,
  distanceInKm?: number,
): Product {
  const quick_com = isEligibleForQuickCom(product.variants, location, distanceInKm);
  return quick_com === product.quick_com ? product : { ...product, quick_com };
}

/** How far quick delivery reaches today, in kilometres, where the retailer says so. */
export const quickReach = ({ home }: RootState) =>
  home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm;

/** Notes it on all products of an answer, for the place where the shopper is by now. */
export const markAllQuickCom = <Product extends MarkedProduct>(products: Product[], state: RootState) =>
  products.map((product) => markQuickCom(product, state.global.location, quickReach(state)));

/** The variants with the quick-delivery stock that the shopper can have. */
export function updateQuickComInventory(
  variants: SizeVariant[],
  location: Place,
  radiusInKm = defaultReachInKm,
  withOnline = false,
): SizeVariant[] {
  const isNear = isPosition(location) ? isWithin(radiusInKm, location) : () => false;
  return variants.map((variant) => {
    const points = variant.location_info ?? [];
    const total_quick_com_inventory = points
      .filter(isNear)
      .reduce((sum, point) => sum + (point.quick_com_inventory || 0), 0);
    if (!withOnline) return { ...variant, total_quick_com_inventory };
    const total_omni_inventory = points.reduce((sum, point) => sum + (point.omni_inventory || 0), 0);
    return { ...variant, total_quick_com_inventory, total_omni_inventory };
  });
}
