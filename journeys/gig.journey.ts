import { join } from 'node:path';
import { pictureFolder } from '../backend/media/pictures';
import { journey } from './harness';
import { keepLogin } from './signIn';

const gig = /A Walk Through Quelto Indiranagar/;

journey(
  'A creator applies for a gig, is approved, uploads, publishes and is paid',
  async ({ page, backend }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const see = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();

    /** The staff decide on the phone page; the creator then opens the gig again. */
    async function staffDecide(move: string) {
      const staff = await page.context().newPage();
      // The app in the phone beside the desks is not needed, and starts slowly on a small machine.
      await staff.route(`${backend.url}/`, (route) => route.abort());
      await staff.goto(`${backend.url}/phone/`);
      await staff.locator('summary', { hasText: 'Gigs' }).click();
      const decision = staff
        .getByRole('listitem')
        .filter({ hasText: gig })
        .getByRole('button', { name: move, exact: true });
      await decision.click();
      await decision.waitFor({ state: 'detached' });
      await staff.close();
      await button('Back').click();
      await page.getByRole('tab', { name: 'Gigs' }).click();
      await button(gig).click();
    }

    async function pick(tile: RegExp, file: string) {
      await button(tile).click();
      const chooser = page.waitForEvent('filechooser');
      await button('From Gallery').click();
      await (await chooser).setFiles(join(pictureFolder, file));
    }

    const { customer, token } = backend.world.signIn('9000000004');
    await keepLogin(page, customer.id, token);
    await page.reload();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await button('Creators programme').click();

    await button(gig).click();
    await button('Apply').click();
    await page.getByRole('radio', { name: 'Yes' }).click();
    await page.getByRole('textbox', { name: /Which day/ }).fill('Tuesday morning');
    await button('Continue').click();
    await page.getByRole('checkbox').click();
    await button('Submit').click();
    await see('Your gig application is under review!');
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    await staffDecide('Approve');
    await pick(/add photo/i, 'scene/nudge.webp');
    await pick(/add video/i, 'scene/it-ferry.mp4');
    await button('Remove video').waitFor();
    await button('Submit').click();
    await see('You have successfully uploaded your content!');

    await staffDecide('Approve content');
    await page.getByRole('textbox', { name: 'Instagram Link' }).fill('https://www.instagram.com/reel/a1');
    await button('Submit').click();
    await see("You've published your content!");

    await staffDecide('Complete');
    await see('You have successfully completed the gig.');
    await button('Back').click();
    await page.getByRole('tab', { name: 'Analytics' }).click();
    await see('Earned ₹ 1800');
    await button('Redeem').click();
    await see('Payment Link Generated');
    await page.frameLocator('iframe[title="Invoice"]').getByText(gig).waitFor();

    const opened = page.context().waitForEvent('page');
    await page.getByRole('link', { name: /Payout Reference/ }).click();
    const payout = await opened;
    // This gig's ₹1800 and the ₹2840 that the demo creator had not redeemed.
    await payout.getByText('₹4640').waitFor();
    await payout.getByRole('button', { name: 'UPI' }).click();
    await payout.getByText('Paid.').waitFor();
  },
);
