import type { Gig, GigApplication } from './types';

export const isComingSoon = (gig: Gig) => gig.maxApplicants === 0;

/** Open spots to show: 0 while the gig has no creator yet, and when it is full. */
export const spotsLeftOf = ({ maxApplicants, statistics: { workingOnIt } }: Gig) =>
  maxApplicants && workingOnIt ? Math.max(0, maxApplicants - workingOnIt) : 0;

/** The pay without a currency sign; empty when the gig names none. */
export function budgetTextOf({ gigType, rewards: { clickReward, fixed, min, max } }: Gig) {
  if (!gigType) return '';
  if (gigType === 'share_and_earn') return clickReward ? `${clickReward} per click` : '';
  if (gigType === 'internal_store_gig') return fixed ? `${fixed} per content` : '';
  if (fixed) return `${fixed}`;
  return min && max ? `${min} - ${max}` : '';
}

/** The creator's latest uploaded image. */
export const bannerOf = (application?: GigApplication) =>
  [...(application?.contentLinks ?? [])]
    .sort((a, b) => b.uploadDate - a.uploadDate)
    .flatMap(({ content }) => content)
    .find(({ type }) => type === 'image')?.url;
