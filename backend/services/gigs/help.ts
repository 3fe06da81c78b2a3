import { z } from 'zod';
import { formatRupees } from '#/core/utils/prices';
import type { GigFaqGroup, GigTerms } from '#/features/creators/types';
import type { App } from '../../app';
import type { World } from '../../world';
import type { Creator } from '../../world/creators';
import { longDate } from '../../world/dates';
import { offerById } from '../../world/gigs/applications';
import { briefs } from '../../world/gigs/briefs';
import { faqs, terms } from '../../world/gigs/help';
import type { Offer } from '../../world/gigs/offers';
import { text } from '../schemas';
import { signedInCreator } from '../signedInCreator';
import { escapeHtml, htmlList } from './html';

const params = z.object({ creatorId: text });

function agreement(title: string, creator: Creator, subject: string, own: [string, string[]][] = []) {
  const sections = [...own, ...terms.map(({ title, description }) => [title, description] as const)];
  return [
    `<html><head><meta charset="utf-8"><title>${title}</title></head><body><h1>${title}</h1>`,
    `<p>Between <b>Quelto</b> and <b>${escapeHtml(creator.application.name ?? '')}</b> (&ldquo;you&rdquo;), ${subject}.</p>`,
    ...sections.map(([heading, points], index) => `<h2>${index + 1}. ${heading}</h2>${htmlList(points)}`),
    '</body></html>',
  ].join('');
}

function feeOf({ type, share, rewards: { fixed = 0, min = 0, max = 0, clickReward = 0 } }: Offer) {
  if (share)
    return `${formatRupees(clickReward)} for each click, and at least ${formatRupees(share.minimumReward)}`;
  if (type === 'internal_store_gig') return `${formatRupees(fixed)} for each approved clip`;
  return fixed
    ? formatRupees(fixed)
    : `between ${formatRupees(min)} and ${formatRupees(max)}, set on completion`;
}

/** FAQs, terms and agreements. */
export function helpRoutes(app: App, world: World) {
  app.get('/admin/v1/gigs/faq', (): { data: GigFaqGroup[] } => ({ data: faqs }));

  app.get('/admin/v1/gigs/terms-and-conditions', (): { data: GigTerms } => ({ data: { points: terms } }));

  app.get('/admin/v1/creators/:creatorId/agreement/preview', { schema: { params } }, (request) => {
    const creator = signedInCreator(world, request);
    const since = `a member of the Quelto Creator Program since ${longDate(creator.decidedAt ?? creator.appliedAt)}`;
    return { data: { html: agreement('Creator Agreement', creator, since) } };
  });

  app.get(
    '/admin/v1/gigs/:id/creators/:creatorId/agreement/preview',
    { schema: { params: params.extend({ id: text }) } },
    (request) => {
      const creator = signedInCreator(world, request);
      const offer = offerById(request.params.id);
      const html = agreement('Gig Agreement', creator, `for the gig <b>${offer.name}</b>`, [
        ['What you deliver', briefs[offer.type].deliverables],
        ['Your fee', [`Quelto pays you <b>${feeOf(offer)}</b>.`]],
      ]);
      return { data: { html } };
    },
  );
}
