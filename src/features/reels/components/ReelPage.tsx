/*
 * Puts a capsule's media, engagement buttons and product rail together as one page. The parent
 * decides which page is visible and which ones hold a player, and the page passes both on to the
 * media. It handles two events itself: the end of the video, counted once per capsule, and the
 * wish to see the full listing.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { useAppStore } from '#/core/store';
import { logTag, openCapsuleListing, postClick, promotionOf } from '../capsuleActions';
import { setQueltoItViewed } from '../reelsSlice';
import type { CapsuleRecord } from '../types';
import { CapsuleMedia } from './CapsuleMedia';
import { Engagement } from './Engagement';
import { ProductsRail } from './ProductsRail';

type ReelPageProps = {
  capsule: CapsuleRecord;
  widget: string;
  height: number;
  /** The page fills the screen. Screen readers skip the others. */
  isVisible: boolean;
  /**
   * Also true for the neighbours of the visible page, which load but don't play.
   */
  hasPlayer: boolean;
  onPress?: () => void;
};

/** One capsule of the feed. */
export const ReelPage = memo(function ReelPage({
  capsule,
  widget,
  height,
  isVisible,
  hasPlayer,
  onPress,
}: ReelPageProps) {
  const { dispatch, getState } = useAppStore();

  function onVideoEnd() {
    // The end can be reported again and again for the same video. The flag is read from the store
    // at that moment and set before anything is sent, so three ends give one event and one click.
    if (getState().reels.queltoItViewed[capsule.id]) return;
    dispatch(setQueltoItViewed({ capsuleId: capsule.id }));
    addFirebaseEvent(eventName.QUELTO_IT_VIEW_THROUGH);
    postClick(capsule, 'view_through');
  }

  function onPressNav() {
    addFirebaseEvent(eventName.quelto_it_reel_view_all);
    recordLog(logTag, 'on Press View All');
    openCapsuleListing(capsule, promotionOf('DiscoverReels', widget, capsule), dispatch);
  }

  return (
    <View aria-hidden={!isVisible}>
      <CapsuleMedia
        capsule={capsule}
        height={height}
        isPlaying={isVisible}
        hasPlayer={hasPlayer}
        fromReels
        needTopOverlay
        showAudio={false}
        accessibilityLabel={`${capsule.cta}: turn the sound on or off`}
        onPress={onPress}
        onVideoEnd={onVideoEnd}
      />
      <Engagement capsule={capsule} />
      <ProductsRail capsule={capsule} onViewAll={onPressNav} />
    </View>
  );
});
