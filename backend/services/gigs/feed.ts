import { z } from 'zod';
import type { CreatorNotificationRecord, GigFeed, PostedComment } from '#/features/creators/types';
import type { App } from '../../app';
import type { World } from '../../world';
import { isoTime } from '../../world/dates';
import { offerById } from '../../world/gigs/applications';
import { paged, paging, text } from '../schemas';
import { signedInCreator } from '../signedInCreator';

const params = z.object({ id: text });
const querystring = z.object(paging);
const comment = z.object({
  content: z.string().trim().min(1, 'Please write a comment.').max(2000, 'This comment is too long.'),
});

/** An application's conversation, and the creator's notifications. */
export function feedRoutes(app: App, world: World) {
  const { applications, feed } = world.gigs;

  app.get(
    '/admin/v1/creator/applications/:id/feed',
    { schema: { params, querystring } },
    (request): { data: GigFeed } => {
      const creator = signedInCreator(world, request);
      const entries = feed.of(applications.ownedBy(creator, request.params.id));
      return {
        data: {
          feed: paged(entries, request.query).map(({ id, kind, isAdmin, text, content, at }) => ({
            type: kind,
            itemType: kind,
            actor: isAdmin ? 'Quelto' : 'Creator',
            isAdmin,
            description: text,
            content,
            timestamp: isoTime(at),
            commentId: id,
            creatorId: creator.id,
          })),
          pagination: { page: request.query.page || 1, total: entries.length },
        },
      };
    },
  );

  app.post(
    '/admin/v1/gigs/:id/creators/:creatorId/comments',
    { schema: { params: params.extend({ creatorId: text }), body: comment } },
    (request): PostedComment => {
      const creator = signedInCreator(world, request);
      const application = applications.forGig(creator, request.params.id);
      const { id, at } = feed.add(application, {
        kind: 'comment',
        isAdmin: false,
        text: request.body.content,
      });
      return { id, created_at: isoTime(at), creatorId: creator.id };
    },
  );

  app.get('/admin/v1/creators/notifications', { schema: { querystring } }, (request) => {
    const notifications = paged(feed.notificationsOf(signedInCreator(world, request)), request.query).map(
      ({ id, gigId, applicationId, isRead, kind, at, text, count }): CreatorNotificationRecord => ({
        id,
        gigId,
        gigApplicationId: applicationId,
        isRead,
        type: kind,
        updatedAt: isoTime(at),
        metaInfo: { title: offerById(gigId).name, description: text, count },
      }),
    );
    return { data: { notifications } };
  });

  app.patch('/admin/v1/creators/notifications/:id/mark-read', { schema: { params } }, (request) => {
    feed.markRead(signedInCreator(world, request), request.params.id);
    return { message: 'Marked as read' };
  });
}
