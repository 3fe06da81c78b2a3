import { getDistanceFromLatLonInKm } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';

/** Kilometres between two places, as the app measures them. */
export const distance = (a: Position, b: Position) => getDistanceFromLatLonInKm(a.lat, a.lon, b.lat, b.lon);
