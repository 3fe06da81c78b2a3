import { webHosts, webOrigin } from '#/net/settings';

/** The retailer's own web sites. Only their pages may know who the shopper is, and only they may ask for anything. */
export const ownOrigins = [webOrigin, ...webHosts.map((host) => `https://${host}`)];

export const isOwnPage = (url: string) => ownOrigins.some((origin) => url.startsWith(`${origin}/`));
