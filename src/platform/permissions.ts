// biome-ignore lint/correctness/useReactNativePlatformComponents: the browser has a file of its own
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native';

/** "denied" may still be asked for; "blocked" only changes in the settings of the app. */
export type PermissionOutcome = 'granted' | 'denied' | 'blocked' | 'unavailable' | 'limited';
export type DevicePermission =
  'location' | 'camera' | 'image' | 'video' | 'microphone' | 'speech' | 'notifications';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

// Android 13 gave pictures, films and notifications permissions of their own.
const isAndroid13 = Number(Platform.Version) >= 33;

const permissions: Record<DevicePermission, Permission | undefined> = {
  location: PERMISSIONS.ACCESS_FINE_LOCATION,
  camera: PERMISSIONS.CAMERA,
  image: isAndroid13 ? PERMISSIONS.READ_MEDIA_IMAGES : PERMISSIONS.READ_EXTERNAL_STORAGE,
  video: isAndroid13 ? PERMISSIONS.READ_MEDIA_VIDEO : PERMISSIONS.READ_EXTERNAL_STORAGE,
  microphone: PERMISSIONS.RECORD_AUDIO,
  speech: PERMISSIONS.RECORD_AUDIO,
  notifications: isAndroid13 ? PERMISSIONS.POST_NOTIFICATIONS : undefined,
};

const outcomes: Record<string, PermissionOutcome> = {
  [RESULTS.GRANTED]: 'granted',
  [RESULTS.DENIED]: 'denied',
  [RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

/** Looks without asking the shopper. */
export async function checkPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  const permission = permissions[kind];
  return !permission || (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied';
}

export async function requestPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  const permission = permissions[kind];
  if (!permission) return 'granted';
  if (kind !== 'location') return outcomes[await PermissionsAndroid.request(permission)];
  // Android 12 may not even ask for the exact place alone: the shopper chooses between that and a rough one.
  const answers = await PermissionsAndroid.requestMultiple([permission, PERMISSIONS.ACCESS_COARSE_LOCATION]);
  return outcomes[answers[permission]];
}

/** The system's page for this app, where a blocked permission can be given back. */
export const openAppSettings = () => Linking.openSettings();
