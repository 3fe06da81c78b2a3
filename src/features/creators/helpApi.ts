/*
 * Fetches the FAQs, terms and agreement for the help screens. A response without its main part
 * rejects, so the screen can offer a retry, while gaps inside it are filled or dropped.
 */
import { apiEndPoints } from '#/net';
import { recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import { adminPath, getAdminData } from './adminRequest';
import type { GigFaqGroup, GigTerms } from './types';

export async function fetchCreatorsGigFaqsData(): Promise<GigFaqGroup[]> {
  // No token is passed here or for the terms; only the agreement, which belongs to one creator,
  // needs it.
  const groups = await getAdminData<GigFaqGroup[]>(apiEndPoints.gigFaqs);
  // Checked before `recordsOf`, so that a malformed answer fails and does not pass for an empty
  // list.
  if (!Array.isArray(groups)) throw new Error('malformed response: no FAQs');
  return recordsOf(groups).map((group) => ({
    ...withDefaults(group, { title: '' }),
    points: recordsOf(group.points).map((point) => withDefaults(point, { title: '', description: '' })),
  }));
}

export async function fetchCreatorsGigTnCData(): Promise<GigTerms> {
  // `points` must be present, but single points may be incomplete.
  const { points } = required(await getAdminData<GigTerms>(apiEndPoints.gigTnC), 'points');
  return {
    points: recordsOf(points).map((point) => ({
      ...withDefaults(point, { title: '' }),
      description: stringsOf(point.description),
    })),
  };
}

/** Resolves to HTML. */
export async function fetchCreatorAgreement(creatorId: string, jwtToken: string) {
  const url = adminPath(apiEndPoints.creatorAgreement, { creatorId });
  const agreement = required(await getAdminData<{ html: string }>(url, jwtToken), 'html');
  return withDefaults(agreement, { html: '' }).html;
}
