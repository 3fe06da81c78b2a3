import { join } from 'node:path';
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import { root } from '../scripts/programs';

type Vault = typeof import('../src/platform/secureStore.web');

let bundled: Promise<string> | undefined;

/** The app's own vault, for whoever stands outside it. */
const vaultCode = () => {
  bundled ??= build({
    entryPoints: [join(root, 'src/platform/secureStore.web.ts')],
    bundle: true,
    format: 'iife',
    globalName: 'vault',
    write: false,
  }).then(({ outputFiles }) => outputFiles[0].text);
  return bundled;
};

/** Keeps a login in the browser as the sign-in sheet does; the app finds it at its next start. */
export async function keepLogin(page: Page, customerId: number, token: string) {
  await page.addScriptTag({ content: await vaultCode() });
  await page.evaluate(
    ([id, secret]) => (globalThis as unknown as { vault: Vault }).vault.writeCredentials(id, secret),
    [String(customerId), token],
  );
}
