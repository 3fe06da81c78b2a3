import type { LocalFile } from './upload';

/** A browser sends real files only, so the address is read into one. */
export const toFormPart = async ({ uri, name, type }: LocalFile) =>
  new File([await (await fetch(uri)).blob()], name, { type });

/** The browser writes the header itself, with the boundary between the parts. */
export const formHeaders = {};
