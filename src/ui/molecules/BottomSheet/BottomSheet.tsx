import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { navigationRoutes, screenHeight, svgIconsName } from '#/core/vocabulary';
import { NavHeader } from '../NavHeader/NavHeader';
import { BottomSheetStyles } from './BottomSheetStyles';

export type BottomSheetProps<Item> = {
  /** Rendered when there is no list. */
  children?: ReactNode;
  /** Visible height when collapsed; `maxHeight` is the expanded height. */
  minHeight?: number;
  maxHeight?: number;
  /** Replaces the grabber with a header while expanded. */
  showNavHeader?: boolean;
  scrollableList?: boolean;
  flatListProps?: FlatListProps<Item>;
};

const motion = { duration: 500 };

/** Sheet that expands on scroll and collapses when its content is pulled past the top. */
export function BottomSheet<Item>({
  children,
  minHeight = 0,
  maxHeight = screenHeight,
  showNavHeader = false,
  scrollableList = false,
  flatListProps,
}: BottomSheetProps<Item>) {
  const styles = BottomSheetStyles(usePalette());
  const { bottom } = useSafeAreaInsets();
  const hasBag = useAppSelector((state) => state.cart.quantity > 0);
  const list = useRef<FlatList<Item>>(null);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  const isFirstScroll = useRef(true);
  const [hasHeader, setHeader] = useState(false);
  const position = useSharedValue(0);

  useEffect(() => {
    const waiting = timers.current;
    return () => {
      for (const timer of waiting) clearTimeout(timer);
    };
  }, []);
  const after = (delay: number, action: () => void) => timers.current.add(setTimeout(action, delay));
  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });

  const move = (up: boolean) => {
    position.value = withTiming(up ? 1 : 0, motion);
    if (showNavHeader) setHeader(up);
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    if (y < 0) return move(false);
    if (y === 0) return;
    move(true);
    if (!isFirstScroll.current) return;
    after(200, () => {
      scrollToTop();
      isFirstScroll.current = false;
    });
  };
  const goBack = () => {
    scrollToTop();
    after(100, () => move(false));
  };

  const place = useAnimatedStyle(() => ({ bottom: (position.value - 1) * (maxHeight - minHeight) }));
  const scrolling = { showsVerticalScrollIndicator: false, scrollEventThrottle: 1, onScroll: handleScroll };
  return (
    <Animated.View style={[styles.container, { height: maxHeight }, place]}>
      {hasHeader ? (
        <NavHeader
          headerContainerStyle={styles.headerContainer}
          leftIconProps={{ onPress: goBack }}
          rightIconProps={{
            accessibilityLabel: 'Open bag',
            svgIconProps: { name: hasBag ? svgIconsName.CartActiveSvg : svgIconsName.CartInactiveSvg },
            onPress: () => navigate(navigationRoutes.CartScreen),
          }}
        />
      ) : (
        <View style={styles.grabber} />
      )}
      {scrollableList && flatListProps?.data ? (
        <FlatList ref={list} style={styles.scrollContainer} {...scrolling} {...flatListProps} />
      ) : (
        <ScrollView style={styles.scrollContainer} {...scrolling}>
          <View style={{ paddingBottom: bottom }}>{children}</View>
        </ScrollView>
      )}
    </Animated.View>
  );
}
