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
  /** Of the background; the theme's by default. */
  color?: string;
};

/** A header over a page's banner: only its back arrow shows until the page is scrolled. */
export function FadingTopBar({ offset, from, color, ...header }: FadingTopBarProps) {
  const palette = usePalette();
  const { top } = useSafeAreaInsets();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(offset.value, [from, from + fadeLength], [0, 1], 'clamp'),
  }));
  // On a disc of its own, because the arrow lies first on a dark banner and then on the page's colour.
  const arrow = {
    svgIconProps: {
      name: svgIconsName.BorderChevronLeftSvg,
      width: s(18),
      height: s(18),
      primaryColor: palette.white,
      secondaryColor: palette.transparent,
    },
    containerStyle: [styles.disc, { backgroundColor: palette.transparent55 }],
  };
  return (
    <View style={[styles.bar, { paddingTop: top + vs(10) }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: color ?? palette.primaryBackground }, fade]}
      />
      <NavHeader
        {...header}
        needSafeArea={false}
        headerRight={false}
        animatedTextStyle={fade}
        leftIconProps={arrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  disc: {
    width: 44,
    height: 44,
    marginLeft: s(8),
    marginBottom: vs(7),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
});
