/*
 * Checks the creators' tabs in the running app: lists and filters, links that open a gig, reloads
 * on return, paged notifications and the application toast. Most tests change the backend's world
 * directly and then navigate, so new content can reach the screen only through a request.
 * Responses can be failed or held back with backend.fail; a held one arrives when its release
 * function is called, which fixes the order of competing responses. Request counts in
 * backend.asked show whether something was loaded once or repeated.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { press } from '#/app/flowTesting';
import { getRouteName, goBack, navigate, navigationRef } from '#/core/navigation';
import { recordedEvents } from '#/platform/analyticsRecord';
import { InApp, setAppState } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { SuccessToast } from '../components/SuccessToast';
import { setLoading, setRefetchGigs } from '../creatorsSlice';
import { creatorScenes } from './testing';

// Registers the tab navigator as the real screen under test. Its module is required inside the
// function, so it loads when the screen is asked for.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CreatorsBottomTab: () => require('#/app/navigation/CreatorsBottomTab').CreatorsBottomTab,
  }),
);

const backend = testBackend();
const applicationsPath = '/v1/creator/applications';
const gigsPath = '/v1/creator/gigs';
const notificationsPath = '/v1/creators/notifications';
const requests = (part: string) => backend.asked.filter((request) => request.includes(part));
const { newCreator, openTabs } = creatorScenes(backend);

/**
 * Text matching is exact and case-sensitive, so the filter chip 'To DO' is not counted as a card.
 */
const toDoCards = () => screen.queryAllByText('To Do').length;

test('Home shows two of three applications, View All the rest, and back leads through Home to the shop', async () => {
  await openTabs(newCreator('white-shirt', 'carry-on', 'polo-hour'));
  const viewAll = await screen.findByRole('button', { name: 'View All' });
  expect(toDoCards()).toBe(2);
  fireEvent.press(viewAll);
  // Route and count are checked together, because the third card appears only after the switch to
  // Gigs.
  await waitFor(() => expect([getRouteName(), toDoCards()]).toEqual(['Gigs', 3]));
  act(goBack);
  expect(getRouteName()).toBe('Home');
  await press('Go to the shop');
  // The shop's route is 'home' in lower case, a different route from the creators' tab 'Home'.
  expect(getRouteName()).toBe('home');
});

test('a creator without any gig is welcomed in the words of the configuration', async () => {
  // With neither gigs nor applications, both section titles must be absent and the welcome takes
  // their place. The header's title comes from the configuration overridden below.
  backend.fail(gigsPath, { body: { data: [] } });
  backend.fail('/creators/config', {
    body: { data: { gigs_metadata: { creators_gig_home_title: 'Squad' } } },
  });
  await openTabs(newCreator());
  await screen.findByText(/You're in!/);
  await screen.findByRole('header', { name: 'Squad' });
  expect([screen.queryByText('Active Gigs'), screen.queryByText('Featured Gigs')]).toEqual([null, null]);
});

test('a chip without results keeps the section, and the response to an older chip is dropped', async () => {
  const scene = newCreator('white-shirt');
  await openTabs(scene);
  await screen.findByText('To Do');
  // Holds back one applications response, which will be the one for the first chip.
  const release = backend.fail(applicationsPath, { held: true, times: 1 });
  await press('To DO');
  // The pending request must have been sent before the next chip is pressed; otherwise the hold
  // could catch the wrong request.
  await waitFor(() => expect(requests('status=pending')).toHaveLength(1));
  await press('Done');
  await screen.findByText('No Completed Gigs');
  // The older response arrives last. Were it accepted, the To Do card would return under the Done
  // chip.
  await act(release);
  // The filtered list is empty while openGigList still has its one entry, which is why the section
  // and its chips remain and All can be pressed.
  expect([toDoCards(), scene.store.getState().creators.openGigList.length]).toEqual([0, 1]);
  await press('All');
  await screen.findByText('To Do');
});

// A body without data counts as a failure of that list alone. Each row gives the path, its message
// and a label that proves the retry has filled the list.
test.each([
  [applicationsPath, 'We could not load your gigs.', 'To Do'],
  [gigsPath, 'We could not load the new gigs.', 'Live'],
])('a broken response of %s says so and can be retried', async (path, message, label) => {
  backend.fail(path, { body: {}, times: 1 });
  await openTabs(newCreator('white-shirt'));
  await screen.findByText(message);
  await press('Try again');
  await screen.findAllByText(label);
  expect(screen.queryByText(message)).toBeNull();
});

test.each(['application', 'gig'])('the %s that a link names opens once', async (kind) => {
  const scene = newCreator('white-shirt', 'carry-on', 'polo-hour');
  const [{ id }] = scene.applications;
  const isNewGig = kind === 'gig';
  // The same id parameter carries either an application's id or a gig's id, and the tabs have to
  // tell which one it is.
  await openTabs(scene, { screen: 'Home', params: { id: isNewGig ? 'linen-edit' : id } });
  await waitFor(() => expect(getRouteName()).toBe('CreatorsGigDetails'));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    gigId: isNewGig ? 'linen-edit' : 'white-shirt',
    isNewGig,
  });
  // A new gig has no application, so the current id must be empty rather than left over from
  // another gig.
  expect(scene.store.getState().creators.currentGigApplicationId).toBe(isNewGig ? '' : id);

  // Asks for a reload while the gig page covers the tabs. Both responses are held before going
  // back, so that the reload's requests are the ones caught.
  act(() => void scene.store.dispatch(setRefetchGigs()));
  const releases = [gigsPath, applicationsPath].map((path) => backend.fail(path, { held: true }));
  act(goBack);
  // The lists arrive one after the other, and neither arrival may follow the link again: the route
  // has to remain Home.
  for (const release of releases) await act(release);
  expect(getRouteName()).toBe('Home');
});

test('a coming-soon gig does not open', async () => {
  await openTabs(newCreator());
  await press(/Coming Soon/);
  expect(getRouteName()).toBe('Home');
});

test('two refetch requests while the tabs are covered reload them once on return', async () => {
  const scene = newCreator();
  await openTabs(scene);
  // The first load must be finished before the tabs are covered, or its request could blur the
  // count at the end.
  await screen.findAllByText('Live');
  act(() => navigate('CreatorsGigFaqs'));
  // The application and the comment are created on the backend without telling the app, so only a
  // reload can bring them to the screen.
  const application = addApplication(backend.world, scene.creator, 'linen-edit');
  backend.world.gigs.staff.comment(application, 'Welcome!');
  act(() => void scene.store.dispatch(setRefetchGigs()));
  act(() => void scene.store.dispatch(setRefetchGigs()));
  act(goBack);
  await screen.findByText('To Do');
  await screen.findByRole('tab', { name: 'Notifications, unread' });
  // Two requests in total: the first load and one reload for both dispatches.
  expect(requests(applicationsPath)).toHaveLength(2);
});

// Each row is a way to leave the tabs and come back. For the background, the return to the active
// state is signalled.
test.each<[string, () => unknown]>([
  ['another tab', () => press('Gigs', 'tab').then(() => press('Home', 'tab'))],
  [
    'another screen',
    () => {
      act(() => navigate('CreatorsGigFaqs'));
      act(goBack);
    },
  ],
  ['the background', () => setAppState('active')],
])("the staff's decision shows on a return from %s", async (_, leaveAndReturn) => {
  const scene = newCreator('white-shirt');
  // Held so that the first notifications response is completed before the staff decides. The
  // unread mark found at the end then has to come from a later request.
  const release = backend.fail(notificationsPath, { held: true });
  await openTabs(scene);
  await screen.findByText('To Do');
  await act(release);
  backend.world.gigs.staff.decide(scene.applications[0], 'rejected');
  await leaveAndReturn();
  await screen.findByText('Rejected');
  await screen.findByRole('tab', { name: 'Notifications, unread' });
});

test('opening another tab does not create Home, and the busy overlay follows the state', async () => {
  const scene = newCreator();
  // Events may already have been recorded by earlier tests, so the count is compared with this
  // starting value instead of zero.
  const homeViews = recordedEvents('cp_view_home').length;
  // Starting on Notifications must not mount Home in the background, which would record a view the
  // creator never had.
  await openTabs(scene, { screen: 'Notifications' });
  await screen.findByText('No Notifications Yet');
  expect(recordedEvents('cp_view_home')).toHaveLength(homeViews);
  act(() => void scene.store.dispatch(setLoading({ value: true, text: 'Working...' })));
  screen.getByText('Working...');
  act(() => void scene.store.dispatch(setLoading({ value: false, text: '' })));
  expect(screen.queryByText('Working...')).toBeNull();
});

describe('notifications', () => {
  /** Twelve notices, then a group of three comments. */
  async function openNotifications() {
    const scene = newCreator('white-shirt');
    const [application] = scene.applications;
    const { feed, staff } = backend.world.gigs;
    // The notices and the group of comments make 12 + 1 = 13 rows. The first page holds 10 of
    // them, which leaves 3 for the second.
    for (let count = 0; count < 12; count++)
      feed.add(application, { kind: 'activity', isAdmin: true, text: `Notice ${count}` });
    for (const text of ['One', 'Two', 'Three']) staff.comment(application, text);
    feed.keepNotifications(scene.creator, 13);
    await openTabs(scene, { screen: 'Notifications' });
    // The group shows one of its three comments and counts the other two.
    await screen.findByText('+ 2 more comments');
    return application;
  }
  // The list is found by its type because the tests need its props: the rows it was given and its
  // end handler.
  const list = () => screen.UNSAFE_getByType(FlatList);
  // Calls the handler directly, since no real layout or scrolling takes place in the test
  // renderer.
  const reachEnd = () => act(() => void list().props.onEndReached());
  const hasRows = (count: number) => waitFor(() => expect(list().props.data).toHaveLength(count));

  test('a press opens the gig at its comments; on return the card is read and the dot is gone', async () => {
    const { id } = await openNotifications();
    await screen.findByRole('tab', { name: 'Notifications, unread' });
    await press(/^Unread, .*2 more comments/);
    // The comparison is exact, so an additional or missing parameter fails. The scrollToBottom
    // flag is what takes the creator to the comments.
    expect(navigationRef.getCurrentRoute()?.params).toEqual({
      gigId: 'white-shirt',
      isNewGig: false,
      gigApplicationId: id,
      scrollToBottom: true,
    });
    await waitFor(() => expect(requests('mark-read')).toHaveLength(1));
    act(goBack);
    await screen.findByRole('tab', { name: 'Notifications' });
    // The lookahead accepts the same card only when its label no longer begins with 'Unread'.
    await screen.findByRole('button', { name: /^(?!Unread).*2 more comments/ });
  });

  test('a page is requested once, and a failed one again on retry only', async () => {
    await openNotifications();
    backend.fail(notificationsPath, { status: 500, times: 1 });
    // Two calls in a row must lead to a single request for page two, which fails. The call after
    // the failure must send nothing either, so scrolling cannot keep repeating a failing request.
    reachEnd();
    reachEnd();
    await screen.findByText('We could not load your notifications.');
    reachEnd();
    await hasRows(10);
    await press('Try again');
    await hasRows(13);
    // One request failed and one came from Try again; the repeated end calls added none.
    expect(requests('page=2')).toHaveLength(2);
  });

  test('a page that arrives after a reload is dropped', async () => {
    await openNotifications();
    // Page two is held once, and the wait below makes sure it has used up this hold before the
    // reload gets its own.
    const release = backend.fail(notificationsPath, { held: true, times: 1 });
    reachEnd();
    await waitFor(() => expect(requests('page=2')).toHaveLength(1));
    await press('Profile', 'tab');
    const reload = backend.fail(notificationsPath, { held: true });
    await press(/^Notifications/, 'tab');
    // The reload is answered first and the old page afterwards. Appending that page would give 13
    // rows, so staying at 10 shows that it was dropped.
    await act(reload);
    await act(release);
    await hasRows(10);
  });
});

test('the application toast hides after three seconds, and leaves no timer behind', () => {
  jest.useFakeTimers();
  const hideToast = jest.fn();
  const show = () => render(<SuccessToast hideToast={hideToast} />, { wrapper: InApp });
  // The first toast is unmounted at once. If its timer had survived, hideToast would be called
  // twice when the second toast's time is up.
  show().unmount();
  show();
  // 2999 ms must not hide the toast, and one more completes the three seconds.
  act(() => void jest.advanceTimersByTime(2999));
  expect(hideToast).not.toHaveBeenCalled();
  act(() => void jest.advanceTimersByTime(1));
  expect(hideToast).toHaveBeenCalledTimes(1);
  // Fake timers would otherwise stay on for whatever runs next in this environment.
  jest.useRealTimers();
});
