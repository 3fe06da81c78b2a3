import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, Linking } from 'react-native';
import { press } from '#/app/flowTesting';
import { getRouteName, goBack } from '#/core/navigation';
import { saveDownload } from '#/platform/files';
import { testBackend } from '../../../../backend/testing';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { creatorScenes } from './testing';

jest.mock('#/platform/files');
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CreatorsBottomTab: () => require('#/app/navigation/CreatorsBottomTab').CreatorsBottomTab,
    GigsAnalyticsDetails: () => require('./GigsAnalyticsDetails').GigsAnalyticsDetails,
    PayoutRedeemSuccessPage: () => require('./PayoutRedeemSuccessPage').PayoutRedeemSuccessPage,
  }),
);

const backend = testBackend();
const { newCreator, openTabs } = creatorScenes(backend);
const redeemPath = '*/get-payout-link';
const metricsPath = '*/analytics/metrics';
const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const redeemButton = () => screen.queryByRole('button', { name: /^Redeem$/ });

/** A creator with ₹1800 to redeem. */
function earner() {
  const scene = newCreator();
  scene.creator.kycStatus = 'approved';
  addApplication(backend.world, scene.creator, 'indiranagar-visit', [
    'approved',
    'content_uploaded',
    'content_approved',
    'content_published',
    'completed',
  ]);
  return scene;
}

const openAnalytics = (scene: ReturnType<typeof newCreator>) => openTabs(scene, { screen: 'Analytics' });

test('a double tap on Redeem asks once, and the result opens the payout link', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openAnalytics(earner());
  const redeem = await screen.findByRole('button', { name: /^Redeem$/ });
  expect(screen.queryByRole('button', { name: /Indiranagar/ })).toBeNull();
  fireEvent.press(redeem);
  fireEvent.press(redeem);
  screen.getByText('Generating Payout Link...');
  await screen.findByText('Payment Link Generated');
  expect(backend.asked.filter((request) => request.includes('get-payout-link'))).toHaveLength(1);
  expect(screen.getAllByText('₹1800')).toHaveLength(2);
  await press(/Payout Reference/, 'link');
  expect(openURL).toHaveBeenCalledWith(expect.stringContaining('/creator-payouts/'));

  act(goBack);
  await screen.findByRole('button', { name: /Indiranagar/ });
  await waitFor(() => expect(screen.queryByText('Redeemable Earnings')).not.toBeOnTheScreen());
});

test('the bar shows the issued link while the totals are old, and Redeem again for new earnings', async () => {
  const scene = earner();
  await openAnalytics(scene);
  await screen.findByText('Redeemable Earnings');
  backend.fail(metricsPath, 500);
  await press(/^Redeem$/);
  await screen.findByText('Payment Link Generated');
  act(goBack);
  await screen.findByRole('link', { name: /creator-payouts/ });
  expect(redeemButton()).toBeNull();

  await screen.findByText('We could not load your earnings.');
  addApplication(backend.world, scene.creator, 'linen-story', [
    'link_generated',
    'content_published',
    'completed',
  ]);
  backend.heal();
  await press('Try again');
  await screen.findByText('₹ 50');
  expect(redeemButton()).not.toBeNull();
});

test.each([
  ['a 401', 401],
  ['the refusal of the service', { status: 403, body: { error: 'Creator KYC not completed' } }],
  ['that text with a 500', { status: 500, body: { error: 'Creator KYC not completed' } }],
])('%s opens KYC Pending, keeps the session and leads to the Profile tab', async (_, fault) => {
  const scene = earner();
  backend.fail(redeemPath, fault);
  await openAnalytics(scene);
  await press(/^Redeem$/);
  await press('VIEW KYC PROGRESS');
  expect(getRouteName()).toBe('Profile');
  expect(scene.store.getState().login.loginAccessToken).not.toBe('');
});

test.each([
  [500, 'We could not get your payout link. Please try again.'],
  [{ body: { data: {} } }, 'We could not get your payout link. Please try again.'],
  [{ status: 409, body: { error: 'Payouts are paused.' } }, 'Payouts are paused.'],
])('a redeem that fails with %j says so and can be repeated', async (fault, message) => {
  backend.fail(redeemPath, fault);
  await openAnalytics(earner());
  await press(/^Redeem$/);
  await waitFor(() => expect(alert.mock.lastCall?.[1]).toBe(message));
  await waitFor(() => expect(screen.queryByText('Generating Payout Link...')).not.toBeOnTheScreen());
  expect([getRouteName(), !!redeemButton()]).toEqual(['Analytics', true]);
});

test('earnings below the tax due give no link and a payout of ₹0', async () => {
  backend.fail(redeemPath, { body: { data: { earnings: 1800, taxAmount: 1920, payoutAmount: -120 } } });
  await openAnalytics(earner());
  await press(/^Redeem$/);
  await screen.findByText('We couldn’t generate a payment link');
  screen.getByText('₹0');
  expect(screen.queryByText(/Payout Reference|Download Invoice/)).toBeNull();
});

test('a failed list is not shown as empty', async () => {
  backend.fail('*/analytics/list', { body: {}, times: 1 });
  await openAnalytics(newCreator());
  await screen.findByText(/that did not load/i);
  await press('Try again');
  await screen.findByText('No Analytics Available');
});

test('a missing invoice is generated after a failed try, and that page is the one downloaded', async () => {
  const scene = earner();
  backend.world.gigs.payouts.redeem(scene.creator);
  backend.fail('*/generate-invoice/*', { body: {}, times: 1 });
  await openAnalytics(scene);
  await press(/Indiranagar/);
  await press('Generate Invoice');
  await screen.findByText(/could not generate the invoice/);
  await press('Generate Invoice');
  const { uri } = (await screen.findByLabelText('Invoice')).props.source;
  expect(uri).toMatch(/invoice\.html$/);

  jest.mocked(saveDownload).mockRejectedValueOnce(new Error('offline'));
  await press('Download Invoice');
  await waitFor(() => expect(alert.mock.lastCall?.[1]).toBe('Failed to download file'));
  expect(saveDownload).toHaveBeenCalledWith(uri);
});
