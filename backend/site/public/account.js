// What the order, bill and refund pages share.

import { el, note } from './frame.js';

export const text = (className, ...children) => el('span', { className }, ...children);

/** A link's URL, for a page whose header is to lead back here. */
export const withWayBack = (path, values = {}) =>
  `${path}?${new URLSearchParams({ ...values, back: location.pathname })}`;

export const invoiceUrl = (number) => withWayBack('/invoice/web-view', { bill_no: number, display: true });
export const lineUrl = ({ orderId, id }) => `/account/orders/${orderId}/${id}`;

const sections = [
  ['/account/orders', 'Online'],
  ['/account/store-orders', 'In store'],
  ['/account/refunds', 'Refunds'],
];

export const tabs = () =>
  el(
    'nav',
    { className: 'tabs' },
    sections.map(([href, name]) =>
      el('a', { href, ariaCurrent: location.pathname === href ? 'page' : null }, name),
    ),
  );

export const empty = (title, hint) => el('div', { className: 'centred' }, el('h1', {}, title), note(hint));

export const picture = (image, alt = '') =>
  el(
    'span',
    { className: 'picture' },
    image && el('img', { loading: 'lazy', alt, src: `${image}?width=360` }),
  );

export const pictures = (items) =>
  el(
    'span',
    { className: 'pictures' },
    items.map(({ image, title }) => picture(image, title)),
  );

export const variantOf = ({ color, size, quantity }) =>
  [color, size, quantity > 1 && `Qty ${quantity}`].filter(Boolean).join(' | ');

export const lineSummary = (line) =>
  text(
    'lines',
    text(`status ${line.tone}`, line.status),
    text('small quiet', line.detail),
    text('name', line.title),
    text('small quiet', variantOf(line)),
    el('strong', {}, line.cost),
  );

/** An order line that opens its page. */
export const lineCard = (line) =>
  el('a', { className: 'item opens', href: lineUrl(line) }, picture(line.image), lineSummary(line));

export const cardHead = (title, aside) => text('spread', el('strong', {}, title), text('small quiet', aside));

export const amountRow = (label, value, className = '') =>
  el('p', { className: `spread ${className}` }, text('', label), text('', value));

const positionKey = `scroll ${location.pathname}`;
const storePosition = ({ target }) =>
  target.closest('main a') && sessionStorage.setItem(positionKey, scrollY);

/** Each page is a new document that renders late, so the browser cannot restore a list's position itself. */
export function keepScrollPosition() {
  const position = sessionStorage.getItem(positionKey);
  // A page that renders again in place has none, and stays where it is.
  if (position) scrollTo(0, Number(position));
  sessionStorage.removeItem(positionKey);
  addEventListener('click', storePosition);
}

/** Opens a bottom sheet with `content(close, dismiss)`. `dismiss` does nothing while a form in it is being sent. */
export function openSheet(title, content) {
  const sheet = el('dialog', { ariaLabel: title, onclose: () => sheet.remove() });
  const isBusy = () => !!sheet.querySelector('[aria-busy]');
  const dismiss = () => isBusy() || sheet.close();
  const closeButton = el('button', { className: 'cross', ariaLabel: 'Close', onclick: dismiss }, '×');
  sheet.append(
    el(
      'div',
      {},
      text('spread', el('h1', {}, title), closeButton),
      content(() => sheet.close(), dismiss),
    ),
  );
  // The second tap of a double tap on the opening button would land on the backdrop.
  sheet.onclick = ({ target, detail }) => void (target === sheet && detail < 2 && dismiss());
  sheet.oncancel = (event) => void (isBusy() && event.preventDefault());
  document.body.append(sheet);
  sheet.showModal();
}

/** A radio button with its label. */
export const choice = (name, value, label, props = {}) =>
  el(
    'label',
    { className: 'choice' },
    el('input', { type: 'radio', name, value, ...props }),
    text('', label),
  );
