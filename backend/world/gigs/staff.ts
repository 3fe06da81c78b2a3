import type { ApplicationStatus } from '#/features/creators/types';
import { toPaise } from '../money';
import { Refusal } from '../refusal';
import { type Application, type Applications, offerOf, wrongStep } from './applications';
import type { Feed } from './feed';
import type { GigOrders } from './gigOrders';

const steps: Partial<Record<ApplicationStatus, ApplicationStatus[]>> = {
  pending: ['approved', 'rejected'],
  content_uploaded: ['content_approved', 'content_reupload', 'content_rejected'],
  content_published: ['completed', 'product_return_pending'],
  product_return_pending: ['product_return_completed'],
  product_return_completed: ['completed'],
};

const uploadsOf = ({ submissions }: Application, wanted: 'pending' | 'approved') =>
  submissions.filter(({ verdict }) => verdict === wanted);

/** The oldest clip of a store gig that is not reviewed yet. */
export const waitingClip = (application: Application) =>
  offerOf(application).type === 'internal_store_gig' ? uploadsOf(application, 'pending').at(0) : undefined;

/** The statuses that the staff may move an application to. */
export function staffSteps(application: Application): ApplicationStatus[] {
  const { share, type, products } = offerOf(application);
  const { status } = application;
  // The creator ends these gigs, by cashing out.
  if (share) return [];
  if (type === 'internal_store_gig' && status === 'content_uploaded') {
    if (waitingClip(application)) return [];
    return [uploadsOf(application, 'approved').length ? 'completed' : 'content_rejected'];
  }
  return (steps[status] ?? []).filter((step) => products || step !== 'product_return_pending');
}

/** Paise. `fee`, in rupees, is the staff's choice where the gig pays a range. */
function rewardFor(application: Application, fee?: number) {
  const { type, rewards } = offerOf(application);
  const { fixed, min = 0, max = 0 } = rewards;
  if (type === 'internal_store_gig') return toPaise(fixed ?? 0) * uploadsOf(application, 'approved').length;
  if (fixed) return toPaise(fixed);
  const chosen = fee ?? min;
  if (!(chosen >= min && chosen <= max)) throw new Refusal(`The fee must be between ${min} and ${max}.`);
  return toPaise(chosen);
}

/** The decisions of the programme's staff. */
export function createStaff({ moveTo }: Applications, feed: Feed, orders: GigOrders) {
  const comment = (application: Application, text: string) =>
    feed.add(application, { kind: 'comment', isAdmin: true, text });

  return {
    comment,

    decide(
      application: Application,
      status: ApplicationStatus,
      { feedback, fee }: { feedback?: string; fee?: number } = {},
    ) {
      if (!staffSteps(application).includes(status)) throw wrongStep();
      if (status === 'product_return_completed') orders.takeBack(application);
      if (status === 'completed') application.reward = rewardFor(application, fee);
      for (const upload of uploadsOf(application, 'pending'))
        upload.verdict = status === 'content_approved' ? 'approved' : 'rejected';
      moveTo(application, status);
      if (feedback) comment(application, feedback);
    },

    reviewClip(application: Application, verdict: 'approved' | 'rejected') {
      const clip = waitingClip(application);
      if (!clip) throw wrongStep();
      clip.verdict = verdict;
      const text = verdict === 'approved' ? 'Your clip is approved' : 'Your clip was not accepted';
      feed.add(application, { kind: 'activity', isAdmin: true, text, content: clip.content });
    },
  };
}
