/*
 * Shows the feed as a full-screen pager or a list of cards, with a placeholder or an error screen
 * until there is something to start from. useFeedStart turns the route's parameters into a
 * position and a key, and the pager is built from both. While it runs, Reels hands the capsule in
 * view to setShown, which supplies the title and decides whether the sound icon may appear. The
 * grid button leads to the mosaic, whose tiles navigate back here with a startAt index.
 */
import { StatusBar } from 'expo-status-bar';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type FlatList, View } from 'react-native';
import { addFirebaseEvent, addFirebaseScreen, eventName, recordLog, screenName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useTimeout } from '#/core/hooks/useTimeout';
import { getRouteParams, isScreenFocused, navigate, navigationRef } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { ErrorScreen, errorScreenTypes, IconButton, type PagerHandle, Text, Toast } from '#/ui';
import { SoundButton, useSound } from '#/ui/atoms/Video/Video';
import { gridBlockSize, handleFetchQueltoItCapsules, logTag } from '../capsuleActions';
import { BackButton } from '../components/BackButton';
import { Capsules } from '../components/Capsules';
import { Reels } from '../components/Reels';
import { ReelsShimmer } from '../components/ReelsShimmer';
import type { CapsuleRecord } from '../types';
import { useFeedStart } from '../useFeedStart';
import { DiscoverStyles } from './DiscoverStyles';

const widget = 'QueltoIT';
const soundIconTime = 1000;
const gridIcon = { name: svgIconsName.GridDiscoverSvg, height: vs(22), width: s(22), strokeWidth: s(1.203) };

/**
 * Returns a handler instead of acting at once, so it can be called during render and still log
 * only on a press.
 */
const logPress = (event: string, what: string) => () => {
  addFirebaseEvent(event);
  recordLog(logTag, `on Press ${what}`);
};

/** A tap on the media toggles the sound and briefly shows its icon. */
function useSoundTap() {
  // The sound is read through a ref at the moment of the tap, so onTap depends on the ref alone
  // and not on each new sound value.
  const sound = useLatest(useSound());
  const [isIconShown, setIconShown] = useState(false);
  useTimeout(() => setIconShown(false), soundIconTime, isIconShown);
  const onTap = useCallback(() => {
    setIconShown(true);
    sound.current.toggle();
  }, [sound]);
  return { isIconShown, onTap };
}

/** The "Quelto It" feed of short videos. */
export function Discover() {
  const palette = usePalette();
  const styles = DiscoverStyles(palette);
  const dispatch = useAppDispatch();
  const isFocused = isScreenFocused();
  const { params } = getRouteParams<'discover'>();
  const showReelsLayout = useAppSelector((state) => state.global.showReelsLayout);
  // Selects a boolean rather than the list, so a page of capsules added to a filled feed doesn't
  // render this screen again.
  const hasCapsules = useAppSelector((state) => state.reels.queltoItCapsules.length > 0);
  const hasFailed = useAppSelector((state) => state.reels.hasFailed);
  const start = useFeedStart(params);
  const sound = useSoundTap();
  const [shown, setShown] = useState<CapsuleRecord>();
  // Only the layout on screen fills its ref, so the calls on both refs below must allow for null.
  const feed = useRef<PagerHandle>(null);
  const cards = useRef<FlatList<CapsuleRecord>>(null);

  useEffect(() => {
    addFirebaseScreen(screenName.QueltoIt);
  }, []);

  useEffect(() => {
    recordLog(logTag, params?.scrollToTop ? 'Scrolled to top' : 'loaded');
    if (!params?.scrollToTop) return;
    feed.current?.goTo(0);
    cards.current?.scrollToOffset({ offset: 0 });
    // Clears the flag so that the next tab press is a change again. The value has to be false and
    // not undefined: useFeedStart opens a new feed whenever scrollToTop is undefined, which would
    // throw away the place just scrolled to. The new params run this effect once more, and it then
    // stops at the check above.
    navigationRef.setParams({ scrollToTop: false });
  }, [params]);

  function openGrid() {
    // Asked for before navigating, so that a further block is already on its way when the mosaic
    // opens.
    handleFetchQueltoItCapsules(dispatch, { limit: gridBlockSize });
    addFirebaseEvent(eventName.quelto_it_reel_grid_click);
    navigate(navigationRoutes.GridDiscover);
  }

  // Position is compared with undefined because 0 is a valid start. It is undefined on the first
  // render and while a linked capsule loads, so the placeholder can show even though other
  // capsules are held. Retry runs the same opening again with the current parameters.
  if (!hasCapsules || start.position === undefined) {
    return (
      <View style={[styles.container, styles.centred]}>
        {hasFailed ? (
          <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={start.retry} />
        ) : (
          <ReelsShimmer />
        )}
        <View style={styles.header}>
          <BackButton color={palette.primaryText} />
        </View>
      </View>
    );
  }

  if (!showReelsLayout) {
    return (
      <View style={styles.container}>
        <Capsules
          ref={cards}
          widget={widget}
          headerStyle={styles.capsulesHeader}
          isInViewport={isFocused}
          onPressFromDiscover={logPress(eventName.QUELTO_IT_CONTENT_CLICK, 'capsules')}
          onProductPressFromDiscover={logPress(eventName.QUELTO_IT_PRODUCT_CLICK, 'products')}
        />
      </View>
    );
  }

  // Reels is keyed by start.key, so each new start mounts a fresh pager. Opening the tile at index
  // 4 twice gives position 4 both times, but the key goes from 1 to 2 and the feed jumps back to
  // that capsule.
  return (
    <View style={styles.container}>
      {isFocused && <StatusBar style="light" />}
      <Reels
        key={start.key}
        ref={feed}
        widget={widget}
        isInViewport={isFocused}
        startPosition={start.position}
        callback={setShown}
        callbackOnPressCapsule={sound.onTap}
      />
      <View style={styles.header}>
        <BackButton color={palette.white} />
        <Text variant="h2" uppercase numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {shown?.cta}
        </Text>
        <IconButton
          accessibilityLabel="Show all looks"
          svgIconProps={{ ...gridIcon, primaryColor: palette.white }}
          onPress={openGrid}
        />
      </View>
      {sound.isIconShown && shown?.media_type === 'video' && <SoundButton style={styles.sound} />}
      <Toast message="That look is no longer available" isVisible={start.isLinkGone} duration={3000} />
    </View>
  );
}
