/**
 * Renders a sheet of the app's icons, on light, dark and grey, each at 16 points, at the size of its
 * canvas and at twice that:
 *
 *     npx tsx scripts/icon-sheet.ts                      all icons
 *     npx tsx scripts/icon-sheet.ts tabs PlusSvg         the families and icons named
 *     npx tsx scripts/icon-sheet.ts tabs --zoom 4        at a higher resolution
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { build } from 'esbuild';
import { chromium } from 'playwright-core';
import { findBrowser } from './browser';
import { root } from './programs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { zoom: { type: 'string', default: '2' }, out: { type: 'string' } },
});

async function main() {
  const bundle = await build({
    entryPoints: [join(__dirname, 'IconSheet.tsx')],
    bundle: true,
    write: false,
    format: 'iife',
    jsx: 'automatic',
    logLevel: 'error',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
    define: { 'process.env.NODE_ENV': '"production"', __DEV__: 'false', global: 'window' },
  });

  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    // The app measures its window once; in this one a design unit is a point.
    const page = await browser.newPage({
      viewport: { width: 360, height: 760 },
      deviceScaleFactor: Number(values.zoom),
    });
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(error.message));
    await page.setContent(`<!doctype html><div id="root"></div><style>
      body { margin: 0; font: 9px sans-serif }
      section { display: flex; flex-wrap: wrap; padding: 12px; gap: 14px 18px }
      .sample { min-width: 104px }
      .sizes { display: flex; align-items: center; gap: 10px; min-height: 50px }
      .sizes svg { outline: 0.5px dotted #8888 }
    </style>`);
    await page.addScriptTag({ content: bundle.outputFiles[0].text });
    await page.setViewportSize({ width: 1000, height: 100 });
    await page.evaluate(`showIcons(${JSON.stringify(positionals)})`);
    await page.waitForTimeout(200);

    const out = values.out ?? join(root, 'build', `icons-${positionals.join('-') || 'all'}.png`);
    mkdirSync(join(out, '..'), { recursive: true });
    await page.screenshot({ path: out, fullPage: true });
    process.stdout.write(`${out}\n`);
    if (faults.length) throw new Error(faults.join('\n'));
  } finally {
    await browser.close();
  }
}

main().catch((error) => {
  process.stderr.write(`${error instanceof Error ? error.message : error}\n`);
  process.exitCode = 1;
});
