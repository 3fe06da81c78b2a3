import type { AppDispatch } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import { logFailure } from '#/net/log';
import { setSaleNotifyToastVisible, setSaleReminderRefused } from './SaleHomeSlice';

type SaleReminder = {
  jwtToken: string;
  /** Ten digits. */
  phone: string;
  dispatch: AppDispatch;
  /** The sign-in sheet is still on its way out. */
  fromLogin?: boolean;
};

/** Asks the shop to wake the shopper for the sale, and says whether it will. */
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
  const tell = () => dispatch(isSet ? setSaleNotifyToastVisible(true) : setSaleReminderRefused(true));
  setTimeout(tell, fromLogin ? 1000 : 0);
}
