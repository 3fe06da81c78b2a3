import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { withQuality } from '#/core/utils/pictures';
import { screenHeight, screenWidth } from '#/core/vocabulary';
import { contentFits, type ResizeMode } from '../Image/Image';
import { CustomImageZoomStyles } from './CustomImageZoomStyles';
import { useWheel } from './useWheel';
import { clampPlacement, doubleTapScale, type Placement, type Point, zoomAt } from './zoom';

export type CustomImageZoomProps = {
  url: string;
  height?: number;
  width?: number;
  resizeMode?: ResizeMode;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Resets the zoom when the pinch ends. */
  springsBack?: boolean;
  /** Lets horizontal swipes reach a parent pager while not zoomed. The parent should lock it while zoomed. */
  inPager?: boolean;
  onZoomChange?: (isZoomed: boolean) => void;
  singleTapCallback?: () => void;
  doubleTapCallback?: () => void;
};

const fitted: Placement = { scale: 1, x: 0, y: 0 };
const noop = () => {};

/** How far fingers may stray in a tap, and between the two of a double tap. Without a limit, a quick drag is a tap. */
const tapReach = 16;
const doubleTapReach = 48;

/** Full-quality image with pinch, pan, double-tap and mouse-wheel zoom. */
export function CustomImageZoom({
  url,
  height = screenHeight,
  width = screenWidth,
  resizeMode = 'cover',
  style,
  accessibilityLabel = 'Picture, double tap to zoom',
  springsBack = false,
  inPager = false,
  onZoomChange,
  singleTapCallback = noop,
  doubleTapCallback = noop,
}: CustomImageZoomProps) {
  const palette = usePalette();
  const styles = CustomImageZoomStyles(palette);
  const [loaded, setLoaded] = useState<string>();
  const [isZoomed, setZoomed] = useState(false);
  const onZoomChangeRef = useLatest(onZoomChange);
  useEffect(() => onZoomChangeRef.current?.(isZoomed), [isZoomed, onZoomChangeRef]);
  const placement = useSharedValue(fitted);
  /** The middle between the fingers of a pinch. */
  const focus = useSharedValue<Point | undefined>(undefined);
  const size = { width, height };

  const view = useRef<View>(null);
  useWheel(view, (factor, at) => {
    const { value } = placement;
    const next = zoomAt(value, value.scale * factor, at, at, size);
    placement.value = next;
    setZoomed(next.scale > 1);
  });

  const pinch = Gesture.Pinch()
    // By default it waits until the fingers are further apart, and a pager on Android takes the touch meanwhile.
    .onTouchesMove(({ numberOfTouches }, gesture) => {
      if (numberOfTouches > 1) gesture.activate();
    })
    .onStart(() => {
      focus.value = undefined;
    })
    .onChange(({ numberOfPointers, scaleChange, focalX, focalY }) => {
      const { value: from } = focus;
      // On Android the pinch goes on while one finger is left, and its focal point jumps there.
      const to = numberOfPointers > 1 ? { x: focalX, y: focalY } : undefined;
      focus.value = to;
      const { value } = placement;
      if (from && to) placement.value = zoomAt(value, value.scale * scaleChange, from, to, size);
    })
    .onEnd(() => {
      if (springsBack) placement.value = withSpring(fitted, { mass: 1, damping: 20, stiffness: 200 });
      scheduleOnRN(setZoomed, !springsBack && placement.value.scale > 1);
    });
  const pan = Gesture.Pan()
    // When not zoomed, drags belong to the parent.
    .enabled(isZoomed)
    .maxPointers(1)
    .onChange(({ changeX, changeY }) => {
      const { scale, x, y } = placement.value;
      placement.value = clampPlacement({ scale, x: x + changeX, y: y + changeY }, size);
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(doubleTapReach)
    .onEnd((at) => {
      const wasZoomed = placement.value.scale > 1;
      const next = wasZoomed ? fitted : zoomAt(placement.value, doubleTapScale, at, at, size);
      placement.value = withTiming(next);
      scheduleOnRN(setZoomed, !wasZoomed);
      scheduleOnRN(doubleTapCallback);
    });
  const singleTap = Gesture.Tap()
    .maxDistance(tapReach)
    .onEnd(() => scheduleOnRN(singleTapCallback));

  const motion = useAnimatedStyle(() => {
    const { scale, x, y } = placement.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    // Sheets and modals render outside the app's gesture root, so this needs its own.
    <GestureHandlerRootView style={[size, styles.view, style]}>
      <GestureDetector
        // A pinch or pan that has begun cancels the taps.
        gesture={Gesture.Race(Gesture.Simultaneous(pinch, pan), Gesture.Exclusive(doubleTap, singleTap))}
        touchAction={inPager && !isZoomed ? 'pan-x' : 'none'}
      >
        <View ref={view} collapsable={false} style={size}>
          <Animated.View style={[size, motion]}>
            <Image
              source={withQuality(url, 100)}
              style={size}
              contentFit={contentFits[resizeMode]}
              accessibilityLabel={accessibilityLabel}
              draggable={false}
              onLoadEnd={() => setLoaded(url)}
            />
          </Animated.View>
        </View>
      </GestureDetector>
      {loaded !== url && (
        <View style={styles.loader}>
          <ActivityIndicator size="small" color={palette.primaryText} />
        </View>
      )}
    </GestureHandlerRootView>
  );
}
