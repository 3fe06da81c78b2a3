export {
  AnimatedBottomSheet,
  type AnimatedBottomSheetProps,
} from './AnimatedBottomSheet/AnimatedBottomSheet';
export { BottomSheet, type BottomSheetProps } from './BottomSheet/BottomSheet';
export { Chips } from './Chips/Chips';
export { ChipsShimmers } from './Chips/ChipsShimmers';
export { Collapsible, type CollapsibleProps } from './Collapsible/Collapsible';
export { FullScreen } from './FullScreen/FullScreen';
export { ImageCard, type ImageCardProps } from './ImageCard/ImageCard';
export { ImageCardCarousel, type ImageCardCarouselProps } from './ImageCard/ImageCardCarousel';
export { LoadFailed } from './LoadFailed/LoadFailed';
export { NavHeader, type NavHeaderProps } from './NavHeader/NavHeader';
export { Pager, type PagerHandle, type PagerProps } from './Pager/Pager';
export { ProductCard, type ProductCardProps } from './ProductCard/ProductCard';
export { ProductPriceWrapper } from './ProductCard/ProductPriceWrapper';
export { ProductSpotlight } from './ProductSpotlight/ProductSpotlight';
export { SectionBoundary } from './SectionFailed/SectionBoundary';
export { SectionFailed } from './SectionFailed/SectionFailed';
export { SocialBanner, type SocialBannerProps } from './SocialBanner/SocialBanner';
export { Tags } from './Tags/Tags';
export { Toast, type ToastProps } from './Toast/Toast';
export { Tooltip, type TooltipProps } from './Tooltip/Tooltip';
export { WebViewScreen, type WebViewScreenProps } from './WebViewScreen/WebViewScreen';
export { WebViewScreenStyles } from './WebViewScreen/WebViewScreenStyles';
