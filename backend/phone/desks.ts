import { z } from 'zod';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { creatorsDesk } from './creatorsDesk';
import { gigsDesk } from './gigsDesk';
import { ordersDesk } from './ordersDesk';

/** A button. With `asks`, it has a text field with that label, and `run` gets the text. */
export type Move = { label: string; asks?: string; run(text: string): void };

/** `id` is unique within its desk and stays the same while the row changes. */
export type Row = { id: string; heading: string; detail: string; moves: Move[] };

/** A tool of the retailer's staff: a folding box on the phone page that lists what waits for a decision. */
export type Desk = { title: string; rows(world: World): Row[] };

const desks: Desk[] = [ordersDesk, creatorsDesk, gigsDesk];

export const describeDesks = (world: World) =>
  desks.map(({ title, rows }) => ({
    title,
    rows: rows(world).map((row) => ({
      ...row,
      moves: row.moves.map(({ label, asks }) => ({ label, asks })),
    })),
  }));

const body = z.object({
  desk: z.string(),
  row: z.string(),
  move: z.string(),
  text: z.string().trim().max(500).default(''),
});

export function deskMoves(app: App, world: World) {
  app.post('/phone/api/move', { schema: { body } }, ({ body: { desk, row, move, text } }) => {
    const rows = desks.find(({ title }) => title === desk)?.rows(world);
    const found = rows?.find(({ id }) => id === row)?.moves.find(({ label }) => label === move);
    if (!found) throw new Refusal('This has moved on meanwhile.', 409);
    if (found.asks && !text) throw new Refusal(`Fill in "${found.asks}" first.`);
    found.run(text);
    return { message: 'Done' };
  });
}
