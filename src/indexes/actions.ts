// The store hooks and the actions of the slices that many screens use. Other slices are imported from their own files.

export * from '#/core/globalSlice';
export { useAppDispatch, useAppSelector } from '#/core/store';
export * from '#/core/theme/themeSlice';
export * from '#/features/account/loginSlice';
export * from '#/features/account/webViewSlice';
export * from '#/features/cart/cartSlice';
export * from '#/features/coupons/couponSlice';
export * from '#/features/delivery/clickPostSlice';
export * from '#/features/home/homeSlice';
export * from '#/features/listing/plpSlice';
export * from '#/features/product/pdpSlice';
export * from '#/features/reels/reelsSlice';
export * from '#/features/search/searchSlice';
export * from '#/features/shop/shopSlice';
export * from '#/features/wishlist/wishListSlice';
