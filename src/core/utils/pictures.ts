import { pictureHostMark } from '#/net/settings';

/** Asks the shop's picture host for a picture of this quality, in percent; other addresses stay as they are. */
export const withQuality = (url: string, quality: number) =>
  url.includes(pictureHostMark) ? `${url}${url.includes('?') ? '&' : '?'}quality=${quality}` : url;
