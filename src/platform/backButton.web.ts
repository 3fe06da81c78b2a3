// The browser's back button cannot be cancelled reliably. It is undone instead, and both `popstate` events
// are hidden from the router. Browsers without the Navigation API keep their default behaviour.

const { navigation } = window as { navigation?: Navigation };

const subscribers: (() => void)[] = [];
/** Key of the history entry to return to while a back press is being undone. */
let returnKey: string | undefined;
/** Key of the app's first history entry, once `captureBack` has put a copy on top of it. */
let firstKey: string | undefined;

navigation?.addEventListener('navigate', ({ navigationType, userInitiated, destination }) => {
  const from = navigation.currentEntry;
  // The router's own `history.go` calls are not user-initiated.
  if (!from || navigationType !== 'traverse' || !userInitiated || !destination.sameDocument) return;
  if (destination.index > from.index) return;
  if (subscribers.length) returnKey ??= from.key;
  // Without a subscriber, the copy must not cost a second press to leave the app.
  else if (destination.key === firstKey) addEventListener('popstate', () => history.back(), { once: true });
});

addEventListener('popstate', (event) => {
  if (!navigation || !returnKey) return;
  event.stopImmediatePropagation();
  if (navigation.currentEntry?.key === returnKey) {
    returnKey = undefined;
    // Called only now, because the subscriber may navigate.
    subscribers.at(-1)?.();
  } else {
    navigation.traverseTo(returnKey).committed?.catch(() => {
      returnKey = undefined;
    });
  }
});

/** Gives back presses to `onBack` instead of the screen, until unsubscribed. The newest subscriber gets them. */
export function captureBack(onBack: () => void) {
  const current = navigation?.currentEntry;
  // From the app's first entry, back would unload the page.
  if (current && !navigation.entries()[current.index - 1]?.sameDocument) {
    firstKey = current.key;
    history.pushState(history.state, '');
  }
  subscribers.push(onBack);
  return () => {
    subscribers.splice(subscribers.indexOf(onBack), 1);
  };
}
