import { createAction } from '@reduxjs/toolkit';

/** "expired": the token's own expiry has passed. "rejected": the services answered 401 to it. */
export type SessionEnd = 'logout' | 'deleted' | 'expired' | 'rejected';

/**
 * The one way to end a session. It resets the state (`app/keptState.ts`), drops the responses still on their way, and
 * clears the device (`app/sessionSaga.ts`).
 */
export const endSession = createAction<SessionEnd>('session/end');
