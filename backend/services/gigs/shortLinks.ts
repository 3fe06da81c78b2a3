import { z } from 'zod';
import type { LinkAnalytics } from '#/features/creators/types';
import type { App } from '../../app';
import { originOf } from '../../origin';
import type { World } from '../../world';
import { isoTime } from '../../world/dates';
import { linkEarnings, paidClicksOf } from '../../world/gigs/shortLinks';
import { toRupees } from '../../world/money';
import { Refusal } from '../../world/refusal';
import { text } from '../schemas';
import { signedInCreator } from '../signedInCreator';
import { redirectUrl, shortUrl } from './wire';

const schema = { params: z.object({ id: text }) };

/** An application has one link, with its gig's target. The request's `targetUrl` and `shortUrl` are ignored. */
export function shortLinkRoutes(app: App, world: World) {
  const { applications, links } = world.gigs;

  app.post('/admin/v1/creators/applications/:id/link/generate', { schema }, (request) => {
    const { code } = links.generate(applications.ownedBy(signedInCreator(world, request), request.params.id));
    return { data: { shortLink: shortUrl(originOf(request), code) } };
  });

  app.get(
    '/admin/v1/creators/applications/:id/link/analytics',
    { schema },
    (request): { data: LinkAnalytics } => {
      const application = applications.ownedBy(signedInCreator(world, request), request.params.id);
      if (!application.link) throw new Refusal('This gig has no link yet.', 404);
      return {
        data: {
          clicks: paidClicksOf(application),
          earnings: toRupees(linkEarnings(application)),
          expiresAt: isoTime(links.expiryOf(application)),
        },
      };
    },
  );

  // Without a HEAD route, which would count link checkers as clicks.
  app.get('/go/:id', { schema, exposeHeadRoute: false }, (request, reply) =>
    reply
      .header('cache-control', 'no-store')
      .redirect(redirectUrl(originOf(request), links.click(request.params.id))),
  );
}
