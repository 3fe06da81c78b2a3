import type { EmptySizeChart, ProductRequest } from '#/features/product/types';
import { createBags } from './bags';
import { createCatalogue } from './catalogue';
import { createClock } from './clock';
import { type Customer, createCustomers } from './customers';
import { createDelivery } from './delivery';
import { readGoods } from './goods';
import { createLooks } from './looks';
import { createMessages } from './messages';
import { createPrices } from './prices';
import { createReviews } from './reviews';
import { createDrop, createSale } from './seasons';

export type WorldOptions = {
  /** At least so many products, for trying long lists; `CATALOGUE_SIZE` of the environment otherwise. */
  catalogueSize?: number;
};

/**
 * The shop itself: what there is and the rules that hold. It knows nothing of requests and answers; the services
 * translate. Every start gives the same shop, and all of it lives in memory.
 */
export function createWorld({ catalogueSize = Number(process.env.CATALOGUE_SIZE) || 0 }: WorldOptions = {}) {
  const goods = readGoods();
  const { shop } = goods;
  const clock = createClock();
  const sale = createSale(clock, shop.sale);
  const drop = createDrop(clock, shop.drop);
  const priceOf = createPrices(shop, sale, drop);
  const catalogue = createCatalogue(goods, { clock, drop, priceOf, size: catalogueSize });
  const customers = createCustomers(clock);
  const messages = createMessages(clock);
  const reminders = new Set<string>();

  return {
    clock,
    shop,
    sale,
    drop,
    catalogue,
    customers,
    priceOf,
    delivery: createDelivery(clock, shop),
    bags: createBags(clock, catalogue),
    looks: createLooks(catalogue, shop),
    reviews: createReviews(catalogue, goods),

    /** What the update prompt names: from `newest` it can be put off, from `oldest` it cannot. */
    appVersion: { newest: '3.49.85', oldest: '3.49.85' },
    /** Who wants to be told about a product. */
    productRequests: [] as ProductRequest[],
    /** Products whose size chart the app found empty. */
    emptySizeCharts: [] as EmptySizeChart[],
    /** Purchases that were reported for marketing. */
    conversions: [] as unknown[],

    remindOfSale(phone: string) {
      reminders.add(phone);
    },
    /** What shoppers were sent; whoever asked to be woken hears of the sale once it runs. */
    messages() {
      if (sale.phase() === 'running') {
        for (const phone of reminders) messages.send(phone, `${shop.sale.name} has begun. Come in!`);
        reminders.clear();
      }
      return messages.list();
    },
    send: messages.send,

    /** A signed-in customer, made up where the number is new. */
    signIn(phone: string, details: Partial<Customer> = {}) {
      const customer = Object.assign(customers.byPhone(phone) ?? customers.create({ phone }), details);
      return { customer, token: customers.tokenFor(customer) };
    },
  };
}

export type World = ReturnType<typeof createWorld>;
