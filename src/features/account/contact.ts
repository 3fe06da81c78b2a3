import type { RootState } from '#/core/store';

/** The signed-in shopper's details for product requests and analytics events. */
export function shopperContact({ global, login }: Pick<RootState, 'global' | 'login'>) {
  const { shopify_user_id, phone, email } = login.customersData;
  return {
    user_id: global.userId || shopify_user_id,
    phone_number: (login.loginMobileNumber || phone)?.slice(-10),
    email,
  };
}
