import { z } from 'zod';
import type { ApplicationStatus, AppliedGig, Gig, GigFilter, GigRecord } from '#/features/creators/types';
import type { App } from '../../app';
import { originOf } from '../../origin';
import type { World } from '../../world';
import { type Application, offerById, offerOf } from '../../world/gigs/applications';
import { checkMayUpload } from '../../world/gigs/content';
import { Refusal } from '../../world/refusal';
import { receiveForm } from '../multipart';
import { maybe, text } from '../schemas';
import { signedIn } from '../signedIn';
import { signedInCreator } from '../signedInCreator';
import { toApplication, toContentLink, toGig } from './wire';

const byId = z.object({ id: text });

/** The statuses behind each chip of the list; rejected applications show only under "all". */
const filters: Record<Exclude<GigFilter, 'all'>, ApplicationStatus[]> = {
  pending: [
    'pending',
    'approved',
    'order_pending',
    'order_completed',
    'content_pending',
    'link_pending',
    'link_generated',
  ],
  in_progress: [
    'content_uploaded',
    'content_approved',
    'content_reupload',
    'content_published',
    'product_return_pending',
    'product_return_completed',
  ],
  completed: ['completed'],
};
const listQuery = z.object({ status: maybe(z.enum(['all', 'pending', 'in_progress', 'completed'])) });

const applyBody = z.object({
  metainfo: z.object({ answers: z.array(z.object({ answer: z.string().max(2000) })).max(20) }),
});

const publishedLink = z.object({
  type: z.enum(['instagram_published_link', 'yt_published_link']),
  url: z.string().trim().max(2000),
});

// The link, the reward and the click count that the app sends along are dropped: the services have their own.
const patch = z.discriminatedUnion('status', [
  z.object({
    status: z.literal('content_uploaded'),
    contentLinks: z.tuple([z.object({ uploadDate: z.number() })]),
  }),
  z.object({
    status: z.literal('content_published'),
    contentLinks: z.tuple([z.object({ content: z.array(publishedLink).max(2) })]),
  }),
  z.object({ status: z.literal('link_generated') }),
  z.object({ status: z.literal('content_reupload'), metainfo: z.object({ content_reupload_reason: text }) }),
  z.object({ status: z.literal('completed') }),
]);

/** Gigs, applying for them, and the steps that a creator makes. */
export function applicationRoutes(app: App, world: World) {
  const { applications, content, links, settings } = world.gigs;

  const toRecord = (application: Application, origin: string): GigRecord => ({
    gig: toGig(world, offerOf(application), origin, true),
    application: toApplication(world, application, origin),
  });

  app.get('/admin/v1/creator/gigs', (request): { data: Gig[] } => ({
    data: applications
      .offeredTo(signedInCreator(world, request))
      .map((offer) => toGig(world, offer, originOf(request), false)),
  }));

  app.get('/admin/v1/creator/gigs/:id', { schema: { params: byId } }, (request) => {
    const hasApplied = !!applications.find(signedInCreator(world, request), request.params.id);
    return {
      data: { gigDetails: toGig(world, offerById(request.params.id), originOf(request), hasApplied) },
    };
  });

  // The landing page requests this for every shopper, so a non-creator gets an empty list.
  app.get(
    '/admin/v1/creator/applications',
    { schema: { querystring: listQuery } },
    (request): { data: AppliedGig[] } => {
      const creator = world.creators.of(signedIn(world, request));
      const { status: filter = 'all' } = request.query;
      const records = (creator ? applications.of(creator) : [])
        .filter(({ status }) => filter === 'all' || filters[filter].includes(status))
        .map((application) => toRecord(application, originOf(request)));
      return { data: records.map(({ gig, application }) => ({ ...application, gig })) };
    },
  );

  app.get('/admin/v1/creator/applications/:id', { schema: { params: byId } }, (request) => ({
    data: toRecord(
      applications.ownedBy(signedInCreator(world, request), request.params.id),
      originOf(request),
    ),
  }));

  app.post('/admin/v1/gigs/:id/apply', { schema: { params: byId, body: applyBody } }, (request) => {
    const answers = request.body.metainfo.answers.map(({ answer }) => answer);
    const application = applications.apply(signedInCreator(world, request), request.params.id, answers);
    return { data: toApplication(world, application, originOf(request)) };
  });

  app.patch('/admin/v1/creator/applications/:id', { schema: { params: byId, body: patch } }, (request) => {
    const application = applications.ownedBy(signedInCreator(world, request), request.params.id);
    const { body } = request;
    if (body.status === 'content_uploaded') content.submit(application, body.contentLinks[0].uploadDate);
    if (body.status === 'content_published') content.publish(application, body.contentLinks[0].content);
    if (body.status === 'link_generated') links.confirm(application);
    if (body.status === 'content_reupload') links.reshare(application, body.metainfo.content_reupload_reason);
    if (body.status === 'completed') links.cashOut(application);
    return { data: toRecord(application, originOf(request)) };
  });

  // The path's gig type and the form's file names are ignored: a file's content says what it is.
  app.post('/admin/v1/gigs/:id/:gigType/upload-files', { schema: { params: byId } }, async (request) => {
    const creator = signedInCreator(world, request);
    const { files } = await receiveForm(request, {
      kinds: ['image', 'video'],
      maxMegabytes: settings.maxUploadMegabytes,
      maxFiles: 2,
    });
    const application = applications.forGig(creator, request.params.id);
    checkMayUpload(application);
    const [image, video] = ['image', 'video'].map((wanted) => files.find(({ kind }) => kind === wanted));
    if (!image || !video) throw new Refusal('Please upload both thumbnail image and video');
    const customer = signedIn(world, request);
    const upload = content.upload(application, [
      { type: 'image', url: world.uploads.save(customer, image) },
      { type: 'video', url: world.uploads.save(customer, video) },
    ]);
    return { data: toContentLink(upload) };
  });
}
