import type { CreatorsCopy } from './creatorsProgramMetaData';
import type { Gig, GigApplication, GigType } from './types';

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

type ServerStatus = GigApplication['status'] | undefined;

export const isShareAndEarn = (gig: Pick<Gig, 'gigType'>) => gig.gigType === 'share_and_earn';

/** Only content gigs have the questions step and the trackers. */
export const isContentGig = (gigType?: GigType) =>
  gigType !== 'share_and_earn' && gigType !== 'internal_store_gig';

export function gigStatusOf(status: ServerStatus, gig: Pick<Gig, 'gigType' | 'tags'>): GigStatus {
  const isShared = isShareAndEarn(gig);
  switch (status) {
    case 'pending':
      return 'Application_In_Review';
    case 'approved':
      if (isShared) return 'Share_and_Earn';
      return gig.tags.collectionId || gig.tags.productIds?.length ? 'Place_order' : 'Upload_content';
    case 'link_pending':
      return 'Share_and_Earn';
    case 'link_generated':
      return 'Share_and_Earn_In_Progress';
    case 'rejected':
      return 'Application_Rejected';
    case 'order_pending':
      return 'Place_order';
    case 'order_completed':
      return 'Order_placed';
    case 'content_pending':
      return 'Upload_content';
    case 'content_uploaded':
      return gig.gigType === 'internal_store_gig' ? 'Multiple_content_upload' : 'Content_In_Review';
    case 'content_reupload':
      return isShared ? 'Share_and_Earn_In_Progress' : 'Content_Reupload';
    case 'content_approved':
      return 'Publish_Content';
    case 'content_rejected':
      return 'Content_Rejected';
    case 'content_published':
      return isShared ? 'Share_and_Earn_In_Review' : 'Content_Published';
    case 'product_return_pending':
    case 'product_return_completed':
      return 'Content_Published';
    case 'completed':
      return 'Completed';
    default:
      return '';
  }
}

/** The label of a gig's card and header. */
export function getStatus(status: ServerStatus, isShared = false) {
  switch (status) {
    case 'pending':
    case 'approved':
    case 'order_pending':
    case 'order_completed':
    case 'content_pending':
    case 'link_pending':
    case 'link_generated':
      return 'To Do';
    case 'content_uploaded':
    case 'content_approved':
    case 'content_reupload':
    case 'content_published':
      return isShared ? 'In Progress' : 'In Review';
    case 'product_return_pending':
    case 'product_return_completed':
      return 'In Review';
    case 'completed':
      return 'Done';
    case 'rejected':
    case 'content_rejected':
      return 'Rejected';
    default:
      return 'Live';
  }
}

export const statusForTrackBarBeforeApply: GigStatus[] = ['To_Do_Details', 'To_Do_Ques', 'To_Do_TnC'];

const inReview: GigStatus[] = [
  'Content_In_Review',
  'Content_Reupload',
  'Publish_Content',
  'Content_Published',
];

export const statusForTrackBar: GigStatus[] = ['Upload_content', ...inReview, 'Completed'];

type TrackedGig = { gigType?: GigType; status: GigStatus };

export const showTrackerBeforeApply = ({ gigType, status }: TrackedGig) =>
  isContentGig(gigType) && statusForTrackBarBeforeApply.includes(status);

export const showTrackerAfterApply = ({ gigType, status }: TrackedGig) =>
  isContentGig(gigType) && statusForTrackBar.includes(status);

export type TrackerStep = { text: string; value: number; status: GigStatus[] };

export const progressBarDataBeforeApply = (copy: CreatorsCopy): TrackerStep[] => [
  { text: copy.creators_gig_details_text_progressbar, value: 1, status: ['To_Do_Details'] },
  { text: copy.creators_gig_questions_text_progressbar, value: 2, status: ['To_Do_Ques'] },
  { text: copy.creators_gig_review_text_progressbar, value: 3, status: ['To_Do_TnC'] },
];

export const progressBarDataAfterApply = (copy: CreatorsCopy): TrackerStep[] => [
  { text: copy.creators_gig_upload_content_text_progressbar, value: 1, status: ['Upload_content'] },
  { text: copy.creators_gig_in_review_text_progressbar, value: 2, status: inReview },
  { text: copy.creators_gig_completed_text_progressbar, value: 3, status: ['Completed'] },
];
