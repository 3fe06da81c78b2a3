/** A local file, as returned by pickers and the camera. */
export type LocalFile = { uri: string; name: string; type: string };

/** React Native's network layer reads the file from its URI. */
export const toFormPart = async (file: LocalFile) => file as unknown as Blob;

export const formHeaders = { 'Content-Type': 'multipart/form-data' };
