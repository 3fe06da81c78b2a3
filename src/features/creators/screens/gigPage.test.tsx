import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { press } from '#/app/flowTesting';
import { getRouteName, goBack } from '#/core/navigation';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { pickFromDocuments } from '#/platform/pickers';
import { testBackend } from '../../../../backend/testing';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { setPaymentSuccess } from '../creatorsSlice';
import { openGigDetails } from '../openGig';
import type { ApplicationStatus, Gig, GigRecord } from '../types';
import { creatorScenes } from './testing';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CreatorsGigDetails: () => require('./CreatorsGigDetails').CreatorsGigDetails,
  }),
);
jest.mock('#/core/permissions', () => ({
  ...jest.requireActual('#/core/permissions'),
  ensureMediaPermission: async () => true,
}));
jest.mock('#/platform/pickers', () => ({ pickFromDocuments: jest.fn() }));
jest.mock('#/net/upload', () => ({
  formHeaders: {},
  toFormPart: async ({ type }: { type: string }) => {
    const { Blob, Buffer } = require('node:buffer');
    const gif = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
    return new Blob([type === 'video/mp4' ? Buffer.from('0000ftypisom') : gif]);
  },
}));

const backend = testBackend();
const { newCreator, openTabs } = creatorScenes(backend);
const applicationPath = '/v1/creator/applications/{id}';
const count = (part: string) => backend.asked.filter((request) => request.includes(part)).length;
const type = async (label: string | RegExp, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
const alert = jest.spyOn(Alert, 'alert');

/** Opens a new creator's gig: not applied for without `steps`, else after these. */
async function openPage(gigId: string, steps?: Parameters<typeof addApplication>[3]) {
  const scene = newCreator();
  const application = steps && addApplication(backend.world, scene.creator, gigId, steps);
  await openTabs(scene);
  forgetEvents();
  const route = { gigId, isNewGig: !application, gigApplicationId: application?.id };
  act(() => openGigDetails(scene.store.dispatch, route));
  return { ...scene, saved: () => backend.world.gigs.applications.forGig(scene.creator, gigId) };
}

async function pick(word: 'photo' | 'video', type = word === 'photo' ? 'image/gif' : 'video/mp4') {
  jest.mocked(pickFromDocuments).mockResolvedValueOnce({ uri: `file:///${word}`, name: word, type });
  alert.mockClear();
  await press(new RegExp(`add ${word}`, 'i'));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  await act(async () => alert.mock.calls[0][2]?.find(({ text }) => text === 'From Files')?.onPress?.());
}

async function reachTerms() {
  await press('Apply');
  await press('Yes', 'radio');
  await type(/^2\. /, 'Sunday');
  await press('Continue');
}

const uploaded: ApplicationStatus[] = ['approved', 'content_uploaded'];
const published: ApplicationStatus[] = [...uploaded, 'content_approved', 'content_published'];

test.each<[string, ApplicationStatus[], RegExp, string]>([
  ['bandra-visit', [], /under review/, ''],
  ['bandra-visit', ['rejected'], /application has been rejected/, ''],
  ['desk-to-dinner', ['approved'], /Place your order now/, 'Place Order'],
  ['desk-to-dinner', ['approved', 'order_completed'], /Track Order/, ''],
  ['bandra-visit', ['approved'], /Share Your Content/, 'Submit'],
  ['trial-room', uploaded, /Past Uploaded Contents/, 'Submit'],
  ['bandra-visit', uploaded, /successfully uploaded/, ''],
  ['bandra-visit', [...uploaded, 'content_reupload'], /upload the content again/, 'Submit'],
  ['bandra-visit', [...uploaded, 'content_approved'], /Upload social media proof/, 'Submit'],
  ['bandra-visit', [...uploaded, 'content_rejected'], /content has been rejected/, ''],
  ['bandra-visit', published, /You've published/, ''],
  ['bandra-visit', [...published, 'completed'], /Redeem your earnings/, ''],
  ['layers-story', [], /I have read and agree/, 'Create Your Link'],
  ['layers-story', ['link_generated'], /How It Works/, 'Copy Your Link'],
])('%s after %j shows %s', async (gigId, steps, text, button) => {
  await openPage(gigId, steps);
  await screen.findByText(text);
  await screen.findByText(/^\d+ of \d+ comments$/);
  const buttons = screen.queryAllByRole('button', { name: /^(Apply|Submit|Place Order|\w+ Your Link)$/ });
  expect(buttons).toEqual(button ? [screen.getByRole('button', { name: button })] : []);
  expect(recordedEvents('gig_detail_tap_description')).toEqual([]);
});

test('a question asked twice can be answered, and the terms must be ticked before the one application', async () => {
  backend.fail('/v1/creator/gigs/{id}', {
    edit(body) {
      const { questions } = (body as { data: { gigDetails: Gig } }).data.gigDetails;
      questions[0] = questions[1];
      return body;
    },
  });
  const { store, saved } = await openPage('one-jacket');
  await press('Apply');
  await type(/^1\. /, 'Denim');
  await press('Continue');
  await screen.findByText('Please answer the above questions');
  await type(/^2\. /, 'Linen');
  await press('Continue');
  await press('Submit');
  await screen.findByText('Agree to the T&C by ticking the box');
  await press(/I have read/, 'checkbox');

  backend.fail(applicationPath, 500);
  const submit = screen.getByRole('button', { name: 'Submit' });
  act(() => {
    fireEvent.press(submit);
    fireEvent.press(submit);
  });
  await screen.findByText('Thank you!');
  // The failed reload must not bring Submit back.
  await screen.findByText(/under review/, { includeHiddenElements: true });
  expect([count('/apply'), saved().answers.map(({ answer }) => answer)]).toEqual([1, ['Denim', 'Linen']]);
  expect(store.getState().creators.currentGigApplicationId).toBe(saved().id);
});

test('a refused application says why, and one that succeeds after leaving does not touch the next gig', async () => {
  const { store, creator, saved } = await openPage('linen-edit');
  await reachTerms();
  await press(/I have read/, 'checkbox');
  backend.fail('*/apply', { status: 409, body: { error: 'All spots are taken' }, times: 1 });
  await press('Submit');
  await screen.findByText('All spots are taken');

  const release = backend.fail('*/apply', { held: true });
  const { refetchGigs } = store.getState().creators;
  await press('Submit');
  act(goBack);
  const other = addApplication(backend.world, creator, 'desk-to-dinner', ['approved']);
  act(() =>
    openGigDetails(store.dispatch, { gigId: other.gigId, isNewGig: false, gigApplicationId: other.id }),
  );
  await screen.findByText('Place Order');
  await act(release);
  expect(store.getState().creators.refetchGigs).toBe(refetchGigs + 1);
  expect([saved().status, store.getState().creators.currentGigApplicationId]).toEqual(['pending', other.id]);
  expect(screen.queryByText('Thank you!')).toBeNull();
});

test('the gig and its agreement can each be retried, also for a gig that is applied for', async () => {
  backend.fail(applicationPath, { body: {}, times: 1 });
  const heal = backend.fail('*/agreement/preview', { body: { data: {} } });
  await openPage('layers-story', []);
  await press('Try again');
  await press('Terms and Conditions');
  await screen.findByText('Could not load the content');
  heal();
  await press('Refetch');
  await screen.findByText('Gig Agreement');
});

test('after an order there is no second Place Order, even when the reload fails', async () => {
  const { store } = await openPage('desk-to-dinner', ['approved']);
  await press('Place Order');
  await waitFor(() => expect(getRouteName()).toBe('GigPLP'));
  backend.fail(applicationPath, 500);
  act(() => void store.dispatch(setPaymentSuccess(true)));
  act(goBack);
  await screen.findByText('Track Order');
  expect([screen.queryByText('Place Order'), store.getState().creators.paymentSuccess]).toEqual([
    null,
    false,
  ]);
});

test('an order that was cancelled behind Track Order can be placed again', async () => {
  const { saved } = await openPage('desk-to-dinner', ['approved', 'order_completed']);
  await press('Track Order');
  await waitFor(() => expect(getRouteName()).toBe('PostOrderWebView'));
  backend.world.gigs.applications.moveTo(saved(), 'order_pending');
  act(goBack);
  await screen.findByText('Place Order');
});

test('failed uploads keep the files, which are sent only once, and a caption that failed is not lost', async () => {
  const { saved } = await openPage('bandra-visit', ['approved']);
  await pick('video', '');
  expect(alert).toHaveBeenLastCalledWith('Invalid File Type', 'Please select a valid video file', undefined);
  await pick('video');
  await press('Submit');
  await screen.findByText('Please upload both thumbnail image and video');
  await pick('photo');
  backend.fail('*/comments', 500);
  await type(/Add a caption/, 'First cut');

  backend.fail('*/upload-files', { status: 413, body: { statusCode: 413 }, times: 1 });
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  // Back is held while the upload runs.
  act(goBack);
  await screen.findByText('File size is too large');
  const before = count('upload-files');
  backend.fail(`PATCH ${applicationPath}`, { status: 500, times: 1 });
  await press('Submit');
  await screen.findByText('Unable to upload media, please try again');
  await press('Submit');
  await screen.findByText(/successfully uploaded/);
  expect([count('upload-files') - before, saved().submissions.length]).toEqual([1, 1]);
  await waitFor(() => expect(screen.getByLabelText('Add a comment...').props.value).toBe('First cut'));
});

test('a store gig adds each upload to its list and starts the next one empty', async () => {
  await openPage('trial-room', [...uploaded, 'content_uploaded']);
  await pick('photo');
  await pick('video');
  expect(screen.queryByLabelText(/Add a caption/)).toBeNull();
  await press('Submit');
  await press('View More');
  expect(screen.getAllByText(/^Uploaded on \d/)).toHaveLength(3);
  expect(screen.queryByLabelText('Remove video')).toBeNull();
});

test('publishing checks the links that the gig requires', async () => {
  const { saved } = await openPage('one-jacket', [
    'approved',
    'content_pending',
    'content_uploaded',
    'content_approved',
  ]);
  await type('Instagram Link', 'https://example.com/reel');
  await screen.findByText('Please enter a valid Instagram URL');
  await type('Instagram Link', 'https://www.instagram.com/reel/1 ');
  await press('Submit');
  await screen.findByText('Youtube link is required');
  await type('Youtube content link', 'https://youtu.be/1');
  await press('Submit');
  await screen.findByText(/You've published/);
  expect(screen.queryByText('Youtube link is required')).toBeNull();
  expect(
    saved()
      .submissions.at(-1)
      ?.content.map(({ url }) => url),
  ).toEqual(['https://www.instagram.com/reel/1', 'https://youtu.be/1']);
});

test('comments survive a failed page and a failed post, and none shows twice', async () => {
  const { staff } = backend.world.gigs;
  const notes = Array.from({ length: 14 }, (_, index) => `Note ${index}`);
  const { saved } = await openPage('bandra-visit', [
    (application) => {
      for (const note of notes) staff.comment(application, note);
    },
  ]);
  await screen.findByText('10 of 15 comments');
  const healFeed = backend.fail('*/feed', { body: { data: {} } });
  await press('Load more');
  await screen.findByText('Could not load the content');
  screen.getByText('10 of 15 comments');
  healFeed();
  // Pushes an entry of page 1 onto page 2.
  staff.comment(saved(), 'Newest');
  await press('Refetch');
  await screen.findByText('15 of 16 comments');
  expect(screen.getAllByText(/^Note/)).toHaveLength(14);

  backend.fail('*/comments', { status: 500, times: 1 });
  await type('Add a comment...', 'Thanks');
  await press('Post');
  await screen.findByText(/couldn't post your comment/);
  await press('Post');
  await press('Post');
  await screen.findByText('10 of 17 comments');
  expect(screen.getByLabelText('Add a comment...').props.value).toBe('');
  await press('Load more');
  await screen.findByText('17 of 17 comments');
});

test('a late response to the reload after applying does not undo the new link', async () => {
  const { saved } = await openPage('long-weekend-story');
  await press(/I have read/, 'checkbox');
  backend.fail('*/link/generate', { status: 500, times: 1 });
  const release = backend.fail(`GET ${applicationPath}`, {
    held: true,
    edit(body) {
      (body as { data: GigRecord }).data.application.status = 'link_pending';
      return body;
    },
  });
  await press('Create Your Link');
  await screen.findByText(/couldn't create your link/);
  await press('Create Your Link');
  await screen.findByText('Copy Your Link');
  await act(release);
  screen.getByText('Copy Your Link');
  expect([count('/apply'), saved().status]).toEqual([1, 'link_generated']);
});
