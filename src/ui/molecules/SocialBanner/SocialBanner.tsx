/*
 * Shows short HTML texts in a strip, either one at a time or as an endless marquee. `SocialBanner`
 * takes the texts from its props or else from the store, where its effect has the product's stats
 * fetched, and renders nothing until there is at least one. `Flip` and `Crawl` do the moving, and
 * both pause while the screen is not in front.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { isIos, screenWidth, socialStatsTime } from '#/core/vocabulary';
import { fetchSocialStats } from '#/features/product/pdpSlice';
import type { ProductId } from '#/features/product/types';
import { ServerText } from '#/ui/atoms/ServerText/ServerText';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';
import { crawlOf } from './crawl';
import { SocialBannerStyles } from './SocialBannerStyles';

export type SocialBannerProps = {
  /** "flip" shows one text at a time; "crawl" scrolls them all as a marquee. */
  type?: string;
  /** Short HTML strings. If omitted, the social stats of `productId` are fetched. */
  data?: readonly string[];
  productId?: ProductId;
  /** Duration of the slide-in, in ms. */
  flipDuration?: number;
  /** Interval between texts, in ms. */
  flipTimer?: number;
  /**
   * Keeps a minimum strip height; when false, the strip is as high as its text.
   */
  needHeight?: boolean;
  /** Centres the text across the full width. */
  centerAlign?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Cuts each text after so many lines. */
  numberOfLines?: number;
};

type LinesProps = { lines: readonly string[]; textStyle: StyleProp<TextStyle> };

const slideIn = { from: { transform: [{ translateY: 30 }] }, to: { transform: [{ translateY: 0 }] } };

/**
 * `lines` must not be empty, since the index is taken modulo its length; `SocialBanner` returns
 * early in that case. `turn` only grows: with three texts, turn 3 shows index 0 again.
 */
function Flip({
  lines,
  textStyle,
  flipDuration,
  flipTimer,
  centerAlign,
  numberOfLines,
}: LinesProps &
  Pick<SocialBannerProps, 'numberOfLines'> & {
    flipDuration: number;
    flipTimer: number;
    centerAlign: boolean;
  }) {
  const styles = SocialBannerStyles(usePalette());
  const [turn, setTurn] = useState(0);
  const inFront = useInFrontDeferred();
  // Leaving the front stops the timer but keeps `turn`, so the same text is there on return and
  // gets a full interval.
  useEffect(() => {
    if (!inFront) return;
    // The updater form keeps `turn` out of the dependencies, so the interval is not set up again
    // at each text.
    const timer = setInterval(() => setTurn((last) => last + 1), flipTimer);
    return () => clearInterval(timer);
  }, [inFront, flipTimer]);
  // Keying the view by `turn` remounts it for each text, which is what replays the slide-in.
  return (
    <Animated.View
      key={turn}
      style={[
        centerAlign && styles.fullWidth,
        { animationName: slideIn, animationDuration: flipDuration, animationTimingFunction: 'ease-in-out' },
      ]}
    >
      <ServerText
        html={lines[turn % lines.length]}
        numberOfLines={numberOfLines}
        style={[textStyle, centerAlign && styles.centred]}
      />
    </Animated.View>
  );
}

/** Delay before the marquee starts, in ms. */
const crawlDelay = isIos ? 5000 : 2000;

function Crawl({ lines, textStyle }: LinesProps) {
  const { white } = usePalette();
  // `end` and `duration` are plain numbers, so a new array with the same texts does not restart
  // the marquee.
  const { html, width, end, duration } = useMemo(() => crawlOf(lines, white), [lines, white]);
  const offset = useSharedValue(3.15 * screenWidth);
  const inFront = useInFrontDeferred();
  useEffect(() => {
    if (!inFront) return;
    // Every pass takes the same time whatever its distance, so the first one, from the farther
    // initial offset, moves faster than the repeats.
    const run = () => withTiming(end, { duration, easing: Easing.linear });
    // A zero-duration step that jumps back to the right before each repeated pass.
    const startAgain = withTiming(screenWidth - s(100), { duration: 0 });
    offset.value = withDelay(
      crawlDelay,
      withSequence(run(), withRepeat(withSequence(startAgain, run()), -1)),
    );
    // The infinite repeat would go on otherwise. The offset keeps its value, so on return the
    // first pass continues from there after the delay.
    return () => cancelAnimation(offset);
  }, [inFront, end, duration, offset]);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return (
    <Animated.View style={[{ width }, motion]}>
      <ServerText html={html} numberOfLines={1} style={textStyle} />
    </Animated.View>
  );
}

/** Strip that rotates or scrolls through short texts. */
export const SocialBanner = memo(function SocialBanner({
  type = 'flip',
  data,
  productId,
  flipDuration = 300,
  flipTimer = socialStatsTime,
  needHeight = true,
  centerAlign = false,
  containerStyle,
  textStyle,
  numberOfLines,
}: SocialBannerProps) {
  const styles = SocialBannerStyles(usePalette());
  const dispatch = useAppDispatch();
  const stats = useAppSelector((state) => (productId ? state.pdp.socialStats[productId] : undefined));
  // An empty `data` array still wins over the stats. It also prevents the fetch, so passing one
  // hides the strip.
  const lines = data ?? stats;

  const shouldFetch = !!productId && !data;
  useEffect(() => {
    if (shouldFetch && productId) dispatch(fetchSocialStats(productId));
  }, [dispatch, shouldFetch, productId]);

  // Stays below the hooks, which must run on every render, including those without texts.
  if (!lines?.length) return null;
  const text = [styles.text, textStyle];
  return (
    <View style={[styles.container, needHeight && styles.height, containerStyle]}>
      {type === 'flip' && (
        <Flip
          lines={lines}
          textStyle={text}
          flipDuration={flipDuration}
          flipTimer={flipTimer}
          centerAlign={centerAlign}
          numberOfLines={numberOfLines}
        />
      )}
      {type === 'crawl' && <Crawl lines={lines} textStyle={text} />}
    </View>
  );
});
