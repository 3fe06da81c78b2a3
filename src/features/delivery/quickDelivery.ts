import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import type { SizeVariant } from '#/features/product/types';
import type { Position } from './types';

const earthRadiusInKm = 6371;
const defaultReachInKm = 10;

type Place = { lat?: number | null; lon?: number | null } | null | undefined;

/** The services send 0 for a coordinate that they do not know. */
const isPosition = (place: Place): place is Position => !!place?.lat && !!place.lon;

/** Great-circle distance, to two decimals. */
export function getDistanceFromLatLonInKm(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.sin(radians(lon2 - lon1) / 2) ** 2;
  return Math.round(earthRadiusInKm * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) * 100) / 100;
}

export const isStoreEligibleForQuickCom = (
  lat: number,
  lon: number,
  storeLat: number,
  storeLon: number,
  radiusInKm = defaultReachInKm,
) => getDistanceFromLatLonInKm(lat, lon, storeLat, storeLon) <= radiusInKm;

const isWithin = (radiusInKm: number, from: Position) => (point: Place) =>
  isPosition(point) && isStoreEligibleForQuickCom(from.lat, from.lon, point.lat, point.lon, radiusInKm);

/** The distinct positions of the stores that hold any of the sizes for quick delivery. */
export function getAggregatedLocations(variants: SizeVariant[] = []): Position[] {
  const positions: Position[] = [];
  for (const point of variants.flatMap((variant) => variant.location_info ?? [])) {
    if (!isPosition(point) || point.quick_com_inventory <= 0) continue;
    const { lat, lon } = point;
    if (!positions.some((taken) => taken.lat === lat && taken.lon === lon)) positions.push({ lat, lon });
  }
  return positions;
}

/** Whether a store within reach of the shopper holds the product for quick delivery. */
export const isEligibleForQuickCom = (
  variants: SizeVariant[] | undefined,
  location: Place,
  radiusInKm = defaultReachInKm,
) => isPosition(location) && getAggregatedLocations(variants).some(isWithin(radiusInKm, location));

type MarkedProduct = { variants?: SizeVariant[]; quick_com?: boolean };

/** Marks quick-delivery eligibility. Returns the same object when unchanged, so that its card does not re-render. */
export function markQuickCom<Product extends MarkedProduct>(
  product: Product,
  location: Place,
  distanceInKm?: number,
): Product {
  const quick_com = isEligibleForQuickCom(product.variants, location, distanceInKm);
  return quick_com === product.quick_com ? product : { ...product, quick_com };
}

/** Quick-delivery radius in kilometres, if configured. */
export const quickReach = ({ home }: RootState) =>
  home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm;

/** Applies `markQuickCom` to all products, using the current location. */
export const markAllQuickCom = <Product extends MarkedProduct>(products: Product[], state: RootState) =>
  products.map((product) => markQuickCom(product, state.global.location, quickReach(state)));

/** Returns the same object for the same product and place, so that a further page does not re-render the cards. */
const markOnce = weakMapMemoize(markQuickCom);

/**
 * A selector of the list's products, marked for the current location. Listings store their marks instead: they request
 * further pages until enough products have the wanted one.
 */
export const createMarkedSelector = (listOf: (state: RootState) => ProductSummary[]) =>
  createSelector(
    listOf,
    ({ global }: RootState) => global.location,
    quickReach,
    (products, location, reach) => products.map((product) => markOnce(product, location, reach)),
  );

/** The variants with the quick-delivery stock that the shopper can have. */
export function updateQuickComInventory(
  variants: SizeVariant[],
  location: Place,
  radiusInKm = defaultReachInKm,
  withOmni = false,
): SizeVariant[] {
  const isNear = isPosition(location) ? isWithin(radiusInKm, location) : () => false;
  return variants.map((variant) => {
    const points = variant.location_info ?? [];
    const total_quick_com_inventory = points
      .filter(isNear)
      .reduce((sum, point) => sum + (point.quick_com_inventory || 0), 0);
    if (!withOmni) return { ...variant, total_quick_com_inventory };
    const total_omni_inventory = points.reduce((sum, point) => sum + (point.omni_inventory || 0), 0);
    return { ...variant, total_quick_com_inventory, total_omni_inventory };
  });
}
