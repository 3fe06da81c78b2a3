/*
 * Wraps the gift card endpoints and turns their answers into the shapes the rest of the feature
 * relies on. Calls go through `get`, `getList` or `post`, which unwrap the response; the methods
 * then fill in defaults, convert types and drop unusable entries. Where an answer is useless
 * without a value, such as an order id or a redeemed amount, the method throws instead of passing
 * on a blank.
 */
import type { Page } from '#/core/store/paging';
import { apiEndPoints, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type {
  GiftCardConfirmation,
  GiftCardConfirmationRequest,
  GiftCardDesign,
  GiftCardFaq,
  GiftCardOrder,
  GiftCardRecord,
  InitiatedGiftCard,
  PastPurchasesResponse,
  RedeemRequest,
  Redemption,
} from './types';

/**
 * Returns the whole body, `data` included, because the past purchases also need the `pagination`
 * beside it.
 */
const get = async <Body extends { data: unknown }>(url: string, jwtToken?: string) =>
  required(await send<Body>({ method: 'GET', url, jwtToken }), 'data');

const getList = async <Item>(url: string, jwtToken?: string) =>
  (await get<{ data: Item[] }>(url, jwtToken)).data;

/**
 * Unlike `get`, returns what lies under `data`, so `Body` describes the inner object.
 */
const post = async <Body extends object>(url: string, params: object, jwtToken: string) =>
  required((await send<Body>({ method: 'POST', url, params, jwtToken })).data);

/**
 * Brings a record to fixed types: an amount of "500" becomes 500, a missing or unreadable one 0,
 * and a missing card number an empty string.
 */
const readCard = (card: GiftCardRecord): GiftCardRecord => ({
  ...withDefaults(card, { image_url: '', message: '', created_at: '', expiry_date: '' }),
  gift_card_number: String(card.gift_card_number ?? ''),
  amount: Number(card.amount) || 0,
  recipient_details: withDefaults(card.recipient_details, { name: '', email: '' }),
});

/**
 * Cards without an id are dropped, since the slice tells cards apart by it. The loose comparison
 * removes null and undefined but keeps an id of 0.
 */
const readCards = (cards: GiftCardRecord[]) =>
  recordsOf(cards)
    .filter(({ id }) => id != null)
    .map(readCard);

export const giftCardApi = {
  async createGiftCard(data: GiftCardOrder, jwtToken: string): Promise<InitiatedGiftCard> {
    const body = await post<InitiatedGiftCard>(apiEndPoints.initiateGiftCard, data, jwtToken);
    // The id can arrive with quotes inside the string: `"abc"` becomes `abc`. An id that is
    // missing or made up of quotes alone ends in the error below.
    const id = orDefault(body.order?.order?.id, '').replaceAll('"', '');
    if (!id) throw new Error('malformed response: no order id');
    return { order: { order: { id } }, payment_methods: orDefault(body.payment_methods, {}) };
  },

  async fetchGiftCardConfirmationStatus(
    request: GiftCardConfirmationRequest,
    jwtToken: string,
  ): Promise<GiftCardConfirmation> {
    const body = await post<GiftCardConfirmation>(apiEndPoints.giftCardConfirmation, request, jwtToken);
    // Only a literal `true` counts as final, and card details that are not an object become
    // undefined, so callers must be ready for a status without a card.
    return {
      payment_status: orDefault(body.payment_status, ''),
      gift_card_details: isRecord(body.gift_card_details) ? readCard(body.gift_card_details) : undefined,
      message: orDefault(body.message, '') || undefined,
      final: body.final === true,
    };
  },

  fetchGiftCardTermsAndConditions: async () =>
    stringsOf(await getList(apiEndPoints.giftCardTermsAndConditions)),

  fetchGiftCardFaqs: async () =>
    recordsOf(await getList<GiftCardFaq>(apiEndPoints.giftCardFaqs))
      .map((faq) => withDefaults(faq, { q: '', a: '' }))
      .filter(({ q }) => q),

  // A design needs a name, which identifies it in the picker, and a url for its picture; a missing
  // title becomes an empty string.
  fetchGiftCardList: async () =>
    recordsOf(await getList<GiftCardDesign>(apiEndPoints.giftCardList))
      .map((style) => withDefaults(style, { name: '', url: '', title: '' }))
      .filter(({ name, url }) => name && url),

  async fetchGiftCardPastPurchases(jwtToken: string, page = 1, limit = 10): Promise<Page<GiftCardRecord>> {
    const url = `${apiEndPoints.giftCardPastPurchases}?page=${page}&limit=${limit}`;
    const { data, pagination } = await get<PastPurchasesResponse>(url, jwtToken);
    // `items` can be shorter than the page the server sent, as `readCards` leaves out cards
    // without an id.
    return { items: readCards(data), total: orDefault(pagination?.total, 0) };
  },

  async fetchGiftCardDetails(id: GiftCardRecord['id'], jwtToken: string) {
    const url = `${apiEndPoints.giftCardDetails}?id=${encodeURIComponent(id)}`;
    // The endpoint answers with a list even for one id; the first usable card is taken.
    const [card] = readCards(await getList<GiftCardRecord>(url, jwtToken));
    return required(card);
  },

  async redeemGiftCard(payload: RedeemRequest, jwtToken: string): Promise<Redemption> {
    // The amount sits one level deeper than `post` unwraps, hence the second `data`.
    const { data } = await post<{ data: Redemption }>(apiEndPoints.redeemGiftCard, payload, jwtToken);
    const amount = Number(data?.amount);
    // Catches 0 as well as NaN, so "250" gives 250, while a missing amount never reaches the
    // success toast.
    if (!amount) throw new Error('malformed response: no amount');
    return { amount };
  },
};
