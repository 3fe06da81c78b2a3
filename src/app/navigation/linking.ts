import { linkPrefixes } from '#/net/settings';

/** URL prefixes that open the app. The link handler does the routing, not the navigation container. */
export const linking = { prefixes: linkPrefixes, getStateFromPath: () => undefined };
