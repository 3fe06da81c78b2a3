import type { World } from '.';
import type { Customer } from './customers';
import { welcomeBonus } from './membership';
import { toPaise } from './money';
import { addPastOrder, daysAgo, lineFor } from './pastOrders';
import { returnReasons } from './returnReasons';

const demoBalance = 500_00;

/** Gives the demo members their orders, coins and streaks, by the club's own rules. */
export function addDemoClub(world: World) {
  const { afterSales, catalogue, coins, customers, shop, streaks } = world;
  const unsold = catalogue.list().reverse();
  const piece = (fits: (price: number) => boolean) => {
    const position = unsold.findIndex(
      (product) => fits(product.selling_price) && /shirt|jeans|trousers/i.test(product.shopify_product_type),
    );
    return lineFor(unsold.splice(position, 1)[0]);
  };
  const pieces = (length: number) => Array.from({ length }, () => piece((price) => price >= 1500));
  const receive = (member: Customer, age: number, lines = pieces(1)) =>
    addPastOrder(world, member, { age, lines, status: 'delivered' });
  const credit = (member: Customer, age: number, amount: number, reason: string) =>
    daysAgo(world, age, () => coins.credit(member, toPaise(amount), reason));
  const payInStore = (member: Customer, age: number, amount: number) =>
    daysAgo(world, age, () => coins.debit(member, toPaise(amount), 'Paid in store'));

  /** A first streak with its gift, which ran out, and two orders of a second one. */
  function addRegularMember(member: Customer) {
    member.club.streak = 0;
    credit(member, 200, welcomeBonus.coins, 'Welcome bonus');
    receive(member, 195);
    receive(member, 180);
    payInStore(member, 170, 100);
    const gift = catalogue.byId(shop.gifts.streak_gift_ids[1]);
    const withGift = addPastOrder(world, member, {
      age: 165,
      lines: [...pieces(1), ...(gift ? [{ ...lineFor(gift), price: 0 }] : [])],
    });
    daysAgo(world, 165, () => streaks.takeGift(member, withGift));
    daysAgo(world, 162, () => world.orders.move(withGift, withGift.lines, 'delivered'));
    payInStore(member, 100, 200);
    credit(member, 80, 120, 'Birthday bonus');
    receive(member, 45);
    receive(member, 12, [piece((price) => price < 999)]);

    const partlyReturned = receive(member, 6, pieces(3));
    const [misfit] = returnReasons;
    const complaint = { reasonId: misfit.id, subReasonId: misfit.subReasons[0].id };
    daysAgo(world, 1, () => afterSales.requestReturn(partlyReturned, partlyReturned.lines[2], complaint));
    credit(member, 9, (demoBalance - coins.balance(member)) / 100, 'Cashback on a store purchase');
  }

  /** Four orders in a row; the gift of the third is still to be picked. */
  function addStreakMember(member: Customer) {
    credit(member, 100, welcomeBonus.coins, 'Welcome bonus');
    for (const age of [90, 65, 40, 15]) receive(member, age);
    // The gift is free only in a bag of a certain value.
    for (const { variantId } of pieces(1)) world.bags.put(member.id, variantId, 1, 'set');
  }

  const [regular, onStreak] = ['9000000002', '9000000005'].map(customers.byPhone);
  if (regular) addRegularMember(regular);
  if (onStreak) addStreakMember(onStreak);
}
