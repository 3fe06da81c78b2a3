import { getDocumentAsync } from 'expo-document-picker';
import { copyAsync } from 'expo-file-system/legacy';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickFromDocuments, pickFromLibrary } from './pickers';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-file-system/legacy', () => ({ copyAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

const pick = (asset?: object) => {
  const result = { canceled: !asset, assets: asset ? [asset] : null };
  (getDocumentAsync as jest.Mock).mockResolvedValue(result);
  (launchImageLibraryAsync as jest.Mock).mockResolvedValue(result);
};

test('a cancelled picker resolves to undefined', async () => {
  pick();
  expect(await pickFromLibrary('image')).toBeUndefined();
  expect(await pickFromDocuments('video')).toBeUndefined();
});

test('a missing name is generated; only the library guesses a missing type', async () => {
  pick({ uri: 'content://7' });
  const name = expect.stringMatching(/^video_\d+\.mp4$/);
  expect(await pickFromLibrary('video')).toEqual({ uri: 'content://7', name, type: 'video/mp4' });
  const copy = expect.stringMatching(/^file:.*\.mp4$/);
  expect(await pickFromDocuments('video')).toEqual({ uri: copy, name, type: '' });
  // The picker itself would copy on the main thread.
  expect(getDocumentAsync).toHaveBeenCalledWith(expect.objectContaining({ copyToCacheDirectory: false }));
  expect(copyAsync).toHaveBeenCalledWith({ from: 'content://7', to: copy });
});

test('the library rejects a video when an image was requested', async () => {
  pick({ uri: 'blob:7', type: 'video', mimeType: 'video/mp4' });
  await expect(pickFromLibrary('image')).rejects.toThrow('Please select a valid image file');
});
