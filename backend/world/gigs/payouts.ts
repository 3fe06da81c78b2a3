import { randomBytes } from 'node:crypto';
import { indianOffset } from '#/core/utils/timeUnits';
import type { Clock } from '../clock';
import type { Creator } from '../creators';
import { apportion, percentInRupees, sum } from '../money';
import { Refusal } from '../refusal';
import type { Saved } from '../storage';
import { type Application, type Applications, isOver } from './applications';

// All amounts are paise.

export const payoutModes = ['UPI', 'Card', 'Bank'] as const;

export type Payout = {
  /** The secret of the payout page: whoever has it can collect the money. */
  code: string;
  creatorId: string;
  at: number;
  /** `tax` is each gig's share of what was withheld. */
  gigs: { applicationId: string; gigId: string; earnings: number; tax: number }[];
  earnings: number;
  /** Can exceed the earnings; the rest is withheld from the next payout. */
  taxDue: number;
  invoiceNumber: string;
  /** The secret of the invoice page, once there is one. Apart from `code`, so that an invoice can be passed on. */
  invoiceCode?: string;
  collectedBy?: (typeof payoutModes)[number];
};

const taxFreeEarnings = 30_000_00;

const secret = () => randomBytes(12).toString('base64url');

/** The year in which the financial year of this time began, on 1 April. */
function financialYear(time: number) {
  const date = new Date(time + indianOffset);
  return date.getUTCFullYear() - Number(date.getUTCMonth() < 3);
}

export const amountOf = ({ earnings, taxDue }: Payout) => earnings - taxDue;

export function createPayouts(clock: Clock, saved: Saved, applications: Applications) {
  const all = saved<Payout[]>('gigPayouts', []);

  const of = ({ id }: Creator) => all.filter(({ creatorId }) => creatorId === id);
  const forApplication = ({ id }: Application) =>
    all.find(({ gigs }) => gigs.some(({ applicationId }) => applicationId === id));
  const completedBy = (creator: Creator) =>
    applications.of(creator).filter(({ status }) => status === 'completed');
  const unpaid = (creator: Creator) => completedBy(creator).filter((each) => !forApplication(each));
  const rewardsOf = (list: Application[]) => sum(list.map(({ reward = 0 }) => reward));

  /** Past the threshold the whole year's earnings are taxed, less what was already withheld. */
  function taxDue(creator: Creator, earnings: number) {
    const earlier = of(creator)
      .filter(({ at }) => financialYear(at) === financialYear(clock.now()))
      .flatMap(({ gigs }) => gigs);
    const total = earnings + sum(earlier.map((gig) => gig.earnings));
    if (total <= taxFreeEarnings) return 0;
    const tax = percentInRupees(total, creator.kycDetails?.hasPanCard ? 10 : 20);
    return Math.max(tax - sum(earlier.map((gig) => gig.tax)), 0);
  }

  return {
    forApplication,
    completedBy,
    byCode: (code: string) => all.find((payout) => payout.code === code && amountOf(payout) > 0),
    byInvoiceCode: (code: string) => all.find(({ invoiceCode }) => invoiceCode === code),

    totalsOf(creator: Creator) {
      const completed = completedBy(creator);
      return {
        earned: rewardsOf(completed),
        redeemable: rewardsOf(unpaid(creator)),
        completed: completed.length,
        inProgress: applications.of(creator).filter((each) => !isOver(each) && each.status !== 'pending')
          .length,
      };
    },

    /** Pays out everything that is unpaid. With nothing new to pay, returns the latest payout. */
    redeem(creator: Creator) {
      if (creator.kycStatus !== 'approved') throw new Refusal('Creator KYC not completed', 403);
      const due = unpaid(creator);
      const earnings = rewardsOf(due);
      if (!earnings) {
        const latest = of(creator).at(-1);
        if (!latest) throw new Refusal('You have no earnings to redeem yet.', 409);
        return { payout: latest, isNew: false };
      }
      const tax = taxDue(creator, earnings);
      const rewards = due.map(({ reward = 0 }) => reward);
      const shares = apportion(Math.min(tax, earnings), rewards);
      const payout: Payout = {
        code: secret(),
        creatorId: creator.id,
        at: clock.now(),
        gigs: due.map(({ id, gigId }, index) => ({
          applicationId: id,
          gigId,
          earnings: rewards[index],
          tax: shares[index],
        })),
        earnings,
        taxDue: tax,
        invoiceNumber: `QC-${financialYear(clock.now())}-${1001 + all.length}`,
      };
      all.push(payout);
      return { payout, isNew: true };
    },

    /** Makes the payout's invoice if it has none. */
    invoice(creator: Creator, invoiceNumber: string) {
      const payout = all.find((each) => each.invoiceNumber === invoiceNumber);
      if (!payout) throw new Refusal('This invoice does not exist.', 404);
      if (payout.creatorId !== creator.id) throw new Refusal('This belongs to another creator.', 403);
      payout.invoiceCode ??= secret();
      return payout;
    },

    collect(payout: Payout, mode: NonNullable<Payout['collectedBy']>) {
      payout.collectedBy ??= mode;
    },
  };
}
