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

const start = (address = '/') => frame.contentWindow.location.replace(address);
find('#restart').addEventListener('click', () => start());
// A link or quick action in this page's own address is the one that starts the app.
start(`/${location.search}`);

find('#links').addEventListener('submit', (event) => {
  event.preventDefault();
  tell({ link: event.target.link.value.trim() });
});

find('#quick-actions').addEventListener('click', (event) => {
  if (event.target.value) tell({ quickAction: event.target.value });
});
