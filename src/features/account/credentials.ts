import { jwtDecode } from 'jwt-decode';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setLoginRestored, setUserId } from '#/core/globalSlice';
import { endSession } from '#/core/session';
import { getLocalStorage, updateLocalStorageItem } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { compareWithCurrentTime } from '#/core/utils/dates';
import { createQueue } from '#/core/utils/queue';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { inTime } from '#/platform/inTime';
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

/** On some phones the secure store never answers. */
const storeTime = 4000;
const inTurn = createQueue();
let changes = 0;

/**
 * Changes the stored login. A mark keeps the next start from restoring anybody until that is done, and from restoring
 * a login that was stored late, after a newer change.
 */
async function changeStoredLogin(change: () => Promise<void>) {
  changes += 1;
  const own = changes;
  const mark = (isRevoked?: true) => updateLocalStorageItem(app, hasRevokedLogin, isRevoked);
  await mark(true);
  const run = () => change().then(() => mark(own === changes ? undefined : true));
  await inTurn('login', () => inTime(run(), storeTime, 'secure store'));
}

/** The stored login; null when there is none or the secure store fails. */
async function fetchToken(): Promise<Credentials | null> {
  try {
    const stored = Promise.all([readCredentials(), getLocalStorage(app, hasRevokedLogin)]);
    const [credentials, isRevoked] = await inTime(stored, storeTime, 'secure store');
    if (!isRevoked) return credentials;
    forgetLogin();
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
    await changeStoredLogin(() => writeCredentials(userId, token));
  } catch (error) {
    addFirebaseEvent(eventName.ACCOUNT_JWT_TOKEN_EXCEPTION);
    logFailure('secure store', error);
  }
}

export async function forgetLogin() {
  try {
    await changeStoredLogin(clearCredentials);
  } catch (error) {
    logFailure('secure store', error);
  }
}
