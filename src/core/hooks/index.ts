export { usePlusStore } from '#/features/home/usePlusStore';
export { useSale } from '#/features/sale/useSale';
export { useSplashScreen } from '../startup';
export * from './useCountDown';
export * from './useEachMinute';
export * from './useKeyboard';
export * from './useLatest';
export * from './useLocationService';
export * from './useThrottle';
