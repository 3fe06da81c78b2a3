import { readShop } from './goods';

/**
 * The shop itself: what there is and the rules that hold. It knows nothing of requests and answers; the services
 * translate. Every start gives the same shop, and all of it lives in memory.
 */
export function createWorld() {
  const shop = readShop();
  return {
    shop,
    /** What the update prompt asks for (`soft`) and insists on (`hard`). */
    appVersion: { hard: '3.49.85', soft: '3.49.85' },
  };
}

export type World = ReturnType<typeof createWorld>;
