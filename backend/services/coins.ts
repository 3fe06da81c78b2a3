import { z } from 'zod';
import type { CoinEntry, CoinsPage, ExpiringCoins, RedeemRequest } from '#/features/club/types';
import type { App } from '../app';
import type { World } from '../world';
import type { CoinEvent } from '../world/coins';
import type { Customer } from '../world/customers';
import { longDate } from '../world/dates';
import { sum, toRupees } from '../world/money';
import { Refusal } from '../world/refusal';
import { collectCoins } from '../world/rewards';
import { id, paged, paging } from './schemas';
import { signedIn } from './signedIn';

const pointsOf = (bookings: { paise: number }[]) => toRupees(sum(bookings.map(({ paise }) => paise)));

const historyQuery = z.object({ ...paging, arg: z.enum(['all', 'credit', 'debit', 'expiry', 'pending']) });

/** Only the keys of the items are read: the coins are counted here. */
const confirmation = z.object({
  order_number: id,
  order_item_info: z.record(z.string().max(20), z.unknown()),
});

/** The coin history, and collecting an order's coins early. */
export function coins(app: App, world: World) {
  const entryOf = ({ type, paise, reason, at, orderNumber, expiresAt = 0 }: CoinEvent): CoinEntry => ({
    type,
    points: toRupees(paise),
    reason,
    date: longDate(at),
    order_number: orderNumber?.toString(),
    expiry_date: type === 'credit' && expiresAt > world.clock.now() ? longDate(expiresAt) : undefined,
  });

  function expiringOf(customer: Customer): ExpiringCoins {
    const soon = world.coins.expiringSoon(customer);
    const dates = new Set(soon.map(({ expiresAt }) => longDate(expiresAt)));
    return {
      expiry_points: pointsOf(soon),
      expiry_info: [...dates].map((date) => ({
        date,
        points: pointsOf(soon.filter(({ expiresAt }) => longDate(expiresAt) === date)),
      })),
    };
  }

  app.get(
    '/main/loyalty/coins-info',
    { schema: { querystring: historyQuery } },
    (request): { data: CoinsPage } => {
      const customer = signedIn(world, request);
      const { arg } = request.query;
      const events =
        arg === 'pending'
          ? world.coins.onTheWay(customer)
          : world.coins.history(customer).filter(({ type }) => arg === 'all' || type === arg);
      return {
        data: {
          coins_info: paged(events, request.query).map(entryOf),
          nearest_expiry_info: expiringOf(customer),
          pagination: { total_count: events.length },
        },
      };
    },
  );

  app.get(
    '/main/loyalty/redeem-request',
    { schema: { querystring: z.object({ order_number: id }) } },
    (request): { data: RedeemRequest } => {
      const lines = world.coins.awaitedLines(signedIn(world, request), request.query.order_number);
      if (!lines.length) throw new Refusal('This order has no coins on the way.', 404);
      const items = lines.map(({ id, productId, paise, isReturned = false }) => [
        id,
        { product_id: productId, coins: toRupees(paise), is_rvp: isReturned },
      ]);
      return {
        data: {
          order_info: Object.fromEntries(items),
          total_coins: pointsOf(lines.filter(({ isReturned }) => !isReturned)),
        },
      };
    },
  );

  app.post('/main/loyalty/redeem', { schema: { body: confirmation } }, (request) => {
    const { order_number, order_item_info } = request.body;
    collectCoins(world, signedIn(world, request), order_number, Object.keys(order_item_info).map(Number));
    return { message: 'Your coins have been collected.' };
  });
}
