import { z } from 'zod';
import type { CreatorApplication, CreatorConfig, CreatorRecord } from '#/features/creatorOnboarding/types';
import type { App } from '../app';
import type { World } from '../world';
import type { Creator } from '../world/creators';
import { flag, phone, text } from './schemas';
import { signedIn } from './signedIn';

// A draft holds whatever was typed so far, so only the lengths are checked.
const application = z
  .object({
    name: text,
    email: text,
    phone,
    instagramUrl: text,
    instagramFollowers: text,
    youtubeUrl: text,
    youtubeSubscribers: text,
    snapchatUrl: text,
    snapchatFollowers: text,
    age: text,
    gender: text,
    pincode: text,
    city: text,
    state: text,
    contentType: text,
    bestContentLink: z.string().max(2000),
    highestContentViewCount: text,
    contentPerWeek: text,
  })
  .partial() satisfies z.ZodType<CreatorApplication>;

const toRecord = (creator?: Creator): CreatorRecord | null =>
  creator
    ? { id: creator.id, status: creator.status, kycStatus: creator.kycStatus, kycDetails: creator.kycDetails }
    : null;

/** Replace texts of the app that promise more than happens here. */
const gigTexts = {
  creators_gig_application_acceptance_title: 'Thank you!',
  creators_gig_application_acceptance_description:
    'Your application has been sent to the Quelto Creator Team.',
  creators_gig_application_rejected_text:
    'We regret to inform you that your gig application has been rejected. The reason is in the comments below.',
  creators_gig_content_rejected_text:
    'We regret to inform you that your content has been rejected. The reason is in the comments below.',
  creators_gig_completed_text:
    'Congratulations! You have successfully completed the gig. Redeem your earnings in the Analytics tab.',
  creators_gig_share_and_earn_reshare_cta_description:
    'Your link is still active. Post it again on your Instagram story, or cash out your total earnings now. Cashing out ends the link for good.',
  creators_gig_share_and_earn_cash_out_cta_description:
    'Your link has stopped earning. Cash out your total earnings now.',
};

/** Joining the creators programme. */
export function creatorRegistration(app: App, world: World) {
  app.get('/admin/creators/config', (): { data: CreatorConfig } => ({
    data: { gigs_metadata: gigTexts, payment_mode: world.gigs.settings.paymentMode },
  }));

  app.get('/admin/creators', (request) => ({ data: toRecord(world.creators.of(signedIn(world, request))) }));

  app.post(
    '/admin/creators',
    { schema: { body: application, querystring: z.object({ draft: flag.default(false) }) } },
    (request) => ({
      data: toRecord(world.creators.register(signedIn(world, request), request.body, request.query.draft)),
    }),
  );
}
