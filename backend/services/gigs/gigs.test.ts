import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import axios from 'axios';
import { day } from '#/core/utils/timeUnits';
import type { ApplicationStatus, AppliedGig, Gig, GigFeedItem } from '#/features/creators/types';
import { type Backend, startBackend } from '../..';
import { pictureFolder } from '../../media/pictures';
import { nextSteps } from '../../world/afterSales';
import type { Creator } from '../../world/creators';
import { addApplication } from '../../world/gigs/demo';
import { offers } from '../../world/gigs/offers';
import { inRupees, toPaise } from '../../world/money';
import type { Order, OrderLine } from '../../world/orders';

let backend: Backend;
beforeEach(async () => {
  backend = await startBackend();
});
afterEach(() => backend.close());

const http = axios.create({ validateStatus: () => true, maxRedirects: 0, maxBodyLength: Infinity });
const image = readFileSync(join(pictureFolder, 'scene/it-goa.webp'));
const video = readFileSync(join(pictureFolder, 'scene/it-goa.mp4'));
const story = { type: 'instagram_published_link', url: 'instagram.com/stories/me/1' };

function as(phone: string) {
  const { customer, token } = backend.world.signIn(phone);
  const creator = backend.world.creators.of(customer) as Creator;
  const ask = (method: string, path: string, data?: unknown, type = 'application/json') =>
    http.request({
      method,
      url: `${backend.url}${path.startsWith('/main') ? '' : '/admin/v1'}${path}`,
      headers: { authorization: `Bearer ${token}`, 'content-type': type },
      data,
    });
  const get = async (path: string) => (await ask('GET', path)).data.data;
  return {
    customer,
    creator,
    ask,
    get,
    start: (gigId: string, ...steps: ApplicationStatus[]) =>
      addApplication(backend.world, creator, gigId, steps),
    patch: (id: string, body: object) => ask('PATCH', `/creator/applications/${id}`, body),
    metrics: () => get(`/creators/${creator.id}/analytics/metrics`),
    redeem: () => ask('GET', `/creators/${creator.id}/get-payout-link`),
    upload(gigId: string, files = [image, video]) {
      const head = '--edge\r\ncontent-disposition: form-data; name="files"; filename="../../a.mp4"\r\n\r\n';
      const parts = files.flatMap((file) => [Buffer.from(head), file, Buffer.from('\r\n')]);
      const form = Buffer.concat([...parts, Buffer.from('--edge--\r\n')]);
      return ask('POST', `/gigs/${gigId}/any/upload-files`, form, 'multipart/form-data; boundary=edge');
    },
  };
}

const demo = () => as('9000000004');

/** The club member, as a creator without any gig. */
function newCreator() {
  const { creators, signIn } = backend.world;
  const creator = creators.register(signIn('9000000002').customer, demo().creator.application) as Creator;
  creators.decide(creator, 'approved');
  Object.assign(creator, { kycStatus: 'approved', kycDetails: { ...demo().creator.kycDetails } });
  return as('9000000002');
}

const staff = (row: string, move: string, text?: string) =>
  http.post(`${backend.url}/phone/api/move`, { desk: 'Gigs', row, move, text });

describe('the first day', () => {
  test('the demo creator has every status, each under one chip', async () => {
    const me = demo();
    const statuses = async (query: string) =>
      ((await me.get(`/creator/applications${query}`)) as AppliedGig[]).map(({ status }) => status);
    const all = await statuses('');
    expect(new Set(all).size).toBe(16);
    const chips = await Promise.all(
      ['pending', 'in_progress', 'completed'].map((chip) => statuses(`?status=${chip}`)),
    );
    expect([...chips.flat(), 'rejected', 'content_rejected'].sort()).toEqual(all.sort());

    const { notifications } = await me.get('/creators/notifications?page=1&limit=20');
    expect(notifications).toHaveLength(13);
    expect(notifications[0]).toMatchObject({ type: 'comment', isRead: false, metaInfo: { count: 3 } });
    expect(await me.metrics()).toMatchObject({ totalEarnings: 6840, redeemableEarnings: 2840 });
    expect(new Set(((await me.get('/creator/gigs')) as Gig[]).map(({ gigType }) => gigType)).size).toBe(5);
  });

  test('every gig names videos, products and pages that exist', async () => {
    const { gigs, shop } = backend.world;
    const me = demo();
    for (const offer of offers) {
      const { gigDetails } = await me.get(`/creator/gigs/${offer.id}`);
      for (const url of [...gigDetails.referenceContent, ...gigDetails.dosAndDonts.howItWorks])
        expect([url, (await http.head(url)).headers['content-type']]).toEqual([url, 'video/mp4']);
      expect(gigs.orders.productsOf(offer).length).toBeGreaterThanOrEqual(offer.products?.limit ?? 0);
      if (offer.share) expect(shop.collections.map(({ slug }) => slug)).toContain(offer.share.slug);
    }
  });
});

test('another creator’s records are refused', async () => {
  const owner = demo().creator;
  const { gigs } = backend.world;
  const { id, gigId } = gigs.applications.forGig(owner, 'linen-story');
  const { invoiceNumber } = gigs.payouts.redeem(owner).payout;
  const order_json = {
    wallet_balance_used: 0,
    coins_used: 0,
    order: { line_items: [{ variant_id: 1, quantity: 1 }] },
  };
  const requests: [string, string, unknown?][] = [
    ['GET', `/creator/applications/${id}`],
    ['PATCH', `/creator/applications/${id}`, { status: 'completed' }],
    ['GET', `/creator/applications/${id}/feed`],
    ['POST', `/creators/applications/${id}/link/generate`],
    ['GET', `/creators/applications/${id}/link/analytics`],
    ['POST', `/gigs/${gigId}/creators/${owner.id}/comments`, { content: 'Hi' }],
    ['GET', `/gigs/${gigId}/creators/${owner.id}/agreement/preview`],
    ['PATCH', `/creators/notifications/${gigs.feed.notificationsOf(owner)[0].id}/mark-read`],
    ['POST', '/main/checkout/creators/create-order', { gig_application_id: id, order_json }],
    ...['analytics/metrics', 'analytics/list', 'get-payout-link', 'agreement/preview'].map(
      (path): [string, string] => ['GET', `/creators/${owner.id}/${path}`],
    ),
  ];
  const other = newCreator();
  requests.push(['GET', `/creators/${other.creator.id}/generate-invoice/${invoiceNumber}`]);
  for (const stranger of [other, as('9000000001')]) {
    for (const [method, path, body] of requests)
      expect([path, (await stranger.ask(method, path, body)).status]).toEqual([path, 403]);
  }
});

describe('applying', () => {
  const body = (...answers: string[]) => ({ metainfo: { answers: answers.map((answer) => ({ answer })) } });

  test('a repeat gets the first application, and the gig is no longer offered', async () => {
    const me = newCreator();
    const responses = await Promise.all(
      [1, 2].map(() => me.ask('POST', '/gigs/linen-edit/apply', body('yes', 'Goa'))),
    );
    expect(responses[1].data).toEqual(responses[0].data);
    expect(await me.get('/creator/applications')).toMatchObject([
      { status: 'pending', gig: { id: 'linen-edit' } },
    ]);
    expect(await me.get('/creator/gigs')).not.toContainEqual(expect.objectContaining({ id: 'linen-edit' }));
  });

  test.each([
    ['linen-edit', ['yes', ''], 'Please answer every question.'],
    ['festive-lookbook', ['yes', 'a'], 'This gig has not opened yet.'],
    ['polo-hour', ['yes', 'a'], 'This gig is closed.'],
    ['nothing', [], 'This gig does not exist.'],
  ])('%s is refused', async (gigId, answers, error) => {
    expect((await newCreator().ask('POST', `/gigs/${gigId}/apply`, body(...answers))).data).toMatchObject({
      error,
    });
  });
});

test('the app may make only its own steps, each from the right status', async () => {
  const me = demo();
  const bodies = {
    content_published: { contentLinks: [{ content: [story] }] },
    link_generated: {},
    content_reupload: { metainfo: { content_reupload_reason: 'Again' } },
    completed: {},
    approved: {},
    content_approved: {},
  };
  const accepted: string[] = [];
  for (const application of backend.world.gigs.applications.of(me.creator)) {
    const before = JSON.parse(JSON.stringify(application));
    for (const [status, body] of Object.entries(bodies)) {
      await me.patch(application.id, { status, ...body });
      if (application.status !== before.status)
        accepted.push(`${before.gigId}: ${before.status} > ${application.status}`);
      Object.assign(application, before);
    }
  }
  expect(accepted.sort()).toEqual([
    'bandra-visit: content_approved > content_published',
    'linen-story: content_published > completed',
    'linen-story: content_published > content_reupload',
    'office-story: link_generated > content_published',
    'wedding-story: content_published > completed',
    'wedding-story: content_published > content_reupload',
  ]);
});

describe('content', () => {
  test('goes from upload through review and publishing to a reward', async () => {
    const me = newCreator();
    const { id } = me.start('one-jacket', 'approved', 'order_completed', 'content_pending');
    const submit = async (files?: (typeof image)[]) => {
      const { data: link } = (await me.upload('one-jacket', files)).data;
      const forged = { ...link, content: [{ type: 'image', url: 'https://elsewhere.example' }] };
      for (const _ of [1, 2])
        expect((await me.patch(id, { status: 'content_uploaded', contentLinks: [forged] })).status).toBe(200);
      return link;
    };
    const first = await submit([image, Buffer.concat([video, Buffer.alloc(30 * 1024 * 1024)])]);
    expect(first.content[1].url).toMatch(/\/media\/upload\/\w{32}\.mp4$/);
    expect((await me.upload('one-jacket')).status).toBe(409);
    await staff(id, 'Ask for a re-upload', 'Too dark');
    const second = await submit();
    await staff(id, 'Approve content');

    const publish = (...content: object[]) =>
      me.patch(id, { status: 'content_published', contentLinks: [{ content }] });
    const short = { type: 'yt_published_link', url: 'https://youtu.be/1' };
    expect((await publish(story)).data.message).toBe('Youtube link is required');
    expect((await publish({ ...story, url: 'https://instagram.com@evil.example' }, short)).status).toBe(400);
    for (const _ of [1, 2]) expect((await publish(story, short)).status).toBe(200);
    expect((await me.get(`/creator/applications/${id}`)).application.contentLinks).toMatchObject([
      { content: [{ url: `https://${story.url}` }, short] },
      { content: [{ url: second.content[0].url, status: 'approved' }, {}] },
      { content: [{ url: first.content[0].url, status: 'rejected' }, {}] },
    ]);

    for (const fee of ['9000', 'much']) expect((await staff(id, 'Complete', fee)).status).toBe(400);
    await staff(id, 'Complete', '4200');
    expect(await me.metrics()).toMatchObject({
      redeemableEarnings: 4200,
      completedGigs: 1,
      inProgressGigs: 0,
    });
  });

  test('uploads of the wrong size or kind, or before the products, are refused', async () => {
    backend.world.gigs.settings.maxUploadMegabytes = 1;
    const me = demo();
    const tooLarge = await me.upload('all-the-blues', [image, Buffer.concat([video, video, video])]);
    expect(tooLarge).toMatchObject({ status: 413, data: { statusCode: 413 } });
    for (const start of ['<script>', '<svg onload="">', '%PDF-1.7', '0000ftypM4A ', '']) {
      const { data } = await me.upload('all-the-blues', [image, Buffer.from(start)]);
      expect([start, data.error]).toEqual([start, 'Only images and videos can be uploaded.']);
    }
    expect((await me.upload('all-the-blues', [video])).status).toBe(400);
    expect((await me.upload('desk-to-dinner')).status).toBe(409);
  });

  test('a store gig pays for each approved clip', async () => {
    const me = newCreator();
    const { id } = me.start(
      'trial-room',
      'approved',
      'content_uploaded',
      'content_uploaded',
      'content_uploaded',
    );
    expect((await staff(id, 'Complete')).status).toBe(409);
    for (const move of ['Approve clip', 'Reject clip', 'Approve clip', 'Complete']) await staff(id, move);
    expect((await me.metrics()).totalEarnings).toBe(700);
  });
});

test('comments are paged newest first, and the staff’s unread ones share a notification', async () => {
  const me = newCreator();
  const { id } = me.start('linen-edit');
  const notifications = async () => (await me.get('/creators/notifications')).notifications;
  await me.ask('POST', `/gigs/linen-edit/creators/${me.creator.id}/comments`, { content: 'Mine' });
  expect(await notifications()).toEqual([]);
  for (const text of ['One', 'Two']) await staff(id, 'Comment', text);
  const [group] = await notifications();
  expect(group.metaInfo).toMatchObject({ count: 2, description: 'Two' });
  await me.ask('PATCH', `/creators/notifications/${group.id}/mark-read`);
  await staff(id, 'Comment', 'Three');
  expect(await notifications()).toMatchObject([{ isRead: false, metaInfo: { count: 1 } }, { isRead: true }]);

  const { feed, pagination } = await me.get(`/creator/applications/${id}/feed?page=2&limit=2`);
  expect(feed.map(({ actor, description }: GigFeedItem) => `${actor}: ${description}`)).toEqual([
    'Quelto: One',
    'Creator: Mine',
  ]);
  expect(pagination).toEqual({ page: 2, total: 5 });
});

describe('share and earn', () => {
  async function share(daysToPost = 0) {
    const me = newCreator();
    const { id } = (await me.ask('POST', '/gigs/long-weekend-story/apply', { metainfo: { answers: [] } }))
      .data.data;
    const generate = async () =>
      (
        await me.ask('POST', `/creators/applications/${id}/link/generate`, {
          targetUrl: 'https://evil.example',
        })
      ).data.data.shortLink;
    const link = await generate();
    expect(await generate()).toBe(link);
    await me.patch(id, { status: 'link_generated', metainfo: { generatedLink: 'https://evil.example' } });
    backend.world.clock.pass(daysToPost * day);
    const post = () => me.patch(id, { status: 'content_published', contentLinks: [{ content: [story] }] });
    await post();
    const cashOut = () =>
      me.patch(id, { status: 'completed', metainfo: { fixedReward: 99_999, totalClicks: 1 } });
    const analytics = () => me.get(`/creators/applications/${id}/link/analytics`);
    return { me, id, link, post, cashOut, analytics };
  }

  test('a link posted late leads to the gig’s own page and earns for seven days, which no reshare renews', async () => {
    const { me, id, link, post, analytics } = await share(9);
    backend.world.clock.pass(6 * day);
    const reshared = await me.patch(id, {
      status: 'content_reupload',
      metainfo: { content_reupload_reason: 'Again' },
    });
    const { gig, application } = reshared.data.data;
    expect(application.metainfo.generatedLink).toBe(link);
    expect((await http.get(link)).headers.location).toBe(gig.tags.redirectUrl);
    await post();
    backend.world.clock.pass(2 * day);
    expect((await http.get(link)).status).toBe(302);
    expect(await analytics()).toMatchObject({ clicks: 1, earnings: 5 });
  });

  test.each([
    [2, 50],
    [11, 55],
    [201, 1000],
  ])('%i clicks pay %i, and later clicks nothing', async (clicks, reward) => {
    const { me, link, cashOut, analytics } = await share();
    for (let count = 0; count < clicks; count++) await http.get(link);
    const figures = await analytics();
    expect(figures.clicks).toBe(Math.min(clicks, 200));
    await cashOut();
    await http.get(link);
    expect((await cashOut()).data.data.application.metainfo.fixedReward).toBe(reward);
    expect(await analytics()).toEqual(figures);
    expect((await me.metrics()).redeemableEarnings).toBe(reward);
  });
});

describe('payouts', () => {
  test('the same earnings are paid once, with a page and an invoice', async () => {
    const me = demo();
    Object.assign(me.creator.kycDetails ?? {}, { name: '<script>' });
    const [first, second] = await Promise.all([me.redeem(), me.redeem()]);
    expect(second.data).toEqual(first.data);
    expect(first.headers['cache-control']).toBe('no-store');
    const { payoutLink, payoutAmount, metainfo } = first.data.data;
    expect(payoutAmount).toBe(2840);
    expect(await me.metrics()).toMatchObject({ redeemedEarnings: 6840, redeemableEarnings: 0 });
    expect(backend.world.messages().filter(({ text }) => text.includes(payoutLink))).toHaveLength(2);

    const invoice = (await http.get(metainfo.paymentInvoiceUrl)).data;
    expect(invoice).toContain('₹2840');
    expect(invoice).not.toContain('<script>');
    for (const mode of ['UPI', 'Bank']) await http.post(`${payoutLink}/${mode}`, '');
    expect((await http.get(payoutLink)).data).toContain('on its way by UPI');
  });

  test('a past payout gets its invoice on request', async () => {
    const me = demo();
    const oldest = async () => (await me.get(`/creators/${me.creator.id}/analytics/list`)).analytics.at(-1);
    const { invoiceNumber, metainfo } = await oldest();
    expect(metainfo.paymentInvoiceUrl).toBe('');
    const url = await me.get(`/creators/${me.creator.id}/generate-invoice/${invoiceNumber}`);
    expect((await oldest()).metainfo.paymentInvoiceUrl).toBe(url);
  });

  test('nothing is paid without approved identity documents', async () => {
    const me = demo();
    me.creator.kycStatus = 'review';
    expect(await me.redeem()).toMatchObject({ status: 403, data: { error: 'Creator KYC not completed' } });
    expect((await me.metrics()).redeemableEarnings).toBe(2840);
  });

  test.each([
    [true, [0, 3100, 3100]],
    [false, [0, 6200, 7200]],
  ])('with PAN %s, tax that exceeds a payout is withheld from the next', async (hasPanCard, taxes) => {
    const me = newCreator();
    Object.assign(me.creator.kycDetails ?? {}, { hasPanCard });
    const results = [];
    for (const [index, rupees] of [30_000, 1000, 10_000].entries()) {
      Object.assign(me.start(offers[index].id), { status: 'completed', reward: rupees * 100 });
      results.push((await me.redeem()).data.data);
    }
    expect(results.map(({ taxAmount }) => taxAmount)).toEqual(taxes);
    expect(results[1]).toMatchObject({ payoutReference: '', payoutAmount: 1000 - taxes[1] });
    expect(results[2].payoutAmount).toBe(10_000 - taxes[2]);
  });
});

describe('the gig order', () => {
  const [shirt, polo, wallet] = [7183631, 7572512, 7546363];
  const variantOf = (productId: number) =>
    Number(
      backend.world.catalogue.byId(productId)?.variants.find((each) => each.total_omni_inventory)?.variant_id,
    );

  function ordering(me = demo()) {
    const application = backend.world.gigs.applications.forGig(me.creator, 'weekend-kit');
    const order = (products: number[], amounts: object, shipping_address = me.customer.addresses[0].id) =>
      me.ask('POST', '/main/checkout/creators/create-order', {
        gig_application_id: application.id,
        order_json: {
          wallet_balance_used: 0,
          coins_used: 0,
          ...amounts,
          order: {
            shipping_address,
            line_items: products.map((id) => ({ variant_id: variantOf(id), quantity: 1 })),
          },
        },
      });
    return { ...me, application, order };
  }

  test('is charged once, takes stock, and its delivery opens the upload', async () => {
    const { customer, application, order } = ordering();
    const { orders, stock, afterSales } = backend.world;
    const [money, units] = [customer.wallet, stock.available(variantOf(wallet))];
    const [first, second] = await Promise.all(
      [1, 2].map(() => order([shirt, wallet], { wallet_balance_used: 2698 })),
    );
    expect(second.data).toEqual(first.data);
    expect([customer.wallet, stock.available(variantOf(wallet))]).toEqual([money - 2698, units - 1]);

    const placed = orders.byNumber(customer, first.data.order_number);
    for (const line of placed.lines) {
      expect(application.status).toBe('order_completed');
      for (const step of ['packed', 'shipped', 'out_for_delivery', 'delivered'] as const)
        afterSales.advance(placed, line, step);
    }
    expect(application.status).toBe('content_pending');
  });

  test('can be placed again after it was cancelled', async () => {
    const { customer, application, order } = ordering();
    const place = async () => (await order([wallet], { wallet_balance_used: 999 })).data.order_number;
    const number = await place();
    backend.world.afterSales.cancel(backend.world.orders.byNumber(customer, number));
    expect(application.status).toBe('order_pending');
    expect(await place()).toBe(number + 1);
  });

  type SamplesEnd = (placed: Order, line: OrderLine) => void;
  const asksForReturn: SamplesEnd = (placed, line) =>
    backend.world.afterSales.requestReturn(placed, line, { reasonId: 6 });
  const asksForExchange: SamplesEnd = (placed, line) => {
    const { afterSales, catalogue } = backend.world;
    const other = catalogue
      .byId(line.productId)
      ?.variants.find((each) => each.total_omni_inventory && Number(each.variant_id) !== line.variantId);
    afterSales.requestExchange(placed, line, Number(other?.variant_id), { reasonId: 5 });
  };
  const exchanges: SamplesEnd = (placed, line) => {
    asksForExchange(placed, line);
    backend.world.afterSales.advance(placed, line, 'exchanged');
  };

  test.each<[string, SamplesEnd]>([
    ['keeps both until then', () => {}],
    ['has asked for a return', asksForReturn],
    [
      'has returned one',
      (placed, line) => {
        asksForReturn(placed, line);
        backend.world.afterSales.advance(placed, line, 'picked_up');
        backend.world.afterSales.advance(placed, line, 'refunded');
      },
    ],
    ['has asked for an exchange', asksForExchange],
    ['waits for a replacement', exchanges],
    [
      'has a replacement',
      (placed, line) => {
        exchanges(placed, line);
        const replacement = backend.world.orders.of(placed.customerId).at(-1) as Order;
        backend.world.afterSales.advance(replacement, replacement.lines[0], 'delivered');
      },
    ],
  ])('is refunded once when the samples are back, if the creator %s', async (_, deal) => {
    const { afterSales, orders, refunds, stock } = backend.world;
    const { customer, application, order } = ordering();
    const variants = backend.world.catalogue.byId(shirt)?.variants ?? [];
    const state = () => [customer.wallet, variants.map((each) => stock.available(Number(each.variant_id)))];
    const before = state();
    const { data } = await order([shirt, wallet], { wallet_balance_used: 2698 });
    const placed = orders.byNumber(customer, data.order_number);
    for (const line of placed.lines) afterSales.advance(placed, line, 'delivered');
    deal(placed, placed.lines[0]);

    backend.world.gigs.applications.moveTo(application, 'product_return_pending');
    await staff(application.id, 'Products received');
    expect(state()).toEqual(before);
    expect(refunds.of(customer).map(({ orderNumber }) => orderNumber)).toEqual([
      placed.number,
      placed.number,
    ]);
    const since = orders.of(customer.id).filter(({ id }) => id >= placed.id);
    expect(since.flatMap(({ lines }) => lines.flatMap(nextSteps))).toEqual([]);
  });

  test('in coins mode needs enough coins, which the staff can top up', async () => {
    backend.world.gigs.settings.paymentMode = 'coins';
    const me = newCreator();
    me.start('weekend-kit', 'approved');
    const { customer, application, order } = ordering(me);
    const coins = backend.world.coins.balance(customer) / 100;
    expect((await order([shirt], { coins_used: 1699 })).data.error).toContain(
      `${inRupees(toPaise(1699 - coins))} short`,
    );
    await staff(application.id, `Top up ₹${1699 + 1349 - coins}`);
    await order([shirt], { coins_used: 1699 });
    expect([backend.world.coins.balance(customer), customer.wallet]).toEqual([1349_00, 0]);
  });

  test('earns a member nothing, and its cancellation gives coins back with their expiry', async () => {
    const { afterSales, coins, gigs, orders, streaks } = backend.world;
    gigs.settings.paymentMode = 'coins';
    const me = newCreator();
    me.start('weekend-kit', 'approved');
    const { customer, order } = ordering(me);
    coins.credit(customer, 1699_00, 'Bonus');
    const standing = () => [coins.onTheWay(customer), streaks.current(customer), customer.club.spent];
    const expiring = () => coins.expiringSoon(customer).map(({ paise, expiresAt }) => [paise, expiresAt]);
    const [standingBefore, expiringBefore] = [standing(), expiring()];
    const place = async () =>
      orders.byNumber(customer, (await order([shirt], { coins_used: 1699 })).data.order_number);

    const cancelled = await place();
    expect(expiring()).not.toEqual(expiringBefore);
    afterSales.cancel(cancelled);
    expect(expiring()).toEqual(expiringBefore);
    const kept = await place();
    afterSales.advance(kept, kept.lines[0], 'delivered');
    expect(standing()).toEqual(standingBefore);
  });

  test.each<[string, number[], object, number?]>([
    ['only order up to 2', [shirt, polo, wallet], { wallet_balance_used: 3997 }],
    ['not part of this gig', [7555521], { wallet_balance_used: 4499 }],
    ['each product once', [wallet, wallet], { wallet_balance_used: 1998 }],
    ['price has changed', [shirt], { wallet_balance_used: 1 }],
    ['are paid has changed', [shirt], { coins_used: 1699 }],
    ['saved addresses', [shirt], { wallet_balance_used: 1699 }, 1],
  ])('is refused with "%s"', async (message, products, amounts, ...addressId) => {
    const { customer, application, order } = ordering();
    const money = customer.wallet;
    expect((await order(products, amounts, ...addressId)).data.error).toContain(message);
    expect([customer.wallet, application.status]).toEqual([money, 'order_pending']);
  });
});
