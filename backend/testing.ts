import { type Backend, startBackend } from '.';

/** Starts the backend on the port that the app under test uses. */
export const startTestBackend = () => {
  const { port } = new URL(process.env.EXPO_PUBLIC_SERVICES_URL as string);
  return startBackend({ port: Number(port) });
};

/** One backend for a file or a `describe`. Faults and the request log are cleared before each test. */
export function testBackend(): Backend {
  const backend = {} as Backend;
  beforeAll(async () => {
    Object.assign(backend, await startTestBackend());
  });
  beforeEach(() => {
    backend.heal();
    backend.asked.length = 0;
  });
  afterAll(() => backend.close());
  return backend;
}
