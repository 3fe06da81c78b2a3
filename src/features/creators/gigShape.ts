/*
 * Turns gigs, applications and feeds as the server sends them into records with predictable
 * fields. A shaper first insists on what a record cannot do without, then fills in defaults, and
 * last converts nested numbers, texts and lists. Lists go through `listOf`, which drops entries
 * without an id before a shaper that throws can meet them.
 */
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { AppliedGig, ContentLink, Gig, GigApplication, GigFeed, GigQuestion, GigTags } from './types';

/** Numbers may arrive as strings. Undefined for anything else. */
export function numberOf(value: unknown) {
  // A blank string is left as it is and so ends as undefined; `Number('')` would make it 0. "12.5"
  // gives 12.5, while "12px" gives NaN and then undefined.
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

export const textOf = (value: unknown) => (typeof value === 'number' ? String(value) : orDefault(value, ''));

/**
 * Ids become texts before the empty ones are filtered out, so [7, ''] gives ['7']. `gigStatusOf`
 * goes by the length of this list, and a blank id left in it would send the creator to order a
 * product.
 */
const shapeTags = (tags: GigTags): GigTags => ({
  collectionId: textOf(tags.collectionId),
  productIds: orDefault<unknown[]>(tags.productIds, []).map(textOf).filter(Boolean),
  productsUserCanOrder: numberOf(tags.productsUserCanOrder),
  redirectUrl: textOf(tags.redirectUrl),
  minimumReward: numberOf(tags.minimumReward),
  minimumEarn: textOf(tags.minimumEarn),
  isReels: textOf(tags.isReels),
  requiredPublishContent: stringsOf(tags.requiredPublishContent),
});

const shapeQuestion = (question: GigQuestion): GigQuestion => ({
  ...withDefaults(question, { question: '', type: '', label: '', important: false }),
  options: recordsOf(question.options).map(({ id, label, value }) => ({
    id,
    label: textOf(label),
    value: textOf(value),
  })),
});

/** Throws for a gig without an id. */
export function shapeGig(record: Gig | undefined): Gig {
  // The defaults must come first: the lines below read into `rewards` and `tags` directly.
  const gig = withDefaults(required(record, 'id'), {
    name: '',
    gigType: '',
    short_description: '',
    description: '',
    referenceDescription: '',
    is_exclusive: false,
    agreementSigned: false,
    rewards: {},
    tags: {},
  });
  const { clickReward, fixed, min, max } = gig.rewards;
  const guidance = withDefaults(gig.dosAndDonts, { deliverables: '', howItWorksDescription: '' });
  // The spread comes first so that the converted fields replace the raw ones. An unreadable
  // `maxApplicants` or reward stays undefined, which keeps "not known" apart from 0; only
  // `workingOnIt` falls back to 0.
  return {
    ...gig,
    id: String(gig.id),
    maxApplicants: numberOf(gig.maxApplicants),
    statistics: { workingOnIt: numberOf(gig.statistics?.workingOnIt) ?? 0 },
    rewards: {
      clickReward: numberOf(clickReward),
      fixed: numberOf(fixed),
      min: numberOf(min),
      max: numberOf(max),
    },
    tags: shapeTags(gig.tags),
    dosAndDonts: {
      ...guidance,
      dos: stringsOf(guidance.dos),
      donts: stringsOf(guidance.donts),
      howItWorks: stringsOf(guidance.howItWorks),
    },
    referenceContent: stringsOf(gig.referenceContent),
    questions: recordsOf(gig.questions).map(shapeQuestion),
  };
}

/**
 * Only the type of `url` is checked, so an empty string passes.
 */
const withUrl = <Item extends { url: string }>(items?: Item[]) =>
  recordsOf(items).filter(({ url }) => typeof url === 'string');

const shapeContentLink = (link: ContentLink): ContentLink => ({
  uploadDate: numberOf(link.uploadDate) ?? 0,
  content: withUrl(link.content).map((item) => withDefaults(item, { status: '' })),
});

/** Throws for an application without an id. */
export function shapeApplication(record: GigApplication | undefined): GigApplication {
  const application = withDefaults(required(record, 'id'), {
    status: '',
    metainfo: {},
    statusDataMapping: {},
    payoutLink: '',
  });
  const { metainfo } = application;
  // Unlike a gig's tags, `metainfo` keeps the keys that are not converted here.
  return {
    ...application,
    id: String(application.id),
    contentLinks: recordsOf(application.contentLinks).map(shapeContentLink),
    metainfo: {
      ...metainfo,
      productsToOrder: numberOf(metainfo.productsToOrder),
      generatedLink: textOf(metainfo.generatedLink),
    },
  };
}

/** The records that have an id. Throws for anything but an array: a broken response must not read as "no gigs". */
export function listOf<Item extends { id: string }>(data: Item[]): Item[] {
  if (!Array.isArray(data)) throw new Error('malformed response: not an array');
  // The loose comparison drops null and undefined but keeps an id of 0.
  return recordsOf(data).filter(({ id }) => id != null);
}

/**
 * `shapeGig` throws without an id, so records whose gig lacks one are dropped first; one bad
 * record then does not cost the whole list.
 */
export const shapeAppliedGigs = (data: AppliedGig[]): AppliedGig[] =>
  listOf(data)
    .filter(({ gig }) => gig?.id != null)
    .map((record) => ({ ...shapeApplication(record), gig: shapeGig(record.gig) }));

/**
 * Only `pagination` is required. The requested `page` stands in when the response does not name
 * its own.
 */
export function shapeFeed(data: GigFeed, page: number): GigFeed {
  const { feed, pagination } = required(data, 'pagination');
  return {
    feed: recordsOf(feed).map((item) => ({
      ...withDefaults(item, { type: '', actor: '', isAdmin: false, description: '', timestamp: '' }),
      content: withUrl(item.content),
    })),
    pagination: withDefaults(pagination, { page, total: 0 }),
  };
}
