import { Alert, AppState } from 'react-native';
import { answerAlert, firstAlert, type RaisedAlert, subscribeToAlerts } from './alertQueue';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

/** The dialog that Android was last given. */
let shown: RaisedAlert | undefined;

/**
 * Gives Android one dialog at a time, and only while the app is in front: it closes an open dialog when the next is
 * raised, and never shows one that is raised behind another app or a permission dialog.
 */
function showFirst() {
  if (AppState.currentState === 'background') return;
  shown = firstAlert();
  if (!shown) return;
  const { id, title, message, buttons } = shown;
  const answers = buttons.map((button) => ({ ...button, onPress: () => answerAlert(id, button) }));
  Alert.alert(title, message, answers);
}

subscribeToAlerts(() => {
  if (firstAlert() !== shown) showFirst();
});
// Also for an open dialog, since nothing tells whether Android has shown it. It replaces itself.
AppState.addEventListener('change', (state) => {
  if (state === 'active') showFirst();
});

/** Shows a native dialog after all earlier ones are answered; without buttons it gets a default one that closes it. */
export { raiseAlert as showAlert } from './alertQueue';
