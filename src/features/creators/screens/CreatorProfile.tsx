import { eventName } from '#/core/analytics';
import { CreatorKYC } from '../components/CreatorKYC';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { useViewEvent } from '../useViewEvent';

export function CreatorProfile() {
  useViewEvent(eventName.cp_view_profile);
  return (
    <CreatorsHeader title="Profile">
      <CreatorKYC />
    </CreatorsHeader>
  );
}
