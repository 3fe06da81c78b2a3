/**
 * What screens need of the core, in one place. The core's own modules import each other directly, never from here.
 */
export * from './analytics/crashLog';
export {
  decodeJWT,
  fetchSlugsData,
  generateProductSlug,
  handleQuickAction,
  navigationFromCom,
} from './links';
export * from './navigation';
export * from './permissions';
export * from './remoteConfig';
export * from './storage';
export { ms, mvs, s, themes, typography, vs } from './theme';
export * from './utils';
export * from './vocabulary';
