import { randomInt } from 'node:crypto';
import { day } from '#/core/utils/timeUnits';
import type { PaymentGateway } from '#/features/checkout/types';
import type { Clock } from './clock';
import type { Coins } from './coins';
import type { Customer, Customers } from './customers';
import { sum } from './money';
import { type Order, type OrderLine, reachedAt } from './orders';
import { randomId } from './payments';
import { Refusal } from './refusal';
import type { Saved } from './storage';
import type { Wallets } from './wallets';

// All amounts are paise.

/** `amount` is `prepaid + wallet + coins`. */
export type Refund = {
  id: number;
  customerId: number;
  orderId: number;
  orderNumber: number;
  lineIds: number[];
  productIds: number[];
  amount: number;
  /** Sent back to `method`. */
  prepaid: number;
  method?: string;
  wallet: number;
  coins: number;
  /** Twelve digits: the bank's reference when `prepaid` is above 0, else our own. */
  reference: string;
  at: number;
};

/** Whoever knows its id may claim it, so the id cannot be guessed. */
export type PayoutLink = {
  id: string;
  customerId: number;
  expiresAt: number;
  paid?: { amount: number; destination: string; at: number };
};

type Parts = {
  clock: Clock;
  customers: Customers;
  wallets: Wallets;
  coins: Coins;
};

const isOwnBalance = (gateway: PaymentGateway) => gateway === 'wallet' || gateway === 'coins';

/** What the order has taken from each source and not yet given back. */
function refundable({ transactions, lines }: Order) {
  const net = (amountOf: (transaction: Order['transactions'][number]) => number) =>
    sum(transactions.map((each) => amountOf(each) * (each.kind === 'sale' ? 1 : -1)));
  const from = (source?: PaymentGateway) => net(({ gateway, amount }) => (gateway === source ? amount : 0));
  const { gateway, method } = transactions.find((each) => !isOwnBalance(each.gateway)) ?? {};
  const isCollected = gateway !== 'cod' || lines.some((line) => reachedAt(line, 'delivered'));
  const giftCard = net((each) => each.giftCard ?? 0);
  return {
    gateway,
    method,
    paid: isCollected ? from(gateway) : 0,
    coins: from('coins'),
    cash: from('wallet') - giftCard,
    giftCard,
  };
}

/** Money on its way back: refunds of orders, and wallet cash paid out to a bank. */
export function createRefunds({ clock, customers, wallets, coins }: Parts, saved: Saved) {
  const refunds = saved<Refund[]>('refunds', []);
  const links = saved<PayoutLink[]>('payoutLinks', []);

  const isOpen = (link: PayoutLink) => !link.paid && clock.now() < link.expiresAt;

  function findLink(id: string) {
    const link = links.find((each) => each.id === id);
    const customer = link && customers.byId(link.customerId);
    if (!customer) throw new Refusal('We do not know this payout link', 404);
    return { link, customer };
  }

  return {
    /**
     * Gives back up to `wanted`, never more than a source gave. Sources are refilled in the reverse of the order
     * in which checkout draws on them. Cash paid at the door goes to the wallet, from where it can be paid out. Once
     * the account is deleted, only the gateway's share goes back: wallet and coins ended with it.
     */
    issue(order: Order, lines: OrderLine[], wanted: number) {
      const customer = customers.byId(order.customerId);
      const { gateway, method, ...left } = refundable(order);
      const limits = customer
        ? [left.paid, left.coins, left.cash, left.giftCard]
        : [gateway === 'cod' ? 0 : left.paid, 0, 0, 0];
      let missing = wanted;
      const [paid, inCoins, cash, giftCard] = limits.map((limit) => {
        const share = Math.min(missing, limit);
        missing -= share;
        return share;
      });
      const amount = wanted - missing;
      if (!amount) return;

      const at = clock.now();
      const reason = `Refund for order ${order.number}`;
      const prepaid = gateway === 'cod' ? 0 : paid;
      if (customer) {
        wallets.credit(customer, cash + paid - prepaid, reason);
        wallets.credit(customer, giftCard, reason, 'giftCard');
        coins.giveBack(customer, inCoins, order.number);
      }
      const kind = 'refund';
      if (gateway && paid) order.transactions.push({ gateway, kind, amount: paid, at });
      if (inCoins) order.transactions.push({ gateway: 'coins', kind, amount: inCoins, at });
      if (cash + giftCard)
        order.transactions.push({ gateway: 'wallet', kind, amount: cash + giftCard, giftCard, at });

      refunds.push({
        id: 9_400_000_001 + refunds.length,
        customerId: order.customerId,
        orderId: order.id,
        orderNumber: order.number,
        lineIds: lines.map(({ id }) => id),
        productIds: lines.map(({ productId }) => productId),
        amount,
        prepaid,
        method,
        wallet: amount - prepaid - inCoins,
        coins: inCoins,
        reference: String(randomInt(1e11, 1e12)),
        at,
      });
    },

    /** Newest first. */
    of: ({ id }: Customer) => refunds.filter(({ customerId }) => customerId === id).reverse(),

    /** Returns the shopper's open link, or a new one. No money moves until it is claimed. */
    payoutLink(customer: Customer) {
      if (!wallets.cash(customer)) throw new Refusal('There is no wallet money to transfer.');
      const open = links.find((link) => link.customerId === customer.id && isOpen(link));
      if (open) return open;
      const link: PayoutLink = {
        id: randomId('payout'),
        customerId: customer.id,
        expiresAt: clock.now() + day,
      };
      links.push(link);
      return link;
    },

    /** A link with its owner, and the amount that claiming it would pay now. */
    payout(id: string) {
      const { link, customer } = findLink(id);
      return { link, customer, payable: isOpen(link) ? wallets.cash(customer) : 0 };
    },

    /**
     * Pays the whole cash balance, if it is still the `amount` that the shopper saw. Safe to repeat. `destination` is
     * shown later, so pass it masked.
     */
    claimPayout(id: string, amount: number, destination: string) {
      const { link, customer } = findLink(id);
      if (link.paid) return link.paid;
      if (!isOpen(link)) throw new Refusal('This link has expired. Please ask for a new one.', 410);
      if (!wallets.cash(customer)) throw new Refusal('There is no wallet money to transfer.');
      if (wallets.cash(customer) !== amount)
        throw new Refusal('Your wallet balance has changed. Please check the amount and try again.', 409);
      link.paid = {
        amount: wallets.withdrawCash(customer, 'Transfer to bank'),
        destination,
        at: clock.now(),
      };
      return link.paid;
    },
  };
}

export type Refunds = ReturnType<typeof createRefunds>;
