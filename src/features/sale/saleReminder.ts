import type { AppDispatch } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import { logFailure } from '#/net/log';
import { setSaleNotifyToastVisible, setSaleReminderRefused } from './SaleHomeSlice';

type SaleReminder = {
  jwtToken: string;
  /** Ten digits. */
  phone: string;
  dispatch: AppDispatch;
  /** The sign-in sheet is still closing. */
  fromLogin?: boolean;
};

/** Requests a sale reminder and shows the result in a toast. */
export async function postSaleNotifyRequest({ jwtToken, phone, dispatch, fromLogin = false }: SaleReminder) {
  const isSet = await send({
    method: 'POST',
    url: apiEndPoints.saleNotifyRequest,
    params: { phone_number: phone, category: 'SALE_EVENT', event_name: 'Birthday Sale' },
    jwtToken,
  }).then(
    () => true,
    (error) => {
      logFailure('sale reminder', error);
      return false;
    },
  );
  const showResult = () => dispatch(isSet ? setSaleNotifyToastVisible(true) : setSaleReminderRefused(true));
  setTimeout(showResult, fromLogin ? 1000 : 0);
}
