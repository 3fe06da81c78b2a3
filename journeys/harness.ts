import '../scripts/ownServices';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { type Browser, chromium, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../backend';
import type { Customer } from '../backend/world/customers';
import { findBrowser } from '../scripts/browser';
import { root } from '../scripts/programs';
import { builtWebApp } from '../scripts/webApp';

type Scene = {
  page: Page;
  /** This journey's own backend: change its `world` or make its paths fail. */
  backend: Backend;
};

type Options = {
  /** Viewport size; defaults to that of the phone page's phone. */
  size?: { width: number; height: number };
  colourScheme?: 'light' | 'dark';
  /** A phone's browser: touch input, and a viewport that follows the page. */
  isMobile?: boolean;
  /** Console warnings and errors that the journey expects. */
  mayComplain?: RegExp;
};

let browser: Promise<Browser> | undefined;
after(async () => {
  // Whatever a journey that ran out of time still holds open must not keep the process alive.
  setTimeout(() => process.exit(), 10_000).unref();
  await (await browser)?.close();
});

/**
 * Defines an end-to-end test of the built app; `page` starts at the first screen. Query by role and name:
 * `page.getByRole('button', { name: 'Add to bag' })`. A console warning or error fails the journey.
 */
export function journey(name: string, go: (scene: Scene) => Promise<void>, options: Options = {}) {
  const {
    size = { width: 412, height: 892 },
    colourScheme = 'light',
    isMobile = false,
    mayComplain,
  } = options;

  test(name, { timeout: 120_000 }, async (run) => {
    browser ??= chromium.launch({
      executablePath: findBrowser(),
      // As on phones, pulling a page down with a finger reloads it.
      args: ['--host-resolver-rules=MAP shop.example.test localhost', '--pull-to-refresh=2'],
    });
    const backend = await startBackend({ webFolder: process.env.WEB_FOLDER ?? (await builtWebApp()) });
    const context = await (await browser).newContext({
      viewport: size,
      colorScheme: colourScheme,
      isMobile,
      hasTouch: isMobile,
    });
    // Not in a `finally`, which a journey that runs out of time never reaches.
    run.after(async () => {
      await context.close();
      await backend.close();
    });
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);

    const complaints: string[] = [];
    const note = (text: string) => mayComplain?.test(text) || complaints.push(text);
    page.on('console', (said) => ['warning', 'error'].includes(said.type()) && note(said.text()));
    page.on('pageerror', (error) => note(error.message));

    try {
      await page.goto(backend.url);
      await go({ page, backend });
      if (complaints.length) throw new Error(`The browser complained:\n${complaints.join('\n')}`);
    } catch (error) {
      const picture = join(root, 'build', 'journeys', `${name.replace(/\W+/g, '-')}.png`);
      await page.screenshot({ path: picture }).then(
        () => process.stdout.write(`What the page showed: ${picture}\n`),
        () => {},
      );
      throw error;
    }
  });
}

/** Opens a category from the home tab, after waiting for the sale banner, which shifts the layout. */
export async function openCategory(page: Page, name: string) {
  await page.getByRole('button', { name: 'Remind me when the sale starts' }).waitFor();
  await page.getByRole('button', { name, exact: true }).first().click();
}

/**
 * Waits until a web page inside the app takes taps. For clicks in a frame, Playwright notices neither that the screen
 * still slides in nor the tap shield above it.
 */
export const frameReady = (page: Page, title: string) => page.locator(`iframe[title="${title}"]`).hover();

/** Gives the customer a default address in New Delhi. */
export function saveAddress({ world }: Backend, customer: Customer) {
  const place = {
    address1: 'Saket',
    address2: 'Flat 4',
    city: 'New Delhi',
    province: 'Delhi',
    zip: '110017',
  };
  world.addresses.save(customer, { ...place, name: customer.name, phone: customer.phone, default: true });
}
