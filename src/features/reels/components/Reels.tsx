import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { Image } from 'expo-image';
import { type Ref, use, useEffect, useState } from 'react';
import { ActivityIndicator, Keyboard, type LayoutChangeEvent, View } from 'react-native';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { updateLocalStorageItem } from '#/core/storage';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { selectionHaptic } from '#/core/utils/haptics';
import { keysOfAsyncStorage, screenHeight, screenWidth } from '#/core/vocabulary';
import { logPromotionView } from '#/features/home/promotions';
import { Pager, type PagerHandle, SectionFailed } from '#/ui';
import { useScrollRest } from '#/ui/hooks/useScrollRest';
import { capsuleKey, handleFetchQueltoItCapsules, logTag, promotionOf } from '../capsuleActions';
import type { CapsuleRecord } from '../types';
import { ReelPage } from './ReelPage';
import { ReelsShimmer } from './ReelsShimmer';
import { ReelsStyles } from './ReelsStyles';

type ReelsProps = {
  /** Slot of the promotion events. */
  widget?: string;
  /** The host screen is focused; otherwise no page has a player. */
  isInViewport?: boolean;
  /** Index in `queltoItCapsules` of the first page. Earlier capsules are not in the feed. */
  startPosition?: number;
  /** Called with every capsule that becomes fully visible, the first one included. */
  callback?: (capsule: CapsuleRecord) => void;
  /** Called on a tap on a page's media. */
  callbackOnPressCapsule?: () => void;
  ref?: Ref<PagerHandle>;
};

/** The next capsules are requested when no more than this many pages follow. */
const pagesAhead = 2;
/** Share of a page by which a resting offset may miss it through pixel rounding. */
const tolerance = 0.02;

/** Reports each page that comes to fill the screen. */
function useReportedView(
  capsule: CapsuleRecord | undefined,
  page: number,
  { widget = '', callback }: ReelsProps,
) {
  const key = capsule && capsuleKey(capsule, page);
  const latest = useLatest({ capsule, widget, callback });
  useEffect(() => {
    const { capsule, widget, callback } = latest.current;
    if (!key || !capsule) return;
    callback?.(capsule);
    updateLocalStorageItem(
      keysOfAsyncStorage.queltoItInfo,
      keysOfAsyncStorage.viewedQueltoItItemIds,
      capsule.id,
    );
    addFirebaseEvent(eventName.quelto_it_reel_view, capsule);
    logPromotionView(promotionOf('DiscoverReels', widget, capsule));
    return () => void Image.clearMemoryCache();
  }, [key, latest]);
}

/** The full-screen feed of capsules; one swipe moves one page. */
export function Reels(props: ReelsProps) {
  const { widget = '', isInViewport = false, startPosition = 0, callbackOnPressCapsule, ref } = props;
  const palette = usePalette();
  const styles = ReelsStyles(palette);
  const { dispatch, getState } = useAppStore();
  const capsules = useAppSelector((state) => state.reels.queltoItCapsules).slice(startPosition);
  const isLoading = useAppSelector((state) => state.reels.pendingFetches > 0);
  const hasFailed = useAppSelector((state) => state.reels.hasFailed);
  const tabBarHeight = use(BottomTabBarHeightContext) ?? 0;
  const [height, setHeight] = useState(screenHeight - tabBarHeight);
  /** `index` changes halfway through a swipe, `visibleIndex` at its end. */
  const [index, setIndex] = useState(0);
  const [visibleIndex, setVisibleIndex] = useState(0);
  useReportedView(capsules[visibleIndex], visibleIndex, props);

  const count = capsules.length;
  useEffect(() => {
    if (!count || count - 1 - index > pagesAhead || getState().reels.pendingFetches) return;
    recordLog(logTag, 'onEndReached Reels');
    handleFetchQueltoItCapsules(dispatch);
  }, [index, count, dispatch, getState]);

  const swipe = useScrollRest({
    onRest() {
      addFirebaseEvent(eventName.quelto_it_reel_swipe);
      selectionHaptic();
    },
  });
  function onScroll(offset: number) {
    swipe.onScroll();
    const page = Math.round(offset / height);
    if (Math.abs(offset / height - page) < tolerance) setVisibleIndex(page);
  }

  // Android keeps the scroll offset when pages are resized, so the feed would lose its place whenever the keyboard
  // opens or a screen above it hides the tab bar. On web, a covered screen reports a height of 0.
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (isInViewport && layout.height && !Keyboard.isVisible()) setHeight(layout.height);
  }

  const renderPage = (capsule: CapsuleRecord | undefined, page: number) =>
    capsule ? (
      <ReelPage
        capsule={capsule}
        widget={widget}
        height={height}
        isVisible={page === visibleIndex}
        // The neighbours load their first frame ahead.
        hasPlayer={isInViewport && Math.abs(page - visibleIndex) <= 1}
        onPress={callbackOnPressCapsule}
      />
    ) : (
      <View style={styles.lastPage}>
        {isLoading ? (
          <ActivityIndicator color={palette.white} accessibilityLabel="Loading more looks" />
        ) : (
          <SectionFailed color={palette.white} onRetry={() => handleFetchQueltoItCapsules(dispatch)} />
        )}
      </View>
    );

  if (!count) return <ReelsShimmer />;
  return (
    <View style={styles.feed} onLayout={onLayout}>
      <Pager
        ref={ref}
        vertical
        isFullScreen
        // A page without a capsule stands for the request that is running or has failed.
        pages={isLoading || hasFailed ? [...capsules, undefined] : capsules}
        // Keyed by position: a capsule can come twice, and the list only grows.
        keyOf={(_, page) => String(page)}
        renderPage={renderPage}
        width={screenWidth}
        height={height}
        index={index}
        onIndexChange={setIndex}
        onScroll={onScroll}
      />
    </View>
  );
}
