import type { ListingFilters } from '../../types';
import {
  chosenDelivery,
  chosenOrder,
  deliveryTimeData,
  getFilterCount,
  priceRange,
  toggleDelivery,
  toggleValue,
  withPrice,
} from './choices';

const [quick, standard] = deliveryTimeData(4);

test.each<{
  what: string;
  from?: ListingFilters;
  choose: ((filters: ListingFilters) => ListingFilters)[];
  gives: ListingFilters;
}>([
  {
    what: 'several values of a group',
    choose: ['32', 'M', '30'].map((size) => (all) => toggleValue(all, 'size', size)),
    gives: { size: '30,32,M' },
  },
  {
    what: 'the last value of a group, unchosen',
    from: { color: 'Blue', size: 'M' },
    choose: [(all) => toggleValue(all, 'size', 'M')],
    gives: { color: 'Blue' },
  },
  {
    what: 'the chosen delivery, unchosen',
    choose: [(all) => toggleDelivery(all, quick), (all) => toggleDelivery(all, quick)],
    gives: {},
  },
  {
    what: 'the other delivery',
    choose: [(all) => toggleDelivery(all, quick), (all) => toggleDelivery(all, standard)],
    gives: { quick_com: false },
  },
  {
    what: 'one end of the price',
    choose: [(all) => withPrice(all, 'price_min', 500)],
    gives: { price_min: 500 },
  },
  {
    what: 'an end of the price that is back at its limit',
    from: { price_min: 500, price_max: 3000 },
    choose: [(all) => withPrice(all, 'price_max', 5000)],
    gives: { price_min: 500 },
  },
])('$what', ({ from = {}, choose, gives }) => {
  expect(choose.reduce((filters, step) => step(filters), from)).toEqual(gives);
});

test.each<[ListingFilters, [number, number]]>([
  [{}, [0, 5000]],
  [{ price_min: 0 }, [0, 5000]],
  [{ price_max: 3000 }, [0, 3000]],
  [{ price_min: '999' }, [999, 5000]],
])('the price range of %j is %j', (filters, range) => expect(priceRange(filters)).toEqual(range));

test.each<[ListingFilters, string | undefined, number]>([
  [{}, 'Popular', 0],
  [{ sort_by: 'selling_price', sort_order: 'desc' }, 'Price: High to low', 1],
  [{ sort_by: 'title', sort_order: 'asc' }, undefined, 0],
])('the order of %j is "%s" and counts %i', (filters, label, count) => {
  expect(chosenOrder(filters)).toBe(label);
  expect(getFilterCount(filters, 'sort by')).toBe(count);
});

test('delivery options are labelled with their number of days', () => {
  expect([quick.label, standard.label, deliveryTimeData('')[1].label]).toEqual([
    '60 mins',
    '4 days',
    'Today',
  ]);
  expect(chosenDelivery({ quick_com: false }, 4)).toBe('4 days');
  expect(getFilterCount({ 'Customer Review': '4,4.5' }, 'Customer Review')).toBe(2);
});
