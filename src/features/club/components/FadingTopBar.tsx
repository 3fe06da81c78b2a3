import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { NavHeader, type NavHeaderProps } from '#/ui';

const fadeLength = 20;

export function useScrollOffset() {
  const offset = useSharedValue(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.value = nativeEvent.contentOffset.y;
  };
  return { offset, onScroll };
}

type FadingTopBarProps = Pick<NavHeaderProps, 'headerTitle' | 'onPressTitle'> & {
  offset: SharedValue<number>;
  /** The scroll offset at which background and title begin to fade in. */
  from: number;
};

/** A header over a page's banner: only its back arrow shows until the page is scrolled. */
export function FadingTopBar({ offset, from, ...header }: FadingTopBarProps) {
  const palette = usePalette();
  const { top } = useSafeAreaInsets();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(offset.value, [from, from + fadeLength], [0, 1], 'clamp'),
  }));
  const arrow = {
    name: svgIconsName.BorderChevronLeftSvg,
    width: s(20),
    height: vs(20),
    primaryColor: palette.primaryTabIcon,
    secondaryColor: palette.secondaryTabIcon,
  };
  return (
    <View style={[styles.bar, { paddingTop: top + vs(10) }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: palette.primaryBackground }, fade]}
      />
      <NavHeader
        {...header}
        needSafeArea={false}
        headerRight={false}
        animatedTextStyle={fade}
        leftIconProps={{ svgIconProps: arrow }}
        leftContainerStyle={styles.arrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  arrow: { paddingBottom: vs(7) },
});
