/*
 * Fetches an image or video from the gallery or from files. Whatever goes wrong is logged or shown
 * here, so callers only need to check for undefined.
 */
import { logFailure } from '#/net';
import { type MediaKind, pickFromDocuments, pickFromLibrary } from '#/platform/pickers';
import { showAlert } from '#/platform/showAlert';

// Both pickers resolve to undefined when cancelled, and after an alert that says what went wrong.

const galleryErrors = {
  image: 'Failed to pick image',
  video: 'Failed to pick video Please try uploading from files',
};

/**
 * `^` binds to the first alternative only, so a bare `mp4` or `png` passes as well as
 * `video/quicktime`.
 */
const acceptedTypes = { image: /^image\/|jpeg|png/i, video: /^video\/|movie|mp4/i };

export async function openGallery(kind: MediaKind) {
  try {
    // Without `await` a rejection would bypass the `catch` below.
    return await pickFromLibrary(kind);
  } catch (error) {
    logFailure('gallery picker', error);
    showAlert('MediaPicker Error', galleryErrors[kind]);
  }
}

export async function openFilePicker(kind: MediaKind) {
  try {
    const file = await pickFromDocuments(kind);
    if (!file) return;
    if (!file.uri) showAlert('No file selected');
    else if (acceptedTypes[kind].test(file.type)) return file;
    else showAlert('Invalid File Type', `Please select a valid ${kind} file`);
  } catch (error) {
    logFailure('file picker', error);
    showAlert('FilePicker Error', 'Error picking file');
  }
}
