import { act, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openApp, press } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { navigate, navigationRef } from '#/core/navigation';
import { dispatchAndWait } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { testBackend } from '../../../../backend/testing';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { ProfileHeaderShimmer } from '../components/profile/ProfileShimmers';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Profile: () => require('./Profile').Profile,
    Settings: () => require('./Settings').Settings,
    UpdateProfile: () => require('./UpdateProfile').UpdateProfile,
  }),
);

const backend = testBackend();
const alert = jest.spyOn(Alert, 'alert');
const alertTitles = () => alert.mock.calls.map(([title]) => title);

let phone = 9_811_100_000;
async function openProfile(spent = 0, details = {}) {
  const scene = signedInStore(backend, String(phone++), { name: 'Arjun', ...details });
  scene.customer.club.spent = spent;
  await dispatchAndWait(scene.store.dispatch, fetchWalletBalance({ jwtToken: scene.token, callV2: true }));
  await openApp(scene.store);
  act(() => navigate('profile'));
  await screen.findByText('Settings');
  await waitFor(() => expect(scene.store.getState().profileUpdate.customerData).not.toBeNull());
  return scene;
}

const webPage = (item: string) => ({
  name: 'PostOrderWebView',
  params: { item, fromProfile: true, injectJavaScript: true },
});

test.each([
  [['My orders'], webPage('orders')],
  [['Refunds and wallet'], webPage('refunds')],
  [['Chat'], webPage('chatbot')],
  [['Wishlist'], { name: 'WishListScreen' }],
  [[/^My details/], { name: 'UpdateProfile' }],
  [['Addresses'], { name: 'ModifyAddress' }],
  [['QueltoX club'], { name: 'XPerks' }],
  [['Gift cards'], { name: 'GiftCardLandingPage' }],
  [['Quelto It'], { name: 'discover' }],
  [['Creators programme'], { name: 'CreatorsLandingPage' }],
  [['Rate what you bought'], { name: 'UGC' }],
  [['Quelto Plus, up to 6XL'], { name: 'home' }],
  [['Stores near you'], { name: 'StoreLocator' }],
  [['Help'], { name: 'ContactUs' }],
  [['Settings', 'Privacy policy'], { name: 'PrivacyPolicy' }],
  [['Settings', 'Return and exchange policy'], { name: 'ReturnAndExchange' }],
  [['Light or dark'], 'System Preference'],
  [['Settings', 'Light or dark'], 'System Preference'],
  [['Settings', 'Log out'], /want to log out/],
  [['Settings', 'Delete account'], /want to delete this account/],
])('the row %s leads to %j', async (rows, target) => {
  await openProfile();
  for (const row of rows) await press(row);
  if (typeof target === 'object' && 'name' in target)
    await waitFor(() => expect(navigationRef.getCurrentRoute()).toMatchObject(target));
  else await screen.findByText(target);
});

const inWallet = 'You will lose the ₹500 in your wallet.';
const earned = 'You will lose any creator earnings that you have not redeemed.';

type Money = { wallet?: number; status?: 'pending' | 'approved'; hasEarned?: boolean; isDown?: boolean };
test.each<[string, string[], Money]>([
  ['a shopper without money', [], {}],
  ['an applicant with wallet money', [inWallet], { wallet: 500, status: 'pending' }],
  ['a creator without a gig', [], { status: 'approved' }],
  ['a creator with earnings', [inWallet, earned], { wallet: 500, status: 'approved', hasEarned: true }],
  [
    'somebody of whom the services tell nothing',
    ['You will lose any money in your wallet.', earned],
    { isDown: true },
  ],
])(
  'deleting the account names the money of %s first',
  async (_, losses, { wallet = 0, status, hasEarned, isDown }) => {
    const { world } = backend;
    const { customer } = await openProfile();
    const demo = world.creators.of(world.signIn('9000000004').customer);
    const creator = status && demo && world.creators.register(customer, demo.application);
    if (creator && status === 'approved') world.creators.decide(creator, status);
    if (creator && hasEarned)
      Object.assign(addApplication(world, creator, 'polo-hour'), { status: 'completed', reward: 1000_00 });
    await press('Settings');
    // Came after the app has last asked.
    customer.wallet = wallet;
    if (isDown) for (const path of ['/main/loyalty/info/*', '/admin/creators']) backend.fail(path, 403);
    await press('Delete account');
    await screen.findByText(/want to delete this account/);
    await screen.findByRole('button', { name: 'Delete', disabled: false });
    const points = screen.getAllByText(/^You will lose/).map(({ children }) => children.join(''));
    expect(points.slice(0, -1)).toEqual(losses);
  },
);

test.each([
  [100, 'Hi Arjun!'],
  [3000, /Shop ₹1999 more/],
  [6000, 'JOIN QUELTOX'],
])('the header after spending ₹%d shows %s', async (spent, text) => {
  await openProfile(spent);
  await screen.findByText(text);
});

test('a placeholder covers the header at the first load and after "Refresh wallet", not at a renewal', async () => {
  const { store, token } = signedInStore(backend, String(phone++));
  const isCovered = () => !!screen.UNSAFE_queryByType(ProfileHeaderShimmer);
  const hold = (status?: number) => backend.fail('/main/loyalty/info/v3', { held: true, status });
  const load = () => act(() => void store.dispatch(fetchWalletBalance({ jwtToken: token })));

  let end = hold();
  await openApp(store);
  act(() => navigate('profile'));
  await screen.findByText('Settings');
  load();
  expect(isCovered()).toBe(true);
  await act(end);
  expect(isCovered()).toBe(false);

  end = hold();
  load();
  expect(isCovered()).toBe(false);
  await act(end);

  end = hold(500);
  await press('Refresh wallet');
  expect(isCovered()).toBe(true);
  await act(end);
  expect(isCovered()).toBe(false);
});

test.each([
  ['fails', 500, 'Could not join QUELTOX'],
  [
    'grants no membership',
    { body: { data: { membership_video: 'https://x.example/v.mp4' } } },
    'Could not join QUELTOX',
  ],
  ['brings no video', { body: { data: { membership: 'SILVER', coins: 5, expiry_days: 1 } } }, undefined],
] as const)('when joining %s, no video plays and the tab bar comes back', async (_, fault, title) => {
  const { store } = await openProfile(6000);
  backend.fail('/main/loyalty/membership', fault);
  await press('JOIN QUELTOX');
  expect(store.getState().profileLanding.hideBottomNav).toBe(true);
  await waitFor(() => expect(store.getState().profileLanding.hideBottomNav).toBe(false));
  expect(screen.queryByText('Skip')).toBeNull();
  expect(alertTitles()).toEqual(title ? [title] : []);
  expect(!!screen.queryByText('1 day')).toBe(!title);
});

test('the welcome to the club leaves a sheet open that was opened meanwhile', async () => {
  await openProfile(6000);
  const release = backend.fail('/main/loyalty/membership', { held: true });
  await press('JOIN QUELTOX');
  await press('Light or dark');
  await act(release);
  expect(screen.getByText('System Preference')).toBeTruthy();
  expect(screen.queryByText('Submit')).toBeNull();
});

test('details that the welcome saves late leave the member code open', async () => {
  const { store } = await openProfile(6000);
  const data = { membership: 'SILVER', coins: 5, expiry_days: 1 };
  backend.fail('/main/loyalty/membership', { edit: () => ({ data }) });
  await press('JOIN QUELTOX');
  const release = backend.fail('/main/users/user/v2', { held: true });
  await press('Submit');
  await press('Close');
  await press(/^BAR CODE/);
  await screen.findByLabelText(/^Member code/);
  await act(release);
  // The tab bar comes back as the sheet closes.
  expect(store.getState().profileLanding.hideBottomNav).toBe(true);
});

test('a failed update is reported and keeps the form; the next one is confirmed', async () => {
  const { customer } = await openProfile(0, { birthDate: '2000-05-17', preference: 'Street Style' });
  await press(/^My details/);
  expect(await screen.findByRole('button', { name: 'Date of Birth, 05/17/2000' })).toBeDisabled();
  await press(/^Style Preference/);
  await press('Vibrant Colors', 'checkbox');
  await press('Basic Casuals', 'checkbox');
  await press('APPLY');
  backend.fail('/main/users/user/v2', 500);
  await press('Update');
  await waitFor(() => expect(alertTitles()).toEqual(['Could not update your profile']));

  backend.heal();
  await press('Update');
  await waitFor(() => expect(alertTitles()).toContain('Profile Update'));
  expect(customer).toMatchObject({
    birthDate: '2000-05-17',
    anniversary: '',
    preference: 'Vibrant Colors, Basic Casuals',
  });
});

test('details that could not be fetched cannot be overwritten', async () => {
  await openProfile();
  backend.fail('/main/users/user/v3', 500);
  await press(/^My details/);
  await screen.findByText(/that did not load/i);
  expect(screen.queryByText('Update')).toBeNull();
});
