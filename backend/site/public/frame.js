// What every page shares: the login, requests, messages to the app, and building elements.

const loginKeys = ['authToken', 'user', 'isFromApp', 'shopify_user_id', 'fromWebView', 'isPostOrderWebView'];
export const isInApp = !!window.ReactNativeWebView || window.parent !== window;
const main = document.querySelector('main');
// Where the browser has no room for a login, a page has a storage of its own until it is left.
for (const name of ['localStorage', 'sessionStorage']) {
  try {
    window[name].setItem('trial', '.'.repeat(4000));
    window[name].removeItem('trial');
  } catch {
    const items = {};
    const value = {
      getItem: (key) => items[key] ?? null,
      setItem: (key, text) => Object.assign(items, { [key]: String(text) }),
      removeItem: (key) => delete items[key],
    };
    Object.defineProperty(window, name, { value });
  }
}
/** How long an account page relies on an answer, in milliseconds. */
const freshFor = 180_000;
let token = '';
let lastAnswer = 0;

export const tryAgain = 'That did not work. Please check your connection and try again.';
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

export function postToApp(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (isInApp) window.parent.postMessage(text, location.origin);
}

/**
 * A GET, or a POST if there is a body (JSON or a `FormData`). A path that starts with "/" is one of the app's routes.
 * Rejects with a message that the shopper may read.
 */
export async function api(path, body) {
  const isUpload = body instanceof FormData;
  const response = await fetch(path.startsWith('/') ? path : `/site/api/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: {
      ...(!isUpload && { 'content-type': 'application/json' }),
      ...(token && { authorization: `Bearer ${token}` }),
    },
    body: isUpload ? body : body && JSON.stringify(body),
    // After the back button, browsers take stored responses, in which a cancelled order is still placed.
    cache: 'no-store',
    // A write outlives the page: the app closes it right after ending a chat. Browsers allow that up to 64 KB.
    keepalive: !!body && !isUpload,
    signal: AbortSignal.timeout?.(isUpload ? 120_000 : 15_000),
  }).catch(() => undefined);
  const result = await response?.json().catch(() => undefined);
  const isEmptyPage = !body && JSON.stringify(result) === '{}';
  if (response?.ok && result && !isEmptyPage) {
    lastAnswer = Date.now();
    return result;
  }
  if (response?.status === 401)
    throw new Error('Your session has expired. Please log in again in the Quelto app.');
  throw new Error((response?.status < 500 && result?.message) || tryAgain);
}

/** A `TypeError` comes from a response of the wrong shape, and its message means nothing to a shopper. */
const messageOf = (error) => (error instanceof TypeError ? tryAgain : error.message);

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
      problem.textContent = messageOf(error);
    }
    element.removeAttribute('aria-busy');
  };
  return element;
}

/** Android's back key closes an open sheet, else calls `goBack`. The app passes on one press for each request. */
function handleBackKey(goBack) {
  const request = () => postToApp({ action: 'handleBackKey' });
  addEventListener('quelto:app', request);
  addEventListener('quelto:back', () => {
    const sheet = document.querySelector('dialog[open]');
    if (!sheet) return goBack();
    if (sheet.dispatchEvent(new Event('cancel', { cancelable: true }))) sheet.close();
    request();
  });
  request();
}

/** Leads to the page that the link named in "back", else to `parent`, else to the app. */
function headerBar(title, parent) {
  const named = query.get('back');
  const target = named?.startsWith('/account/') ? named : parent;
  const onclick = () => (target ? location.assign(target) : postToApp({ action: 'goBackToApp' }));
  if (target) handleBackKey(onclick);
  const back = (target || isInApp) && el('button', { className: 'chevron', ariaLabel: 'Go back', onclick });
  return el('header', {}, back, el('strong', {}, title));
}

/**
 * Renders an open page again. What it shows stays until the answer, and if there is none. Sheets lie outside `main`, so
 * they keep what was entered.
 */
async function renderInPlace(render) {
  const focused = document.activeElement;
  await render();
  if (focused.isConnected) return;
  const isCopy = (each) =>
    focused.href ? each.href === focused.href : each.textContent === focused.textContent;
  [...main.querySelectorAll(focused.tagName)].find(isCopy)?.focus({ preventScroll: true });
}

/**
 * Renders the page once the app has handed in the login. Entries that were in storage before may be another
 * shopper's, so they are removed unread. With `needsLogin`, a guest is asked to log in instead. The page gets a
 * header with `title` and a way back to `parent`, unless the app shows its own.
 */
export function startPage(
  render,
  { needsLogin = false, title = 'Customer support', parent = '/contact-us' } = {},
) {
  for (const key of loginKeys) localStorage.removeItem(key);

  async function run() {
    if (needsLogin && !token)
      return show(
        heading('Please log in'),
        note('Log in from the profile tab of the Quelto app to see this page.'),
      );
    show(el('p', { className: 'quiet centred' }, 'Loading…'));
    try {
      await render();
    } catch (error) {
      show(
        el(
          'div',
          { className: 'centred' },
          note(messageOf(error)),
          el('button', { onclick: run }, 'Try again'),
        ),
      );
    }
  }

  function begin(mode, needsHeader) {
    document.documentElement.dataset.mode = mode;
    if (needsHeader) main.before(headerBar(title, parent));
    run();
  }

  // The app can be told not to hand in a login; the page then goes on as a guest's.
  const asGuest = setTimeout(
    () => begin(!isInApp && matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light', !isInApp),
    isInApp ? 3000 : 0,
  );
  // The shopper has come back to the page.
  addEventListener('quelto:return', () => {
    const isOld = Date.now() - lastAnswer > freshFor;
    const isBusy = document.querySelector('[aria-busy]');
    if (location.pathname.startsWith('/account/') && token && isOld && !isBusy) {
      renderInPlace(render).catch(() => {});
    }
  });
  addEventListener('quelto:mode', ({ detail }) => {
    document.documentElement.dataset.mode = detail;
  });
  addEventListener(
    'quelto:app',
    ({ detail }) => {
      clearTimeout(asGuest);
      token = localStorage.getItem('authToken') ?? '';
      begin(detail.mode, localStorage.getItem('isPostOrderWebView') === 'true');
    },
    { once: true },
  );
}
