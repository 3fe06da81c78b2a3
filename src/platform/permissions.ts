// biome-ignore lint/correctness/useReactNativePlatformComponents: the browser has a file of its own
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native';

/** "denied" can be requested again; "blocked" can only be changed in the app's settings. */
export type PermissionOutcome = 'granted' | 'denied' | 'blocked' | 'unavailable' | 'limited';
export type DevicePermission =
  'location' | 'camera' | 'image' | 'video' | 'microphone' | 'speech' | 'notifications';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

// Android 13 added separate permissions for images, videos and notifications.
const isAndroid13 = Number(Platform.Version) >= 33;

const permissions: Record<Exclude<DevicePermission, 'location'>, Permission | undefined> = {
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

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PERMISSIONS;

/** Whether the shopper allows the exact location, not only the approximate one. */
export const isLocationExact = () => PermissionsAndroid.check(ACCESS_FINE_LOCATION);

/** Checks the permission without prompting. */
export async function checkPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  if (kind === 'location' && (await isLocationExact())) return 'granted';
  const permission = kind === 'location' ? ACCESS_COARSE_LOCATION : permissions[kind];
  return !permission || (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied';
}

export async function requestPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  if (kind === 'location') {
    // Android 12 requires both to be requested together; the shopper picks one.
    const answers = await PermissionsAndroid.requestMultiple([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]);
    return outcomes[answers[ACCESS_COARSE_LOCATION]];
  }
  const permission = permissions[kind];
  return permission ? outcomes[await PermissionsAndroid.request(permission)] : 'granted';
}

/** Opens the app's system settings, where a blocked permission can be granted. */
export const openAppSettings = () => Linking.openSettings();
