import type { Customer } from './customers';
import type { OrderLine } from './orders';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** A purchase at a store's till. Prices are paise. */
export type Bill = {
  number: string;
  customerId: number;
  /** The id of one of `shop.stores`. */
  storeId: string;
  at: number;
  lines: Pick<OrderLine, 'productId' | 'sku' | 'title' | 'size' | 'color' | 'quantity' | 'price'>[];
};

export function createStoreBills(saved: Saved) {
  const bills = saved<Bill[]>('storeBills', []);
  /** Newest first. */
  const of = ({ id }: Customer) =>
    bills.filter(({ customerId }) => customerId === id).sort((a, b) => b.at - a.at);

  return {
    of,
    add(bill: Omit<Bill, 'number'>) {
      const added = { ...bill, number: `${bill.storeId.slice(0, 3).toUpperCase()}-${70_401 + bills.length}` };
      bills.push(added);
      return added;
    },
    /** Another shopper's bill is refused like one that does not exist. */
    ownedBy(customer: Customer, number: string) {
      const bill = of(customer).find((each) => each.number === number);
      if (!bill) throw new Refusal('We do not know this bill', 404);
      return bill;
    },
  };
}
