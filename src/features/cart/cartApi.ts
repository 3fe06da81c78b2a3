import type { ListingResponse } from '#/features/listing/types';
import { apiEndPoints, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, withDefaults } from '#/net/shape';
import { hasPrice, readLines, readProduct } from './lines';
import type { LuckySizes } from './luckySizeSlice';
import { checkOOSWishlist } from './stock';
import type {
  CartAdd,
  CartDelete,
  CartLine,
  CartProduct,
  CartProductRecord,
  ClubStatus,
  LoyaltyStatus,
  LuckySizeResponse,
} from './types';
import { noClubStatus, type WalletUpdate } from './walletState';

/** Resolves to the line after the change. */
export async function putIntoBag({ method = 'POST', params, jwtToken }: CartAdd): Promise<CartLine> {
  const { data } = await send<{ item: CartLine }>({ method, url: apiEndPoints.cart, params, jwtToken });
  return required(readLines([data.item])[0]);
}

export const removeFromBag = ({ params, jwtToken }: CartDelete) =>
  send({ method: 'DELETE', url: apiEndPoints.cart, params, jwtToken });

async function fetchCart(jwtToken: string, productDetails = true) {
  const { data } = await send<{ data: { items: CartLine[] } }>({
    method: 'GET',
    url: `${apiEndPoints.cart}?product_details=${productDetails}`,
    jwtToken,
  });
  return { items: readLines(required(data, 'items').items) };
}

/** Products that have left the catalogue are missing from the result. */
async function fetchCartProducts(productIds: (number | string)[]): Promise<CartProductRecord[]> {
  if (!productIds.length) return [];
  const { data } = await send<{ data: { products: CartProduct[] } }>({
    method: 'GET',
    url: `${apiEndPoints.cartProductDetails}${[...new Set(productIds)].join(',')}`,
  });
  return recordsOf(required(data, 'products').products).flatMap((record) => {
    const product = readProduct(record);
    if (!hasPrice(product)) return [];
    return { ...record, ...product, isCompletelyOutOfStock: checkOOSWishlist(product.variants) };
  });
}

function readClub(club: ClubStatus): ClubStatus {
  const { amount_left, coins_balance, net_spent, amount_saved, ...defaults } = noClubStatus;
  const shaped = withDefaults(club, defaults);
  return {
    ...shaped,
    amount_left: club.amount_left ?? amount_left,
    coins_balance: club.coins_balance == null ? coins_balance : Number(club.coins_balance) || 0,
    net_spent: club.net_spent ?? net_spent,
    amount_saved: club.amount_saved ?? amount_saved,
    gift_ids: shaped.gift_ids.map(Number),
    streak_gift_ids: shaped.streak_gift_ids.map(Number),
    // A gift without a threshold can never be unlocked.
    gift_eligibility: shaped.gift_eligibility && typeof club.min_mov_for_free_gift === 'number',
  };
}

async function fetchWalletBalance(jwtToken: string, callV2 = false): Promise<WalletUpdate> {
  const { data } = await send<{ data: LoyaltyStatus }>({
    method: 'GET',
    url: callV2 ? apiEndPoints.walletV2 : apiEndPoints.wallet,
    jwtToken,
  });
  const { wallet_balance, x_info, products_data } = required(data, 'wallet_balance');
  return {
    wallet_balance: Number(wallet_balance) || 0,
    profile_thresold: orDefault(data.profile_thresold, 0),
    profile_backgroud_image: orDefault(data.profile_backgroud_image, ''),
    x_info: isRecord(x_info) ? readClub(x_info) : undefined,
    products_data: products_data && { ...products_data, products: recordsOf(products_data.products) },
  };
}

export const cartAPIs = { fetchCart, fetchCartProducts, fetchWalletBalance };

export const fetchAddOns = (page: number, limit: number, productTypes: string) =>
  send<{ data: ListingResponse }>({
    method: 'GET',
    url: `${apiEndPoints.plp}?page=${page}&limit=${limit}&product_type=${productTypes}`,
  }).then(({ data }) => data);

export const readListing = (data: ListingResponse): ListingResponse => ({
  products: recordsOf(required(data, 'products').products),
  total_count: orDefault(data.total_count, 0),
  product_types: orDefault(data.product_types, {}),
});

export async function fetchLuckySizes(userId: string, jwtToken: string): Promise<LuckySizes> {
  const url = `${apiEndPoints.luckySize}${userId && `?user_id=${userId}`}`;
  const { data } = await send<{ data: LuckySizeResponse }>({ method: 'GET', url, jwtToken });
  return {
    products: recordsOf(required(data, 'products').products),
    topwearSize: String(data.topwear_size ?? ''),
    bottomwearSize: String(data.bottomwear_size ?? ''),
    footwearSize: String(data.footwear_size ?? ''),
  };
}
