export { CollapsibleGroup, type CollapsibleGroupProps } from './CollapsibleGroup/CollapsibleGroup';
export { ErrorScreen, type ErrorScreenProps } from './ErrorScreen/ErrorScreen';
export { errorScreenTypes } from './ErrorScreen/errorScreens';
export { Feed, type FeedHandle, type FeedProps } from './Feed/Feed';
export { HeroCarousel, type HeroCarouselProps } from './HeroCarousel/HeroCarousel';
export { ProductList, type ProductListProps } from './ProductList/ProductList';
export { QuantityModal, type QuantityModalProps } from './QuantityModal/QuantityModal';
export { Timer } from './Timer/Timer';
