// What every page shares: the login, requests, messages to the app, and building elements.

const loginKeys = ['authToken', 'user', 'isFromApp', 'shopify_user_id'];
const isInApp = !!window.ReactNativeWebView || window.parent !== window;
const main = document.querySelector('main');
let token = '';

export const query = new URLSearchParams(location.search);
/** The path segment after the page's name, or "". */
export const pathArgument = location.pathname.split('/')[2] ?? '';
export const isSignedIn = () => !!token;

/** Children are nodes or text, never markup, so nothing needs escaping. Falsy children are left out. */
export function el(tag, props = {}, ...children) {
  const element = Object.assign(document.createElement(tag), props);
  element.append(...children.flat().filter(Boolean));
  return element;
}

export const show = (...children) => main.replaceChildren(...children.flat().filter(Boolean));
export const heading = (text) => el('h1', {}, text);
export const note = (text) => el('p', { className: 'quiet' }, text);
export const linkRow = (href, title, text) =>
  el('a', { className: 'row', href }, el('strong', {}, title), el('span', { className: 'quiet' }, text));
export const formatTime = (at) =>
  new Date(at).toLocaleString('en-IN', { dateStyle: 'medium', timeStyle: 'short' });

export function postToApp(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (isInApp) window.parent.postMessage(text, location.origin);
}

/** A GET, or a POST if there is a body. Rejects with a message that the shopper may read. */
export async function api(path, body) {
  const response = await fetch(`/site/api/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
    // A write outlives the page: the app closes it right after ending a chat.
    keepalive: !!body,
    signal: AbortSignal.timeout?.(15_000),
  }).catch(() => undefined);
  const result = await response?.json().catch(() => undefined);
  if (response?.ok && result) return result;
  if (response?.status === 401)
    throw new Error('Your session has expired. Please log in again in the Quelto app.');
  throw new Error(
    (response?.status < 500 && result?.message) ||
      'That did not work. Please check your connection and try again.',
  );
}

/** A form that runs one `submit(values)` at a time and shows its failure. */
export function form(props, submit, ...children) {
  const problem = el('p', { className: 'problem' });
  problem.setAttribute('role', 'alert');
  const element = el('form', props, ...children, problem);
  element.onsubmit = async (event) => {
    event.preventDefault();
    if (element.hasAttribute('aria-busy')) return;
    element.setAttribute('aria-busy', 'true');
    problem.textContent = '';
    try {
      await submit(Object.fromEntries(new FormData(element, event.submitter)), element);
    } catch (error) {
      problem.textContent = error.message;
    }
    element.removeAttribute('aria-busy');
  };
  return element;
}

/**
 * Renders the page once the app has handed in the login. Entries that were in storage before may be another
 * shopper's, so they are removed unread. With `needsLogin`, a guest is asked to log in instead.
 */
export function startPage(render, { needsLogin = false } = {}) {
  for (const key of loginKeys) localStorage.removeItem(key);

  async function run() {
    if (needsLogin && !token)
      return show(
        heading('Please log in'),
        note('Log in from the profile tab of the Quelto app to see this page.'),
      );
    show(note('Loading…'));
    try {
      await render();
    } catch (error) {
      show(note(error.message), el('button', { onclick: run }, 'Try again'));
    }
  }

  // The app can be told not to hand in a login; the page then goes on as a guest's.
  const asGuest = setTimeout(run, isInApp ? 3000 : 0);
  addEventListener(
    'quelto:app',
    ({ detail }) => {
      clearTimeout(asGuest);
      document.documentElement.dataset.mode = detail.mode;
      token = localStorage.getItem('authToken') ?? '';
      run();
    },
    { once: true },
  );
}
