import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { endOfDay } from './dates';
import { sum } from './money';
import { Refusal } from './refusal';
import type { Saved } from './storage';

// One coin is one rupee. All amounts are paise.

export const coinDays = 90;
/** Validity of refunded coins whose original expiry has already passed. */
const graceDays = 15;
const soonDays = 30;

type Booking = { id: number; customerId: number; paise: number; reason: string; orderNumber?: number };

/** Counts from `at` until `expiresAt`. While `at` lies ahead, the coins are on the way. */
type Credit = Booking & {
  at: number;
  expiresAt: number;
  /** The delivered order line that earned it. A returned line's coins never arrive. */
  line?: { id: number; productId: number; deliveredAt: number; isReturned?: boolean; isHeld?: boolean };
};

/** `draws` name the credits that paid, and how much of each a refund has given back. */
type Debit = Booking & { at: number; draws: { creditId: number; paise: number; givenBack: number }[] };

export type CoinEvent = Pick<Booking, 'paise' | 'reason' | 'orderNumber'> & {
  type: 'credit' | 'debit' | 'expiry' | 'pending';
  at: number;
  expiresAt?: number;
};

type Earning = { paise: number; orderNumber: number; lineId: number; productId: number; arrivesAt: number };

const isDebit = (entry: Credit | Debit) => 'draws' in entry;
const termFrom = (at: number) => ({ at, expiresAt: endOfDay(at + coinDays * day) });

function arriveAt(credit: Credit, at: number) {
  Object.assign(credit, termFrom(at));
  if (credit.line) credit.line.isHeld = false;
}

/** Joins the events of one order, day and expiry, such as the coins of its lines. Newest first. */
function joined(events: CoinEvent[]) {
  const rows = new Map<unknown, CoinEvent>();
  for (const event of events) {
    const { type, orderNumber, reason, at, expiresAt = 0, paise } = event;
    const days = type === 'pending' ? [] : [at, expiresAt].map((time) => Math.floor(time / day));
    const key = orderNumber ? [type, orderNumber, reason, ...days].join() : event;
    const earlier = rows.get(key);
    rows.set(key, { ...event, paise: paise + (earlier?.paise ?? 0) });
  }
  return [...rows.values()]
    .filter(({ paise }) => paise)
    .reverse()
    .sort((a, b) => b.at - a.at);
}

/** The ledger of coins. Balance, history, coins on the way and expiry are all read from it and the clock. */
export function createCoins(clock: Clock, saved: Saved) {
  const ledger = saved<(Credit | Debit)[]>('coins', []);
  // Saved before coins, and the returns that their arrival waits for, lasted until the end of a day.
  for (const entry of ledger) {
    if (isDebit(entry)) continue;
    entry.expiresAt = endOfDay(entry.expiresAt);
    if (entry.line && entry.at > clock.now()) entry.at = endOfDay(entry.at - 1) + 1;
  }

  const entriesOf = ({ id }: Customer) => ledger.filter(({ customerId }) => customerId === id);
  const debitsOf = (customer: Customer) => entriesOf(customer).filter(isDebit);
  const creditsOf = (customer: Customer) =>
    entriesOf(customer).filter((entry): entry is Credit => !isDebit(entry));
  const hasArrived = ({ at, line }: Credit) => at <= clock.now() && !line?.isReturned && !line?.isHeld;
  const isOnTheWay = (credit: Credit) => !!credit.line && !credit.line.isReturned && !hasArrived(credit);
  const awaitedCredit = (customer: Customer, lineId: number) =>
    creditsOf(customer).find((credit) => credit.line?.id === lineId && isOnTheWay(credit));
  const creditsOfOrder = (customer: Customer, orderNumber: number) =>
    creditsOf(customer).flatMap((credit) =>
      credit.line && credit.orderNumber === orderNumber ? { credit, line: credit.line } : [],
    );

  function book(
    customer: Customer,
    entry: Omit<Credit, 'id' | 'customerId'> | Omit<Debit, 'id' | 'customerId'>,
  ) {
    ledger.push({ ...entry, id: ledger.length + 1, customerId: customer.id });
  }

  /** What has not been spent of each credit that has arrived, the first to expire first. */
  function remainders(customer: Customer) {
    const draws = debitsOf(customer).flatMap((debit) => debit.draws);
    const drawn = (id: number) => sum(draws.map(({ creditId, paise }) => (creditId === id ? paise : 0)));
    return creditsOf(customer)
      .filter(hasArrived)
      .map((credit) => ({ ...credit, paise: credit.paise - drawn(credit.id) }))
      .filter(({ paise }) => paise)
      .sort((a, b) => a.expiresAt - b.expiresAt);
  }

  const spendable = (customer: Customer) =>
    remainders(customer).filter(({ expiresAt }) => expiresAt > clock.now());
  const balance = (customer: Customer) => sum(spendable(customer).map(({ paise }) => paise));

  function credit(customer: Customer, paise: number, reason: string, orderNumber?: number) {
    if (paise) book(customer, { paise, reason, orderNumber, ...termFrom(clock.now()) });
  }

  /** Spends the oldest coins first. */
  function debit(customer: Customer, paise: number, reason: string, orderNumber?: number) {
    if (!paise) return;
    if (balance(customer) < paise) throw new Refusal('Your coins balance has changed.');
    let missing = paise;
    const draws = spendable(customer).flatMap(({ id, paise: left }) => {
      const share = Math.min(missing, left);
      missing -= share;
      return share ? { creditId: id, paise: share, givenBack: 0 } : [];
    });
    book(customer, { paise, reason, orderNumber, at: clock.now(), draws });
  }

  return {
    balance,
    credit,
    debit,

    /** Gives back coins that paid for an order, each with the expiry that it had. */
    giveBack(customer: Customer, paise: number, orderNumber: number) {
      const [reason, at] = ['Given back with your refund', clock.now()];
      const draws = debitsOf(customer).flatMap((each) =>
        each.orderNumber === orderNumber ? each.draws : [],
      );
      let missing = paise;
      for (const draw of draws.reverse()) {
        const share = Math.min(missing, draw.paise - draw.givenBack);
        if (!share) continue;
        missing -= share;
        draw.givenBack += share;
        const before = creditsOf(customer).find(({ id }) => id === draw.creditId)?.expiresAt ?? 0;
        const expiresAt = before > at ? before : endOfDay(at + graceDays * day);
        book(customer, { paise: share, reason, orderNumber, at, expiresAt });
      }
      credit(customer, missing, reason, orderNumber);
    },

    /** Puts a delivered line's coins on the way. */
    earn(customer: Customer, { paise, orderNumber, lineId, productId, arrivesAt }: Earning) {
      const line = { id: lineId, productId, deliveredAt: clock.now() };
      book(customer, { paise, reason: 'Cashback on your order', orderNumber, line, ...termFrom(arrivesAt) });
    },

    /** Keeps an exchanged line's coins on the way until `release`: the replacement may still be returned. */
    hold(customer: Customer, lineId: number) {
      const line = awaitedCredit(customer, lineId)?.line;
      if (line) line.isHeld = true;
    },

    release(customer: Customer, lineId: number, arrivesAt: number) {
      const held = awaitedCredit(customer, lineId);
      if (held) arriveAt(held, arrivesAt);
    },

    /** Cancels a returned line's coins. They are always still on the way, because their arrival ends returns. */
    takeBack(customer: Customer, lineId: number) {
      const line = awaitedCredit(customer, lineId)?.line;
      if (line) line.isReturned = true;
    },

    /** The coins of a line that its shopper has already received. */
    arrivedFor: (lineId: number) =>
      sum(
        ledger.map((entry) =>
          !isDebit(entry) && entry.line?.id === lineId && hasArrived(entry) ? entry.paise : 0,
        ),
      ),

    /** The cashback on all lines that were kept, arrived or not. */
    cashback: (customer: Customer) =>
      sum(creditsOf(customer).map(({ line, paise }) => (line && !line.isReturned ? paise : 0))),

    /** The delivered lines of an order whose coins have not arrived, returned ones included. */
    awaitedLines: (customer: Customer, orderNumber: number) =>
      creditsOfOrder(customer, orderNumber).flatMap(({ credit, line }) =>
        hasArrived(credit) ? [] : { ...line, paise: credit.paise },
      ),

    /** Credits the pending coins of these lines now, and returns the lines that changed. Safe to repeat. */
    collect(customer: Customer, orderNumber: number, lineIds: number[]) {
      const kept = creditsOfOrder(customer, orderNumber).filter(
        ({ line }) => lineIds.includes(line.id) && !line.isReturned,
      );
      if (!kept.length) throw new Refusal('This order has no coins to collect.', 409);
      const early = kept.filter(({ credit }) => isOnTheWay(credit));
      for (const { credit } of early) arriveAt(credit, clock.now());
      return early.map(({ line }) => line.id);
    },

    history(customer: Customer) {
      const expired = remainders(customer).filter(({ expiresAt }) => expiresAt <= clock.now());
      return joined([
        ...entriesOf(customer).flatMap((entry): CoinEvent | [] => {
          if (isDebit(entry)) return { ...entry, type: 'debit' };
          return hasArrived(entry) ? { ...entry, type: 'credit' } : [];
        }),
        ...expired.map(
          (left): CoinEvent => ({ ...left, type: 'expiry', reason: 'Coins expired', at: left.expiresAt }),
        ),
      ]);
    },

    /** One event an order, dated by its delivery. */
    onTheWay: (customer: Customer) =>
      joined(
        creditsOf(customer)
          .filter(isOnTheWay)
          .map((each): CoinEvent => ({ ...each, type: 'pending', at: each.line?.deliveredAt ?? each.at })),
      ),

    /** The first to expire first. */
    expiringSoon: (customer: Customer) =>
      spendable(customer).filter(({ expiresAt }) => expiresAt <= clock.now() + soonDays * day),
  };
}

export type Coins = ReturnType<typeof createCoins>;
