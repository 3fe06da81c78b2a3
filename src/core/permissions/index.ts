import { isIos } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import {
  checkPermission,
  type DevicePermission,
  openAppSettings,
  type PermissionOutcome,
  requestPermission,
} from '#/platform/permissions';
import { showAlert } from '#/platform/showAlert';

type MediaKind = 'image' | 'video';

/** Permissions required for voice search. */
const voice: DevicePermission[] = isIos ? ['microphone', 'speech'] : ['microphone'];
const voiceMessage = isIos
  ? 'Please enable microphone and speech recognition permissions in settings to use voice search.'
  : 'Please enable microphone permission in settings to use voice search.';

const isGranted = (outcome: PermissionOutcome) => outcome === 'granted';

const pointToSettings = (message: string) =>
  showAlert('Permission Required', message, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Open Settings', onPress: openAppSettings },
  ]);

/** Treats a failed permission check as denied. */
async function falseOnError(what: string, answer: () => Promise<boolean>): Promise<boolean> {
  try {
    return await answer();
  } catch (error) {
    logFailure(`Error ${what} permission`, error);
    return false;
  }
}

/** Checks the permission without prompting. */
export const checkPermissions = async (kind: DevicePermission = 'location') =>
  isGranted(await checkPermission(kind));

/** Requests the permission if it can still be requested; optionally opens the app's settings on denial. */
export async function requestPermissions(kind: DevicePermission = 'location', openSettings = true) {
  let outcome = await checkPermission(kind);
  if (outcome === 'limited') return false;
  if (outcome === 'denied') outcome = await requestPermission(kind);
  if (isGranted(outcome)) return true;
  if (openSettings) await openAppSettings();
  return false;
}

export const checkMediaPermission = (kind: MediaKind) =>
  falseOnError(`checking ${kind}`, async () => isGranted(await checkPermission(kind)));

export const requestMediaPermission = (kind: MediaKind) =>
  falseOnError(`requesting ${kind}`, async () => {
    const outcome = await requestPermission(kind);
    if (outcome === 'blocked') pointToSettings('Please enable the permission in settings to continue');
    return isGranted(outcome);
  });

export async function ensureMediaPermission(
  kind: MediaKind,
  callback?: (outcome: PermissionOutcome) => void,
): Promise<boolean> {
  const granted = (await checkMediaPermission(kind)) || (await requestMediaPermission(kind));
  callback?.(granted ? 'granted' : 'denied');
  return granted;
}

/** Calls back with "granted", or with the outcome for the camera screen to display. */
export async function checkCameraPermission(callback: (outcome: PermissionOutcome | false) => void) {
  try {
    if (await checkPermissions('camera')) return callback('granted');
    const outcome = await requestPermission('camera');
    if (isGranted(outcome)) callback('granted');
    else if (!isIos) callback(false);
    else if (outcome === 'blocked') callback('blocked');
  } catch (error) {
    logFailure('camera permission', error);
  }
}

export const checkVoicePermission = () =>
  falseOnError('checking voice', async () =>
    (await Promise.all(voice.map(checkPermission))).every(isGranted),
  );

export const requestVoicePermission = () =>
  falseOnError('requesting voice', async () => {
    const outcomes = await Promise.all(voice.map(requestPermission));
    if (outcomes.every(isGranted)) return true;
    if (isIos || outcomes.includes('blocked')) pointToSettings(voiceMessage);
    return false;
  });

export const ensureVoicePermission = async () =>
  (await checkVoicePermission()) || (await requestVoicePermission());
