import { apiEndPoints, send } from '#/net';
import type { CartAdd, CartQuery, WalletQuery } from './cartSlice';
import type { CartLine, LoyaltyStatus } from './types';

/** Gives the line as it is now. */
export async function putIntoBag({ method = 'POST', params, jwtToken }: CartAdd): Promise<CartLine> {
  const { data } = await send<{ item?: CartLine }>({ method, url: apiEndPoints.cart, params, jwtToken });
  if (!data.item) throw new Error('no line in the answer');
  return data.item;
}

export const fetchBag = ({ jwtToken, productDetails = false }: CartQuery) =>
  send<{ data: { items: CartLine[] } }>({
    method: 'GET',
    url: `${apiEndPoints.cart}?product_details=${productDetails}`,
    jwtToken,
  }).then(({ data }) => data);

export const fetchWallet = ({ jwtToken, callV2 }: WalletQuery) =>
  send<{ data: LoyaltyStatus }>({
    method: 'GET',
    url: callV2 ? apiEndPoints.walletV2 : apiEndPoints.wallet,
    jwtToken,
  }).then(({ data }) => data);
