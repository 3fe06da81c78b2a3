import type { FastifyInstance } from 'fastify';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { type Phase, phases } from '../world/seasons';

/** What can be set beside the phone: each by its name, read as text and given as text. */
const settingsOf = ({ sale, drop, appVersion }: World) => {
  const season = (each: typeof sale | typeof drop) => ({
    read: () => each.phase(),
    write(value: string) {
      if (!phases.includes(value as Phase)) throw new Refusal(`Choose one of ${phases.join(', ')}`);
      each.set(value as Phase);
    },
  });
  const version = (which: keyof typeof appVersion) => ({
    read: () => appVersion[which],
    write(value: string) {
      if (!/^\d+\.\d+\.\d+$/.test(value)) throw new Refusal('A version has three numbers');
      appVersion[which] = value;
    },
  });
  return {
    sale: season(sale),
    drop: season(drop),
    newestVersion: version('newest'),
    oldestVersion: version('oldest'),
  };
};

/** What happens around the phone: the messages that arrive on it, and what the shop's people decide. */
export function phone(app: FastifyInstance, world: World) {
  const settings = settingsOf(world);

  app.get('/phone/api', () => ({
    messages: world.messages(),
    ...Object.fromEntries(Object.entries(settings).map(([name, setting]) => [name, setting.read()])),
  }));

  for (const [name, setting] of Object.entries(settings)) {
    app.post<{ Body: { value: string } }>(`/phone/api/${name}`, ({ body }) => {
      setting.write(String(body?.value));
      return { value: setting.read() };
    });
  }
}
