// Every call rejects with the HTTP client's error; `gigRefusal` and `statusOf` read it.

import { isIos } from '#/core/vocabulary';
import type { OrderPayload } from '#/features/checkout/types';
import { fetchListPage, toQuery, wireNames } from '#/features/listing/listingApi';
import type { ListingFilters } from '#/features/listing/types';
import { adminApiBaseUrl, apiEndPoints, send, sendFile } from '#/net';
import { required, withDefaults } from '#/net/shape';
import { type LocalFile, toFormPart } from '#/net/upload';
import { appVersion } from '#/platform/deviceInfo';
import { adminPath, getAdminData, sendAdmin } from './adminRequest';
import {
  listOf,
  numberOf,
  shapeApplication,
  shapeAppliedGigs,
  shapeFeed,
  shapeGig,
  textOf,
} from './gigShape';
import type {
  ApplicationPatch,
  AppliedGig,
  ApplyBody,
  ContentLink,
  Gig,
  GigFeed,
  GigFilter,
  GigRecord,
  LinkAnalytics,
  PostedComment,
} from './types';

const os = isIos ? 'ios' : 'android';

/**
 * `applyGig` comes first for a creator: the id it resolves to is the `gigApplicationId` that
 * `generateLink` and `getGigsAnalyticsDetails` ask for.
 */
export const CreatorsGigsApi = {
  async getNewGigs(jwtToken: string): Promise<Gig[]> {
    const url = adminPath(apiEndPoints.newGigsList, {}, { buildVersion: appVersion, os });
    // `listOf` runs before `shapeGig`, which throws without an id, so one incomplete gig is left
    // out and the rest of the list still loads.
    return listOf(await getAdminData<Gig[]>(url, jwtToken)).map(shapeGig);
  },

  async getOpenGigs(jwtToken: string, filter?: { status: GigFilter }): Promise<AppliedGig[]> {
    const url = adminPath(apiEndPoints.appliedGigsList, {}, filter);
    return shapeAppliedGigs(await getAdminData(url, jwtToken));
  },

  /** `data.id` is the new application's id. */
  async applyGig(jwtToken: string, gigId: string, { metainfo }: Omit<ApplyBody, 'os'>) {
    const url = adminPath(apiEndPoints.applyGig, { gigId });
    // `os` is added here, which is why the parameter type omits it from `ApplyBody`.
    const { data } = await sendAdmin<{ data: { id: string } }>('POST', url, jwtToken, { metainfo, os });
    // A successful answer without an id is treated as a failure, since nothing later could refer
    // to the application. A numeric id becomes text.
    return { data: { id: String(required(data, 'id').id) } };
  },

  async getGigsAnalyticsDetails(jwtToken: string, gigApplicationId: string, shortUrl: string) {
    const url = adminPath(apiEndPoints.shortenGenerateLinkAnalytics, { gigApplicationId }, { shortUrl });
    const data = await getAdminData<LinkAnalytics>(url, jwtToken);
    // The answer must contain `clicks`, or the call rejects. Once it is there, an unreadable count
    // reads as 0, while unreadable `earnings` stay undefined and are not shown as nothing earned.
    const { clicks, earnings, expiresAt } = required(data, 'clicks');
    return { clicks: numberOf(clicks) ?? 0, earnings: numberOf(earnings), expiresAt: textOf(expiresAt) };
  },

  async generateLink(body: { targetUrl?: string }, jwtToken: string, gigApplicationId: string) {
    const url = adminPath(apiEndPoints.shortenGenerateLink, { gigApplicationId });
    const { data } = await sendAdmin<{ data: { shortLink: string } }>('POST', url, jwtToken, body);
    // Resolves to the object that holds `shortLink`, not to the text itself.
    return required(data, 'shortLink');
  },
};

/**
 * Either file may be left out or null; `contentForm` skips it.
 */
export type ContentUpload = {
  gigId: string;
  gigType: string;
  params: { image?: LocalFile | null; video?: LocalFile | null };
  jwtToken: string;
  /** In whole percent. */
  onProgress?: (percent: number) => void;
};

/** The server expects each file to be followed by its metadata, and the image before the video. */
async function contentForm(files: ContentUpload['params']) {
  const form = new FormData();
  // Counts the files attached, not the kinds tried: a video sent alone gets index 0, and after an
  // image it gets 1.
  let index = 0;
  for (const fileType of ['image', 'video'] as const) {
    const file = files[fileType];
    if (!file) continue;
    // Awaiting inside the loop keeps the parts in the order the server expects, however long each
    // file takes to prepare.
    form.append('files', await toFormPart(file));
    form.append('metadata', JSON.stringify({ fileName: file.name, fileType, index: index++ }));
  }
  return form;
}

/**
 * Two ids are in play. Calls that concern the gig itself, its agreement, uploads and comments take
 * `gigId`; the applied details, `submitContent` and the feed take the id of the application.
 */
export const gigDetailsApi = {
  async getNewGigDetails(jwtToken: string, gigId: string) {
    const url = adminPath(apiEndPoints.newGigDetails, { gigId });
    const data = await getAdminData<{ gigDetails: Gig }>(url, jwtToken);
    // `required` guards against an empty answer, and `shapeGig` then throws if the gig in it is
    // missing or has no id.
    return { gigDetails: shapeGig(required(data).gigDetails) };
  },

  async getAppliedGigDetails(jwtToken: string, gigApplicationId: string): Promise<GigRecord> {
    const url = adminPath(apiEndPoints.appliedGigDetails, { gigApplicationId });
    // Both halves must be present: each shaper throws on a record without an id, so callers never
    // get a gig without its application.
    const { gig, application } = required(await getAdminData<GigRecord>(url, jwtToken));
    return { gig: shapeGig(gig), application: shapeApplication(application) };
  },

  async getGigAgreement(jwtToken: string, gigId: string, creatorId: string) {
    const url = adminPath(apiEndPoints.gigAgreement, { gigId, creatorId });
    // Resolves to an object with `html`, unlike `fetchCreatorAgreement`, which resolves to the
    // text.
    return withDefaults(required(await getAdminData<{ html: string }>(url, jwtToken), 'html'), { html: '' });
  },

  /** Resolves to the entry that `submitContent` sends back unchanged. */
  async uploadContent({ gigId, gigType, params, jwtToken, onProgress }: ContentUpload) {
    // The form is built before `sendFile` is called, so a file that cannot be prepared rejects
    // without a request being made. The upload alone does not change the application; its result
    // still has to go through `submitContent`.
    const { data } = await sendFile<{ data: ContentLink }>({
      method: 'POST',
      baseUrl: adminApiBaseUrl,
      url: adminPath(apiEndPoints.uploadContent, { gigId, gigType }),
      params: await contentForm(params),
      isFormDataProvided: true,
      jwtToken,
      onProgress,
    });
    return required(data, 'content');
  },

  // Patches the same path that `getAppliedGigDetails` reads. One body can move the status and add
  // the link or content that goes with it. The server's answer is passed on unshaped, so read the
  // application again for its new state.
  submitContent: (gigApplicationId: string, body: ApplicationPatch, jwtToken: string) =>
    sendAdmin('PATCH', adminPath(apiEndPoints.appliedGigDetails, { gigApplicationId }), jwtToken, body),

  // Either paging option can be given alone: `{ page: 3 }` keeps the limit of 20. The page is also
  // handed to `shapeFeed`, which uses it if the response does not state one.
  async getGigFeed(jwtToken: string, gigApplicationId: string, { page = 1, limit = 20 } = {}) {
    const url = adminPath(apiEndPoints.gigFeed, { gigApplicationId }, { page, limit });
    return shapeFeed(await getAdminData<GigFeed>(url, jwtToken), page);
  },

  async postGigComment(jwtToken: string, gigId: string, creatorId: string, body: { content: string }) {
    const url = adminPath(apiEndPoints.gigComments, { gigId, creatorId });
    const comment = await sendAdmin<PostedComment>('POST', url, jwtToken, body);
    // When the answer lacks them, the time is taken from this device's clock and the creator from
    // the argument, so the new comment can be shown without loading the feed again.
    return withDefaults(required(comment, 'id'), { created_at: new Date().toISOString(), creatorId });
  },
};

/**
 * `order_json` is limited to the listed fields of the checkout payload, whose types it follows.
 * `gig_application_id` sits beside the order, not inside it.
 */
export type CreatorOrderBody = {
  order_json: Pick<
    OrderPayload,
    | 'os'
    | 'amount'
    | 'currency'
    | 'payment_gateway_amount'
    | 'wallet_balance_used'
    | 'coins_used'
    | 'omni_items'
    | 'order'
  >;
  gig_application_id: string;
};

/**
 * These calls go through the shop's own listing and request helpers, not through the admin ones
 * used above. The listing takes no token; the order does.
 */
export const GigPLPApi = {
  /** Resolves to the page's `products` and `total_count`. */
  getGigPLPData: ({ page, limit }: { page: number; limit: number }, filters: ListingFilters = {}) =>
    fetchListPage(apiEndPoints.plp, page, toQuery(filters, wireNames), limit),

  async createCreatorOrder(params: CreatorOrderBody, jwtToken: string) {
    const url = apiEndPoints.createCreatorOrder;
    const { data } = await send<{ order_number: string | number }>({ method: 'POST', url, params, jwtToken });
    // The number may arrive as a number or a text and is always handed on as text, so 10023
    // becomes '10023'. An answer without one rejects.
    return { order_number: String(required(data, 'order_number').order_number) };
  },
};
