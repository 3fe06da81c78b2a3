import { type Position } from '#/core/delivery/types';

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Kilometres between two places on the earth, to two decimals, as the app measures them. */
export function distance(a: Position, b: Position) {
  const half =
    Math.sin(radians(b.lat - a.lat) / 2) ** 2 +
    Math.cos(radians(a.lat)) * Math.cos(radians(b.lat)) * Math.sin(radians(b.lon - a.lon) / 2) ** 2;
  return Math.round(6371 * 2 * Math.atan2(Math.sqrt(half), Math.sqrt(1 - half)) * 100) / 100;
}
