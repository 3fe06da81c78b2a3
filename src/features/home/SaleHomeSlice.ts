export * from '#/features/sale/SaleHomeSlice';
export type * from '#/features/sale/types';
