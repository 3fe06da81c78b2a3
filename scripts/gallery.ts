/**
 * Takes screenshots of the kit's components in all their states, on two phones and in both display modes:
 *
 *     npx tsx scripts/gallery.ts                       every component
 *     npx tsx scripts/gallery.ts TextButton Image      those named
 *     npx tsx scripts/gallery.ts Toast --wait 300      after a delay in milliseconds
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

/** Finds controls with too small a touch target or no accessible name. Runs in the page. */
function faultyControls() {
  const faults = new Set<string>();
  const controls =
    'button, a[href], input, [role="button"], [role="link"], [role="tab"], [role="radio"], [role="group"]';
  for (const control of Array.from(document.querySelectorAll<HTMLElement>(controls))) {
    const name = (control.getAttribute('aria-label') || control.textContent || '').trim();
    const inText = getComputedStyle(control).display === 'inline';
    // A button's enlarged hit area is an empty child element.
    const boxes = [control, ...Array.from(control.children)].map((each) => each.getBoundingClientRect());
    const width = Math.max(...boxes.map((box) => box.right)) - Math.min(...boxes.map((box) => box.left));
    const height = Math.max(...boxes.map((box) => box.bottom)) - Math.min(...boxes.map((box) => box.top));
    if (!name) faults.add(`no name: ${control.outerHTML.slice(0, 200)}`);
    if (!inText && control.tagName !== 'INPUT' && width && Math.min(width, height) < 43.5) {
      faults.add(`only ${Math.round(width)} x ${Math.round(height)} to touch: ${name}`);
    }
  }
  return Array.from(faults);
}

type Look = { name: string; phone: (typeof phones)[number]; theme: string };

async function take(browser: Browser, url: string, { name, phone, theme }: Look) {
  const page = await browser.newPage({ viewport: phone, deviceScaleFactor: Number(values.zoom) });
  page.on('pageerror', (error) => process.stderr.write(`${name}: ${error.message}\n`));
  await page.goto(`${url}/?gallery=${name}&theme=${theme}`);
  await page.getByRole('heading').first().waitFor({ timeout: 10_000 });
  // The app has already measured the window, so it can now grow to fit the whole page.
  const height = await page.evaluate(() =>
    Math.max(...Array.from(document.querySelectorAll('*'), (each) => each.scrollHeight)),
  );
  await page.setViewportSize({ width: phone.width, height });
  // Pages in an iframe may never reach network idle.
  await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {});
  await page.waitForTimeout(Number(values.wait));
  if (theme === 'light' && phone === phones[0]) {
    for (const fault of await page.evaluate(faultyControls)) process.stderr.write(`${name}: ${fault}\n`);
  }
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
      const shown = await Promise.allSettled(looks.map((look) => take(browser, url, look)));
      for (const each of shown)
        if (each.status === 'rejected') process.stderr.write(`${name}: ${each.reason}\n`);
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
