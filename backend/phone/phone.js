const find = (selector) => document.querySelector(selector);
const frame = find('iframe');

/** Speaks into the app, which listens to its own page alone. */
const tell = (message) => frame.contentWindow.postMessage(message, location.origin);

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
// A link or quick action in this page's own address is the one that starts the app.
start(`/${location.search}`);

find('#links').addEventListener('submit', (event) => {
  event.preventDefault();
  tell({ link: event.target.link.value.trim() });
});

find('#speak').addEventListener('submit', (event) => {
  event.preventDefault();
  tell({ speech: event.target.speech.value.trim() });
});

find('#quick-actions').addEventListener('click', (event) => {
  if (event.target.value) tell({ quickAction: event.target.value });
});

// The shop: GET /phone/api tells { messages, shoppers, each setting by its name }; POST /phone/api/NAME takes { value }.

const settings = [...document.querySelectorAll('[data-setting]')];

const draw = (shop) => {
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
      button.addEventListener('click', () => tell({ sms: text }));
      item.append(button);
    }
    return item;
  });
  find('#messages').replaceChildren(...messages.reverse());
};

let drawn;
const refresh = async () => {
  // Services that are down come back; until then the page stays as it is.
  const text = await fetch('/phone/api').then(
    (answer) => (answer.ok ? answer.text() : drawn),
    () => drawn,
  );
  if (text !== drawn) draw(JSON.parse(text));
  drawn = text;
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
    drawn = undefined;
    refresh();
  });
}
