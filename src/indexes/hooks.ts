// The hooks that screens share, whichever feature owns them.

export * from '#/core/hooks/useCountDown';
export * from '#/core/hooks/useKeyboard';
export * from '#/core/hooks/useThrottle';
export * from '#/features/coupons/useCoupons';
export * from '#/features/delivery/useLocationService';
export * from '#/features/home/usePlusStore';
export * from '#/features/sale/useSale';
export * from '#/features/startup/useSplashScreen';
