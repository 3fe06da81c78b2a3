import { productPrices } from './productPrices';

const none = {
  isSaleProduct: false,
  needDiscount: true,
  percentageOff: 40,
  hasLaunchPrice: false,
  launchOffer: { discount_percentage: 10, discount_value: null },
};
const sale = { ...none, isSaleProduct: true };
const drop = { ...none, hasLaunchPrice: true };

test.each([
  ['any other time', 2000, 1500, none, [2000, 1500]],
  ['the sale, with a price of its own', 2000, 1500, sale, [2000, 800]],
  ['the sale, where there is no list price', null, 1500, sale, [1500, 600]],
  ['a sale without prices of its own', 2000, 1500, { ...sale, needDiscount: false }, [2000, 1500]],
  ['a sale that has not said its price', 2000, 1500, { ...sale, percentageOff: 0 }, [2000, 1500]],
  ['both sale and drop', 2000, 1500, { ...sale, hasLaunchPrice: true }, [2000, 800]],
  ['a drop', 2000, 1499, drop, [1499, 1349]],
  [
    'a drop that takes off rupees',
    2000,
    1499,
    { ...drop, launchOffer: { discount_value: 200 } },
    [1499, 1299],
  ],
  ['a drop without an offer', 2000, 1499, { ...drop, launchOffer: null }, [1499, 1499]],
])('in %s', (_, listPrice, sellingPrice, offers, expected) => {
  expect(productPrices(listPrice, sellingPrice, offers)).toEqual(expected);
});
