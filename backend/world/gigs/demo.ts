import type { ApplicationStatus } from '#/features/creators/types';
import type { World } from '..';
import type { Creator } from '../creators';
import { addPastOrder, daysAgo, lineFor } from '../pastOrders';
import { type Application, offerById, offerOf } from './applications';

type Step = ApplicationStatus | ((application: Application) => void);

/** Makes one step as the creator or the staff would, with sample files and links. Orders are skipped. */
function advance({ gigs }: World, application: Application, status: ApplicationStatus) {
  const { videos, share, needsYouTube } = offerOf(application);
  if (status === 'content_uploaded') {
    const video = videos[application.submissions.length % videos.length];
    const image = video.startsWith('scene/') ? `${video}?still` : video.replace('/film', '/front');
    const { at } = gigs.content.upload(application, [
      { type: 'image', url: image },
      { type: 'video', url: video },
    ]);
    gigs.content.submit(application, at);
  } else if (status === 'content_published') {
    const post = `${share ? 'stories/ishaan.wears' : 'reel'}/${application.gigId}`;
    gigs.content.publish(application, [
      { type: 'instagram_published_link', url: `https://www.instagram.com/${post}` },
      ...(needsYouTube ? [{ type: 'yt_published_link', url: 'https://youtu.be/sample' } as const] : []),
    ]);
  } else if (status === 'link_generated') {
    gigs.links.generate(application);
    gigs.links.confirm(application);
  } else if (share) gigs.links.cashOut(application);
  else if (status.startsWith('order_') || status === 'content_pending')
    gigs.applications.moveTo(application, status);
  else gigs.staff.decide(application, status);
}

/** Applies for a gig and takes it through `steps`, for the demo creator and for tests. */
export function addApplication(world: World, creator: Creator, gigId: string, steps: Step[] = []) {
  const application = world.gigs.applications.open(creator, offerById(gigId), ['yes', 'On my terrace']);
  for (const step of steps) take(world, application, step);
  return application;
}

const take = (world: World, application: Application, step: Step) =>
  typeof step === 'string' ? advance(world, application, step) : step(application);

const delivered: Step[] = ['approved', 'order_completed', 'content_pending'];
const uploaded: Step[] = [...delivered, 'content_uploaded'];
const published: Step[] = [...uploaded, 'content_approved', 'content_published'];
const visited: Step[] = ['approved', 'content_uploaded', 'content_approved', 'content_published'];
const shared: Step[] = ['link_generated', 'content_published'];

/** Gives the demo creator a gig in every status, notifications, earnings to redeem and past payouts. */
export function addDemoGigs(world: World) {
  const { creators, customers, gigs, wallets } = world;
  const customer = customers.byPhone('9000000004');
  const creator = customer && creators.of(customer);
  if (!creator) return;
  wallets.credit(customer, 25_000_00, 'Quelto Squad product credit', 'giftCard');

  const staffSays = (text: string) => (application: Application) => gigs.staff.comment(application, text);
  const replies = (text: string) => (application: Application) =>
    gigs.feed.add(application, { kind: 'comment', isAdmin: false, text });
  const clicked = (times: number) => (application: Application) =>
    Object.assign(application.link ?? {}, { paidClicks: times });
  const approvesClip = (application: Application) => gigs.staff.reviewClip(application, 'approved');
  const redeems = () => gigs.payouts.redeem(creator).payout;
  const orders = (application: Application) => {
    const [product] = gigs.orders.productsOf(offerOf(application));
    const lines = [lineFor(product, 'M')];
    application.orderNumber = addPastOrder(world, customer, { lines, gateway: 'wallet' }).number;
  };

  /** Each gig with the days since its last step, and the days between two steps. */
  const stories: [gigId: string, age: number, pace: number, steps: Step[]][] = [
    ['jayanagar-opening', 70, 1, [...visited, 'completed', () => gigs.payouts.collect(redeems(), 'UPI')]],
    [
      'straight-lines',
      40,
      1,
      [...published, 'completed', () => gigs.payouts.invoice(creator, redeems().invoiceNumber)],
    ],
    ['plus-one', 21, 1, ['rejected', staffSays('This gig needs creators in Delhi. Do try the next one!')]],
    ['monsoon-prints', 18, 1, [...uploaded, 'content_rejected', staffSays('The shirt is not one of ours.')]],
    ['travel-story', 12, 0.5, [...shared, clicked(128), 'completed']],
    ['hill-station', 9, 1, [...published, 'product_return_pending', 'product_return_completed']],
    ['polo-hour', 6, 1, [...published, 'completed']],
    ['check-please', 5, 1, [...published, 'product_return_pending']],
    ['koramangala-visit', 4, 1, visited],
    ['wedding-story', 3, 0.2, [...shared, clicked(131)]],
    ['carry-on', 2.5, 1, uploaded],
    ['linen-story', 2, 0.2, [...shared, clicked(64)]],
    ['white-shirt', 1.8, 1, []],
    ['cord-accord', 1.5, 0.5, ['approved', orders, 'order_completed']],
    [
      'trial-room',
      1.2,
      1,
      ['approved', ...[1, 2].flatMap((): Step[] => ['content_uploaded', approvesClip]), 'content_uploaded'],
    ],
    ['layers-story', 1, 1, []],
    ['office-story', 0.9, 0.1, ['link_generated']],
    ['bandra-visit', 0.8, 1, ['approved', 'content_uploaded', 'content_approved']],
    ['weekend-kit', 0.6, 1, ['approved', 'order_pending']],
    ['all-the-blues', 0.4, 1, delivered],
    ['desk-to-dinner', 0.2, 1, ['approved']],
    [
      'night-market',
      0.05,
      0.04,
      [
        ...delivered,
        replies('Is a rooftop fine in place of a street?'),
        replies('It has a neon sign, so there is light from behind.'),
        'content_uploaded',
        replies('Here is the first cut.'),
        'content_reupload',
        staffSays('Lovely first look, and the rooftop works.'),
        staffSays('The second look is too dark to see the cargos.'),
        staffSays('Please shoot it again closer to the sign.'),
      ],
    ],
  ];

  // Steps of all gigs run in the order of their times, so that the notifications do too.
  const opened = new Map<string, Application>();
  const events = stories.flatMap(([gigId, age, pace, steps]) =>
    [undefined, ...steps].map((step, index) => ({ gigId, step, age: age + (steps.length - index) * pace })),
  );
  for (const { gigId, step, age } of events.sort((a, b) => b.age - a.age)) {
    daysAgo(world, age, () => {
      const application = opened.get(gigId);
      if (application && step) take(world, application, step);
      else opened.set(gigId, addApplication(world, creator, gigId));
    });
  }

  gigs.feed.keepNotifications(creator, 13);
  for (const { id } of gigs.feed.notificationsOf(creator).slice(3)) gigs.feed.markRead(creator, id);
}
