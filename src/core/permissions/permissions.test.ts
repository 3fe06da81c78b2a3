// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone's answers are what is tested
import { Linking, PermissionsAndroid } from 'react-native';
import { showAlert } from '#/platform/showAlert';
import {
  checkCameraPermission,
  ensureMediaPermission,
  ensureVoicePermission,
  requestMediaPermission,
  requestPermissions,
} from '.';

jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));

const { GRANTED, DENIED, NEVER_ASK_AGAIN } = PermissionsAndroid.RESULTS;
const check = jest.spyOn(PermissionsAndroid, 'check');
const request = jest.spyOn(PermissionsAndroid, 'request');
const requestMultiple = jest.spyOn(PermissionsAndroid, 'requestMultiple');
const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PermissionsAndroid.PERMISSIONS;
const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();

beforeEach(() => {
  check.mockResolvedValue(false);
});

test.each([
  [GRANTED, GRANTED, true, true, 0],
  [NEVER_ASK_AGAIN, GRANTED, true, true, 0],
  [DENIED, DENIED, true, false, 1],
  [NEVER_ASK_AGAIN, NEVER_ASK_AGAIN, true, false, 1],
  [NEVER_ASK_AGAIN, NEVER_ASK_AGAIN, false, false, 0],
])(
  'exact location: %p, approximate: %p, settings may open: %p',
  async (fine, coarse, mayOpen, allowed, opened) => {
    const answers = { [ACCESS_FINE_LOCATION]: fine, [ACCESS_COARSE_LOCATION]: coarse };
    requestMultiple.mockResolvedValue(answers as never);
    expect(await requestPermissions('location', mayOpen)).toBe(allowed);
    expect(openSettings).toHaveBeenCalledTimes(opened);
    // Some phones ignore a request for the fine location alone.
    expect(requestMultiple).toHaveBeenCalledWith([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]);
  },
);

test('a granted permission is not requested again', async () => {
  check.mockResolvedValue(true);
  const callback = jest.fn();
  await checkCameraPermission(callback);
  expect([
    await requestPermissions(),
    await ensureMediaPermission('video', callback),
    await ensureVoicePermission(),
  ]).toEqual([true, true, true]);
  expect(callback.mock.calls).toEqual([['granted'], ['granted']]);
  expect(request).not.toHaveBeenCalled();
});

test('a blocked permission points to the settings without waiting; a refused one does not', async () => {
  request.mockResolvedValue(DENIED);
  expect([await requestMediaPermission('image'), await ensureVoicePermission()]).toEqual([false, false]);
  expect(showAlert).not.toHaveBeenCalled();

  request.mockResolvedValue(NEVER_ASK_AGAIN);
  expect([await requestMediaPermission('image'), await ensureVoicePermission()]).toEqual([false, false]);
  const [[, forMedia, buttons], [, forVoice]] = jest.mocked(showAlert).mock.calls;
  expect(forMedia).toBe('Please enable the permission in settings to continue');
  expect(forVoice).toContain('microphone');
  buttons?.[1].onPress?.();
  expect(openSettings).toHaveBeenCalledTimes(1);
});

test('a denied camera permission, and a permission check that throws', async () => {
  const callback = jest.fn();
  request.mockResolvedValue(DENIED);
  await checkCameraPermission(callback);
  check.mockRejectedValue(new Error('no activity'));
  request.mockRejectedValue(new Error('no activity'));
  requestMultiple.mockRejectedValue(new Error('no activity'));
  expect(await ensureMediaPermission('image', callback)).toBe(false);
  await expect(requestPermissions()).rejects.toThrow('no activity');
  expect(callback.mock.calls).toEqual([[false], ['denied']]);
});
