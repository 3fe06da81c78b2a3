import { useEffect, useRef, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector } from '#/core/store';
import type { Position } from '#/features/delivery/types';
import { isRefusal, logFailure } from '#/net';
import { NewAddressApi } from './NewAddressApi';
import type { AddressChoice, ResolvedLocation } from './types';

/** Position and address change together, so that neither can be saved with the other's predecessor. */
type Pin = {
  currentLocation: Position | null;
  locationData: ResolvedLocation | null;
  lookup: 'none' | 'running' | 'failed' | 'noAddress';
};

const quietWait = 1000;
/** Degrees: about five kilometres. */
const areaDelta = 0.05;

function pinOf(saved?: AddressChoice | null): Pin {
  if (!saved) return { currentLocation: null, locationData: null, lookup: 'none' };
  const { lat, long, address1: address, city, province: state, zip: pincode } = saved;
  return {
    currentLocation: lat && long ? { lat, lon: long } : null,
    locationData: { address, city, state, pincode },
    lookup: 'none',
  };
}

/** The map's pin and its address. */
export function usePin(savedAddress?: AddressChoice | null) {
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const [pin, setPin] = useState(() => pinOf(savedAddress));
  /** Where the app last asked the map to go. The shopper's own moves leave it alone. */
  const [centre, setCentre] = useState<(Position & { delta?: number }) | null>(pin.currentLocation);
  const moves = useRef({ count: 0, timer: undefined as ReturnType<typeof setTimeout> | undefined }).current;

  /** Outdates the waiting lookup and the running one. */
  function change(next: Pin) {
    clearTimeout(moves.timer);
    setPin(next);
    return ++moves.count;
  }

  function resolve(position: Position, delay: number, onResolved?: () => void) {
    const move = change({ currentLocation: position, locationData: null, lookup: 'running' });
    moves.timer = setTimeout(async () => {
      try {
        const locationData = await NewAddressApi.getAddressByCoordinates(position.lat, position.lon, token);
        if (move !== moves.count) return;
        setPin({ currentLocation: position, locationData, lookup: 'none' });
        onResolved?.();
      } catch (error) {
        logFailure('address lookup', error);
        if (move !== moves.count) return;
        setPin({
          currentLocation: position,
          locationData: null,
          lookup: isRefusal(error) ? 'noAddress' : 'failed',
        });
      }
    }, delay);
  }

  function place(position: Position, locationData: ResolvedLocation | null) {
    change({ currentLocation: position, locationData, lookup: 'none' });
    setCentre(position);
  }

  const opening = useLatest(async () => {
    if (pin.currentLocation || !pin.locationData) return;
    const { latitude, longitude } = await NewAddressApi.getLocationInfo(pin.locationData.pincode);
    if (moves.count) return;
    const position = { lat: latitude, lon: longitude };
    setPin((now) => ({ ...now, currentLocation: position }));
    setCentre(position);
  });
  useEffect(() => {
    opening.current().catch((error) => logFailure('pincode position', error));
    return () => clearTimeout(moves.timer);
  }, [opening, moves]);

  return {
    ...pin,
    centre,
    place,
    /** Remembers the pin's place. The returned function tells whether it has been moved since. */
    watchMoves() {
      const { count } = moves;
      return () => moves.count !== count;
    },
    isSet: !!pin.currentLocation || pin.lookup === 'running',
    startMove: () => change({ currentLocation: pin.currentLocation, locationData: null, lookup: 'running' }),
    throttledGetAddressByCoordinates: (position: Position, onResolved: () => void) =>
      resolve(position, quietWait, onResolved),
    moveTo(position: Position, onResolved?: () => void) {
      setCentre({ ...position });
      resolve(position, 0, onResolved);
    },
    /** Moves the map alone; the shopper then sets the pin. */
    showArea(position: Position) {
      change({ currentLocation: null, locationData: null, lookup: 'none' });
      setCentre({ ...position, delta: areaDelta });
    },
    retry: () => pin.currentLocation && resolve(pin.currentLocation, 0),
  };
}
