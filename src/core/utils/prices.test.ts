/*
 * Checks the price arithmetic and the four offer-state functions against worked values. The offers
 * are built around the current clock, with each boundary at least an hour away, so the timer cases
 * need no fake time.
 */
import {
  calculateDiscountPercentage,
  calculateSalePrice,
  calculateWTWPricing,
  calculateXCoins,
  displayDroppingSoon,
  displayEndWhileEventTimer,
  displayWTWTimer,
  displayWTWTimerInCart,
  roundOff,
} from './prices';

// A percentage wins over an amount, even at zero: 799.5 at 0 percent rounds to 800 and the 100
// rupees are ignored. With neither, the price comes back unrounded.
test.each([
  [999, 10, null, 899],
  [799, null, 200, 599],
  [999, 15, 100, 849],
  [999, 50, null, 500],
  [799.5, null, null, 799.5],
  [799.5, 0, 100, 800],
])(
  'the launch price of %p at %p percent or %p rupees off is %p',
  (price, percentage, amount, launchPrice) => {
    expect(calculateWTWPricing(price, percentage, amount)).toBe(launchPrice);
  },
);

// The percentage is the share paid, not the cut: 60 percent of 1999 is 1199.4, left unrounded.
test.each([
  ['the share of the list price', 1999, true, 60, 1199.4],
  ['the share of the selling price where there is no list price', null, true, 60, 899.4],
  ['the selling price, as the sale has no price of its own', 1999, false, 60, 1499],
  ['the selling price, never nothing, as no share is named', 1999, true, 0, 1499],
])('sale price: %s', (_, listPrice, needDiscount, percentageOff, price) => {
  expect(calculateSalePrice(listPrice, 1499, { needDiscount, percentageOff })).toBe(price);
});

test('coins and percentages round half up', () => {
  // At the default 5 percent, 999 gives 49.95 and 990 gives 49.5; both become 50.
  expect([calculateXCoins(999), calculateXCoins(990), calculateXCoins(850, 10)]).toEqual([50, 50, 85]);
  expect(calculateDiscountPercentage(1250, 25)).toBe(313);
});

test('an amount keeps two decimals at most', () => {
  // In binary, 1.005 times 100 falls just below 100.5, so it rounds down to 1.
  expect([1234.5678, 1.005, 0.1 + 0.2, 1499].map(roundOff)).toEqual([1234.57, 1, 0.3, 1499]);
});

const hour = 3_600_000;

test.each([
  // [starts, ends], any time left, before it, during it, over
  ['to come', [1, 2], [true, true, false, false]],
  ['running', [-1, 1], [true, false, true, false]],
  ['over', [-2, -1], [false, false, false, true]],
])('an offer that is %s', (_, [start, end], shown) => {
  const offer = { start_time: Date.now() + start * hour, end_time: Date.now() + end * hour };
  const timers = [displayWTWTimer, displayWTWTimerInCart, displayEndWhileEventTimer];

  expect([...timers.map((timer) => timer([7, 8], offer, '8')), displayDroppingSoon(offer)]).toEqual(shown);
  for (const timer of timers) {
    expect([
      timer([7], offer, 8),
      timer([7], offer, ''),
      timer(undefined, offer, 7),
      timer([7], null, 7),
    ]).toEqual([false, false, false, false]);
  }
});
