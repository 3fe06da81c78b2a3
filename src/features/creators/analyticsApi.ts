/*
 * Fetches a creator's earnings, completed gigs, payout link and invoice from the admin API, and
 * rebuilds each response field by field before handing it on. The shape functions do the
 * rebuilding, so screens get numbers and texts even where the response lacks them. shapePayout
 * serves both the items of the list and the answer to a redemption.
 */
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { recordsOf, required, withDefaults } from '#/net/shape';
import { adminPath, getAdminData } from './adminRequest';
import { numberOf, textOf } from './gigShape';
import type { CreatorAnalyticsMetrics, GigAnalyticsItem, Payout, PayoutLinkResult } from './types';

type CreatorRequest = { creatorId: string; jwtToken: string };

/**
 * A missing or unreadable figure becomes 0, so a sum or a display never meets undefined.
 */
const figureOf = (value: unknown) => numberOf(value) ?? 0;

/**
 * Lists its fields instead of spreading the payout: a new field in the response gets through only
 * once it is added here.
 */
const shapePayout = (payout: Payout): Payout => ({
  payoutReference: textOf(payout.payoutReference),
  payoutDate: textOf(payout.payoutDate),
  earnings: figureOf(payout.earnings),
  taxAmount: figureOf(payout.taxAmount),
  payoutAmount: figureOf(payout.payoutAmount),
  metainfo: withDefaults(payout.metainfo, { paymentInvoiceUrl: '' }),
});

/**
 * An item is a payout with gig details, so a change to shapePayout also changes the list. A
 * missing metrics object counts as 0 clicks.
 */
const shapeItem = (item: GigAnalyticsItem): GigAnalyticsItem => ({
  ...shapePayout(item),
  id: textOf(item.id),
  creatorId: textOf(item.creatorId),
  invoiceNumber: textOf(item.invoiceNumber),
  gigDetails: withDefaults(item.gigDetails, { name: '' }),
  metrics: { clicks: figureOf(item.metrics?.clicks) },
});

export const getGigAnalyticsApi = {
  async getCreatorAnalyticsMetrics({
    creatorId,
    jwtToken,
  }: CreatorRequest): Promise<CreatorAnalyticsMetrics> {
    const url = adminPath(apiEndPoints.creatorAnalyticsMetrics, { creatorId });
    const data = required(await getAdminData<CreatorAnalyticsMetrics>(url, jwtToken));
    return {
      totalEarnings: figureOf(data.totalEarnings),
      redeemedEarnings: figureOf(data.redeemedEarnings),
      redeemableEarnings: figureOf(data.redeemableEarnings),
      inProgressGigs: figureOf(data.inProgressGigs),
      completedGigs: figureOf(data.completedGigs),
    };
  },

  /** The ten latest completed gigs. */
  async getGigAnalyticsList({ creatorId, jwtToken }: CreatorRequest) {
    // Always asks for the first page, so at most one request is made and older gigs aren't loaded.
    const url = adminPath(apiEndPoints.creatorAnalyticsList, { creatorId }, { page: 1, limit: 10 });
    const { analytics } = required(await getAdminData<{ analytics: GigAnalyticsItem[] }>(url, jwtToken));
    return { analytics: recordsOf(analytics).map(shapeItem) };
  },

  /** Pays out the redeemable earnings. A 401 here means that the identity check is not complete. */
  async redeemPayoutLink({ creatorId, jwtToken }: CreatorRequest): Promise<PayoutLinkResult> {
    // Calls send directly because getAdminData has no way to pass keepSessionOn401, which stops a
    // 401 from being taken for an expired session.
    const { data } = await send<{ data: PayoutLinkResult }>({
      method: 'GET',
      baseUrl: adminApiBaseUrl,
      url: adminPath(apiEndPoints.creatorPaymentRedeem, { creatorId }),
      jwtToken,
      keepSessionOn401: true,
    });
    // required checks the data before payoutLink is read from it; keep that order.
    return { ...shapePayout(required(data, 'earnings')), payoutLink: textOf(data.payoutLink) };
  },

  /** Resolves to the URL of the invoice page. */
  async generateInvoice({ creatorId, invoiceNumber, jwtToken }: CreatorRequest & { invoiceNumber: string }) {
    // The invoice number is given twice, as a value for the path and as a query parameter.
    const url = adminPath(apiEndPoints.creatorInvoice, { creatorId, invoiceNumber }, { invoiceNumber });
    // Typed as unknown, so the compiler insists on the check below. An empty string is refused as
    // well, and the caller gets either a non-empty URL or a rejection.
    const invoiceUrl = await getAdminData<unknown>(url, jwtToken);
    if (typeof invoiceUrl !== 'string' || !invoiceUrl) throw new Error('malformed response: no invoice URL');
    return invoiceUrl;
  },
};
