import { z } from 'zod';
import type { WeatherNotice } from '#/features/orders/weatherNotice';
import type { SupportFaq } from '#/features/support/types';
import type { App } from '../app';
import type { World } from '../world';
import { longTime } from '../world/dates';
import { text } from './schemas';
import { signedIn } from './signedIn';

const subject = z.string().trim().min(1, 'Please choose a topic.').max(120);
const message = z
  .string()
  .trim()
  .min(1, 'Please write a message.')
  .max(1000, 'Please keep it under 1,000 characters.');
const params = z.object({ id: text });

/** The support API of the app, and that of the web site's support pages. */
export function support(app: App, world: World) {
  const { support: desk, shop } = world;

  app.get('/support/v1/public/faq', (): { data: SupportFaq } => ({ data: shop.support_faq }));

  app.get('/support/v1/cs/delivery-delay-notice', (): { success: boolean; data: WeatherNotice } => ({
    success: true,
    data: {
      ...world.delayNotice,
      isEnabled: !!world.delayNotice.message,
      emoji: '🌧️',
      is_live_chat_notification_enabled: true,
    },
  }));

  app.get('/site/api/questions', () => shop.support_faq.faqData);

  app.post('/site/api/bot', { schema: { body: z.object({ text: message }) } }, ({ body }) => ({
    answer:
      desk.lookUp(body.text) ?? 'I do not know that one. Try other words, or type "agent" to talk to us.',
  }));

  app.get('/site/api/tickets', (request) =>
    desk.ticketsOf(signedIn(world, request)).map((ticket) => ({
      ...ticket,
      updatedAt: longTime(ticket.messages[ticket.messages.length - 1].at),
    })),
  );

  app.get('/site/api/tickets/:id', { schema: { params } }, (request) =>
    desk.find(signedIn(world, request), request.params.id),
  );

  app.post('/site/api/chats', { schema: { body: z.object({ subject }) } }, (request) =>
    desk.startChat(signedIn(world, request), request.body.subject),
  );

  app.post('/site/api/tickets', { schema: { body: z.object({ subject, text: message }) } }, (request) =>
    desk.openIssue(signedIn(world, request), request.body.subject, request.body.text),
  );

  app.post(
    '/site/api/tickets/:id/messages',
    { schema: { params, body: z.object({ text: message }) } },
    (request) => desk.write(signedIn(world, request), request.params.id, request.body.text),
  );

  app.post('/site/api/tickets/:id/close', { schema: { params } }, (request) =>
    desk.close(signedIn(world, request), request.params.id),
  );

  const rating = z.object({ stars: z.int('Please choose 1 to 5 stars.').min(1).max(5), comment: text });
  app.post('/site/api/tickets/:id/rating', { schema: { params, body: rating } }, (request) =>
    desk.rate(signedIn(world, request), request.params.id, request.body),
  );
}
