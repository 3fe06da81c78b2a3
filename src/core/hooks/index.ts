export * from './useCountDown';
export * from './useEachMinute';
export * from './useKeyboard';
export * from './useLatest';
export * from './useLocationService';
export * from './useThrottle';
