import { jwtDecode } from 'jwt-decode';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setLoginRestored, setUserId } from '#/core/globalSlice';
import { endSession } from '#/core/session';
import { getLocalStorage, updateLocalStorageItem } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { compareWithCurrentTime } from '#/core/utils/dates';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import {
  type Credentials,
  clearCredentials,
  readCredentials,
  writeCredentials,
} from '#/platform/secureStore';
import { setLoginAccessToken } from './loginSlice';

const { app, hasRevokedLogin } = keysOfAsyncStorage;

/** `exp` is in seconds since 1970. */
type TokenPayload = { exp?: number; sub?: string };

export function decodeJWT(token: string): TokenPayload | null {
  try {
    return jwtDecode<TokenPayload>(token);
  } catch (error) {
    logFailure('login token', error);
    return null;
  }
}

/** A token that cannot be decoded counts as expired. */
export const hasExpired = (token: string) => !compareWithCurrentTime(decodeJWT(token)?.exp);

/** The stored login; null when there is none or the secure store fails. */
async function fetchToken(): Promise<Credentials | null> {
  try {
    const [credentials, isRevoked] = await Promise.all([
      readCredentials(),
      getLocalStorage(app, hasRevokedLogin),
    ]);
    if (!isRevoked) return credentials;
    await forgetLogin();
  } catch (error) {
    logFailure('secure store', error);
  }
  return null;
}

/** The first step of every start: signs in whoever was signed in when the app was closed. */
export async function restoreLogin(dispatch: AppDispatch) {
  const credentials = await fetchToken();
  if (credentials && hasExpired(credentials.password)) {
    dispatch(endSession('expired'));
  } else if (credentials) {
    dispatch(setLoginAccessToken(credentials.password));
    dispatch(setUserId(credentials.username));
  }
  dispatch(setLoginRestored());
}

/** Keeps a login for the next start. When the secure store fails, the login lasts until the app is closed. */
export async function storeLogin(userId: string, token: string) {
  try {
    await writeCredentials(userId, token);
    await updateLocalStorageItem(app, hasRevokedLogin, undefined);
  } catch (error) {
    addFirebaseEvent(eventName.ACCOUNT_JWT_TOKEN_EXCEPTION);
    logFailure('secure store', error);
  }
}

/** A login that the secure store fails to delete is marked, so that the next start does not restore it. */
export async function forgetLogin() {
  try {
    await clearCredentials();
  } catch (error) {
    logFailure('secure store', error);
    await updateLocalStorageItem(app, hasRevokedLogin, true);
  }
}
