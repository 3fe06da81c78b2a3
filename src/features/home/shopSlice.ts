export * from '#/features/shop/shopSlice';
