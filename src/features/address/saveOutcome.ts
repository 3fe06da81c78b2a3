import { addFirebaseEvent, eventName, facebookEventName, logFacebookEvent } from '#/core/analytics';
import type { AppDispatch, RootState } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { fetchCustomerDetails } from '#/features/account/loginSlice';
import { refusalMessage, statusOf } from '#/net';
import { SessionEndedError } from '#/net/session';
import { showAlert } from '#/platform/showAlert';
import { isUnservedPincode } from './addressApi';
import { fetchSavedAddressList, keepSavedAddress } from './savedAddressSlice';
import type { DeliveryAddress } from './types';

export function logSavePress() {
  addFirebaseEvent(eventName.AddShippingInfo);
  logFacebookEvent(facebookEventName.Add_Shipping_Info);
}

/** Refreshes the lists, and resolves when the form may close. The pause gives them time to arrive. */
export function afterSave(dispatch: AppDispatch, { login }: RootState, address: DeliveryAddress) {
  addFirebaseEvent(eventName.ADDRESS_CREATE_SUCCESS);
  dispatch(keepSavedAddress(address));
  const jwtToken = login.loginAccessToken;
  dispatch(fetchSavedAddressList({ jwtToken }));
  if (login.loginMobileNumber) dispatch(fetchCustomerDetails({ jwtToken }));
  return new Promise<void>((resolve) => setTimeout(resolve, 1000));
}

/** Names the address, because the shopper can be elsewhere by now. */
export function reportFailedSave(error: unknown, { address2 }: Pick<DeliveryAddress, 'address2'>) {
  // The end of a session has its own message.
  if (error instanceof SessionEndedError || statusOf(error) === 401) return;
  addFirebaseEvent(eventName.ADDRESS_CREATE_EXCEPTION);
  if (isUnservedPincode(error))
    showAlert(stringConstants.zipNotServicableError, `${address2}: Please choose another location.`);
  else {
    const reason = refusalMessage(error) ?? 'Check your connection and try again.';
    showAlert('Could not save the address', `${address2}: ${reason}`);
  }
}
