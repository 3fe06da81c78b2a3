import type { EmptySizeChart, ProductRequest } from '#/features/product/types';
import { createAddresses } from './addresses';
import { createAfterSales } from './afterSales';
import { createBags } from './bags';
import { createCapsules } from './capsules';
import { createCatalogue } from './catalogue';
import { createChatReminders } from './chatReminders';
import { createCheckouts } from './checkouts';
import { createClock } from './clock';
import { createCodes } from './codes';
import { createCoins } from './coins';
import { createCoupons } from './coupons';
import { createCreators } from './creators';
import { type Customer, createCustomers } from './customers';
import { createDelivery } from './delivery';
import { addDemoClub } from './demoClub';
import { addDemoOrders } from './demoOrders';
import { demoShoppers } from './demoShoppers';
import { createGeography } from './geography';
import { createGiftCards } from './giftCards';
import { createGigs } from './gigs';
import { addDemoGigs } from './gigs/demo';
import { readGoods } from './goods';
import { createInventory } from './inventory';
import { createLookalikes } from './lookalikes';
import { createLooks } from './looks';
import { createMessages, type Message } from './messages';
import { toPaise } from './money';
import { createNps } from './nps';
import { createOrders } from './orders';
import { createOwnReviews } from './ownReviews';
import { createPayLater } from './payLater';
import { createPayments } from './payments';
import { createPrices } from './prices';
import { createPricing } from './pricing';
import { createProductNews } from './productNews';
import { createRefunds } from './refunds';
import { createReviews } from './reviews';
import { followOrders } from './rewards';
import { createDrop, createSale } from './seasons';
import { createShipping } from './shipping';
import { type Storage, withStorage } from './storage';
import { createStoreBills } from './storeBills';
import { createStreaks } from './streaks';
import { createSupport } from './support';
import { createUploads } from './uploads';
import { createWallets } from './wallets';

export type WorldOptions = {
  /** Minimum number of products, for trying long lists. Defaults to the variable `CATALOGUE_SIZE`. */
  catalogueSize?: number;
  /** Where saved records outlive a restart. Without it they stay in memory. */
  dataFolder?: string;
  /** Called with every text message and e-mail that is sent. */
  onMessage?: (message: Message) => void;
};

/** What the demo shoppers have done before the first day. Each runs once for a data folder, on the finished world. */
const demos = { orders: addDemoOrders, club: addDemoClub, gigs: addDemoGigs };

/** The shop's data and rules, without HTTP. The catalogue is the same at every start; what shoppers made is `saved`. */
export const createWorld = ({
  catalogueSize = Number(process.env.CATALOGUE_SIZE) || 0,
  dataFolder,
  onMessage,
}: WorldOptions = {}) =>
  withStorage(dataFolder, (storage) => {
    const world = buildWorld(storage, { catalogueSize, dataFolder, onMessage });
    followOrders(world);
    const added = storage.saved<string[]>('demos', []);
    for (const [name, add] of Object.entries(demos)) {
      if (added.includes(name)) continue;
      add(world);
      added.push(name);
    }
    return world;
  });

/** Saved records are mutated in place. */
const remove = <Item>(items: Item[], isGone: (item: Item) => boolean) =>
  items.splice(0, items.length, ...items.filter((item) => !isGone(item)));

function buildWorld({ saved, save }: Storage, { catalogueSize = 0, dataFolder, onMessage }: WorldOptions) {
  const goods = readGoods();
  const { shop } = goods;
  const clock = createClock();
  const delivery = createDelivery(clock, shop);
  const sale = createSale(clock, shop.sale);
  const drop = createDrop(clock, shop.drop);
  const priceOf = createPrices(shop, sale, drop);
  const catalogue = createCatalogue(goods, { clock, drop, priceOf, size: catalogueSize });
  const customers = createCustomers(clock, saved);
  const seeded = saved('seeded', { demoShoppers: false });
  const payments = createPayments(clock, saved);
  for (const { details, card, vpa } of seeded.demoShoppers ? [] : demoShoppers) {
    const { id } = customers.create(details(clock.now()));
    if (card) payments.saveCard(id, card);
    if (vpa) payments.saveVpa(id, vpa);
  }
  seeded.demoShoppers = true;
  const coupons = createCoupons(shop, catalogue);
  const messages = createMessages(clock, saved, onMessage);
  const creators = createCreators({ clock, saved, customers, send: messages.send });
  const reminders = saved<string[]>('saleReminders', []);
  const productRequests = saved<ProductRequest[]>('productRequests', []);
  const stock = createInventory(catalogue, goods, saved);
  const productNews = createProductNews({
    requests: productRequests,
    catalogue,
    stock,
    customers,
    send: messages.send,
  });
  const coins = createCoins(clock, saved);
  const streaks = createStreaks(clock, shop, saved);
  const trade = {
    bags: createBags(clock, catalogue, saved),
    stock,
    wallets: createWallets(clock, saved),
    coins,
    streaks,
    pricing: createPricing({ shop, sale, drop, catalogue, coupons, coins, streaks, priceOf }),
    shipping: createShipping({ clock, shop, delivery, stock }),
    payments,
    payLater: createPayLater(clock, payments, saved),
    orders: createOrders(clock, saved),
  };
  const chatReminders = createChatReminders(clock, saved, messages.send);
  const storeBills = createStoreBills(saved);
  const reviews = createReviews(catalogue, goods, saved);
  const refunds = createRefunds({ clock, customers, ...trade }, saved);
  const afterSales = createAfterSales({ clock, shop, catalogue, customers, refunds, ...trade });

  return {
    /** Writes the saved records if they changed. The backend calls it before every response that is not public. */
    save,
    clock,
    shop,
    sale,
    drop,
    catalogue,
    customers,
    creators,
    gigs: createGigs({ clock, catalogue, afterSales, ...trade }, saved),
    codes: createCodes(clock),
    priceOf,
    delivery,
    geography: createGeography(delivery, shop),
    addresses: createAddresses(delivery, saved),
    coupons,
    ...trade,
    checkouts: createCheckouts({ customers, ...trade }),
    refunds,
    afterSales,
    /** The notice of delayed deliveries; none while `message` is empty. */
    delayNotice: saved('delayNotice', { message: '' }),
    chatReminders,
    storeBills,
    uploads: createUploads(saved, dataFolder),
    giftCards: createGiftCards({ clock, saved, customers, ...trade, send: messages.send }),
    capsules: createCapsules(shop, saved),
    looks: createLooks(catalogue, shop),
    lookalikes: createLookalikes(catalogue, goods),
    reviews,
    ownReviews: createOwnReviews({ catalogue, reviews, storeBills, ...trade }),
    nps: createNps(clock, saved),
    support: createSupport(clock, shop.support_faq, saved),

    /** An app below `newest` is offered an update; one below `oldest` must update. */
    appVersion: { newest: '3.49.85', oldest: '3.49.85' },
    /** Requests to be notified of a restock or a launch. */
    productRequests,
    /** Products whose size chart the app found empty. */
    emptySizeCharts: saved<EmptySizeChart[]>('emptySizeCharts', []),
    /** Purchases that were reported for marketing. */
    conversions: saved<unknown[]>('conversions', []),

    /** What shoppers said of the app after an order. */
    appRatings: saved<{ customerId: number; rating: number }[]>('appRatings', []),

    remindOfSale(phone: string) {
      if (!reminders.includes(phone)) reminders.push(phone);
    },
    /** Takes a deleted account off every list of people to notify. */
    forgetReminders(customer: Customer) {
      const contacts = [String(customer.id), customer.phone, customer.email];
      const isTheirs = (contact?: string | number) => !!contact && contacts.includes(String(contact));
      remove(reminders, isTheirs);
      remove(productRequests, (each) => [each.user_id, each.phone_number, each.email].some(isTheirs));
      chatReminders.forget(customer);
    },
    /** The messages sent so far. Sends the reminders and the product news that are due first. */
    messages() {
      // Members come in early.
      const isLetIn = (phone: string) => sale.isOpenFor(!!customers.byPhone(phone)?.club.isMember);
      const due = reminders.filter(isLetIn);
      remove(reminders, isLetIn);
      for (const phone of due) messages.send(phone, `${shop.sale.name} has begun. Come in!`);
      productNews.sendDue();
      chatReminders.sendDue();
      return messages.list();
    },
    send: messages.send,

    /** Returns the customer and a token; creates the customer if the number is new. `coins` are credited. */
    signIn(phone: string, { coins: bonus = 0, ...details }: Partial<Customer> & { coins?: number } = {}) {
      const customer = Object.assign(customers.byPhone(phone) ?? customers.create({ phone }), details);
      coins.credit(customer, toPaise(bonus), 'Bonus');
      return { customer, token: customers.tokenFor(customer) };
    },
  };
}

export type World = ReturnType<typeof buildWorld>;
