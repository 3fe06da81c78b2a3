export {
  AnimatedBottomSheet,
  type AnimatedBottomSheetProps,
} from './AnimatedBottomSheet/AnimatedBottomSheet';
export { BottomSheet, type BottomSheetProps } from './BottomSheet/BottomSheet';
export { Chips } from './Chips/Chips';
export { ChipsShimmers } from './Chips/ChipsShimmers';
export { NavHeader, type NavHeaderProps } from './NavHeader/NavHeader';
export { ProductSpotlight } from './ProductSpotlight/ProductSpotlight';
export { Tags } from './Tags/Tags';
export { Toast, type ToastProps } from './Toast/Toast';
export { Tooltip, type TooltipProps } from './Tooltip/Tooltip';
