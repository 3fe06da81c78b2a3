import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppSelector, useAppStore } from '#/core/store';
import { setIsQuickComSelected } from '#/features/cart/cartSlice';
import { setOmniItems, setQuickComItems } from '#/features/checkout/newOrderSlice';
import type { ShippingItem } from '#/features/checkout/types';
import type { Shipments } from './shipments';
import { itemsOf } from './useShippingInfo';

/** Keeps the choice of quick delivery to what the shipments allow, and returns the handler of its two options. */
export function useQuickChoice(shipments?: Shipments) {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const choice = useAppSelector((state) => state.cart.isQuickComSelected);

  // A layout effect, so that the total never shows without the preselected fee.
  useLayoutEffect(() => {
    // The bag takes the choice back while this screen is still sliding away.
    if (!shipments || !navigation.isFocused()) return;
    const { quick, offersFree } = shipments;
    const items = itemsOf(getState().cart.cartProductList);
    const isQuick = (item: ShippingItem) =>
      !!quick?.items.some((each) => each.variant_id === item.variant_id);
    dispatch(setOmniItems(items.filter((item) => !isQuick(item))));
    dispatch(setQuickComItems(items.filter(isQuick)));
    dispatch(setIsQuickComSelected(quick ? choice !== false || !offersFree : null));
  }, [shipments, choice, navigation, dispatch, getState]);

  return function handleQuickComSelect(isQuick: boolean) {
    const { cart, newOrder } = getState();
    if (isQuick === cart.isQuickComSelected || newOrder.paymentLoading || !navigation.isFocused()) return;
    addFirebaseEvent(isQuick ? eventName.select_paid_shipping : eventName.select_free_shipping);
    dispatch(setIsQuickComSelected(isQuick));
  };
}
