import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { Image, type ImageProps } from '#/ui/atoms/Image/Image';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { swallowClick } from '#/ui/hooks/swallowClick';
import { useModalLayer } from '#/ui/hooks/useModalLayer';
import { SectionBoundary } from '#/ui/molecules/SectionFailed/SectionBoundary';
import { AnimatedBottomSheetStyles, CLAMP } from './AnimatedBottomSheetStyles';

export type AnimatedBottomSheetProps = {
  isOpen: boolean;
  /**
   * The shopper wants it closed: a tap beside it or on the grabber, a drag downwards, the back key or Escape. The
   * owner answers by setting `isOpen` to false; the sheet never closes by itself.
   */
  backdropOnPress: () => void;
  children?: ReactNode;
  /** The body's, for round corners and the like. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Without a keyboard. */
  height?: number;
  /** Above the body, on the backdrop; moves along. */
  headerComponent?: ReactNode;
  /** "header" puts it between header and body; any other text leaves it out. */
  grabberPosition?: 'normal' | 'header' | '';
  /** Grows by the keyboard's height while that shows. */
  needKeyboardHeight?: boolean;
  /** Slides in and out. */
  needHeightTransition?: boolean;
  /** A picture in the place of the grabber. */
  showTopIcon?: boolean;
  topIconProps?: Pick<ImageProps, 'uri' | 'width' | 'height' | 'style'> & {
    backgroundStyle?: StyleProp<ViewStyle>;
  };
};

function Grabber({ inHeader = false, onPress }: { inHeader?: boolean; onPress: () => void }) {
  const styles = AnimatedBottomSheetStyles(usePalette());
  return (
    <Touchable
      accessibilityLabel="Close"
      onPress={onPress}
      style={[styles.grabberContainer, inHeader && styles.headerGrabber]}
      hitSlop={{ top: 28 }}
    >
      <View style={styles.grabber} />
    </Touchable>
  );
}

/** The app's modal sheet. It lies over the container that it is put in, so it belongs at the root of a screen. */
export function AnimatedBottomSheet({
  isOpen,
  backdropOnPress,
  children,
  containerStyle,
  height = vs(500),
  headerComponent,
  grabberPosition = 'normal',
  needKeyboardHeight = true,
  needHeightTransition = true,
  showTopIcon = false,
  topIconProps: { backgroundStyle, ...topIcon } = {},
}: AnimatedBottomSheetProps) {
  const styles = AnimatedBottomSheetStyles(usePalette());
  const keyboardHeight = useKeyboard();
  const sheetHeight = height + (needKeyboardHeight ? keyboardHeight : 0);

  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);
  // Owners often drop the content together with the flag; it is needed until the sheet has left.
  const content = useRef({ children, headerComponent });
  if (isOpen) content.current = { children, headerComponent };

  /** From 0, away, to 1, in its place. */
  const presence = useSharedValue(0);
  /** How far it is dragged down, or pulled up when negative. */
  const offset = useSharedValue(0);
  const layer = useRef<View>(null);
  const latest = useLatest({ isOpen, backdropOnPress });
  useModalLayer(layer, isOpen, backdropOnPress);

  useEffect(() => {
    if (isOpen) {
      offset.value = 0;
      presence.value = needHeightTransition ? withTiming(1) : 1;
    } else if (needHeightTransition) {
      presence.value = withTiming(0, undefined, (ended) => {
        if (ended) scheduleOnRN(setDrawn, false);
      });
    } else {
      presence.value = 0;
      setDrawn(false);
    }
  }, [isOpen, needHeightTransition, offset, presence]);

  const dismiss = () => {
    latest.current.backdropOnPress();
    // An owner that has a reason to stay open gets its sheet back.
    setTimeout(() => {
      if (latest.current.isOpen) offset.value = withSpring(0);
    }, 300);
  };
  const drag = Gesture.Pan()
    .enabled(isOpen)
    // Content that scrolls starts earlier, and then has the finger.
    .activeOffsetY([-16, 16])
    .failOffsetX([-24, 24])
    .onStart(() => scheduleOnRN(swallowClick))
    .onChange(({ changeY }) => {
      const wanted = offset.value + changeY;
      offset.value = wanted > 0 ? wanted : withSpring(Math.max(-CLAMP, wanted));
    })
    .onFinalize(() => {
      if (offset.value < sheetHeight / 3) {
        offset.value = withSpring(0);
      } else {
        offset.value = withTiming(sheetHeight, undefined, (ended) => {
          if (ended) scheduleOnRN(dismiss);
        });
      }
    });

  const backdropStyle = useAnimatedStyle(() => ({ opacity: presence.value }));
  const sheetStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: offset.value + (1 - presence.value) * sheetHeight }],
  }));

  if (!isDrawn) return null;
  return (
    <>
      <Animated.View style={[styles.backdrop, backdropStyle]} pointerEvents={isOpen ? 'auto' : 'none'}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          tabIndex={-1}
          onPress={backdropOnPress}
          style={{ flex: 1 }}
        />
      </Animated.View>
      <GestureDetector gesture={drag}>
        <Animated.View
          ref={layer}
          role="dialog"
          aria-modal
          tabIndex={-1}
          pointerEvents={isOpen ? 'auto' : 'none'}
          style={[styles.view, { height: sheetHeight }, sheetStyle]}
        >
          {content.current.headerComponent}
          {grabberPosition === 'header' && <Grabber inHeader onPress={backdropOnPress} />}
          <View style={[styles.childView, containerStyle]}>
            {grabberPosition === 'normal' &&
              (showTopIcon ? (
                <View style={backgroundStyle}>
                  <Image {...topIcon} resizeMode="cover" />
                </View>
              ) : (
                <Grabber onPress={backdropOnPress} />
              ))}
            <SectionBoundary>{content.current.children}</SectionBoundary>
          </View>
        </Animated.View>
      </GestureDetector>
    </>
  );
}
