import { useSyncExternalStore } from 'react';
import { type AlertButton } from './showAlert';

/**
 * A browser's own dialogs stop the page and know two buttons at most, so the app draws its own: `AlertHost` shows
 * the first of these until it is answered.
 */
export type RaisedAlert = { id: number; title: string; message?: string; buttons: AlertButton[] };

let raised: RaisedAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: RaisedAlert[]) {
  raised = next;
  for (const listener of listeners) listener();
}

export function showAlert(title: string, message?: string, buttons?: AlertButton[]) {
  lastId += 1;
  change([...raised, { id: lastId, title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] }]);
}

/** Takes the alert away and does what the chosen button says. */
export function answerAlert({ id }: RaisedAlert, button?: AlertButton) {
  change(raised.filter((alert) => alert.id !== id));
  button?.onPress?.();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const useRaisedAlert = (): RaisedAlert | undefined => useSyncExternalStore(subscribe, () => raised[0]);
