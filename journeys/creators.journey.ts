import assert from 'node:assert/strict';
import { join } from 'node:path';
import { pictureFolder } from '../backend/media/pictures';
import { journey } from './harness';
import { signIn } from './signIn';

journey(
  'A guest registers as a creator, is approved and reaches the five tabs',
  async ({ page, backend }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const fill = (name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text);
    async function choose(field: string, option: string) {
      await button(field).first().click();
      await page.getByRole('radio', { name: option, exact: true }).click();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
    }

    await page.goto(
      `${backend.url}/?link=${encodeURIComponent('https://www.quelto.example/join-quelto-squad')}`,
    );
    await button('JOIN QUELTO SQUAD').click();
    await signIn(page, backend, '9000000001');
    await button('Next').click();
    await page.getByText('Please enter your name').waitFor();
    assert.equal(await page.getByText(/^Please (enter your|select the)/).count(), 5);

    await fill('Name', 'Rohan Mehta');
    await fill('Email', 'rohan@mail.example');
    await fill('Mobile', '9000000001');
    await fill('Insta handle', '@rohan.fits');
    await choose('No. of insta followers', '5k - 10k');
    await button('Next').click();
    await choose('Age', '21 - 26');
    await choose('Gender', 'Male');
    await fill('Pincode', '560038');
    await button('City, Bengaluru').waitFor();
    await button('Next').click();
    await button('Fashion').click();
    await fill('Link', 'https://www.instagram.com/reel/a1');
    await choose('Select from options', '10k - 50k');
    await choose('Select from options', 'Twice');
    await button('Submit').click();
    await page.getByText('You’re on the waitlist!').waitFor();
    await button('Close').click();

    const staff = await page.context().newPage();
    await staff.goto(`${backend.url}/phone/`);
    await staff.locator('summary', { hasText: 'Creators' }).click();
    const registration = staff.getByRole('listitem').filter({ hasText: 'Registration of Rohan Mehta' });
    await registration.getByRole('button', { name: 'Approve' }).click();
    await registration.waitFor({ state: 'detached' });
    await staff.close();

    await page.getByRole('tab', { name: 'Profile' }).click();
    await button('Creators programme').click();
    await page.getByText('You have been accepted').waitFor();
    await page.getByRole('tab', { name: 'Gigs' }).waitFor();
    for (const name of ['Gigs', 'Notifications', 'Analytics', 'Home', 'Profile']) {
      await page.getByRole('tab', { name }).click();
      await page.getByRole('tab', { name, selected: true }).waitFor();
    }

    await fill('Name', 'Rohan Mehta');
    await fill('Address', '302, Lakeview Court, Bengaluru');
    await page.getByRole('checkbox', { name: 'I do not have the PAN card' }).click();
    for (const side of ['front', 'back']) {
      const chooser = page.waitForEvent('filechooser');
      await button(`Add Aadhaar Card ${side}`).click();
      await (await chooser).setFiles(join(pictureFolder, 'scene/nudge.webp'));
      await button(`Remove Aadhaar Card ${side}`).waitFor();
    }
    const upload = page.waitForResponse(/upload-kyc-files/);
    await button('Submit').click();
    await page.getByText('Your KYC is under review').waitFor();

    const [{ url }] = (await (await upload).json()).data;
    const statusFor = async (phone: string) =>
      (await fetch(url, { headers: { authorization: `Bearer ${backend.world.signIn(phone).token}` } }))
        .status;
    assert.equal(await statusFor('9000000001'), 200);
    assert.notEqual(await statusFor('9000000004'), 200);
  },
);
