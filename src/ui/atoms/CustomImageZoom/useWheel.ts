import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Point } from './zoom';

/** No-op on native, which has no mouse wheel. */
export function useWheel(_ref: RefObject<View | null>, _onWheel: (factor: number, at: Point) => void) {}
