import { isAxiosError } from 'axios';

/** What the HTTP client needs to know of the store. */
type Session = { id: () => number; token: () => string; onRejected: () => void };

let session: Session = { id: () => 0, token: () => '', onRejected: () => {} };

export function connectSession(given: Session) {
  session = given;
}

/** The signed-in shopper's token; empty for a guest. For code that is handed no store. */
export const currentToken = () => session.token();

/** Takes the place of a response that arrives after its shopper's session has ended. */
export class SessionEndedError extends Error {
  constructor() {
    super('the session has ended');
  }
}

export type SessionOptions = {
  jwtToken?: string | null;
  /** For a route whose 401 means something else than a bad token. */
  keepSessionOn401?: boolean;
};

/** Ties a request that carries a token to the session in which it starts. */
export async function withinSession<Result>(
  { jwtToken, keepSessionOn401 }: SessionOptions,
  request: () => Promise<Result>,
): Promise<Result> {
  if (!jwtToken) return request();
  const own = session;
  const id = own.id();
  let result: Result;
  try {
    result = await request();
  } catch (error) {
    if (own.id() !== id) throw new SessionEndedError();
    const isRejected = isAxiosError(error) && error.response?.status === 401;
    if (isRejected && !keepSessionOn401 && jwtToken === own.token()) own.onRejected();
    throw error;
  }
  if (own.id() !== id) throw new SessionEndedError();
  return result;
}
