import { journey } from './harness';
import { signIn } from './signIn';

journey(
  'A shopper signs in from the profile tab and is still signed in after a reload',
  async ({ page, backend }) => {
    const { customer } = backend.world.signIn('9811100001', { name: 'Dev Rao' });
    const profileTab = (selected?: boolean) =>
      page.getByRole('tab', { name: 'Profile', exact: true, selected });

    await profileTab().click();
    await signIn(page, backend, customer.phone);
    await profileTab(true).waitFor();

    await page.goto(backend.url);
    await profileTab().click();
    await profileTab(true).waitFor();
  },
);
