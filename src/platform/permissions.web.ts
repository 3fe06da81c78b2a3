import type { DevicePermission, PermissionOutcome } from './permissions';
import { isOnPhonePage } from './phone';
import { phonePosition } from './phonePosition.web';
import { showAlert } from './showAlert';

const names: Partial<Record<DevicePermission, string>> = {
  location: 'geolocation',
  camera: 'camera',
  microphone: 'microphone',
  speech: 'microphone',
  notifications: 'notifications',
};

const outcomes: Record<PermissionState, PermissionOutcome> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

/** Checks the permission without prompting. */
export async function checkPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  const name = names[kind];
  // The browser's file picker needs no permission.
  if (!name) return 'granted';
  // The phone page sends speech as text, so no microphone is needed.
  if (name === 'microphone' && isOnPhonePage()) return 'granted';
  if (kind === 'location' && phonePosition()) return phonePosition() === 'refused' ? 'blocked' : 'granted';
  if (kind === 'location' && !navigator.geolocation) return 'unavailable';
  try {
    return outcomes[(await navigator.permissions.query({ name: name as PermissionName })).state];
  } catch {
    // Not every browser supports the query; "denied" lets the caller request the permission.
    return 'denied';
  }
}

const askForPosition = () =>
  new Promise<boolean>((resolve) => {
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      // Any other error, such as a timeout, means that permission was granted.
      (error) => resolve(error.code !== error.PERMISSION_DENIED),
      { maximumAge: Number.POSITIVE_INFINITY, timeout: 5000 },
    );
  });

async function askForStream(constraints: MediaStreamConstraints) {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  for (const track of stream.getTracks()) track.stop();
  return true;
}

const ask: Partial<Record<DevicePermission, () => Promise<boolean>>> = {
  location: askForPosition,
  camera: () => askForStream({ video: true }),
  microphone: () => askForStream({ audio: true }),
  speech: () => askForStream({ audio: true }),
  notifications: async () => (await Notification.requestPermission()) === 'granted',
};

export async function requestPermission(kind: DevicePermission): Promise<PermissionOutcome> {
  const before = await checkPermission(kind);
  if (before === 'unavailable' || (kind === 'location' && phonePosition())) return before;
  try {
    if ((await ask[kind]?.()) ?? true) return 'granted';
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotFoundError') return 'unavailable';
  }
  const after = await checkPermission(kind);
  return after === 'granted' ? 'denied' : after;
}

/** A page cannot open the browser's settings, so this shows instructions instead. */
export async function openAppSettings() {
  showAlert(
    'Allow it in your browser',
    'Open the settings of this page, beside its address, allow what the shop asked for, and try again.',
  );
}

export const isLocationExact = async () => true;
