import { eventName } from '#/core/analytics';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { GigList } from '../components/GigList';
import { useViewEvent } from '../useViewEvent';

export function CreatorsGigsPage() {
  useViewEvent(eventName.cp_view_my_gigs);
  return (
    <CreatorsHeader title="Gigs">
      <GigList />
    </CreatorsHeader>
  );
}
