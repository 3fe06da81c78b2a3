import { formatRupees } from '#/core/utils/prices';

/** Texts of checkout that are not in `stringConstants`. */
export const checkoutTexts = {
  paymentFailed: 'Payment Failed. Please try again',
  closed: 'This payment can no longer be made',
  unconfirmed: 'Your payment is not confirmed yet',
  unconfirmedAdvice:
    'If it went through, your order is placed and will appear in your orders. Please check there before you pay again.',
  loggedOutAdvice:
    'You were logged out. If the payment went through, your order is placed. Please log in and check your orders before you pay again.',
  latePaid: 'Your payment is now confirmed and your order is placed.',
  stillConfirming: 'We are still confirming your last payment',
  stillConfirmingAdvice: 'Nothing was charged for this one. Please try again in two minutes.',
  notStarted: 'We could not start your order',
  checkConnection: 'Nothing was charged. Please check your connection and try again.',
  bagChanged: 'Your bag has changed. Please check it and try again.',
  covered: (amount: number) => `Your wallet or coins will pay ${formatRupees(amount)}`,
  payAgain: 'Press "Pay" again to place the order.',
  deliveryChanged: 'The delivery has changed. Please check it and try again.',
  checkBag: 'Please check your bag',
  bagGrown: 'It has changed since you last saw it.',
  addressGone: 'This address is no longer saved. Please choose another one.',
  noCodOnQuick: 'Cash on Delivery is not available on QUICK orders',
  noBank: 'No bank matches this name. Please check the spelling.',
};
