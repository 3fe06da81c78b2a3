import { File, Paths } from 'expo-file-system';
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

/** Downloads a URL and saves it as `saveFile` does. Rejects on a network error or a status other than 2xx. */
export async function saveDownload(url: string, name = downloadName(url)): Promise<SavedFile> {
  const { uri } = await File.downloadFileAsync(url, new File(Paths.document, name));
  return { name, uri };
}

/** Opens the share sheet. Resolves when it closes, whether or not the file was shared. */
export const shareFile = ({ name, uri }: SavedFile, { title = name, mimeType }: ShareOptions = {}) =>
  shareAsync(uri, { dialogTitle: title, mimeType });

/** Whether the shopper finds a saved file without `shareFile`. */
export const savesToDownloads: boolean = false;
