// The entries of the browser's history are numbered. What each of them shows is kept in memory, by the router.

const { navigation } = window as { navigation?: Navigation };

/** Number of the current entry. The one below the app's first, if `captureBack` has added it, has -1. */
const current = (): number => history.state?.step ?? 0;
// The `popstate` handler relies on the first entry's number, too.
if (!navigation) history.replaceState({ step: current() }, '');
/** Number of the entry that belongs to what the app shows. */
let wanted = 0;
/** Set while the browser is on its way to an entry that the app has asked for. */
let target: number | undefined;
let timer: ReturnType<typeof setTimeout>;

const subscribers: (() => void)[] = [];
let hasEntryBelow = false;

type MoveListener = (step: number) => boolean;
let moveListener: MoveListener = () => false;

function travel(delta: number) {
  target = current() + delta;
  const from = navigation?.currentEntry;
  if (!navigation || !from) {
    history.go(delta);
    return travelOn();
  }
  // Unlike `history.go`, this ignores the entries of embedded pages. Browsers drop the oldest of many entries.
  const index = Math.max(0, from.index + delta);
  navigation.traverseTo(navigation.entries()[index].key).finished?.catch(() => {
    target = undefined;
  });
}

/**
 * Travels again if `history.go` has not led to the target: it also steps through the entries of embedded pages, without
 * a `popstate`, and a second back press can come between. The wait is made of short turns, because a busy page delays
 * the event, too, and WebKit holds it back until the page has loaded.
 */
function travelOn(attempts = 20, turns = 6) {
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (turns > 1 || document.readyState !== 'complete') return travelOn(attempts, turns - 1);
    if (!attempts) return arrive();
    history.go((target ?? 0) - current());
    travelOn(attempts - 1);
  }, 50);
}

function arrive() {
  clearTimeout(timer);
  history.replaceState({ step: target }, '');
  target = undefined;
  goToEntry(wanted);
}

/** Adds entries, or goes back, until the current one has this number. */
export function goToEntry(step: number) {
  wanted = step;
  if (target !== undefined) return;
  while (current() < wanted) history.pushState({ step: current() + 1 }, '');
  if (current() > wanted) travel(wanted - current());
}

/** Subscribes to the back and forward buttons. The listener returns whether the app now shows the entry's page. */
export function onBrowserMove(listener: MoveListener) {
  moveListener = listener;
}

addEventListener('popstate', ({ state }) => {
  // After a move past an embedded page's entries, WebKit's `history.state` is still the former entry's.
  if (state && state.step !== current()) history.replaceState(state, '');
  if (target !== undefined) return navigation || current() === target ? arrive() : travelOn();
  const step = current();
  if (step === wanted) return;
  const close = step < wanted && subscribers.at(-1);
  // A back press cannot be cancelled, so it is undone.
  if (close) {
    travel(wanted - step);
    close();
  } else if (step < 0) history.back();
  else if (moveListener(step)) wanted = step;
  else travel(wanted - step);
});

/** Gives back presses to `onBack` instead of the screen, until unsubscribed. The newest subscriber gets them. */
export function captureBack(onBack: () => void) {
  // From the app's first entry, back would unload the page.
  if (!hasEntryBelow && wanted === 0 && current() === 0) {
    hasEntryBelow = true;
    history.replaceState({ step: -1 }, '');
  }
  // Whoever has left the shop and comes back by the forward button is on the entry below, too.
  goToEntry(wanted);
  subscribers.push(onBack);
  return () => {
    subscribers.splice(subscribers.indexOf(onBack), 1);
  };
}
