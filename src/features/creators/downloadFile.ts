import { logFailure } from '#/net';
import { saveDownload, savesToDownloads, shareFile } from '#/platform/files';
import { openAddress } from '#/platform/openAddress';
import { showAlert } from '#/platform/showAlert';

/** Saves a file where the creator can find it. Never rejects: a failure shows an alert that opens the URL instead. */
export async function downloadFile(url: string) {
  try {
    const file = await saveDownload(url);
    if (!savesToDownloads) await shareFile(file);
  } catch (error) {
    logFailure('download', error);
    showAlert('Error', 'Failed to download file', [{ text: 'OK', onPress: () => openAddress(url) }]);
  }
}
