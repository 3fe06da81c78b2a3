// Constants, utilities and core services for screens.

export * from '#/core/analytics/crashLog';
export * from '#/core/navigation';
export * from '#/core/permissions';
export * from '#/core/remoteConfig';
export * from '#/core/storage';
export { ms, mvs, s, themes, typography, vs } from '#/core/theme';
export * from '#/core/utils';
export * from '#/core/vocabulary';
export { fetchSlugsData, generateProductSlug, handleQuickAction, navigationFromCom } from '#/features/links';
export * from '#/features/listing/cutSizes';
export * from '#/features/listing/openListing';
