import type { Clock } from './clock';
import type { Customer } from './customers';
import { toPaise, toRupees } from './money';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** `paise` is negative for a debit. `reason` is for people: "Order 1042". */
type Entry = { customerId: number; paise: number; reason: string; at: number };

type Account = {
  name: string;
  read(customer: Customer): number;
  write(customer: Customer, rupees: number): void;
};

/** A balance of the customer's record, with a ledger of its changes. All amounts are paise. */
function createBalance(clock: Clock, saved: Saved, { name, read, write }: Account) {
  const ledger = saved<Entry[]>(`${name}Ledger`, []);
  const balance = (customer: Customer) => toPaise(read(customer));

  function book(customer: Customer, paise: number, reason: string) {
    if (!paise) return;
    if (balance(customer) + paise < 0) throw new Refusal(`Your ${name} balance has changed.`);
    write(customer, toRupees(balance(customer) + paise));
    ledger.push({ customerId: customer.id, paise, reason, at: clock.now() });
  }

  return {
    balance,
    credit: book,
    debit: (customer: Customer, paise: number, reason: string) => book(customer, -paise, reason),
    entriesOf: ({ id }: Customer) => ledger.filter(({ customerId }) => customerId === id),
  };
}

/** One coin is one rupee, so 100 paise. */
export const createCoins = (clock: Clock, saved: Saved) =>
  createBalance(clock, saved, {
    name: 'coins',
    read: ({ club }) => club.coins,
    write: ({ club }, coins) => Object.assign(club, { coins }),
  });
