import { useSyncExternalStore } from 'react';
import type { AlertButton } from './showAlert';

/** Queue of dialogs. The first is shown until it is answered. */
export type RaisedAlert = { id: number; title: string; message?: string; buttons: AlertButton[] };

let raised: RaisedAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: RaisedAlert[]) {
  raised = next;
  for (const listener of listeners) listener();
}

export function raiseAlert(title: string, message?: string, buttons?: AlertButton[]) {
  lastId += 1;
  change([...raised, { id: lastId, title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] }]);
}

/** Dismisses the alert, then calls the button's handler. A second answer is ignored. */
export function answerAlert(id: number, button?: AlertButton) {
  if (!raised.some((alert) => alert.id === id)) return;
  change(raised.filter((alert) => alert.id !== id));
  button?.onPress?.();
}

export const firstAlert = (): RaisedAlert | undefined => raised[0];

export const subscribeToAlerts = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const useRaisedAlert = () => useSyncExternalStore(subscribeToAlerts, firstAlert);
