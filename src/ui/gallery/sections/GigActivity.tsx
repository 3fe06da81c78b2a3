/*
 * Shows `GigActivity` with one entry from the staff and one from the creator.
 */
import { GigActivity } from '#/features/creators/gigPage/GigActivity';
import { media } from '../goods';
import type { Example } from '../types';

/**
 * Newest first, 6 March before 5 March. Only the creator's entry has `content`, one image and one
 * video, so both shapes of entry appear.
 */
const entries = [
  {
    actor: 'Quelto',
    description: 'The second look is too dark. Please shoot it again closer to the sign.',
    timestamp: '2025-03-06T09:30:00Z',
  },
  {
    actor: 'Creator',
    description: 'Uploaded content',
    timestamp: '2025-03-05T12:00:00Z',
    content: [
      { type: 'image', url: media('product/7183631/front.webp') },
      { type: 'video', url: media('scene/it-goa.mp4') },
    ],
  },
];

export const title = 'GigActivity';
export const examples: Example[] = [
  { name: 'Entries of the staff and the creator', Show: () => <GigActivity gigActivity={entries} /> },
];
