import { randomUUID } from 'node:crypto';
import type { ApplicationStatus, GigAnswer, GigContent } from '#/features/creators/types';
import type { Clock } from '../clock';
import type { Creator } from '../creators';
import { Refusal } from '../refusal';
import type { Saved } from '../storage';
import { briefs } from './briefs';
import type { Feed } from './feed';
import { type Offer, offers } from './offers';

/** An upload, or the links of published content. `at` is unique within its application. */
export type Submission = {
  at: number;
  content: Omit<GigContent, 'status'>[];
  /** Only uploads are reviewed. */
  verdict?: 'pending' | 'approved' | 'rejected';
};

export type Application = {
  id: string;
  creatorId: string;
  gigId: string;
  status: ApplicationStatus;
  /** When each status was last reached. */
  reachedAt: Partial<Record<ApplicationStatus, number>>;
  answers: GigAnswer[];
  /** Oldest first. */
  submissions: Submission[];
  /** Files that have arrived, until the app submits them. */
  upload?: Submission;
  orderNumber?: number;
  link?: { code: string; paidClicks: number };
  reshareReason?: string;
  /** Paise; set on completion. */
  reward?: number;
};

/** The feed's line for each status, and whether the staff caused it; only those notify the creator. */
const activities: Record<ApplicationStatus, [text: string, isAdmin: boolean]> = {
  pending: ['Applied for the gig', false],
  link_pending: ['Joined the gig', false],
  approved: ['Your application is approved', true],
  rejected: ['Your application was not accepted', true],
  order_pending: ['You can order your products now', true],
  order_completed: ['Ordered the products', false],
  content_pending: ['Your order is delivered. Time to shoot!', true],
  content_uploaded: ['Uploaded content', false],
  content_reupload: ['Your content needs a few changes', true],
  content_approved: ['Your content is approved. Please publish it', true],
  content_rejected: ['Your content was not accepted', true],
  content_published: ['Published the content', false],
  product_return_pending: ['Please keep the samples ready for pick-up', true],
  product_return_completed: ['The samples are back with us', true],
  link_generated: ['Created the link', false],
  completed: ['The gig is completed', true],
};

const endStatuses: ApplicationStatus[] = ['completed', 'rejected', 'content_rejected'];

export const isOver = ({ status }: Application) => endStatuses.includes(status);
export const changedAt = ({ reachedAt }: Application) => Math.max(...Object.values(reachedAt));

export function offerById(id: string): Offer {
  const offer = offers.find((each) => each.id === id);
  if (!offer) throw new Refusal('This gig does not exist.', 404);
  return offer;
}

export const offerOf = ({ gigId }: Application) => offerById(gigId);

export const wrongStep = () => new Refusal('This gig has moved on. Please open it again.', 409);

export function createApplications(clock: Clock, saved: Saved, feed: Feed) {
  const all = saved<Application[]>('gigApplications', []);

  const of = ({ id }: Creator) => all.filter(({ creatorId }) => creatorId === id);
  const find = (creator: Creator, gigId: string) => of(creator).find((each) => each.gigId === gigId);

  const workingOn = ({ id, others }: Offer) =>
    others + all.filter(({ gigId, status }) => gigId === id && status !== 'rejected').length;

  /** The only place where a status changes. `own` replaces the status's usual line with one of the creator's. */
  function moveTo(
    application: Application,
    status: ApplicationStatus,
    { own, content }: { own?: string; content?: Submission['content'] } = {},
  ) {
    application.status = status;
    application.reachedAt[status] = clock.now();
    const [text, isAdmin] = own ? [own, false] : activities[status];
    feed.add(application, { kind: 'activity', text, isAdmin, content });
  }

  return {
    all,
    moveTo,
    workingOn,
    find,

    /** Latest change first. */
    of: (creator: Creator) => of(creator).sort((a, b) => changedAt(b) - changedAt(a)),

    offeredTo: (creator: Creator) => offers.filter(({ id, isClosed }) => !isClosed && !find(creator, id)),

    ownedBy(creator: Creator, id: string) {
      const application = all.find((each) => each.id === id);
      if (!application) throw new Refusal('This application does not exist.', 404);
      if (application.creatorId !== creator.id) throw new Refusal('This belongs to another creator.', 403);
      return application;
    },

    forGig(creator: Creator, gigId: string) {
      const application = find(creator, offerById(gigId).id);
      if (!application) throw new Refusal('Please apply for this gig first.', 409);
      return application;
    },

    /** Adds an application without any check. */
    open(creator: Creator, offer: Offer, answers: string[]) {
      const application: Application = {
        id: randomUUID(),
        creatorId: creator.id,
        gigId: offer.id,
        status: 'pending',
        reachedAt: {},
        answers: briefs[offer.type].questions.map(({ question, important }, index) => ({
          question,
          important,
          answer: answers[index],
        })),
        submissions: [],
      };
      all.push(application);
      // Share and earn needs no approval.
      moveTo(application, offer.share ? 'link_pending' : 'pending');
      return application;
    },

    /** `answers` follow the order of the gig's questions. A repeat returns the first application. */
    apply(creator: Creator, gigId: string, answers: string[]) {
      const offer = offerById(gigId);
      const known = find(creator, gigId);
      if (known) return known;
      if (!offer.spots) throw new Refusal('This gig has not opened yet.', 409);
      if (offer.isClosed) throw new Refusal('This gig is closed.', 409);
      if (workingOn(offer) >= offer.spots) throw new Refusal('All spots of this gig are taken.', 409);
      if (briefs[offer.type].questions.some((_, index) => !answers[index])) {
        throw new Refusal('Please answer every question.');
      }
      return this.open(creator, offer, answers);
    },
  };
}

export type Applications = ReturnType<typeof createApplications>;
