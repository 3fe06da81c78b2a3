const find = (selector) => document.querySelector(selector);
const frame = find('iframe');

/** Posts a message to the app's iframe; the app accepts messages only from its parent page. */
const postToApp = (message) => frame.contentWindow.postMessage(message, location.origin);

// The phone

const fillHeight = () =>
  document.documentElement.style.setProperty('--scale', Math.min(1, (window.innerHeight - 48) / 912));
window.addEventListener('resize', fillHeight);
fillHeight();

const setColourScheme = (scheme) => {
  frame.dataset.colourScheme = scheme;
  find(`#colour-scheme [value="${scheme}"]`).checked = true;
};
setColourScheme(matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light');
find('#colour-scheme').addEventListener('change', (event) => setColourScheme(event.target.value));

find('#position').addEventListener('change', (event) => {
  frame.dataset.position = event.target.value;
});

const start = (address = '/') => frame.contentWindow.location.replace(address);
find('#restart').addEventListener('click', () => start());
// Forward this page's query, so that a link or quick action in it launches the app.
start(`/${location.search}`);

find('#links').addEventListener('submit', (event) => {
  event.preventDefault();
  postToApp({ link: event.target.link.value.trim() });
});

find('#speak').addEventListener('submit', (event) => {
  event.preventDefault();
  postToApp({ speech: event.target.speech.value.trim() });
});

find('#quick-actions').addEventListener('click', (event) => {
  // A browser that translates the page puts elements of its own into the button.
  const button = event.target.closest('button');
  if (button) postToApp({ quickAction: button.value });
});

// The shop: GET /phone/api returns { messages, shoppers, desks, each setting by its name }; POST /phone/api/NAME takes { value }.

const settings = [...document.querySelectorAll('[data-setting]')];

const element = (tag, properties, ...children) => {
  const created = Object.assign(document.createElement(tag), properties);
  created.append(...children);
  return created;
};

/** Resolves to the message of a refusal, or to undefined. */
const post = async (name, body) => {
  const response = await fetch(`/phone/api/${name}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  }).catch(() => undefined);
  rendered = undefined;
  refresh();
  if (!response) return 'The services cannot be reached.';
  if (!response.ok) return (await response.json()).message;
};

/** When a desk's button was last pressed. Its row then often makes room for another one, under the second click of a double click. */
let pressedAt = -Infinity;
const doubleClickTime = 500;

const renderRow = (desk, { id, heading, detail, moves }) => {
  const error = element('small', { role: 'alert' });
  const forms = moves.map(({ label, asks }) => {
    const field = element('input', { className: 'text', placeholder: asks, ariaLabel: asks, required: true });
    const onsubmit = async (event) => {
      event.preventDefault();
      if (event.timeStamp - pressedAt < doubleClickTime) return;
      pressedAt = event.timeStamp;
      error.textContent = (await post('move', { desk, row: id, move: label, text: field.value })) ?? '';
    };
    return element(
      'form',
      { onsubmit, className: asks ? 'row' : '' },
      asks ? field : '',
      element('button', {}, label),
    );
  });
  return element(
    'li',
    {},
    heading,
    element('small', {}, detail),
    element('div', { className: 'row' }, ...forms),
    error,
  );
};

/** Each desk's list and its rows by content. An unchanged row is kept, with what was typed into it. */
const desks = new Map();

const renderDesk = ({ title, rows }) => {
  if (!desks.has(title)) {
    desks.set(title, { list: element('ol'), items: new Map() });
    const summary = element('summary', {}, element('h2', {}, title));
    find('#desks').append(element('details', {}, summary, desks.get(title).list));
  }
  const desk = desks.get(title);
  const keys = rows.map((row) => JSON.stringify(row));
  if (keys.join() === [...desk.items.keys()].join()) return;
  desk.items = new Map(keys.map((key, index) => [key, desk.items.get(key) ?? renderRow(title, rows[index])]));
  desk.list.replaceChildren(...desk.items.values());
};

const render = (shop) => {
  shop.desks.forEach(renderDesk);
  for (const setting of settings) {
    const value = shop[setting.dataset.setting];
    for (const input of setting.querySelectorAll('input')) {
      if (input.type === 'radio') input.checked = input.value === value;
      else if (input !== document.activeElement) input.value = value;
    }
  }
  find('#shoppers').replaceChildren(
    ...shop.shoppers.flatMap(({ phone, about }) => [element('dt', {}, phone), element('dd', {}, about)]),
  );
  const messages = shop.messages.map(({ to, at, text }) => {
    const item = element('li', {}, element('small', {}, `${to}, ${new Date(at).toLocaleTimeString()}`), text);
    if (/^\d+$/.test(to) && /^\d{4} /.test(text)) {
      item.append(element('button', { onclick: () => postToApp({ sms: text }) }, 'Hand to the app'));
    }
    return item;
  });
  find('#messages').replaceChildren(...messages.reverse());
};

/** The API is closed at a name that a stranger may own. Its message says where the codes are. */
const showRefusal = ({ message }) => {
  clearInterval(polling);
  find('#messages').replaceChildren(element('li', {}, message));
  for (const part of [find('#shoppers'), ...settings]) part.closest('details').hidden = true;
};

let rendered;
const refresh = async () => {
  const response = await fetch('/phone/api').catch(() => undefined);
  if (response?.status === 403) return showRefusal(await response.json());
  // While the services are down, keep showing the last response.
  const text = response?.ok ? await response.text() : rendered;
  if (text !== rendered) render(JSON.parse(text));
  rendered = text;
};
refresh();
const polling = setInterval(refresh, 1500);

for (const setting of settings) {
  setting.addEventListener('change', ({ target }) => {
    if (target.reportValidity()) post(setting.dataset.setting, { value: target.value });
  });
}
