import { roundOff } from '#/core/utils';
import { checkHoursPassed, checkIsExpired } from '../gigRules';
import type { GigApplication, LinkAnalytics } from '../types';

const earningsLimit = 1000;
const storyHours = 24;

/** What the creator may do next with a published link; undefined while the story is still running. */
export function checkStatus({ earnings, expiresAt }: LinkAnalytics, { statusDataMapping }: GigApplication) {
  if (checkIsExpired(expiresAt)) return 'cashOut';
  if (earnings === undefined) return undefined;
  if (roundOff(earnings) >= earningsLimit) return 'cashOut';
  const published = statusDataMapping.content_published;
  const hours = checkHoursPassed(typeof published === 'string' ? published : published?.timestamp);
  return hours > storyHours ? 'reshareOrCashOut' : undefined;
}

/** The story link that was sent last; empty when there is none. */
export const latestProof = (application?: GigApplication) =>
  [...(application?.contentLinks ?? [])]
    .sort((a, b) => b.uploadDate - a.uploadDate)
    .flatMap(({ content }) => content)
    .find(({ type }) => type === 'instagram_published_link')?.url ?? '';
