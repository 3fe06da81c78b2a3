import { second } from './timeUnits';

/** Waits for the requests, but not for a service that hangs. */
export async function waitFor(requests: Promise<unknown>, seconds: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, seconds * second);
  });
  await Promise.race([requests, timeUp]);
  clearTimeout(timer);
}
