import { z } from 'zod';
import type { CreatorAnalyticsMetrics, GigAnalyticsItem, PayoutLinkResult } from '#/features/creators/types';
import type { App } from '../../app';
import { originOf } from '../../origin';
import type { World } from '../../world';
import { isoTime } from '../../world/dates';
import { offerOf } from '../../world/gigs/applications';
import { amountOf } from '../../world/gigs/payouts';
import { paidClicksOf } from '../../world/gigs/shortLinks';
import { inRupees, toRupees } from '../../world/money';
import { paged, paging, text } from '../schemas';
import { signedIn } from '../signedIn';
import { signedInCreator } from '../signedInCreator';
import { invoiceUrl, payoutUrl } from './wire';

const params = z.object({ creatorId: text });

/** A creator's earnings, payouts and invoices. */
export function earningsRoutes(app: App, world: World) {
  const { payouts } = world.gigs;

  app.get(
    '/admin/v1/creators/:creatorId/analytics/metrics',
    { schema: { params } },
    (request): { data: CreatorAnalyticsMetrics } => {
      const { earned, redeemable, inProgress, completed } = payouts.totalsOf(signedInCreator(world, request));
      return {
        data: {
          totalEarnings: toRupees(earned),
          redeemedEarnings: toRupees(earned - redeemable),
          redeemableEarnings: toRupees(redeemable),
          inProgressGigs: inProgress,
          completedGigs: completed,
        },
      };
    },
  );

  app.get(
    '/admin/v1/creators/:creatorId/analytics/list',
    { schema: { params, querystring: z.object(paging) } },
    (request) => {
      const completed = payouts.completedBy(signedInCreator(world, request));
      const analytics = paged(completed, request.query).map((application): GigAnalyticsItem => {
        const { id, creatorId, reward = 0 } = application;
        const payout = payouts.forApplication(application);
        const tax = payout?.gigs.find(({ applicationId }) => applicationId === id)?.tax ?? 0;
        return {
          id,
          creatorId,
          gigDetails: { name: offerOf(application).name },
          metrics: { clicks: paidClicksOf(application) },
          earnings: toRupees(reward),
          taxAmount: toRupees(tax),
          payoutAmount: payout ? toRupees(reward - tax) : 0,
          payoutDate: payout ? isoTime(payout.at) : '',
          payoutReference: payoutUrl(originOf(request), payout),
          invoiceNumber: payout?.invoiceNumber ?? '',
          metainfo: { paymentInvoiceUrl: invoiceUrl(originOf(request), payout) },
        };
      });
      return { data: { analytics } };
    },
  );

  // A GET that pays out: it must not be cached, and has no HEAD route.
  app.get(
    '/admin/v1/creators/:creatorId/get-payout-link',
    { schema: { params }, exposeHeadRoute: false },
    (request, reply): { data: PayoutLinkResult } => {
      reply.header('cache-control', 'no-store');
      const creator = signedInCreator(world, request);
      const { payout, isNew } = payouts.redeem(creator);
      payouts.invoice(creator, payout.invoiceNumber);
      const link = payoutUrl(originOf(request), payout);
      if (isNew && link) {
        const { phone, email } = signedIn(world, request);
        for (const to of [phone, email].filter(Boolean))
          world.send(to, `Your Quelto Squad payout of ${inRupees(amountOf(payout))} is ready: ${link}`);
      }
      return {
        data: {
          payoutLink: link,
          payoutReference: link,
          payoutDate: isoTime(payout.at),
          earnings: toRupees(payout.earnings),
          taxAmount: toRupees(payout.taxDue),
          payoutAmount: toRupees(amountOf(payout)),
          metainfo: { paymentInvoiceUrl: invoiceUrl(originOf(request), payout) },
        },
      };
    },
  );

  app.get(
    '/admin/v1/creators/:creatorId/generate-invoice/:invoiceNumber',
    { schema: { params: params.extend({ invoiceNumber: text }) } },
    (request) => {
      const payout = payouts.invoice(signedInCreator(world, request), request.params.invoiceNumber);
      return { data: invoiceUrl(originOf(request), payout) };
    },
  );
}
