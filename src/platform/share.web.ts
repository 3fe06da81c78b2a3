import { setStringAsync } from 'expo-clipboard';
import { showAlert } from './showAlert';

/** Resolves to whether the text was shared. Falls back to the clipboard in browsers without the Web Share API. */
export async function shareText(text: string): Promise<boolean> {
  if (!navigator.share) {
    await setStringAsync(text);
    showAlert('Copied', 'Paste it wherever you want to share it.');
    return true;
  }
  try {
    await navigator.share({ text });
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return false;
    throw error;
  }
}
