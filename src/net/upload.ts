/** A file on the phone, as pickers and cameras name it. */
export type LocalFile = { uri: string; name: string; type: string };

/** On the phone the network layer reads the file itself, given where it lies. */
export const toFormPart = async (file: LocalFile) => file as unknown as Blob;

export const formHeaders = { 'Content-Type': 'multipart/form-data' };
