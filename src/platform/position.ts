import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import { inTime } from './inTime';

const timeout = 15_000;
const maximumAge = 10_000;
/** In metres. Android's last position can come from another app that asked for a rough one. */
const requiredAccuracy = 100;

/**
 * Where the device is, as exactly as it can tell; fails when it cannot tell in time.
 * With `prompt`, Android may ask to switch location on.
 */
export async function findPosition(prompt = true): Promise<{ lat: number; lon: number }> {
  const found = async () =>
    (await getLastKnownPositionAsync({ maxAge: maximumAge, requiredAccuracy })) ??
    (await getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: prompt }));
  const { coords } = await inTime(found(), timeout, 'position');
  return { lat: coords.latitude, lon: coords.longitude };
}
