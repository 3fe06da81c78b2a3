import type { RootState } from '#/core/store';
import { getCreatorRegistrationStatus } from '#/features/creatorOnboarding/creatorRegistrationApi';

/** Asks the server when the store has no id, as after a failed status check. */
export const resolveCreatorId = async ({ creatorRegistration, login }: RootState) =>
  creatorRegistration.creatorId || ((await getCreatorRegistrationStatus(login.loginAccessToken))?.id ?? '');
