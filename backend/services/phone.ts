import { z } from 'zod';
import type { App } from '../app';
import { describeDesks } from '../phone/desks';
import type { World } from '../world';
import { demoShoppers } from '../world/demoShoppers';
import { Refusal } from '../world/refusal';
import { type Phase, phases } from '../world/seasons';
import { text } from './schemas';

/** The phone page's settings by name. Values are strings. */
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

/** The phone page's API: the messages sent to shoppers, the demo shoppers, the staff's desks and settings. */
export function phone(app: App, world: World) {
  const settings = settingsOf(world);

  app.get('/phone/api', () => ({
    messages: world.messages(),
    desks: describeDesks(world),
    shoppers: demoShoppers.map(({ about, details }) => ({ about, phone: details(0).phone })),
    ...Object.fromEntries(Object.entries(settings).map(([name, setting]) => [name, setting.read()])),
  }));

  for (const [name, setting] of Object.entries(settings)) {
    app.post(`/phone/api/${name}`, { schema: { body: z.object({ value: text }) } }, ({ body }) => {
      setting.write(body.value);
      return { value: setting.read() };
    });
  }
}
