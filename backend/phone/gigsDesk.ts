import type { ApplicationStatus } from '#/features/creators/types';
import type { World } from '../world';
import { type Application, changedAt, isOver, offerOf } from '../world/gigs/applications';
import { mayOrder } from '../world/gigs/gigOrders';
import { staffSteps, waitingClip } from '../world/gigs/staff';
import { inRupees } from '../world/money';
import type { Desk, Move } from './desks';

const decisions: Partial<Record<ApplicationStatus, Omit<Move, 'run'>>> = {
  approved: { label: 'Approve' },
  rejected: { label: 'Reject', asks: 'Reason' },
  content_approved: { label: 'Approve content' },
  content_reupload: { label: 'Ask for a re-upload', asks: 'What to change' },
  content_rejected: { label: 'Reject content', asks: 'Reason' },
  product_return_pending: { label: 'Ask for the products back' },
  product_return_completed: { label: 'Products received' },
};

function decisionMove({ gigs: { staff } }: World, application: Application, status: ApplicationStatus): Move {
  const decision = decisions[status];
  if (decision) return { ...decision, run: (feedback) => staff.decide(application, status, { feedback }) };
  const { min, max } = offerOf(application).rewards;
  return {
    label: 'Complete',
    asks: min ? `Fee, ${min} to ${max}` : undefined,
    run: (fee) => staff.decide(application, status, { fee: Number(fee) }),
  };
}

function movesOf(world: World, application: Application, customerId: number): Move[] {
  const { staff, orders } = world.gigs;
  const moves = staffSteps(application).map((status) => decisionMove(world, application, status));
  if (waitingClip(application)) {
    moves.push(
      { label: 'Approve clip', run: () => staff.reviewClip(application, 'approved') },
      { label: 'Reject clip', run: () => staff.reviewClip(application, 'rejected') },
    );
  }
  const customer = world.customers.byId(customerId);
  const shortfall = customer && mayOrder(application) && orders.shortfall(customer, offerOf(application));
  if (shortfall) {
    moves.push({ label: `Top up ${inRupees(shortfall)}`, run: () => orders.topUp(customer, shortfall) });
  }
  return [...moves, { label: 'Comment', asks: 'Comment', run: (text) => staff.comment(application, text) }];
}

export const gigsDesk: Desk = {
  title: 'Gigs',
  rows: (world) =>
    world.creators
      .all()
      .flatMap((creator) => world.gigs.applications.of(creator).map((each) => [creator, each] as const))
      .filter(([, application]) => !isOver(application))
      .sort(([, a], [, b]) => changedAt(b) - changedAt(a))
      .map(([creator, application]) => {
        const { id, status, orderNumber } = application;
        const comment = world.gigs.feed.of(application).find(({ kind }) => kind === 'comment');
        return {
          id,
          heading: offerOf(application).name,
          detail: [
            creator.application.name,
            status.replaceAll('_', ' '),
            status === 'order_completed' && `deliver order ${orderNumber} under Orders`,
            comment && !comment.isAdmin && `“${comment.text}”`,
          ]
            .filter(Boolean)
            .join(' · '),
          moves: movesOf(world, application, creator.customerId),
        };
      }),
};
