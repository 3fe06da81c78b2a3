import { type AppDispatch } from '#/core/store';
import { openStore } from '#/features/home/openStore';
import { logFailure } from '#/net/log';

/** Takes the shopper into the plus store. Until all that it shows has come, the app stays where it is. */
export const fetchPlusData = (dispatch: AppDispatch) =>
  openStore(dispatch, true, false).catch((error) => logFailure('Error switching store:', error));
