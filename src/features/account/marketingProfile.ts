import dayjs from 'dayjs';
import { callCleverTap } from '#/core/analytics';
import type { CustomerProfile } from './types';

const contactOf = ({ first_name, email, phone }: CustomerProfile) => ({
  Name: first_name,
  Email: email,
  Phone: `+91${(phone ?? '').slice(-10)}`,
});

export const introduceToCleverTap = (customer: CustomerProfile) =>
  callCleverTap((kit) =>
    kit.onUserLogin({
      ...contactOf(customer),
      Identity: customer.shopify_user_id,
      'MSG-email': true,
      'MSG-push': true,
      'MSG-sms': true,
      'MSG-whatsapp': true,
    }),
  );

/** The customer's details as CleverTap's `profileSet` takes them. */
export const marketingProfile = (customer: CustomerProfile) => ({
  ...contactOf(customer),
  Gender: customer.gender,
  Anniversary: customer.anniv_date,
  ...(customer.birth_date && { DOB: dayjs(customer.birth_date).toDate() }),
});
