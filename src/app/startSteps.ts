import { facebookEventName, logFacebookEvent } from '#/core/analytics';
import { setIsPlusStore } from '#/core/globalSlice';
import { fetchRemoteConfig } from '#/core/remoteConfig';
import type { AppDispatch } from '#/core/store';
import { applySystemTheme, setTheme } from '#/core/theme';
import { restoreLogin } from '#/features/account/credentials';
import { tellOfLostPayment } from '#/features/checkout/lostPayment';
import { readChoices } from '#/features/startup/choices';
import { logFailure } from '#/net/log';
import { cleverTap } from '#/platform/analyticsCleverTap';
import { GoogleMapsConfig, setGoogleMapsApiKey } from './googleMaps';

/** Restores the saved display mode and store choice. */
async function restoreDisplay(dispatch: AppDispatch, deviceScheme: string) {
  const { useSystemTheme, theme, isPlusStore } = await readChoices();
  if (useSystemTheme) dispatch(applySystemTheme(deviceScheme));
  else dispatch(setTheme(theme === 'dark' ? 'dark' : 'light'));
  dispatch(setIsPlusStore(!!isPlusStore));
}

const provideMapsKey = async () => setGoogleMapsApiKey(await GoogleMapsConfig.getInstance().initialize());

const attempt = (name: string, step: () => unknown) =>
  new Promise((resolve) => resolve(step())).catch((error) => logFailure(`start: ${name}`, error));

/** Restores the login before any request is sent. The other steps run side by side, and none can stop the app. */
export async function startApp(dispatch: AppDispatch, deviceScheme: string) {
  attempt('display', () => restoreDisplay(dispatch, deviceScheme));
  await restoreLogin(dispatch);
  const steps: [string, () => unknown][] = [
    ['inbox', () => cleverTap.initializeInbox()],
    ['remote configuration', fetchRemoteConfig],
    ['maps key', provideMapsKey],
    ['payment', tellOfLostPayment],
    ['activation', () => logFacebookEvent(facebookEventName.Activate_App)],
  ];
  for (const [name, step] of steps) attempt(name, step);
}
