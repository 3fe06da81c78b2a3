import './ownServices';
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser';
import { roomFor } from './memory';
import { programs, root } from './programs';
import { builtWebApp } from './webApp';

/** Runs the browser journeys, or those whose file names hold one of the given words. Options go to Node's test runner. */
async function journeys() {
  const given = process.argv.slice(2);
  const options = given.filter((each) => each.startsWith('--'));
  if (!options.length) options.push('--test-reporter=spec');
  const words = given.filter((each) => !each.startsWith('--'));
  const files = readdirSync(join(root, 'journeys')).filter(
    (name) => name.endsWith('.journey.ts') && (!words.length || words.some((word) => name.includes(word))),
  );
  if (!findBrowser()) throw new Error('No Chromium or Chrome on the PATH or in CHROME_PATH.');

  const WEB_FOLDER = await builtWebApp();
  const { status } = spawnSync(
    process.execPath,
    [
      programs.tsx,
      '--test',
      // With more, each is so slow on a small machine that it may run out of time.
      `--test-concurrency=${Math.min(4, availableParallelism(), roomFor(2e9))}`,
      ...options,
      ...files.map((name) => join('journeys', name)),
    ],
    { cwd: root, stdio: 'inherit', env: { ...process.env, WEB_FOLDER } },
  );
  process.exitCode = status ?? 1;
}

journeys().catch((error: Error) => {
  process.stderr.write(`${error.message}\n`);
  process.exit(1);
});
