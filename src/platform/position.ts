import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

const timeout = 15_000;
const maximumAge = 10_000;

/**
 * Where the device is, as exactly as it can tell; fails when it cannot tell in time.
 * With `prompt`, Android may ask to switch location on.
 */
export async function findPosition(prompt = true): Promise<{ lat: number; lon: number }> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('no position in time')), timeout);
  });
  const found = async () =>
    (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
    (await getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: prompt }));
  try {
    const { coords } = await Promise.race([found(), tooLate]);
    return { lat: coords.latitude, lon: coords.longitude };
  } finally {
    clearTimeout(timer);
  }
}
