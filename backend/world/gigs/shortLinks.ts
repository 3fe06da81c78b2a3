import { randomBytes } from 'node:crypto';
import { day } from '#/core/utils/timeUnits';
import type { Clock } from '../clock';
import { toPaise } from '../money';
import { Refusal } from '../refusal';
import { type Application, type Applications, offerOf, wrongStep } from './applications';

const linkLife = 7 * day;
const mostEarnings = 1000_00;

const clickReward = (application: Application) => toPaise(offerOf(application).rewards.clickReward ?? 0);

/** The clicks that the creator is paid for: none after the link has earned the most it can. */
export const paidClicksOf = (application: Application) =>
  Math.min(application.link?.paidClicks ?? 0, Math.ceil(mostEarnings / clickReward(application)));

/** Paise that the link's clicks have earned, before the gig's minimum applies. */
export const linkEarnings = (application: Application) =>
  Math.min(paidClicksOf(application) * clickReward(application), mostEarnings);

/** Share and earn: one link for an application, paid by its clicks. A repeated step changes nothing. */
export function createShortLinks(clock: Clock, { all, moveTo }: Applications) {
  /** Whether the application still has to make this step. Throws if it may not. */
  function isDue(application: Application, status: Application['status'], from: Application['status'][]) {
    if (!offerOf(application).share || !application.link) throw wrongStep();
    if (application.status === status) return false;
    if (!from.includes(application.status)) throw wrongStep();
    return true;
  }

  /**
   * A link's days begin when its story is first handed in: a creator may post long after making the link. Handing in
   * another story does not renew them.
   */
  const expiryOf = ({ submissions }: Application) => (submissions.at(0)?.at ?? clock.now()) + linkLife;

  return {
    expiryOf,

    generate(application: Application) {
      if (!offerOf(application).share) throw new Refusal('This gig has no link to share.', 409);
      application.link ??= { code: randomBytes(5).toString('hex'), paidClicks: 0 };
      return application.link;
    },

    confirm(application: Application) {
      if (isDue(application, 'link_generated', ['approved', 'link_pending']))
        moveTo(application, 'link_generated');
    },

    /** Counts a click, and returns the gig that the link belongs to. */
    click(code: string) {
      const application = all.find(({ link }) => link?.code === code);
      const link = application?.link;
      if (!link) throw new Refusal('This link does not exist.', 404);
      if (application.status !== 'completed' && clock.now() <= expiryOf(application)) link.paidClicks += 1;
      return offerOf(application);
    },

    reshare(application: Application, reason: string) {
      if (!isDue(application, 'content_reupload', ['content_published'])) return;
      application.reshareReason = reason;
      moveTo(application, 'content_reupload', { own: 'Chose to share it again' });
    },

    cashOut(application: Application) {
      if (!isDue(application, 'completed', ['content_published'])) return;
      const minimum = toPaise(offerOf(application).share?.minimumReward ?? 0);
      application.reward = Math.max(linkEarnings(application), minimum);
      moveTo(application, 'completed', { own: 'Cashed out' });
    },
  };
}
