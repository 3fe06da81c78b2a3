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
  if (event.target.value) postToApp({ quickAction: event.target.value });
});

// The shop: GET /phone/api tells { messages, shoppers, each setting by its name }; POST /phone/api/NAME takes { value }.

const settings = [...document.querySelectorAll('[data-setting]')];

const render = (shop) => {
  for (const setting of settings) {
    const value = shop[setting.dataset.setting];
    for (const input of setting.querySelectorAll('input')) {
      if (input.type === 'radio') input.checked = input.value === value;
      else if (input !== document.activeElement) input.value = value;
    }
  }
  find('#shoppers').replaceChildren(
    ...shop.shoppers.flatMap(({ phone, about }) => [
      Object.assign(document.createElement('dt'), { textContent: phone }),
      Object.assign(document.createElement('dd'), { textContent: about }),
    ]),
  );
  const messages = shop.messages.map(({ to, at, text }) => {
    const item = document.createElement('li');
    const heading = document.createElement('small');
    heading.textContent = `${to}, ${new Date(at).toLocaleTimeString()}`;
    item.append(heading, text);
    if (/^\d+$/.test(to) && /^\d{4} /.test(text)) {
      const button = document.createElement('button');
      button.textContent = 'Hand to the app';
      button.addEventListener('click', () => postToApp({ sms: text }));
      item.append(button);
    }
    return item;
  });
  find('#messages').replaceChildren(...messages.reverse());
};

let rendered;
const refresh = async () => {
  // While the services are down, keep showing the last response.
  const text = await fetch('/phone/api').then(
    (response) => (response.ok ? response.text() : rendered),
    () => rendered,
  );
  if (text !== rendered) render(JSON.parse(text));
  rendered = text;
};
refresh();
setInterval(refresh, 1500);

for (const setting of settings) {
  setting.addEventListener('change', async ({ target }) => {
    if (!target.reportValidity()) return;
    await fetch(`/phone/api/${setting.dataset.setting}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ value: target.value }),
    });
    rendered = undefined;
    refresh();
  });
}
