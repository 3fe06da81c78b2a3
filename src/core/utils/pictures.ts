import { pictureHostMark } from '#/net/settings';

/** Adds a quality parameter (percent) to URLs of the shop's image host; other URLs are unchanged. */
export const withQuality = (url: string, quality: number) =>
  url.includes(pictureHostMark) ? `${url}${url.includes('?') ? '&' : '?'}quality=${quality}` : url;
