/*
 * Renders the delivery line against a real store that holds a gift box, and checks that the box is
 * not counted as an item, whether it travels alone or beside other goods.
 */
import { render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { createStore } from '#/app/store';
import { setGiftWrapData } from '#/features/cart/cartSlice';
import { inApp } from '#/ui/testing';
import type { Initiation } from '../initiation';
import { PaymentDeliveryLine } from './PaymentDeliveryLine';

const giftBox = 9;
const itemsOf = (ids: number[]) => ids.map((variant_id) => ({ variant_id, quantity: 1 }));

// The dot in `11.AM` matches the no-break space that the component puts there.
test.each([
  [[1], [giftBox], /now to get it by 11.AM$/],
  [[1], [2, giftBox], /now to get 1 item by 11.AM and 1 item by Tomorrow/],
  [[], [1, giftBox], /get it by Tomorrow/],
])('the gift box is no item of its own: quick %j, others %j', (quick, others, promise) => {
  const store = createStore();
  const data = { productId: 8, productVariantId: giftBox, price: 15, text: '', appliedText: '' };
  store.dispatch(setGiftWrapData({ eligible: true, data }));
  // The date must be in the future and in this written-out format, or the component renders
  // nothing.
  const initiation = {
    amount: 999,
    preEdd: dayjs().add(1, 'day').format('MMMM D, YYYY'),
    delivery: { quick_com_items: itemsOf(quick), omni_items: itemsOf(others) },
  } as Initiation;
  render(<PaymentDeliveryLine initiation={initiation} />, { wrapper: inApp(store) });
  screen.getByText(promise);
});
