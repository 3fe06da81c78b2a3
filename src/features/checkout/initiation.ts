import type { DeliveryAddress } from '#/features/address/types';
import type { ConfirmationPayload, InventoryLine, PaymentMethods, SimplPayLater } from './types';

export type DeliveryItems = Pick<
  ConfirmationPayload,
  'omni_items' | 'quick_com_items' | 'user_lat' | 'user_lon' | 'user_pincode'
>;

/** An order that waits for its payment. Later changes of the bag, the prices or the position do not affect it. */
export type Initiation = {
  /** The order's id at the gateway. */
  order_id: string;
  /** Rupees that the gateway or provider collects. */
  amount: number;
  discountValue: number;
  address: DeliveryAddress;
  lineItems: InventoryLine[];
  delivery: DeliveryItems;
  /** The pay-later approval that the order was sent with. */
  simplPayload: string | null;
  /** A date such as "March 5, 2025"; empty when unknown. */
  preEdd: string;
  allPaymentMethods: PaymentMethods;
};

/** Simpl's pay-later offer; undefined when the provider did not respond. */
export const simplOffer = ({ allPaymentMethods }: Initiation): Partial<SimplPayLater> | undefined =>
  allPaymentMethods.pay_later?.simpl_paylater_response?.data;

export const simplPi3Url = ({ allPaymentMethods }: Initiation) =>
  allPaymentMethods.emi?.simpl_pi3_response?.data?.redirection_url;
