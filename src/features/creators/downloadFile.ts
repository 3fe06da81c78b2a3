import { logFailure } from '#/net';
import { saveDownload, savesToDownloads, shareFile } from '#/platform/files';
import { openAddress } from '#/platform/openAddress';
import { showAlert } from '#/platform/showAlert';

/** Saves a file where the creator can find it. Rejects on failure. */
export async function saveForCreator(url: string) {
  const file = await saveDownload(url);
  if (!savesToDownloads) await shareFile(file);
}

/** Never rejects: a failure shows an alert that opens the URL instead. */
export async function downloadFile(url: string) {
  try {
    await saveForCreator(url);
  } catch (error) {
    logFailure('download', error);
    showAlert('Error', 'Failed to download file', [{ text: 'OK', onPress: () => openAddress(url) }]);
  }
}
