/*
 * These tests drive the landing page and the registration wizard through the rendered app, against
 * a test backend whose world they change directly. openLanding signs a customer in and prepares a
 * registration or decision, and openWizard builds on it by filling the form in the store and
 * pressing through the steps. The tests then compare what is on the screen with the store, the
 * route and the requests that the backend recorded. The backend object and the phone counter are
 * shared by all scenes.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openApp, press, type } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { getRouteName, navigate, navigationRef } from '#/core/navigation';
import { setAppState } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import type { Creator } from '../../../backend/world/creators';
import { updateFormData } from './creatorRegistrationSlice';
import type { CreatorForm } from './types';

// Jest hoists this call above the imports, so the factory can't use imported bindings and has to
// require what it needs itself.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CreatorsLandingPage: () => require('./screens/CreatorsLandingPage').CreatorsLandingPage,
    CreatorRegistration: () => require('./screens/CreatorRegistration').CreatorRegistration,
  }),
);

const backend = testBackend();
/**
 * Matches by prefix, so a request with anything after this path counts as well.
 */
const posts = () => backend.asked.filter((request) => request.startsWith('POST /admin/creators'));

/**
 * Passes the checks of all three steps as it stands, so openWizard can press Next without typing.
 * The Instagram field holds the bare handle, as the form does.
 */
const filled = {
  name: 'Asha Rao',
  email: 'asha@mail.example',
  phone: '9820012345',
  instagramUrl: 'asha.wears',
  instagramFollowers: '1-5k',
  age: '21-26',
  gender: 'female',
  pincode: '560038',
  contentType: 'Fashion',
  bestContentLink: 'instagram.com/reel/a1',
  highestContentViewCount: '<1k',
  contentPerWeek: '2',
};

/**
 * The cast holds only for a customer who has a registration: without one, of() gives undefined.
 * Call register first.
 */
const decide = (customer: { id: number }, verdict: 'approved' | 'rejected') =>
  backend.world.creators.decide(backend.world.creators.of(customer) as Creator, verdict);

/**
 * Goes up by one per scene (9814000000, 9814000001 and so on), so no two scenes sign in with the
 * same number.
 */
let phone = 9_814_000_000;
/**
 * The registration and its decision exist before the app opens, so the page's first check already
 * finds them. Without a status the customer has no registration at all.
 */
async function openLanding(status?: 'pending' | 'approved' | 'rejected', id?: string) {
  const scene = signedInStore(backend, String(phone++));
  if (status) backend.world.creators.register(scene.customer, filled);
  if (status && status !== 'pending') decide(scene.customer, status);
  await openApp(scene.store);
  act(() => navigate('CreatorsLandingPage', { id }));
  // A function rather than a value: it reads the store at each call, so a test sees the form as it
  // is after its latest step.
  return { ...scene, form: () => scene.store.getState().creatorRegistration.formData };
}

/**
 * The form goes into the store before the wizard is opened. Fields overridden in it must not
 * belong to a step that has to be passed on the way.
 */
async function openWizard(step: number, form: Partial<CreatorForm> = filled) {
  const scene = await openLanding();
  act(() => void scene.store.dispatch(updateFormData(form)));
  await press('JOIN QUELTO SQUAD');
  await screen.findByText('Personal details');
  // The wizard opens at step one, so step 3 takes two presses and step 1 none.
  for (let passed = 1; passed < step; passed += 1) await press('Next');
  return scene;
}

describe('the landing page', () => {
  test('shows a rejection', async () => {
    await openLanding('rejected');
    await screen.findByText("We couldn't move forward this time");
  });

  test('leads an applicant to the waitlist, and back once there is a decision', async () => {
    const { customer } = await openLanding('pending');
    await press('JOIN QUELTO SQUAD');
    await screen.findByText(/on the waitlist/);
    act(() => navigationRef.goBack());
    // The three checks are the landing page's on mount, the wizard's on mount, and the landing
    // page's on return. The last must have gone out before the decision below, or it could be the
    // one to find it.
    await waitFor(() =>
      expect(backend.asked.filter((each) => each === 'GET /admin/creators')).toHaveLength(3),
    );

    // The landing page still holds the undecided status, so the button opens the wizard again. The
    // wizard's own check then finds the rejection and goes back.
    decide(customer, 'rejected');
    await press('JOIN QUELTO SQUAD');
    await screen.findByText("We couldn't move forward this time");
    expect(getRouteName()).toBe('CreatorsLandingPage');
  });

  test('shows the decision on a registration that was made after it opened', async () => {
    const { customer } = await openWizard(3);
    await press('Submit');
    await screen.findByText(/on the waitlist/);
    // Decided while the waitlist is showing, so it is the check on returning to the landing page
    // that brings the approval.
    decide(customer, 'approved');
    act(() => navigationRef.goBack());
    await screen.findByText(/You have been accepted/);
  });

  test('shows the decision that answers a form, also while the check fails', async () => {
    // With the status check failing throughout, the response to the form is the only source of the
    // decision. The wizard opens all the same, because a failed check also ends the loading state.
    backend.fail('GET /admin/creators', 500);
    const { customer } = await openWizard(3);
    // Registered behind the wizard's back, after its check, so that the post meets an application
    // that is already rejected.
    backend.world.creators.register(customer, filled);
    decide(customer, 'rejected');
    await press('Submit');
    await screen.findByText("We couldn't move forward this time");
    expect(getRouteName()).toBe('CreatorsLandingPage');
  });

  test("gives way to the tabs, with the link's id, for a creator with gigs", async () => {
    // Given a body, fail() serves a canned answer instead of an error: one application with a gig,
    // enough to make the gig list non-empty.
    backend.fail('/v1/creator/applications', {
      body: { data: [{ id: 'a1', status: 'pending', gig: { id: 'g1' } }] },
    });
    await openLanding('approved', 'a1');
    await waitFor(() => expect(getRouteName()).toBe('CreatorsBottomTab'));
    const routes = navigationRef.getRootState()?.routes ?? [];
    // The landing page is popped before the tabs open, so going back from them can't end on it.
    expect(routes.map(({ name }) => name)).not.toContain('CreatorsLandingPage');
    expect(routes.at(-1)?.params).toEqual({ screen: 'Home', params: { id: 'a1' } });
  });

  // The first failure leaves the status empty, so the marketing page offers the retry; the second
  // comes after the approval is known. Both end on the acceptance page, since this customer has no
  // gigs.
  test.each([
    ['GET /admin/creators', "We couldn't check your application."],
    ['/v1/creator/applications', 'We could not load your gigs.'],
  ])('offers a retry when %s fails', async (path, message) => {
    backend.fail(path, 500);
    await openLanding('approved');
    await screen.findByText(message);
    backend.heal();
    await press('Try again');
    await screen.findByText(/You have been accepted/);
  });
});

describe('the wizard', () => {
  test('posts once for a double tap, and reports an empty response as a failure', async () => {
    const { customer, form } = await openWizard(3);
    // Held, the response waits for release(), so the second tap falls while the first post is
    // still under way. Limited to one time, it leaves the later submit to the normal backend.
    const release = backend.fail('POST /admin/creators', { body: {}, held: true, times: 1 });
    const submit = await screen.findByRole('button', { name: 'Submit' });
    fireEvent.press(submit);
    fireEvent.press(submit);
    await act(release);
    await screen.findByText(/^Something went wrong/);
    expect(posts()).toHaveLength(1);

    await press('Submit');
    await screen.findByText(/on the waitlist/);
    expect(backend.world.creators.of(customer)?.application.name).toBe('Asha Rao');
    // A successful post also clears the form in the store.
    expect(form().name).toBe('');
  });

  test('saves a form that is left unsubmitted as a draft, even a complete one', async () => {
    const { customer } = await openWizard(1);
    // Going to the background saves the first draft. The name is then changed, so that the draft
    // saved by Close can be told from this one.
    setAppState('background');
    await waitFor(() => expect(backend.world.creators.draftOf(customer)?.name).toBe('Asha Rao'));

    type('Name', 'Asha R');
    await press('Close');
    await waitFor(() => expect(backend.world.creators.draftOf(customer)?.name).toBe('Asha R'));
    expect(backend.world.creators.of(customer)).toBeUndefined();
  });

  test('ignores the area of a pincode that was typed over, and flags an unknown one', async () => {
    const { store, form } = await openWizard(2, { ...filled, pincode: '' });
    // Only the first lookup is held, so the answer for 400050 arrives after the one for 560038.
    const release = backend.fail('/users/area-info', { held: true, times: 1 });
    type('Pincode', '400050');
    await waitFor(() => expect(backend.asked.join()).toContain('postalcode=400050'));
    type('Pincode', '560038');
    await waitFor(() => expect(form().city).toBe('Bengaluru'));
    await act(release);
    // Both answers are kept by pincode, but the late one must not touch the city and state of the
    // pincode now in the form.
    expect(Object.keys(store.getState().creatorRegistration.zipData)).toHaveLength(2);
    expect(form()).toMatchObject({ pincode: '560038', city: 'Bengaluru', state: 'Karnataka' });

    // Characters other than digits are dropped, so this becomes 000000, and the city of the
    // previous pincode is cleared with it.
    type('Pincode', '00-0000');
    await screen.findByText('Please enter a valid pincode');
    expect(form()).toMatchObject({ pincode: '000000', city: '' });
  });

  test('keeps the content types and their explanation when step three opens again', async () => {
    const { form } = await openWizard(3);
    await press('Other');
    // The comma would split the entry in two, so it is stored as a semicolon: "Other:Travel;
    // food". Leaving the step and coming back makes the wizard read that text again.
    type('Explain your content', 'Travel, food');
    await press('Back');
    await press('Next');
    await press('Art');
    expect(form().contentType).toBe('Fashion,Other:Travel; food,Art');
    // Pressing a chosen type removes it, and for Other the explanation goes too.
    await press('Other');
    expect(form().contentType).toBe('Fashion,Art');
  });
});
