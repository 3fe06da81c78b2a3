import type { ReactNode } from 'react';
import type { Position } from '#/features/delivery/types';

/** A centre, and the degrees of latitude and longitude to show around it. */
export type MapRegion = Position & { delta: number };

export type PinMapProps = {
  /** The map goes there whenever this is a new object. */
  region: MapRegion;
  userLocation: Position | null;
  /** Both are called for the shopper's moves only. */
  onMoveStart: () => void;
  onMoveEnd: (centre: Position) => void;
  /** Lies over the map, and goes when the map could not be loaded. */
  children?: ReactNode;
};
