export { AppUpdate } from '#/app/overlays/AppUpdate';
export { ErrorFallback } from '#/app/overlays/ErrorFallback';
export { SaleNotifyToast } from '#/app/overlays/SaleNotifyToast';
export { AreaSelection } from '#/features/address/components/AreaSelection';
export { AreaSelectionModal } from '#/features/address/components/AreaSelectionModal';
export {
  DeliveryChecker,
  type DeliveryCheckerProps,
} from '#/features/delivery/components/DeliveryChecker';
export { DeliveryCheckerModal } from '#/features/delivery/components/DeliveryCheckerModal';
export { CategoryNav } from '#/features/home/components/CategoryNav';
export { DeliveryPromise } from '#/features/home/components/DeliveryPromise';
export { HorizontalBanner } from '#/features/home/components/HorizontalBanner';
export { NewAndPopular, NewAndPopularChips } from '#/features/home/components/NewAndPopular';
export { PreSaleBanner } from '#/features/home/components/PreSaleBanner';
export { ListingPage } from '#/features/listing/components/ListingPage/ListingPage';
export { PLPBanner } from '#/features/listing/components/PLPBanner/PLPBanner';
export { PLPFilterModal } from '#/features/listing/components/PLPFilterModal/PLPFilterModal';
export { PLPChips } from '#/features/listing/components/PLPHeader/PLPChips';
export { PLPHeader } from '#/features/listing/components/PLPHeader/PLPHeader';
export { PLPSaleBanner } from '#/features/listing/components/PLPSale/PLPSaleBanner';
export { PLPSaleStrip } from '#/features/listing/components/PLPSale/PLPSaleStrip';
export { PLP } from '#/features/listing/screens/PLP';
export { ProductDetails } from '#/features/product/components/ProductDetails';
export { SizeModal, type SizeModalProps } from '#/features/product/components/SizeModal/SizeModal';
export { ReviewOverlay } from '#/features/reviews/components/ReviewOverlay';
export { Reviews } from '#/features/reviews/components/Reviews';
export { TruncatedText } from '#/features/reviews/components/TruncatedText';
export { CollapsibleGroup, type CollapsibleGroupProps } from './CollapsibleGroup/CollapsibleGroup';
export { ErrorScreen, type ErrorScreenProps } from './ErrorScreen/ErrorScreen';
export { errorScreenTypes } from './ErrorScreen/errorScreens';
export { Feed, type FeedHandle, type FeedProps } from './Feed/Feed';
export { HeroCarousel, type HeroCarouselProps } from './HeroCarousel/HeroCarousel';
export { ProductList, type ProductListProps } from './ProductList/ProductList';
export { QuantityModal, type QuantityModalProps } from './QuantityModal/QuantityModal';
export { Timer } from './Timer/Timer';
