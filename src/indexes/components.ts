// Every shared component. Importing this file puts them all into the importer's chunk: see browsingComponents.ts.

export { ProfileSuccessToast } from '#/features/account/components/profile/ProfileSuccessToast';
export { AddOns } from '#/features/cart/components/AddOns';
export { CartCard } from '#/features/cart/components/CartCard';
export { CartCoinsCard } from '#/features/cart/components/CartCoinsCard';
export { CartWalletCard } from '#/features/cart/components/CartWalletCard';
export { DetailPriceView } from '#/features/cart/components/DetailPriceView';
export { GiftWrap } from '#/features/cart/components/GiftWrap';
export { CartFooter } from '#/features/checkout/components/CartFooter';
export { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
export { CartCouponCard } from '#/features/coupons/components/CartCouponCard';
export { CouponCard } from '#/features/coupons/components/CouponCard';
export { CouponSuccessToast } from '#/features/coupons/components/CouponSuccessToast';
export { CouponsDetailsModal } from '#/features/coupons/components/CouponsDetailsModal';
export * from './browsingComponents';
