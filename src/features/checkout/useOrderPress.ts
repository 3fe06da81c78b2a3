import { useNavigation } from '@react-navigation/native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppStore } from '#/core/store';
import type { DeliveryAddress } from '#/features/address/types';
import { watchBag } from '#/features/cart/bagChanges';
import { selectCartTotals } from '#/features/cart/prices';
import { hasBagGrown } from '#/features/cart/seenBag';
import { watchPlace } from '#/features/delivery/choosePlace';
import { placeChosen } from '#/features/delivery/clickPostSlice';
import { showAlert } from '#/platform/showAlert';
import { showGrownBag } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';

/** A press that leads to an order. It can end during any wait, so it is asked again after each. */
export type OrderPress = {
  /** False once the shopper has chosen another place of delivery, and while another screen is in front. */
  goesOn: () => boolean;
  /** Names the saved address of the order. The press itself may choose it as the place of delivery. */
  deliverTo: (address: DeliveryAddress) => void;
  /** That address as it is saved now. Undefined when the press does not go on, or the address was deleted. */
  address: () => DeliveryAddress | undefined;
  /** Waits while lines are changing. Resolves to false if a change has failed since the press. */
  bagChanged: () => Promise<boolean>;
  /** The delivery that was shown at the press. */
  shown: { fee: number; pincode: string };
};

/**
 * `useSingleFlight` for such a press. Choosing another place ends it at once, although its request still runs: the next
 * press then goes by that place. An order for the bag also ends, back in the bag, as soon as that has grown by other hands.
 */
export function useOrderPress(go: (press: OrderPress) => Promise<unknown>, isForBag = true) {
  const store = useAppStore();
  const navigation = useNavigation();
  const hasGrown = () => isForBag && hasBagGrown(store);

  async function start() {
    if (hasGrown()) return showGrownBag();
    let isOver = false;
    let chosen: DeliveryAddress | undefined;
    let isReplaced = watchPlace(store);
    const saved = () =>
      store.getState().savedAddress.savedAddressList.find(({ id }) => String(id) === String(chosen?.id));
    const isPast = () => isReplaced() || (!!chosen && !saved());
    const goesOn = () => !isOver && !isPast() && navigation.isFocused();

    return new Promise<void>((resolve) => {
      function end() {
        isOver = true;
        unsubscribe();
        resolve();
      }
      // A covered screen hears of it when it comes to the front again.
      const unsubscribe = store.subscribe(() => {
        if (!isPast() && !hasGrown()) return;
        end();
        if (!navigation.isFocused()) return;
        if (hasGrown()) showGrownBag();
        // The end of a session has its own message. Otherwise the address was deleted, mostly on another device.
        else if (store.getState().login.loginAccessToken && !isReplaced())
          showAlert(checkoutTexts.notStarted, checkoutTexts.addressGone);
      });
      go({
        goesOn,
        deliverTo(address) {
          chosen = address;
          isReplaced = watchPlace(store, address.id);
          // Otherwise an address whose save comes late would take over the delivery, and end this press.
          store.dispatch(placeChosen({ addressId: address.id }));
        },
        address: () => (goesOn() ? saved() : undefined),
        bagChanged: watchBag(store),
        shown: {
          fee: selectCartTotals(store.getState()).shippingFee,
          pincode: store.getState().global.pinCode,
        },
      }).finally(end);
    });
  }
  return useSingleFlight(start);
}
