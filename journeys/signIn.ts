import { join } from 'node:path';
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import type { Backend } from '../backend';
import { root } from '../scripts/programs';

type Vault = typeof import('../src/platform/secureStore.web');

let bundled: Promise<string> | undefined;

/** Bundles the app's secure store for injection into the page. */
const secureStoreBundle = () => {
  bundled ??= build({
    entryPoints: [join(root, 'src/platform/secureStore.web.ts')],
    bundle: true,
    format: 'iife',
    globalName: 'vault',
    write: false,
  }).then(({ outputFiles }) => outputFiles[0].text);
  return bundled;
};

/** Stores a login as the sign-in sheet does; the app restores it at its next start. */
export async function keepLogin(page: Page, customerId: number, token: string) {
  await page.addScriptTag({ content: await secureStoreBundle() });
  await page.evaluate(
    ([id, secret]) => (globalThis as unknown as { vault: Vault }).vault.writeCredentials(id, secret),
    [String(customerId), token],
  );
}

/** The code in the latest message to a phone number or e-mail address. */
export const latestCode = ({ world }: Backend, to: string) =>
  /\d{4}/.exec(world.messages().findLast((message) => message.to === to)?.text ?? '')?.[0] ?? '';

/** Goes through the sign-in sheet, which the caller has opened. An unknown number ends at the registration form. */
export async function signIn(page: Pick<Page, 'getByRole'>, backend: Backend, phone: string) {
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(phone);
  await page.getByRole('button', { name: 'Verify', exact: true }).click();
  const code = page.getByRole('textbox', { name: 'OTP' });
  await code.waitFor();
  await code.fill(latestCode(backend, phone));
  await code.waitFor({ state: 'detached' });
}
