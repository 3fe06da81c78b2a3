import { readFileSync } from 'node:fs';
import Cap from '@cap.js/server';
import type { FastifyRequest } from 'fastify';
import { z } from 'zod';
import type { App } from '../app';
import { Refusal } from '../world/refusal';
import { text } from './schemas';

// One instance for the process: each one adds signal handlers.
const cap = new Cap({ noFSState: true });

const files = [
  ['widget.js', '@cap.js/widget/cap.min.js', 'text/javascript; charset=utf-8'],
  ['solver.wasm', '@cap.js/wasm/browser/cap_wasm_bg.wasm', 'application/wasm'],
];

/** Throws unless the request carries the token of a solved challenge. A token serves one request. */
export async function requireCaptcha({ headers }: FastifyRequest) {
  const { success } = await cap.validateToken(String(headers['x-cap-token'] ?? ''));
  if (!success) throw new Refusal('The security check failed. Please try again.', 403);
}

/** The proof-of-work captcha: challenges, their redemption and the widget that solves them. */
export function captcha(app: App) {
  app.post('/captcha/cap/challenge', () =>
    cap.createChallenge({ challengeCount: 4, challengeDifficulty: 3 }),
  );

  const solved = z.object({ token: text, solutions: z.array(z.number()).max(100) });
  app.post('/captcha/cap/redeem', { schema: { body: solved } }, ({ body }) => cap.redeemChallenge(body));

  for (const [name, file, type] of files) {
    app.get(`/captcha/cap/${name}`, (_, reply) =>
      reply
        .type(type)
        .header('cache-control', 'max-age=3600')
        .send(readFileSync(require.resolve(file))),
    );
  }
}
