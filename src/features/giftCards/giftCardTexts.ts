/** Messages for a failed or unconfirmed purchase or redemption. */
export const giftCardTexts = {
  notStarted: 'We could not start your payment',
  unconfirmedAdvice:
    'If it went through, the gift card is sent and will show under Past Purchases. Please check there before you pay again.',
  loggedOutAdvice:
    'You were logged out. If the payment went through, the gift card is sent. Please log in and check Past Purchases before you pay again.',
  issued: 'Gift Card issued',
  latePaid: 'Your payment is now confirmed. You will find the card under Past Purchases.',
  notRedeemed: 'We could not confirm the redemption. Please check your connection and try again.',
};
