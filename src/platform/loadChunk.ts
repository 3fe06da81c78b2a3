import { logFailure } from '#/net/log';

const retryAfter = 2000;

/** Wraps an `import()`: one download however often it is called, retried until it arrives. */
export function loadChunk<Module>(name: string, request: () => Promise<Module>) {
  let loading: Promise<Module> | undefined;

  async function fetchChunk(): Promise<Module> {
    try {
      return await request();
    } catch (error) {
      logFailure(name, error);
      await new Promise<void>((resolve) => setTimeout(resolve, retryAfter));
      return fetchChunk();
    }
  }

  return () => (loading ??= fetchChunk());
}
