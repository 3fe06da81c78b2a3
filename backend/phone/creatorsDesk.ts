import type { World } from '../world';
import type { Creator } from '../world/creators';
import type { Desk, Move, Row } from './desks';

const verdicts = (decide: (verdict: 'approved' | 'rejected') => void): Move[] => [
  { label: 'Approve', run: () => decide('approved') },
  { label: 'Reject', run: () => decide('rejected') },
];

function registrationRow({ creators }: World, creator: Creator): Row {
  const { name, instagramUrl, instagramFollowers, contentType } = creator.application;
  return {
    id: `registration ${creator.id}`,
    heading: `Registration of ${name}`,
    detail: `${instagramUrl} · ${instagramFollowers} followers · ${contentType}`,
    moves: verdicts((verdict) => creators.decide(creator, verdict)),
  };
}

/** The phone page has no login, so it shows neither the documents nor the tax number or address. */
const identityRow = ({ creators }: World, creator: Creator): Row => ({
  id: `identity ${creator.id}`,
  heading: `Identity documents of ${creator.kycDetails?.name}`,
  detail: `${creator.documents.length} photos, ${creator.kycDetails?.hasPanCard ? 'with' : 'without'} a PAN card`,
  moves: verdicts((verdict) => creators.decideKyc(creator, verdict)),
});

export const creatorsDesk: Desk = {
  title: 'Creators',
  rows: (world) =>
    world.creators.all().flatMap((creator) => {
      if (creator.status === 'pending') return [registrationRow(world, creator)];
      return creator.kycStatus === 'review' ? [identityRow(world, creator)] : [];
    }),
};
