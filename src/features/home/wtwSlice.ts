export type * from '#/features/wtw/types';
export * from '#/features/wtw/wtwSlice';
