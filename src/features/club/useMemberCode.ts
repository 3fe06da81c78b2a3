/*
 * Keeps a member code on screen and replaces it when its 300-second window ends. The start of the
 * window is kept in local storage in whole seconds, while the end is handed out in the unit of
 * Date.now().
 */
import { useCallback, useEffect, useState } from 'react';
import { useOnReached } from '#/core/hooks/useOnReached';
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { dispatchAndWait, useAppSelector, useAppStore } from '#/core/store';
import { second } from '#/core/utils/timeUnits';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { fetchBarcodeOtp, resetBarcodeOtp } from '#/features/account/profileSlice';

const { queltoX, qrExpiry } = keysOfAsyncStorage;
const windowSeconds = 300;

/** When the current code's window ends. The window is stored, so that reopening the card continues it. */
async function currentWindowEnd() {
  const now = Math.floor(Date.now() / second);
  const stored = Number(await getLocalStorage(queltoX, qrExpiry));
  // With 1000 stored, a call at 1100 continues the window to 1300, and a call at 1300 starts a new
  // one to 1600. A missing value or a start in the future also opens a new window.
  const isOpen = stored <= now && now - stored < windowSeconds;
  if (!isOpen) setLocalStorage(queltoX, qrExpiry, now);
  return ((isOpen ? stored : now) + windowSeconds) * second;
}

/** Fetches the member code, and a new one at the end of each window. */
export function useMemberCode() {
  const { dispatch, getState } = useAppStore();
  const code = useAppSelector((state) => state.profileLanding.barcodeOTP);
  const [renewsAt, setRenewsAt] = useState<number>();
  const [hasFailed, setFailed] = useState(false);

  const fetchBarcode = useCallback(async () => {
    setFailed(false);
    // Sent before storage is read, so the request does not wait for it. The end time is set even
    // if the request then fails.
    const request = dispatchAndWait(
      dispatch,
      fetchBarcodeOtp({ jwtToken: getState().login.loginAccessToken }),
    );
    setRenewsAt(await currentWindowEnd());
    setFailed((await request).status === 'failure');
  }, [dispatch, getState]);

  useEffect(() => {
    fetchBarcode();
    // Removes the code from the store on leaving, so the next opening does not begin with an old
    // one.
    return () => void dispatch(resetBarcodeOtp());
  }, [dispatch, fetchBarcode]);

  useOnReached(renewsAt, fetchBarcode);

  return { code, renewsAt, hasFailed, fetchBarcode };
}
