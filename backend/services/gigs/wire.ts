import { formatRupees } from '#/core/utils/prices';
import type { ContentLink, Gig, GigApplication, GigTags } from '#/features/creators/types';
import type { World } from '../../world';
import { isoTime } from '../../world/dates';
import type { Application, Submission } from '../../world/gigs/applications';
import { briefs } from '../../world/gigs/briefs';
import type { Offer } from '../../world/gigs/offers';
import { amountOf, type Payout } from '../../world/gigs/payouts';
import { paidClicksOf } from '../../world/gigs/shortLinks';
import { toRupees } from '../../world/money';
import { htmlList } from './html';

export const shortUrl = (origin: string, code: string) => `${origin}/go/${code}`;

/** The web shop's page, opened in the app that this machine serves. */
export const redirectUrl = (origin: string, { share }: Offer) =>
  `${origin}/?link=${encodeURIComponent(`https://www.quelto.example/${share?.slug ?? ''}`)}`;

/** The payout page's URL; empty when tax left nothing to pay. */
export const payoutUrl = (origin: string, payout?: Payout) =>
  payout && amountOf(payout) > 0 ? `${origin}/creator-payouts/${payout.code}` : '';

/** The app names a downloaded file after the URL's extension. */
export const invoiceUrl = (origin: string, payout?: Payout) =>
  payout?.invoiceCode ? `${origin}/creator-invoices/${payout.invoiceCode}/invoice.html` : '';

function tagsOf(offer: Offer, origin: string): GigTags {
  const { products, share, needsYouTube } = offer;
  if (share) {
    return {
      redirectUrl: redirectUrl(origin, offer),
      minimumReward: share.minimumReward,
      minimumEarn: `Earn at least ${formatRupees(share.minimumReward)}`,
      isReels: String(!!share.isReel),
    };
  }
  return {
    collectionId: products?.collectionId,
    productIds: products?.productIds,
    productsUserCanOrder: products?.limit,
    requiredPublishContent: needsYouTube ? ['instagram', 'youtube'] : ['instagram'],
  };
}

export function toGig({ gigs }: World, offer: Offer, origin: string, hasApplied: boolean): Gig {
  const { deliverables, dos, donts, questions, howItWorks } = briefs[offer.type];
  const youTube = offer.needsYouTube ? ['The same video as a <b>YouTube Short</b>'] : [];
  return {
    id: offer.id,
    name: offer.name,
    gigType: offer.type,
    short_description: offer.summary,
    description: `<p>${offer.summary}</p><p>${offer.pitch}</p>`,
    is_exclusive: !!offer.isExclusive,
    maxApplicants: offer.spots,
    statistics: { workingOnIt: gigs.applications.workingOn(offer) },
    rewards: offer.rewards,
    tags: tagsOf(offer, origin),
    dosAndDonts: {
      dos,
      donts,
      deliverables: htmlList([...deliverables, ...youTube]),
      howItWorks: howItWorks?.videos ?? [],
      howItWorksDescription: howItWorks?.description ?? '',
    },
    referenceContent: offer.videos,
    referenceDescription: '',
    questions,
    agreementSigned: hasApplied,
  };
}

export const toContentLink = ({ at, content, verdict }: Submission): ContentLink => ({
  uploadDate: at,
  content: content.map((item) => ({ ...item, status: verdict })),
});

export function toApplication({ gigs }: World, application: Application, origin: string): GigApplication {
  const { id, status, reachedAt, answers, submissions, link, reshareReason, reward } = application;
  const isCashedOut = link && reward !== undefined;
  return {
    id,
    status,
    contentLinks: submissions.map(toContentLink).reverse(),
    metainfo: {
      answers,
      generatedLink: link && reachedAt.link_generated ? shortUrl(origin, link.code) : undefined,
      content_reupload_reason: reshareReason,
      ...(isCashedOut && { fixedReward: toRupees(reward), totalClicks: paidClicksOf(application) }),
    },
    statusDataMapping: Object.fromEntries(Object.entries(reachedAt).map(([key, at]) => [key, isoTime(at)])),
    payoutLink: payoutUrl(origin, gigs.payouts.forApplication(application)) || undefined,
  };
}
