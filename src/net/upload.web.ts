import type { LocalFile } from './upload';

/** Browsers upload only File objects, so the URI is fetched into one. */
export const toFormPart = async ({ uri, name, type }: LocalFile) =>
  new File([await (await fetch(uri)).blob()], name, { type });

/** The browser sets Content-Type itself, including the multipart boundary. */
export const formHeaders = {};
