import type { Clock } from './clock';
import type { Customer } from './customers';
import { toPaise, toRupees } from './money';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** Only cash can be paid out to a bank. */
export type Purse = 'cash' | 'giftCard';

/** `paise` is negative for a debit. `reason` is for people: "Order 1042". */
type Entry = { customerId: number; paise: number; purse: Purse; reason: string; at: number };

/** The wallet on the customer's record, with a ledger of its changes. All amounts are paise. */
export function createWallets(clock: Clock, saved: Saved) {
  const ledger = saved<Entry[]>('walletLedger', []);

  const balance = (customer: Customer) => toPaise(customer.wallet);
  const giftCard = (customer: Customer) => Math.min(toPaise(customer.giftCardMoney ?? 0), balance(customer));
  const cash = (customer: Customer) => balance(customer) - giftCard(customer);

  function book(customer: Customer, paise: number, reason: string, purse: Purse = 'cash') {
    if (!paise) return;
    if (purse === 'giftCard') customer.giftCardMoney = toRupees(giftCard(customer) + paise);
    customer.wallet = toRupees(balance(customer) + paise);
    ledger.push({ customerId: customer.id, paise, purse, reason, at: clock.now() });
  }

  /** How much of a payment would be gift-card money, which is spent first. */
  const giftCardShare = (customer: Customer, paise: number) => Math.min(paise, giftCard(customer));

  return {
    /** Cash and gift-card money together. */
    balance,
    cash,
    giftCard,
    giftCardShare,
    credit: book,

    debit(customer: Customer, paise: number, reason: string) {
      if (paise > balance(customer)) throw new Refusal('Your wallet balance has changed.');
      const share = giftCardShare(customer, paise);
      book(customer, -share, reason, 'giftCard');
      book(customer, share - paise, reason);
    },

    /** Takes out all cash and returns its amount. */
    withdrawCash(customer: Customer, reason: string) {
      const amount = cash(customer);
      book(customer, -amount, reason);
      return amount;
    },

    entriesOf: ({ id }: Customer) => ledger.filter(({ customerId }) => customerId === id),
  };
}

export type Wallets = ReturnType<typeof createWallets>;
