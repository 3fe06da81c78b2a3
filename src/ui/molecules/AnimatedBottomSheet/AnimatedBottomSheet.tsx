import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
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
   * Close request: backdrop or grabber tap, back button or Escape, and a downward drag except on Android. The
   * parent must set `isOpen` to false; the sheet never closes itself.
   */
  backdropOnPress: () => void;
  children?: ReactNode;
  /** Style of the sheet body. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Height excluding the keyboard. */
  height?: number;
  /** Rendered above the body, over the backdrop; moves with the sheet. */
  headerComponent?: ReactNode;
  /** "header" puts the grabber between header and body; an empty string hides it. */
  grabberPosition?: 'normal' | 'header' | '';
  /** Adds the keyboard's height while the keyboard is open. */
  needKeyboardHeight?: boolean;
  /** Animates opening and closing. */
  needHeightTransition?: boolean;
  /** Shows an image instead of the grabber. */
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

/** Modal bottom sheet. It covers only its parent, so render it at the root of a screen. */
export function AnimatedBottomSheet(props: AnimatedBottomSheetProps) {
  const keyboardHeight = useKeyboard();
  // Most sheets are never opened, so gestures and animations are set up only at the first opening.
  const [wasOpened, setOpened] = useState(props.isOpen);
  if (props.isOpen && !wasOpened) setOpened(true);
  return wasOpened ? <Sheet {...props} keyboardHeight={keyboardHeight} /> : null;
}

function Sheet({
  keyboardHeight,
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
}: AnimatedBottomSheetProps & { keyboardHeight: number }) {
  const styles = AnimatedBottomSheetStyles(usePalette());
  const sheetHeight = height + (needKeyboardHeight ? keyboardHeight : 0);

  const [isMounted, setMounted] = useState(isOpen);
  if (isOpen && !isMounted) setMounted(true);
  // Parents often clear the content when they close the sheet; keep it for the exit animation.
  const content = useRef({ children, headerComponent });
  if (isOpen) content.current = { children, headerComponent };

  /** 0 when closed, 1 when open. */
  const progress = useSharedValue(0);
  /** Drag offset; positive is downwards. */
  const offset = useSharedValue(0);
  const layer = useRef<View>(null);
  const latest = useLatest({ isOpen, backdropOnPress });
  useModalLayer(layer, isOpen, backdropOnPress);

  useEffect(() => {
    if (isOpen) {
      offset.value = 0;
      progress.value = needHeightTransition ? withTiming(1) : 1;
    } else if (needHeightTransition) {
      progress.value = withTiming(0, undefined, (ended) => {
        if (ended) scheduleOnRN(setMounted, false);
      });
    } else {
      progress.value = 0;
      setMounted(false);
    }
  }, [isOpen, needHeightTransition, offset, progress]);

  const dismiss = () => {
    latest.current.backdropOnPress();
    // Spring back if the parent keeps the sheet open.
    setTimeout(() => {
      if (latest.current.isOpen) offset.value = withSpring(0);
    }, 300);
  };
  const drag = Gesture.Pan()
    // Android offers a quick flick to the gesture before the list, so it would move the sheet.
    .enabled(isOpen && Platform.OS !== 'android')
    // Above the scroll threshold, so that scrollable content wins the gesture.
    .activeOffsetY([-16, 16])
    .failOffsetX([-24, 24])
    .onStart(() => scheduleOnRN(swallowClick))
    .onChange(({ changeY }) => {
      const nextOffset = offset.value + changeY;
      offset.value = nextOffset > 0 ? nextOffset : withSpring(Math.max(-CLAMP, nextOffset));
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

  const backdropStyle = useAnimatedStyle(() => ({ opacity: progress.value }));
  const sheetStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: offset.value + (1 - progress.value) * sheetHeight }],
  }));

  if (!isMounted) return null;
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
