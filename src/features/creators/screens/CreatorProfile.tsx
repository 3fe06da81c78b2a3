import { eventName } from '#/core/analytics';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { useViewEvent } from '../useViewEvent';

export function CreatorProfile() {
  useViewEvent(eventName.cp_view_profile);
  return <CreatorsHeader title="Profile" />;
}
