/*
 * Tests the support code apart from the chat screen: the case of questions, the chat address, the
 * login script, the clearing of page storage and the access to tickets. Page scripts run through
 * `new Function`, whose parameters take the place of the browser's globals, so their effect on
 * storage can be checked without a web view. The ticket test sends real requests to the test
 * backend.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import { createStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { endSession } from '#/core/session';
import { getLocalStorage } from '#/core/storage';
import { ownOrigins } from '#/core/utils/ownSite';
import { webOrigin } from '#/net/settings';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { chatAddress } from './chatAddress';
import { SiteLoginCleaner } from './components/SiteLoginCleaner';
import { capitalizeFirstWordOfSentences } from './sentenceCase';
import { setSiteLoginOwner, siteLoginScript } from './siteLogin';

const backend = testBackend();

// In the second row no space follows the question mark, so 'yes' does not count as the start of a
// sentence. In the third, '1.' followed by a space does raise the next word.
test.each([
  ["HOW DO I TRACK MY ORDER? IT'S SIMPLE.", "How do I track my order? It's simple."],
  ['Is COD available?yes', 'Is cod available?yes'],
  ['1. where is my order', '1. Where is my order'],
])('%s is shown as %s', (stored, shown) => expect(capitalizeFirstWordOfSentences(stored)).toBe(shown));

test('the address is the given one, or is rebuilt from the page requested before the sign-in', () => {
  // The space in 'a b' checks the encoding of the query, where it has to appear as 'a+b'.
  const page = {
    path: 'rate-your-experience',
    name: 'support-feedback',
    queryParams: { from: 'a b' },
    additionalParams: { fromSupport: true, supportContext: 'FEEDBACK' },
  };
  // With both addresses given, `url` wins over `uri` and the requested page plays no part.
  expect(chatAddress({ url: 'https://a.example', uri: 'https://b.example' }, page)).toBe('https://a.example');
  expect(chatAddress()).toBe(`${webOrigin}/chatbot?isMobile=true`);
  expect(chatAddress({}, page)).toBe(
    `${webOrigin}/rate-your-experience/support-feedback?isMobile=true&from=a+b&fromSupport=true&supportContext=FEEDBACK`,
  );
});

test.each([
  [webOrigin, true],
  ['https://other.example', false],
])('the login script on %s stores the token as data: %s', (origin, isStored) => {
  // The quote and the closing script tag would end a string or a script element if the token were
  // pasted into the code as it is. It has to arrive in the storage unchanged.
  const token = `'); throw "</script>`;
  const stored = new Map();
  const run = new Function(
    'location',
    'localStorage',
    'dispatchEvent',
    'CustomEvent',
    siteLoginScript({ token, userId: '7', mode: 'dark' }),
  );
  // `Object` will do for `CustomEvent`, since the script only constructs one and the event goes to
  // a function that does nothing. On the other origin nothing is stored, so the lookup gives
  // undefined.
  run({ origin }, { setItem: stored.set.bind(stored) }, () => {}, Object);
  expect(stored.get('authToken')).toBe(isStored ? token : undefined);
});

test("a phone clears the login from every own origin at the session's end, and again at the next start", async () => {
  const { store, customer } = signedInStore(backend, '9811200001');
  // The recorded owner is the shopper who is signed in, so the cleaner stays idle until the
  // session ends.
  await setSiteLoginOwner(String(customer.id));
  // The keys end in a slash to match the `baseUrl` of the hidden pages. 'other' is not a login key
  // and has to survive.
  const storages = new Map(
    ownOrigins.map((origin) => [
      `${origin}/`,
      new Map([
        ['authToken', 't'],
        ['user', 't'],
        ['other', 'kept'],
      ]),
    ]),
  );

  /** Runs each hidden page's script against the storage of its origin. */
  async function loadHiddenPages() {
    // The cleaner shows one origin at a time and moves on at each message, so the view is looked
    // up again in each round.
    for (const _ of ownOrigins) {
      const view = await screen.findByTestId('site-login-cleaner', { includeHiddenElements: true });
      const { html, baseUrl } = view.props.source;
      const entries = storages.get(baseUrl);
      const storage = {
        getItem: (key: string) => entries?.get(key) ?? null,
        removeItem: (key: string) => entries?.delete(key),
      };
      const postMessage = (data: string) => fireEvent(view, 'message', { nativeEvent: { data } });
      // Without its tags the page's HTML is plain JavaScript, which runs here against the fake
      // storage and reports back through `postMessage`.
      new Function('localStorage', 'ReactNativeWebView', html.replace(/<\/?script>/g, ''))(storage, {
        postMessage,
      });
    }
    // After the last message the cleaner may still be reading and clearing the owner; waiting for
    // a read of the same item gives that work time to finish.
    await act(() => getLocalStorage('app', 'siteLoginOwner'));
  }

  render(<SiteLoginCleaner />, { wrapper: inApp(store) });
  // Ending the session changes the user id, which no longer equals the recorded owner and so
  // starts the cleaning.
  await act(async () => store.dispatch(endSession('logout')));
  await loadHiddenPages();
  for (const entries of storages.values()) expect([...entries.keys()]).toEqual(['other']);

  // The first pass removed something, so the owner is still recorded. A new mount with a new store
  // acts as the restart: its pass finds all pages clean, and only then is the record emptied.
  screen.unmount();
  render(<SiteLoginCleaner />, { wrapper: inApp(createStore()) });
  await loadHiddenPages();
  expect(await getLocalStorage('app', 'siteLoginOwner')).toBe('');
});

// A request without a login is refused with 401. A shopper who is signed in but does not own the
// ticket gets 404, for reading it as well as for each action on it.
test("a ticket is its owner's alone", async () => {
  const { customer } = backend.world.signIn('9811200002');
  const { id } = backend.world.support.startChat(customer, 'Help');
  const headers = { authorization: `Bearer ${backend.world.signIn('9811200003').token}` };
  const url = `${backend.url}/site/api/tickets/${id}`;
  const refused = (status: number) => ({ response: { status } });
  await expect(axios.get(url)).rejects.toMatchObject(refused(401));
  await expect(axios.get(url, { headers })).rejects.toMatchObject(refused(404));
  // One body holds the fields for all three actions, which keeps the loop free of special cases.
  for (const action of ['messages', 'close', 'rating']) {
    await expect(
      axios.post(`${url}/${action}`, { text: 'Hi', stars: 1, comment: '' }, { headers }),
    ).rejects.toMatchObject(refused(404));
  }
});
