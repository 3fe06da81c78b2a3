import type { Saved } from '../storage';
import { createApplications } from './applications';
import { createContent } from './content';
import { createFeed } from './feed';
import { createGigOrders, type OrderParts, type PaymentMode } from './gigOrders';
import { createPayouts } from './payouts';
import { createShortLinks } from './shortLinks';
import { createStaff } from './staff';

/** The work of the creators programme, from applying for a gig to its payout. */
export function createGigs(parts: OrderParts, saved: Saved) {
  const { clock } = parts;
  const settings = { paymentMode: 'wallet' as PaymentMode, maxUploadMegabytes: 500 };
  const feed = createFeed(clock, saved);
  const applications = createApplications(clock, saved, feed);
  const orders = createGigOrders(parts, applications, settings);
  return {
    settings,
    feed,
    applications,
    content: createContent(clock, applications),
    links: createShortLinks(clock, applications),
    orders,
    payouts: createPayouts(clock, saved, applications),
    staff: createStaff(applications, feed, orders),
  };
}
