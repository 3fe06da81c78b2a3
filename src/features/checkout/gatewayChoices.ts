import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getAndroidGA } from '#/core/utils/payments';
import { stringConstants } from '#/core/vocabulary';
import { gatewayEmail, gatewayKeyId } from '#/net/settings';
import { type GatewayFailure, type GatewayMethodOptions, paymentGateway } from '#/platform/paymentGateway';
import { formatValidity } from './paymentMethods';

/** A way to pay through the gateway. It may hold a card's number and CVV, so it lives in the page's memory only. */
export type GatewayChoice = {
  description: string;
  fields: GatewayMethodOptions;
  /** The analytics event of the hand-over. */
  event?: string;
  payment_name?: string;
  /** A UPI address to save. */
  vpa?: string;
  /** The failure sheet names the gateway's reason. */
  explainsFailure?: boolean;
};

export type CardForm = {
  cardNumber: string;
  nameOnCard: string;
  validity: string;
  cvv: string;
  save: boolean;
};

export const byUpiApp = (packageName: string): GatewayChoice => ({
  description: 'QueltoUPIPayment',
  fields: { method: 'upi', upi_app_package_name: packageName, '_[flow]': 'intent' },
  event: eventName.Payment_Intent_UPI + getAndroidGA(packageName),
  payment_name: packageName,
});

export const byUpiAddress = (vpa: string, save = false): GatewayChoice => ({
  description: 'QueltoUPIPayment',
  fields: { method: 'upi', vpa },
  event: eventName.Payment_Intent_VPA,
  payment_name: 'vpa',
  vpa: save ? vpa : undefined,
});

export const bySavedCard = (token: string, customer_id: string | null): GatewayChoice => ({
  description: 'QueltoSavedCardPayment',
  fields: { method: 'card', customer_id, token },
  event: eventName.Payment_Intent_Saved_Card,
  payment_name: 'card',
});

export function byNewCard(card: CardForm, customer_id: string | null): GatewayChoice {
  // On Android, "Pay" can be pressed without leaving the field.
  const validity = formatValidity(card.validity);
  return {
    description: 'QueltoCardPayment',
    fields: {
      customer_id,
      save: card.save ? 1 : 0,
      method: 'card',
      'card[name]': card.nameOnCard,
      'card[number]': card.cardNumber.replace(/\s/g, ''),
      'card[expiry_month]': validity.slice(0, 2),
      'card[expiry_year]': validity.slice(3, 5),
      'card[cvv]': card.cvv,
    },
    payment_name: 'card',
  };
}

export const byNetBanking = (bank: string, payment_name: string): GatewayChoice => ({
  description: 'QueltoNetBankingPayment',
  fields: { method: 'netbanking', bank },
  payment_name,
});

export const byLazyPay: GatewayChoice = {
  description: 'QueltoLazyPayPayment',
  fields: { method: 'paylater', provider: 'lazypay' },
  event: eventName.Payment_Intent_LazyPay,
  payment_name: 'lazy-pay',
  explainsFailure: true,
};

export const savesCard = ({ fields }: GatewayChoice) => 'save' in fields && !!fields.save;

/** Keeps `payment_name` and `vpa`, so that the order names its method and the UPI address is still saved. */
export const asRetry = (choice: GatewayChoice): GatewayChoice => ({
  ...choice,
  event: undefined,
  explainsFailure: true,
});

/** `amount` is in rupees. */
type GatewayOrder = { order_id: string; amount: number; contact?: string };

export function openGatewayCheckout(choice: GatewayChoice, { order_id, amount, contact }: GatewayOrder) {
  if (choice.event) addFirebaseEvent(choice.event);
  return paymentGateway.open({
    description: choice.description,
    currency: 'INR',
    order_id,
    key_id: gatewayKeyId,
    amount: String(Math.round(amount * 100)),
    email: gatewayEmail,
    contact,
    ...choice.fields,
  });
}

/** The failure sheet's text for a refusal by the gateway. */
export function failureMessage({ explainsFailure }: GatewayChoice, failure: unknown) {
  const error = explainsFailure ? (failure as GatewayFailure | undefined)?.error : undefined;
  if (error?.code === 'GATEWAY_ERROR') return stringConstants.transactionDeclined;
  if (error?.reason === 'credit_limit_exceeded') return stringConstants.insufficient_credit;
  return stringConstants.refundInformation + stringConstants.days45;
}
