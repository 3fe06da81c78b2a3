// The kit and the components that the browsing screens share. Whatever is listed here loads with a first visit.

export { AreaSelection } from '#/features/address/components/AreaSelection';
export { AreaSelectionModal } from '#/features/address/components/AreaSelectionModal';
export {
  DeliveryChecker,
  type DeliveryCheckerProps,
} from '#/features/delivery/components/DeliveryChecker';
export { DeliveryCheckerModal } from '#/features/delivery/components/DeliveryCheckerModal';
export { CategoryNav } from '#/features/home/components/CategoryNav';
export { DeliveryPromise } from '#/features/home/components/DeliveryPromise';
export { FloatingWidgetPlus } from '#/features/home/components/FloatingWidgetPlus';
export { HorizontalBanner } from '#/features/home/components/HorizontalBanner';
export { NewAndPopular, NewAndPopularChips } from '#/features/home/components/NewAndPopular';
export { PreSaleBanner } from '#/features/home/components/PreSaleBanner';
export { CutSizeBottomSheet } from '#/features/listing/components/CutSizeBottomSheet/CutSizeBottomSheet';
export { ListingPage } from '#/features/listing/components/ListingPage/ListingPage';
export { PLPBanner } from '#/features/listing/components/PLPBanner/PLPBanner';
export { PLPFilterModal } from '#/features/listing/components/PLPFilterModal/PLPFilterModal';
export { PLPChips } from '#/features/listing/components/PLPHeader/PLPChips';
export { PLPHeader } from '#/features/listing/components/PLPHeader/PLPHeader';
export { PLPSaleBanner } from '#/features/listing/components/PLPSale/PLPSaleBanner';
export { PLPSaleStrip } from '#/features/listing/components/PLPSale/PLPSaleStrip';
export { ProductDetails } from '#/features/product/components/ProductDetails';
export { SizeModal, type SizeModalProps } from '#/features/product/components/SizeModal/SizeModal';
export { ShopTheLookModal } from '#/features/product/look/ShopTheLookModal';
export { NotifyMe } from '#/features/product/notify/NotifyMe';
export { InStoreAvailability } from '#/features/product/stores/InStoreAvailability';
export { ReviewOverlay } from '#/features/reviews/components/ReviewOverlay';
export { Reviews } from '#/features/reviews/components/Reviews';
export { TruncatedText } from '#/features/reviews/components/TruncatedText';
export { SaleNotifyToast } from '#/features/sale/components/SaleNotifyToast';
export { SearchBar, type SearchBarProps } from '#/features/search/components/SearchBar/SearchBar';
export {
  VoiceToTextModal,
  type VoiceToTextModalProps,
} from '#/features/search/components/VoiceToTextModal/VoiceToTextModal';
export { AppUpdate } from '#/features/startup/components/AppUpdate';
export { ErrorFallback } from '#/features/startup/components/ErrorFallback';
export * from '#/ui';
