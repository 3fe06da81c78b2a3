/*
 * Plays the share-and-earn gig page inside the running app, from creating a link to cashing out,
 * against one test backend shared by these tests. A scene supplies a creator and a store; the tabs
 * open first, then a dispatched action opens the gig, and the wait for step 1 marks the page as
 * ready. Tests steer the server through backend.world and backend.fail, and read backend.asked to
 * count what was sent. Amounts on the screen follow from paid clicks at ₹5 each.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { press } from '#/app/flowTesting';
import * as files from '#/platform/files';
import { testBackend } from '../../../../backend/testing';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { daysAgo } from '../../../../backend/world/pastOrders';
import { openGigDetails } from '../openGig';
import type { Gig } from '../types';
import { creatorScenes } from './testing';

// The file functions become mocks, so the download test can make saveDownload reject once and
// count the calls of shareFile.
jest.mock('#/platform/files');
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CreatorsGigDetails: () => require('./CreatorsGigDetails').CreatorsGigDetails,
  }),
);

const backend = testBackend();
const { newCreator, openTabs } = creatorScenes(backend);
const patchPath = 'PATCH /v1/creator/applications/{id}';
const analyticsPath = '*/link/analytics';
/**
 * Matches any part of a recorded request, method included, so 'PATCH' finds the requests of that
 * method whatever their path.
 */
const requests = (part: string) => backend.asked.filter((request) => request.includes(part));
/**
 * The result keeps this fixed order wherever the buttons stand on the screen. An empty array means
 * that no choice is on offer.
 */
const offers = () => ['Reshare', 'Cash out'].filter((name) => screen.queryByRole('button', { name }));

/**
 * Without an application id the gig opens as a new one; with an id it opens as already applied
 * for.
 */
async function open(scene: ReturnType<typeof newCreator>, gigId: string, gigApplicationId?: string) {
  await openTabs(scene);
  act(() => openGigDetails(scene.store.dispatch, { gigId, isNewGig: !gigApplicationId, gigApplicationId }));
  await screen.findByText(/^Step 1/);
}

/** Opens a gig of ₹5 a click and at least ₹50, whose story was published two days ago. */
async function openPublished(clicks: number) {
  const { world } = backend;
  const scene = newCreator();
  // Two days lie beyond the 24 hours a story has to run, so the choices can appear as soon as the
  // figures have loaded.
  const application = daysAgo(world, 2, () =>
    addApplication(world, scene.creator, 'linen-story', ['link_generated', 'content_published']),
  );
  // The clicks are set directly instead of being simulated one by one: 64 become ₹320 and 200
  // become ₹1000. The empty object satisfies the type when there is no link, and the assignment
  // then has no effect on the application.
  Object.assign(application.link ?? {}, { paidClicks: clicks });
  await open(scene, 'linen-story', application.id);
  return application;
}

/**
 * Returns once the confirmation is visible, so a caller can go on to check the figures of a
 * submitted story.
 */
async function submitStory(url: string) {
  fireEvent.changeText(await screen.findByLabelText('Story link'), url);
  await press('Submit');
  await screen.findByText('Submitted! Start tracking your performance');
}

test('a failed link is created again without a second application, and its clicks are counted', async () => {
  await open(newCreator(), 'long-weekend-story');
  await press('Generate URL');
  await screen.findByText('Agree to the T&C by ticking the box');
  await press(/I have read/, 'checkbox');
  // Just one link response comes back without data. The application has been made by then, so the
  // second press on Generate URL must ask for the link alone, which the single '/apply' request
  // confirms.
  backend.fail('*/link/generate', { body: { data: {} }, times: 1 });
  await press('Create Your Link');
  await screen.findByText(/couldn't create your link/);
  await press('Generate URL');
  const link: string = (await screen.findByText(/\/go\//)).props.children;
  expect([requests('/apply').length, screen.queryByText(/couldn't create/)]).toEqual([1, null]);

  await press(/^Copy$/);
  // Submitting with an empty field has to produce the message before a real story link is entered.
  await press('Submit');
  await screen.findByText('Provide your Instagram story link');
  await submitStory('https://www.instagram.com/stories/me/1');
  // No clicks would give ₹0, so the guaranteed ₹50 is shown. Eleven clicks give 11 × 5 = ₹55,
  // which is above the minimum and appears unchanged.
  await screen.findByText('Earned ₹ 50');
  expect(requests('shortUrl')[0]).toContain(encodeURIComponent(link));
  // The last path segment of the link is the key under which the backend counts a click.
  for (let click = 0; click < 11; click++) backend.world.gigs.links.click(link.split('/').pop() ?? '');
  await press('Refresh');
  await screen.findByText('Earned ₹ 55');
  screen.getByText('Total Clicks 11');
  expect(offers()).toEqual([]);
});

test('after a reshare the new story is the one shown, and its 24 hours start again', async () => {
  await openPublished(64);
  await press('Reshare');
  // The field reopens with the previous story's link filled in, and submitStory then overwrites
  // it.
  expect((await screen.findByLabelText('Story link')).props.value).toMatch(/linen-story$/);
  await press('Copy Your Link');
  await submitStory('https://www.instagram.com/stories/me/2');
  // The clicks survive the reshare, 64 × 5 = ₹320, while the choices disappear because the new
  // story has only just been submitted.
  await screen.findByText('Earned ₹ 320');
  expect(offers()).toEqual([]);
  await press('Edit');
  expect((await screen.findByLabelText('Story link')).props.value).toMatch(/me\/2$/);
});

test.each([
  ['Reshare', /couldn't reopen/],
  ['Cash out', /couldn't cash out/],
])('a failed %s says so and keeps both choices', async (name, message) => {
  await openPublished(64);
  backend.fail(patchPath, 500);
  await press(name);
  await screen.findByText(message);
  expect(offers()).toEqual(['Reshare', 'Cash out']);
});

test('at the limit only Cash out is offered; it is sent once and leaves the card without the steps', async () => {
  // 200 clicks at ₹5 reach the limit of ₹1000, where resharing could earn nothing more.
  const application = await openPublished(200);
  const cashOut = await screen.findByRole('button', { name: 'Cash out' });
  expect(offers()).toEqual(['Cash out']);
  // Both presses happen before anything is awaited, so the second arrives while the first is still
  // being saved. One PATCH request must come of them.
  fireEvent.press(cashOut);
  fireEvent.press(cashOut);
  await screen.findByText(/successfully completed the gig/);
  screen.getByText('Earned ₹ 1000');
  // The stored reward is in hundredths of a rupee, so 1000_00 equals the ₹1000 on the card.
  expect([requests('PATCH').length, application.reward, screen.queryByText(/^Step/)]).toEqual([
    1,
    1000_00,
    null,
  ]);
});

test('figures that failed to load can be asked for again', async () => {
  // The failure applies once, so Try again reaches the normal response. Until then the page has no
  // figures to base an offer on.
  backend.fail(analyticsPath, { body: { data: {} }, times: 1 });
  await openPublished(64);
  await screen.findByText(/could not load your link/);
  expect(offers()).toEqual([]);
  await press('Try again');
  await screen.findByText('Total Clicks 64');
});

test('a download says how it ended, unless only the share sheet knows', async () => {
  await open(newCreator(), 'long-weekend-story');
  jest.mocked(files.saveDownload).mockRejectedValueOnce(new Error('status 404'));
  await press('Download');
  await screen.findByText('Unable to download video');
  await press('Download');
  await waitFor(() => expect(files.shareFile).toHaveBeenCalledTimes(1));
  // The button returning under its name shows that the download has ended. Checking for the
  // missing message earlier could pass merely because the work was still running.
  await screen.findByRole('button', { name: 'Download' });
  expect(screen.queryByText('Video downloaded successfully')).toBeNull();
  // Switches the mocked device to one that saves into its downloads, where success is known and
  // announced. The restore below keeps the value from reaching later tests.
  const device = jest.replaceProperty(files, 'savesToDownloads', true);
  await press('Download');
  await screen.findByText('Video downloaded successfully');
  device.restore();
});

test('a reel is opened, not downloaded', async () => {
  // The spy answers in place of the system, so no real address is opened.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await open(newCreator(), 'stripes-reel');
  await press('Link to Instagram Reel');
  await waitFor(() => expect(openURL).toHaveBeenCalledTimes(1));
});

test('a gig without content leaves out only the download', async () => {
  // Edits the regular response instead of replacing it, so the rest of the gig stays intact and
  // the missing button can be put down to the empty content list.
  backend.fail('/v1/creator/gigs/{id}', {
    edit(body) {
      (body as { data: { gigDetails: Gig } }).data.gigDetails.referenceContent = [];
      return body;
    },
  });
  await open(newCreator(), 'long-weekend-story');
  screen.getByRole('button', { name: 'Generate URL' });
  expect(screen.queryByRole('button', { name: 'Download' })).toBeNull();
});
