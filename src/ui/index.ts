/**
 * Components shared between features, including feature components that other features render. Exports load
 * lazily, so adding one costs nothing at startup. Screens import from here; components in this folder import
 * each other directly.
 */
export * from './atoms';
export * from './molecules';
export * from './organisms';
