/*
 * Counts on the device how often each tooltip was shown, and decides from that whether to show it
 * again. Asking does not count, so the caller must increment after each showing.
 */
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { orDefault } from '#/net/shape';

const { tooltip, tooltipCount } = keysOfAsyncStorage;

type Counts = Record<string, number | undefined>;
const readCounts = async () => orDefault<Counts>(await getLocalStorage(tooltip, tooltipCount), {});

/** How often a tooltip has been shown on this device. */
export const getTooltipCount = async (name: string): Promise<number> =>
  orDefault((await readCounts())[name], 0);

export async function incrementTooltipCount(name: string) {
  const counts = await readCounts();
  // The counts share one stored record, so the others are copied along.
  await setLocalStorage(tooltip, tooltipCount, { ...counts, [name]: orDefault(counts[name], 0) + 1 });
}

export const shouldShowTooltip = async (name: string, limit = 2) => (await getTooltipCount(name)) < limit;
