import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { checkPermissions, requestPermissions } from '#/core/permissions';
import type { Position } from '#/features/delivery/types';
import { logFailure } from '#/net';
import { isLocationExact } from '#/platform/permissions';
import { findPosition } from '#/platform/position';
import { showAlert } from '#/platform/showAlert';

/** An approximate position can be kilometres away from the door. */
export type DevicePosition = Position & { isExact: boolean };

type Status = 'locating' | 'refused' | 'noFix' | 'found';

/**
 * Asks for the device's position at opening, and reads it again, without a prompt, on each return to the app. A search
 * that fails once the form has closed, or while it is covered, does so silently.
 */
export function useDevicePosition(onFix: (position: DevicePosition) => void, isCovered: boolean) {
  const navigation = useNavigation();
  const [status, setStatus] = useState<Status>('locating');
  const [userLocation, setUserLocation] = useState<DevicePosition | null>(null);
  const latest = useLatest({ onFix, isCovered });

  const locate = useCallback(
    async (ask?: () => Promise<boolean>) => {
      try {
        if (!(await checkPermissions('location'))) {
          setStatus('refused');
          if (!(await ask?.())) return;
        }
        setStatus('locating');
        // Closing Android's dialog is itself a return to the app, so a prompt there would repeat without end.
        const position = { ...(await findPosition(!!ask)), isExact: await isLocationExact() };
        setUserLocation(position);
        setStatus('found');
        latest.current.onFix(position);
        return position;
      } catch (error) {
        logFailure('device position', error);
        setStatus('noFix');
      }
    },
    [latest],
  );

  useEffect(() => {
    locate(() => requestPermissions('location', false));
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && locate());
    return () => subscription.remove();
  }, [locate]);

  async function turnOn() {
    const position = await locate(() => requestPermissions('location', true));
    // Without the permission, the request itself has told the shopper what to do.
    if (position || !(await checkPermissions('location'))) return position;
    if (navigation.isFocused() && !latest.current.isCovered)
      showAlert('Could not find your location', 'Move the map or search for your area.');
  }

  return { status, userLocation, turnOn };
}
