import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';
import { shareAsync } from 'expo-sharing';
import { downloadName } from './downloadName';

export type SavedFile = { name: string; uri: string };

export type ShareOptions = {
  title?: string;
  /** Android's share sheet carries no text beside a file; only browsers show it. */
  message?: string;
  mimeType?: string;
};

/**
 * Moves a temporary file into the app's own folder, which needs no permission. Other apps cannot open that folder,
 * so offer `shareFile` afterwards.
 */
export async function saveFile(temporaryUri: string, name: string): Promise<SavedFile> {
  const target = new File(Paths.document, name);
  await new File(temporaryUri).move(target);
  return { name, uri: target.uri };
}

/**
 * Downloads a URL into the app's cache, which Android empties when the phone is full: videos are large. Rejects on a network
 * error or a status other than 2xx.
 */
export async function saveDownload(url: string, name = downloadName(url)): Promise<SavedFile> {
  const { uri } = await File.downloadFileAsync(url, new File(Paths.cache, name));
  return { name, uri };
}

/**
 * Copies a picked document, which may still lie in the cloud, to where it can be uploaded from. `File.copy` leaves an
 * empty file where another app streams the document.
 */
export async function copyPicked(uri: string, name: string): Promise<string> {
  const copy = new File(Paths.cache, name).uri;
  await copyAsync({ from: uri, to: copy });
  return copy;
}

/** Opens the share sheet. Resolves when it closes, whether or not the file was shared. */
export const shareFile = ({ name, uri }: SavedFile, { title = name, mimeType }: ShareOptions = {}) =>
  shareAsync(uri, { dialogTitle: title, mimeType });

/** Whether the shopper finds a saved file without `shareFile`. */
export const savesToDownloads: boolean = false;
