export { CategoryNav } from '#/features/home/components/CategoryNav';
export { DeliveryPromise } from '#/features/home/components/DeliveryPromise';
export { HorizontalBanner } from '#/features/home/components/HorizontalBanner';
export { NewAndPopular, NewAndPopularChips } from '#/features/home/components/NewAndPopular';
export { PreSaleBanner } from '#/features/home/components/PreSaleBanner';
export { QuantityModal, type QuantityModalProps } from './QuantityModal/QuantityModal';
export { Timer } from './Timer/Timer';
