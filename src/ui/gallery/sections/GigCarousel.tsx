/*
 * Shows `GigCarousel` with three gigs, loaded and without failure.
 */
import { GigCarousel } from '#/features/creators/components/GigCarousel';
import { shapeGig } from '#/features/creators/gigShape';
import type { Gig } from '#/features/creators/types';
import type { Example } from '../types';

/**
 * The cast lets a gig with few fields through the type check before `shapeGig` gets it. The name
 * doubles as id, so names must differ.
 */
const gigs = ['The Linen Edit', 'Desk to Dinner', 'All the Blues'].map((name) =>
  shapeGig({
    id: name,
    name,
    short_description: 'Three pieces, one reel.',
    maxApplicants: 20,
    rewards: { fixed: 2500 },
  } as Gig),
);

export const title = 'GigCarousel';
export const examples: Example[] = [
  {
    name: 'Horizontal',
    Show: () => <GigCarousel horizontal data={gigs} isLoading={false} hasFailed={false} onRetry={() => {}} />,
  },
];
