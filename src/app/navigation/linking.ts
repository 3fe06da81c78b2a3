import { linkPrefixes } from '#/net/settings';

/** Links that begin like this open the app. Where they lead is decided by the link handler, not by the container. */
export const linking = { prefixes: linkPrefixes, getStateFromPath: () => undefined };
