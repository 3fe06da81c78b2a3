import { getDocumentAsync } from 'expo-document-picker';
import { Image } from 'expo-image';
import { launchImageLibraryAsync } from 'expo-image-picker';
import type { LocalFile } from '#/net/upload';
import { copyPicked } from './files';

export type MediaKind = 'image' | 'video';

const fallbacks = {
  image: { type: 'image/jpeg', extension: 'jpg' },
  video: { type: 'video/mp4', extension: 'mp4' },
};

/** A file name for media that has none, such as a camera photo. */
export const generatedName = (kind: MediaKind) => `${kind}_${Date.now()}.${fallbacks[kind].extension}`;

/** Rejects for a damaged image, which the pickers accept. The small size keeps Android from decoding all of it. */
async function checkImage({ uri, type }: LocalFile) {
  if (!type.startsWith('image/')) return;
  await Image.loadAsync(uri, { maxWidth: 64, maxHeight: 64 }).catch(() => {
    throw new Error('This picture cannot be opened. Please choose another one.');
  });
}

/**
 * Picks one item from the photo library. Resolves to undefined when cancelled; rejects when the picker fails, and
 * when the file is of another kind, which a browser's file dialog allows. On a phone, a `quality` below 1 compresses an
 * image.
 */
export async function pickFromLibrary(kind: MediaKind, quality = 1): Promise<LocalFile | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: [`${kind}s`], quality });
  const asset = assets?.[0];
  if (!asset) return undefined;
  if (asset.type && asset.type !== kind) throw new Error(`Please select a valid ${kind} file`);
  const file = {
    uri: asset.uri,
    name: asset.fileName || generatedName(kind),
    type: asset.mimeType || fallbacks[kind].type,
  };
  await checkImage(file);
  return file;
}

/**
 * Picks one file from the documents. Resolves to undefined when cancelled; rejects when the picker fails. The
 * caller checks `type` (empty when unknown), since the picker's filter can be bypassed.
 */
export async function pickFromDocuments(kind: MediaKind): Promise<LocalFile | undefined> {
  const { assets } = await getDocumentAsync({
    type: `${kind}/*`,
    // A browser would read a whole video into a string.
    base64: false,
    // Android's picker copies on the main thread: a large video, or one from the cloud, would freeze the app.
    copyToCacheDirectory: false,
  });
  const asset = assets?.[0];
  if (!asset) return undefined;
  const uri = await copyPicked(asset.uri, generatedName(kind));
  const file = { uri, name: asset.name || generatedName(kind), type: asset.mimeType ?? '' };
  await checkImage(file);
  return file;
}
