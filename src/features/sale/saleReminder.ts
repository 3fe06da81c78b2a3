import { watchScreen } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import { logFailure } from '#/net/log';
import { currentToken } from '#/net/session';
import { setSaleNotifyToastVisible, setSaleReminderRefused } from './SaleHomeSlice';

type SaleReminder = {
  jwtToken: string;
  /** Ten digits. */
  phone: string;
  dispatch: AppDispatch;
  /** The sign-in sheet is still closing. */
  fromLogin?: boolean;
};

/** Requests a sale reminder and shows the result in a toast, unless the shopper has gone on or signed out. */
export async function postSaleNotifyRequest({ jwtToken, phone, dispatch, fromLogin = false }: SaleReminder) {
  const isThere = watchScreen();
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
  const showResult = () => {
    if (!isThere() || currentToken() !== jwtToken) return;
    dispatch(isSet ? setSaleNotifyToastVisible(true) : setSaleReminderRefused(true));
  };
  setTimeout(showResult, fromLogin ? 1000 : 0);
}
