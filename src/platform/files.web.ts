import { downloadName } from './downloadName';
import type { SavedFile, ShareOptions } from './files';

/** Hands an object URL to the browser's downloads. The URL is not revoked, because `shareFile` may read it later. */
export async function saveFile(uri: string, name: string): Promise<SavedFile> {
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();
  return { name, uri };
}

/** Fetches first: a download link would save an error page as the file, and is ignored across origins. */
export async function saveDownload(url: string, name = downloadName(url)) {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);
  return saveFile(URL.createObjectURL(await response.blob()), name);
}

/** A browser's picker hands out a file that can be read as it is. */
export const copyPicked = async (uri: string, _name: string) => uri;

/** Falls back to a download in browsers that cannot share files. */
export async function shareFile(
  { name, uri }: SavedFile,
  { title = name, message, mimeType }: ShareOptions = {},
) {
  const blob = await (await fetch(uri)).blob();
  const data = { title, text: message, files: [new File([blob], name, { type: mimeType ?? blob.type })] };
  if (!navigator.canShare?.(data)) return void (await saveFile(uri, name));
  try {
    await navigator.share(data);
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}

export const savesToDownloads = true;
