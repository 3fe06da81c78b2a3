/*
 * Translates the server's status of an application into what the gig page shows and into the label
 * on its card. Both translations are tables with an entry for each `ApplicationStatus`, so a
 * status added to that type does not compile until it has one. An entry is a fixed result, or a
 * function where the gig's kind matters. The page status then decides whether a progress tracker
 * shows and which of its steps it belongs to.
 */
import { ownValue } from '#/core/utils/ownValue';
import type { CreatorsCopy } from './creatorsProgramMetaData';
import type { ApplicationStatus, Gig, GigApplication, GigType } from './types';

/** What the gig page shows. Empty for a server status that this version does not know. */
export type GigStatus =
  | 'To_Do_Details'
  | 'To_Do_Ques'
  | 'To_Do_TnC'
  | 'Application_In_Review'
  | 'Application_Rejected'
  | 'Place_order'
  | 'Order_placed'
  | 'Upload_content'
  | 'Multiple_content_upload'
  | 'Content_In_Review'
  | 'Content_Reupload'
  | 'Publish_Content'
  | 'Content_Rejected'
  | 'Content_Published'
  | 'Share_and_Earn'
  | 'Share_and_Earn_In_Progress'
  | 'Share_and_Earn_In_Review'
  | 'Completed'
  | '';

/**
 * Undefined stands for a gig with no application yet: the page status is then empty and the label
 * "Live".
 */
type ServerStatus = GigApplication['status'] | undefined;
type GigKind = Pick<Gig, 'gigType' | 'tags'>;

export const isShareAndEarn = (gig: Pick<Gig, 'gigType'>) => gig.gigType === 'share_and_earn';

/** Only content gigs have the questions step and the trackers. */
export const isContentGig = (gigType?: GigType) =>
  gigType !== 'share_and_earn' && gigType !== 'internal_store_gig';

/** What the page shows for each status of the application. */
const gigStatuses: Record<ApplicationStatus, GigStatus | ((gig: GigKind) => GigStatus)> = {
  pending: 'Application_In_Review',
  // Share-and-earn is tested first, so its tags play no part. For other gigs one product source is
  // enough: an empty `collectionId` with `productIds` of ['7'] gives Place_order, while an empty
  // text and an empty list give Upload_content.
  approved(gig) {
    if (isShareAndEarn(gig)) return 'Share_and_Earn';
    return gig.tags.collectionId || gig.tags.productIds?.length ? 'Place_order' : 'Upload_content';
  },
  rejected: 'Application_Rejected',
  order_pending: 'Place_order',
  order_completed: 'Order_placed',
  content_pending: 'Upload_content',
  content_uploaded: ({ gigType }) =>
    gigType === 'internal_store_gig' ? 'Multiple_content_upload' : 'Content_In_Review',
  content_reupload: (gig) => (isShareAndEarn(gig) ? 'Share_and_Earn_In_Progress' : 'Content_Reupload'),
  content_approved: 'Publish_Content',
  content_rejected: 'Content_Rejected',
  content_published: (gig) => (isShareAndEarn(gig) ? 'Share_and_Earn_In_Review' : 'Content_Published'),
  product_return_pending: 'Content_Published',
  product_return_completed: 'Content_Published',
  link_pending: 'Share_and_Earn',
  link_generated: 'Share_and_Earn_In_Progress',
  completed: 'Completed',
};

/**
 * A missing status is looked up as '', which is no key of the table, and so ends at the same empty
 * result as an unknown one.
 */
export function gigStatusOf(status: ServerStatus, gig: GigKind): GigStatus {
  const entry = ownValue(gigStatuses, status ?? '') ?? '';
  return typeof entry === 'function' ? entry(gig) : entry;
}

const reviewLabel = (isShared: boolean) => (isShared ? 'In Progress' : 'In Review');

/**
 * Separate from `gigStatuses`, and the two need not agree: a pending application is labelled "To
 * Do" while its page shows Application_In_Review. A change to a status usually has to be
 * considered in both tables.
 */
const labels: Record<ApplicationStatus, string | ((isShared: boolean) => string)> = {
  pending: 'To Do',
  approved: 'To Do',
  rejected: 'Rejected',
  order_pending: 'To Do',
  order_completed: 'To Do',
  content_pending: 'To Do',
  content_uploaded: reviewLabel,
  content_reupload: reviewLabel,
  content_approved: reviewLabel,
  content_rejected: 'Rejected',
  content_published: reviewLabel,
  product_return_pending: 'In Review',
  product_return_completed: 'In Review',
  link_pending: 'To Do',
  link_generated: 'To Do',
  completed: 'Done',
};

/** The label of a gig's card and header. */
export function getStatus(status: ServerStatus, isShared = false) {
  // The fallback is applied before the function check, so an unknown status reads "Live" whatever
  // `isShared` is.
  const label = ownValue(labels, status ?? '') ?? 'Live';
  return typeof label === 'function' ? label(isShared) : label;
}

/**
 * `gigStatusOf` returns none of these three. They are steps taken before an application exists, so
 * the caller has to set them itself.
 */
export const statusForTrackBarBeforeApply: GigStatus[] = ['To_Do_Details', 'To_Do_Ques', 'To_Do_TnC'];

/**
 * Shared by `statusForTrackBar` and the second step of `progressBarDataAfterApply`, so that a
 * status which shows the tracker also has a step in it.
 */
const inReview: GigStatus[] = [
  'Content_In_Review',
  'Content_Reupload',
  'Publish_Content',
  'Content_Published',
];

/**
 * A status left out hides the tracker, as Place_order, Order_placed and Content_Rejected do.
 */
export const statusForTrackBar: GigStatus[] = ['Upload_content', ...inReview, 'Completed'];

/**
 * Without a `gigType` the gig counts as a content gig, because `isContentGig` only rules out the
 * two other types.
 */
type TrackedGig = { gigType?: GigType; status: GigStatus };

export const showTrackerBeforeApply = ({ gigType, status }: TrackedGig) =>
  isContentGig(gigType) && statusForTrackBarBeforeApply.includes(status);

export const showTrackerAfterApply = ({ gigType, status }: TrackedGig) =>
  isContentGig(gigType) && statusForTrackBar.includes(status);

/**
 * `status` lists the page statuses that belong to the step; `value` is its position, counted from
 * 1.
 */
export type TrackerStep = { text: string; value: number; status: GigStatus[] };

export const progressBarDataBeforeApply = (copy: CreatorsCopy): TrackerStep[] => [
  { text: copy.creators_gig_details_text_progressbar, value: 1, status: ['To_Do_Details'] },
  { text: copy.creators_gig_questions_text_progressbar, value: 2, status: ['To_Do_Ques'] },
  { text: copy.creators_gig_review_text_progressbar, value: 3, status: ['To_Do_TnC'] },
];

/**
 * Publish_Content, for example, is in `inReview` and therefore belongs to step 2.
 */
export const progressBarDataAfterApply = (copy: CreatorsCopy): TrackerStep[] => [
  { text: copy.creators_gig_upload_content_text_progressbar, value: 1, status: ['Upload_content'] },
  { text: copy.creators_gig_in_review_text_progressbar, value: 2, status: inReview },
  { text: copy.creators_gig_completed_text_progressbar, value: 3, status: ['Completed'] },
];
