/**
 * Takes pictures of the kit's components in all their states, on two phones and in both display modes:
 *
 *     npx tsx scripts/gallery.ts                       every component
 *     npx tsx scripts/gallery.ts TextButton Image      those named
 *     npx tsx scripts/gallery.ts Toast --wait 300      after so many milliseconds
 *     npx tsx scripts/gallery.ts --open                serves the gallery until it is stopped
 */
import { mkdirSync, readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium } from 'playwright-core';
import { startBackend } from '../backend';
import { findBrowser } from './browser';
import { root } from './programs';
import { builtWebApp } from './webApp';

const phones = [
  { width: 360, height: 760 },
  { width: 412, height: 892 },
];

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: join(tmpdir(), 'quelto-gallery') },
    wait: { type: 'string', default: '1500' },
    zoom: { type: 'string', default: '1' },
    open: { type: 'boolean', default: false },
  },
});

type Look = { name: string; phone: (typeof phones)[number]; theme: string };

async function take(browser: Browser, url: string, { name, phone, theme }: Look) {
  const page = await browser.newPage({ viewport: phone, deviceScaleFactor: Number(values.zoom) });
  page.on('pageerror', (error) => process.stderr.write(`${name}: ${error.message}\n`));
  await page.goto(`${url}/?gallery=${name}&theme=${theme}`);
  await page.getByRole('heading').first().waitFor();
  // The app has taken its sizes from the phone; now the window may grow until all of the page shows.
  const height = await page.evaluate(() =>
    Math.max(...Array.from(document.querySelectorAll('*'), (each) => each.scrollHeight)),
  );
  await page.setViewportSize({ width: phone.width, height });
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(Number(values.wait));
  const file = join(values.out, `${name}-${phone.width}-${theme}.png`);
  await page.screenshot({ path: file });
  process.stdout.write(`${file}\n`);
  await page.close();
}

async function main() {
  process.env.EXPO_PUBLIC_GALLERY = '1';
  const { url, close } = await startBackend({ webFolder: await builtWebApp() });
  if (values.open) {
    process.stdout.write(`${url}/?gallery\n`);
    return;
  }
  const all = readdirSync(join(root, 'src/ui/gallery/sections')).map((file) => file.replace(/\.tsx$/, ''));
  mkdirSync(values.out, { recursive: true });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    for (const name of positionals.length ? positionals : all) {
      const looks = phones.flatMap((phone) => ['light', 'dark'].map((theme) => ({ name, phone, theme })));
      await Promise.all(looks.map((look) => take(browser, url, look)));
    }
  } finally {
    await browser.close();
    await close();
  }
}

main().catch((error) => {
  process.stderr.write(`${error instanceof Error ? error.message : error}\n`);
  process.exit(1);
});
