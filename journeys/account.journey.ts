import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Backend } from '../backend';
import { frameReady, journey } from './harness';
import { keepLogin } from './signIn';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
const site = (page: Page) => page.frameLocator('iframe[title="Customer support"]');
const storedLogin = (page: Page) =>
  page.evaluate(() =>
    ['authToken', 'user', 'shopify_user_id'].flatMap((key) => localStorage.getItem(key) ?? []),
  );

async function openProfile(page: Page, { world }: Backend, phone: string, name: string, spent = 0) {
  const { customer, token } = world.signIn(phone, { name });
  customer.club.spent = spent;
  await keepLogin(page, customer.id, token);
  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).click();
  return customer;
}

async function pickBirthday(page: Page) {
  await press(page, 'Date of Birth');
  await page.getByTestId('btn-year').click();
  while (!(await page.getByText('2000', { exact: true }).count())) await page.getByTestId('btn-prev').click();
  await page.getByText('2000', { exact: true }).click();
  await page.getByTestId('btn-month').click();
  await page.getByText('May', { exact: true }).click();
  await page.getByRole('dialog').getByText('17', { exact: true }).click();
  await press(page, 'Confirm');
}

async function startLiveChat(page: Page) {
  await press(page, 'Help');
  await press(page, /^Online Ordering Help/);
  await frameReady(page, 'Customer support');
  await site(page).getByRole('button', { name: 'Talk to an agent' }).click();
  await page.getByRole('button', { name: 'End Chat' }).waitFor();
}

async function leaveLiveChat(page: Page) {
  await press(page, 'End Chat');
  await press(page, 'Leave Chat');
  await page.locator('iframe[title="Customer support"]').waitFor({ state: 'detached' });
}

journey(
  'A shopper saves a birthday, turns the app dark and deletes the account',
  async ({ page, backend }) => {
    const customer = await openProfile(page, backend, '9811400001', 'Arjun');
    await press(page, /^My details/);
    await pickBirthday(page);
    await press(page, 'Update');
    await page.getByText('Your profile has been successfully updated.').waitFor();
    assert.equal(customer.birthDate, '2000-05-17');
    await press(page, 'OK');
    await press(page, 'My details');
    await page.getByRole('button', { name: 'Date of Birth, 05/17/2000', disabled: true }).waitFor();
    await press(page, 'Go back');

    await press(page, 'Light or dark');
    await page.getByRole('radio', { name: 'Dark Mode' }).click();
    await press(page, 'APPLY');
    await page.waitForFunction(() => localStorage.getItem('app')?.includes('"dark"'));
    await page.reload();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await press(page, 'Settings');
    assert.equal(
      await page.getByText('Delete account').evaluate((row) => getComputedStyle(row).color),
      'rgb(255, 255, 255)',
    );

    backend.fail('/main/users/user/v2', 500);
    await press(page, 'Delete account');
    await press(page, 'Delete');
    await page.getByText('You are still logged in.').waitFor();
    // The browser's back button closes the alert and leaves the sheet below it open.
    await page.goBack();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    backend.heal();
    await press(page, 'Delete');
    await page.getByText('Account Deleted').waitFor();
    await press(page, 'OK');
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    assert.equal(backend.world.customers.byId(customer.id), undefined);
    assert.equal(await page.getByText('Arjun').count(), 0);
  },
  { mayComplain: /500/ },
);

journey('A shopper joins the club', async ({ page, backend }) => {
  const customer = await openProfile(page, backend, '9811400002', 'Kabir', 6000);
  await press(page, 'JOIN QUELTOX');
  await press(page, 'Skip');
  await page.getByText('Bonus added').waitFor();
  assert.equal(await page.getByRole('tab', { name: 'Home' }).count(), 0);
  await pickBirthday(page);
  await press(page, 'Submit');
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  assert.equal(customer.birthDate, '2000-05-17');
  await page.getByRole('button', { name: '250, X Coins' }).waitFor();
  await press(page, /^BAR CODE/);
  await page.getByRole('img', { name: /^Member code/ }).waitFor();
});

journey('A shopper reads an answer, chats with an agent and rates the chat', async ({ page, backend }) => {
  const customer = await openProfile(page, backend, '9811400003', 'Dev');
  await startLiveChat(page);
  await site(page).getByLabel('Message').fill('<b>Late</b> parcel');
  await site(page).getByRole('button', { name: 'Send' }).click();
  await site(page).getByText('<b>Late</b> parcel').waitFor();
  await press(page, 'Go back');
  await page.getByText('Leave Live Chat?').waitFor();
  await press(page, 'Cancel');
  await leaveLiveChat(page);

  await press(page, /^Past Tickets/);
  await frameReady(page, 'Customer support');
  await site(page)
    .getByRole('link', { name: /Closed/ })
    .click();
  await site(page).getByRole('link', { name: 'Rate your experience' }).click();
  await site(page).getByLabel('4 of 5 stars').click();
  await site(page).getByRole('button', { name: 'Submit' }).click();
  await site(page).getByText('Thank you').waitFor();
  assert.equal(backend.world.support.ticketsOf(customer)[0].rating?.stars, 4);
  await press(page, 'Go back');
  await page.locator('iframe[title="Customer support"]').waitFor({ state: 'detached' });

  await press(page, 'Orders');
  await page.getByText('Where is my order?').click();
  await page.getByRole('link', { name: 'your orders' }).click();
  await page
    .getByRole('heading', { name: /^orders$/i })
    .first()
    .waitFor();
});

journey('The second person on a phone sees nothing of the first', async ({ page, backend }) => {
  await openProfile(page, backend, '9811400004', 'Arjun');
  await startLiveChat(page);
  await leaveLiveChat(page);
  assert.equal((await storedLogin(page)).length, 3);
  await press(page, 'Go back');
  await press(page, 'Settings');
  await press(page, 'Log out');
  await press(page, 'YES');
  await press(page, 'OK');
  assert.deepEqual(await storedLogin(page), []);
  assert.equal(await page.getByText('Arjun').count(), 0);

  const second = await openProfile(page, backend, '9811400005', 'Kabir');
  await press(page, 'Help');
  await press(page, /^Past Tickets/);
  await site(page).getByText('You have no tickets yet.').waitFor();

  // A login that expires while the app is closed.
  backend.world.clock.pass(-100 * 24 * 3_600_000);
  await keepLogin(page, second.id, backend.world.customers.tokenFor(second));
  backend.world.clock.pass(100 * 24 * 3_600_000);
  await page.reload();
  await page.waitForFunction(() => localStorage.getItem('authToken') === null);

  // A page never uses entries that were there before it.
  await page.evaluate(
    (token) => localStorage.setItem('authToken', token),
    backend.world.signIn('9811400004').token,
  );
  await page.goto(`${backend.url}/help-center`);
  await page.getByText('Please log in').waitFor();
  assert.deepEqual(await storedLogin(page), []);
});
