import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/core/hooks/useLatest';
import { ms } from '#/core/theme';
import { isIos, screenHeight, screenWidth } from '#/core/vocabulary';
import { Image } from '#/ui';
import type { ProductDetailRecord } from '../types';

type AddedToBagAnimationProps = {
  productDetails?: Pick<ProductDetailRecord, 'images'>;
  /** Called when the animation ends. */
  callback: () => void;
};

const side = ms(200);
const start = { x: (screenWidth - side) / 2, y: (screenHeight - side) / 2 };
const bag = isIos ? { x: screenWidth - 120, y: -50 } : { x: screenWidth - 140, y: -90 };
const halfTime = 500;

/** The product image shrinks slightly, then flies to the bag icon in the header. */
export function AddedToBagAnimation({ productDetails, callback }: AddedToBagAnimationProps) {
  /** 0 to 1: it shrinks a little; 1 to 2: it flies. */
  const progress = useSharedValue(0);
  const latest = useLatest(callback);
  useEffect(() => {
    const onEnd = () => latest.current();
    progress.value = withTiming(2, { duration: 2 * halfTime, easing: Easing.linear }, (ended) => {
      if (ended) scheduleOnRN(onEnd);
    });
    return () => cancelAnimation(progress);
  }, [progress, latest]);

  const motion = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(progress.value, [0, 1, 2], [start.x, start.x, bag.x]) },
      { translateY: interpolate(progress.value, [0, 1, 2], [start.y, start.y, bag.y]) },
      { scale: interpolate(progress.value, [0, 1, 2], [1, (side - 50) / side, 0]) },
    ],
  }));
  return (
    <Animated.View pointerEvents="none" style={[styles.flight, motion]}>
      <Image uri={productDetails?.images[0]} width={side} height={side} resizeMode="cover" isProduct />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  flight: { position: 'absolute', top: 0, left: 0, width: side, height: side, zIndex: 2 },
});
