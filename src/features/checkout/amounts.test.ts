import fc from 'fast-check';
import { signedInStore } from '#/app/testing';
import { dispatchAndWait } from '#/core/store';
import * as cart from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import {
  fetchCouponItem,
  setAppliedCouponDetails,
  validateCoupon,
  validateCouponSuccess,
} from '#/features/coupons/couponSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { paymentGateway } from '#/platform/paymentGateway';
import { decidePayment } from '#/platform/testPayment';
import { testBackend } from '../../../backend/testing';
import { sum, toPaise } from '../../../backend/world/money';
import type { Product } from '../../../backend/world/products';
import { generateOrder } from './generateOrder';
import * as newOrder from './newOrderSlice';

const backend = testBackend();

const position = { lat: 12.9784, lon: 77.6408 };
const address = {
  id: 77,
  name: 'Asha',
  phone: '9700000000',
  address1: '12th Main',
  address2: '',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
  default: true,
};

const kinds = ['fullPrice', 'markedDown', 'sale', 'drop', 'linen', 'denim'] as const;
const coupons = ['', 'QUELTO10', 'PAIRUP', 'HATTRICK', 'CHAI50', 'APP10', '3R7K', 'LINEN12', 'BLUES250'];

const scenes = fc.record({
  lines: fc.array(
    fc.record({
      kind: fc.constantFrom(...kinds),
      pick: fc.nat(500),
      quantity: fc.integer({ min: 1, max: 3 }),
    }),
    { minLength: 1, maxLength: 4 },
  ),
  isSaleOn: fc.boolean(),
  coinsPayForSale: fc.boolean(),
  coupon: fc.constantFrom(...coupons),
  club: fc.constantFrom('none', 'member', 'welcomeGift', 'streakGift'),
  giftUnits: fc.constantFrom(1, 1, 2),
  isWrapped: fc.boolean(),
  isQuick: fc.boolean(),
  walletPaise: fc.oneof(fc.constant(0), fc.nat(1500_00), fc.nat(15_000_00)),
  coins: fc.oneof(fc.nat(500), fc.nat(15_000)),
  useCoins: fc.boolean(),
});

type Scene = typeof scenes extends fc.Arbitrary<infer Value> ? Value : never;

function productsOf(kind: (typeof kinds)[number]): Product[] {
  const { catalogue, sale, drop, shop } = backend.world;
  const collectionOf = (code: string) => shop.typed_coupons.find((each) => each.code === code)?.collection;
  if (kind === 'linen') return catalogue.list({ collection_id: collectionOf('LINEN12') });
  if (kind === 'denim') return catalogue.list({ collection_id: collectionOf('BLUES250') });
  return catalogue.list().filter(({ shopify_product_id: id, mrp, selling_price }) => {
    if (kind === 'sale') return sale.has(id);
    return kind === 'drop' ? drop.hasLaunchPrice(id) : (kind === 'fullPrice') === (mrp === selling_price);
  });
}

let phones = 9_720_000_000;

/** Fills the bag and makes the shopper's choices through the app's own requests. */
async function prepare(scene: Scene) {
  const { world } = backend;
  world.sale.set(scene.isSaleOn ? 'running' : 'over');
  world.shop.sale.info.are_coins_enabled = scene.coinsPayForSale;
  world.drop.set('running');
  const {
    store,
    customer,
    token: jwtToken,
  } = signedInStore(backend, String(++phones), {
    addresses: [address],
    wallet: scene.walletPaise / 100,
    coins: scene.coins,
    club: {
      isMember: scene.club !== 'none',
      spent: 100,
      since: 1,
      streak: scene.club === 'streakGift' ? 2 : 0,
      giftsTaken: scene.club === 'welcomeGift' ? [] : [0],
    },
  });
  const run = async (request: Parameters<typeof dispatchAndWait>[1]) => {
    const outcome = await dispatchAndWait(store.dispatch, request);
    if (outcome.status === 'failure') throw new Error(JSON.stringify(Object(outcome.error).response?.data));
    return outcome.status === 'success' ? outcome.action : undefined;
  };
  await run(fetchLaunchingSoonOffer(false));
  await run(cart.fetchWalletBalance({ jwtToken }));
  await run(fetchCouponItem({ jwtToken }));

  async function add(products: (Product | undefined)[], pick = 0, quantity = 1) {
    const choices = products
      .flatMap((product) => product?.variants ?? [])
      .map(({ variant_id }) => Number(variant_id));
    const held = world.bags.bag(customer.id).map(({ variantId }) => variantId);
    const inStock = choices.filter((id) => world.stock.available(id) >= quantity && !held.includes(id));
    const found = world.catalogue.byVariant(inStock[pick % inStock.length]);
    if (!found) throw new Error('The catalogue has no such product in stock');
    const { size, variant_id } = found.variant;
    const params = {
      product_id: found.product.shopify_product_id,
      product_variant_id: variant_id,
      quantity,
      size,
    };
    await run(cart.addCartItem({ jwtToken, params: { ...params, type: 'cart' } }));
  }
  for (const { kind, pick, quantity } of scene.lines) await add(productsOf(kind), pick, quantity);
  if (scene.club === 'welcomeGift')
    await add(world.shop.gifts.gift_ids.map(world.catalogue.byId), 0, scene.giftUnits);
  if (scene.club === 'streakGift')
    await add(world.shop.gifts.streak_gift_ids.map(world.catalogue.byId), 0, scene.giftUnits);
  if (scene.isWrapped) await add(world.catalogue.products.filter(({ hidden }) => hidden));
  await run(cart.fetchCartItem({ jwtToken, refetch: true }));

  if (scene.coupon) {
    const judged = await run(validateCoupon({ code: scene.coupon, jwtToken }));
    if (validateCouponSuccess.match(judged) && judged.payload.eligible) {
      store.dispatch(setAppliedCouponDetails({ code: judged.payload.code, validation: judged.payload }));
    }
  }
  const quickItems = world.bags
    .bag(customer.id)
    .filter(
      ({ variantId, quantity }) => world.stock.available(variantId, { quick: true, position }) >= quantity,
    )
    .map(({ variantId, quantity }) => ({ variant_id: variantId, quantity }));
  store.dispatch(newOrder.setQuickComItems(quickItems));
  store.dispatch(cart.setIsQuickComSelected(scene.isQuick && quickItems.length > 0));
  store.dispatch(cart.setAreCoinsApplied(scene.useCoins));
  return { store, customer, run };
}

test('the bag, the order request, the charge and the orders agree on every amount', async () => {
  const seen = new Set<string>();

  async function buy(scene: Scene) {
    const { store, customer, run } = await prepare(scene);
    const totals = selectCartTotals(store.getState());
    const request = { address, pincode: address.zip };
    const { order_json } = generateOrder(store.getState(), request);
    await run(newOrder.fetchInitiatePayment(request));
    const { initiation } = store.getState().newOrder;
    if (!initiation) throw new Error('The order was not initiated');

    const { order_id, amount, delivery } = initiation;
    if (amount) {
      const common = { description: '', currency: 'INR', key_id: '', email: '' } as const;
      const paid = paymentGateway.open({
        ...common,
        order_id,
        amount: String(toPaise(amount)),
        method: 'upi',
        vpa: 'a@b',
      });
      await decidePayment('approve');
      await paid;
    }
    const payment_gateway = amount ? 'razorpay' : 'wallet';
    await run(
      newOrder.fetchOrderConfirmationStatus({
        ...delivery,
        razorpay_order_id: order_id,
        payment_gateway,
        simpl_token: null,
        vpa: null,
      }),
    );

    const { payments, orders, stock } = backend.world;
    const placed = orders.of(customer.id);
    const charge = sum(payments.chargesOf(customer.id).map(({ charged }) => charged));
    const walletTaken = scene.walletPaise - toPaise(customer.wallet);
    const coinsTaken = toPaise(scene.coins) - backend.world.coins.balance(customer);
    expect(store.getState().newOrder.order_numbers).toEqual(placed.map(({ number }) => number));
    expect([totals.grandTotal, order_json.payment_gateway_amount].map(toPaise)).toEqual([charge, charge]);
    expect([totals.walletDiscount, totals.appliedXCoins].map(toPaise)).toEqual([walletTaken, coinsTaken]);
    expect(toPaise(order_json.amount)).toBe(charge + walletTaken + coinsTaken);
    expect(sum(placed.map(({ total }) => total))).toBe(toPaise(order_json.amount));
    for (const order of placed) expect(sum(order.transactions.map((each) => each.amount))).toBe(order.total);

    for (const line of placed.flatMap((order) => order.lines)) stock.restock(line.variantId, line.sources);
    const has = {
      sale: totals.totalSalePurchaseValue,
      drop: totals.pricedLines.some(({ isLaunch }) => isLaunch),
      gift: totals.pricedLines.some(({ isFree }) => isFree),
      coupon: totals.couponTotal,
      fee: totals.shippingFee,
      wallet: walletTaken,
      coins: coinsTaken,
      nothingToPay: !charge,
      pair: placed.length === 2,
    };
    for (const [name, value] of Object.entries(has)) if (value) seen.add(name);
  }

  await fc.assert(fc.asyncProperty(scenes, buy), { numRuns: 80, seed: 16, endOnFailure: true });
  // Guards the generator: a mix that never reaches a rule proves nothing about it.
  expect(seen.size).toBe(9);
}, 600_000);
