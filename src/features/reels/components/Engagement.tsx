/*
 * Draws the like and share buttons over a capsule and records their use. The store holds the liked
 * flags and both counts by capsule id, so the buttons and numbers follow it, while the burst is
 * local state. A like changes the store first and then sends an event, a haptic and a posted
 * click. A share does its counting only once the share sheet reports that it was completed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { lightHaptic } from '#/core/utils/haptics';
import { svgIconsName } from '#/core/vocabulary';
import { LikeBurst } from '#/icons/LikeBurst';
import { logFailure } from '#/net';
import { webHosts } from '#/net/settings';
import { shareText } from '#/platform/share';
import { IconButton, Text } from '#/ui';
import { postClick } from '../capsuleActions';
import { setQueltoItLike, setQueltoItShare } from '../reelsSlice';
import type { CapsuleRecord } from '../types';
import { ReelsStyles } from './ReelsStyles';

const invitation = 'See how our Quelto Squad styled this fit 👌 Shop the look now 👉 ';
const burstTime = 1000;

/**
 * Zero renders as an empty string. The style's minimum height keeps the line's place, so the
 * buttons don't move when the first like or share arrives.
 */
function Count({ value = 0 }: { value?: number }) {
  const styles = ReelsStyles(usePalette());
  return (
    <Text variant="textRegular10" style={styles.count}>
      {value > 0 ? value : ''}
    </Text>
  );
}

/** A page's like and share buttons, with their counts. */
export function Engagement({ capsule }: { capsule: CapsuleRecord }) {
  const palette = usePalette();
  const styles = ReelsStyles(palette);
  const { dispatch, getState } = useAppStore();
  const capsuleId = capsule.id;
  const isLiked = useAppSelector((state) => !!state.reels.queltoItLikes[capsuleId]);
  // A missing or zero count in the store makes the render fall back to the capsule's own number.
  const likes = useAppSelector((state) => state.reels.queltoItLikeCounts[capsuleId]);
  const shares = useAppSelector((state) => state.reels.queltoItShareCounts[capsuleId]);
  const [isBursting, setBursting] = useState(false);

  function handleLike() {
    // Read from the store at press time, not from the last render, so a quick second tap sees the
    // first one's result and toggles it back.
    const isLike = !getState().reels.queltoItLikes[capsuleId];
    setBursting(isLike);
    dispatch(setQueltoItLike({ capsuleId, isLiked: isLike }));
    // An unlike only changes the store and ends the burst; no event or click is sent for it.
    if (!isLike) return;
    setTimeout(() => setBursting(false), burstTime);
    addFirebaseEvent(eventName.QUELTO_IT_LIKE);
    lightHaptic();
    postClick(capsule, 'likes');
  }

  const [handleShare] = useSingleFlight(async () => {
    try {
      // Encoding keeps an id with a slash or question mark within one path segment. Id 9001 gives
      // a link that ends in /quelto-it/9001.
      const link = `https://${webHosts[0]}/quelto-it/${encodeURIComponent(capsuleId)}`;
      if (!(await shareText(invitation + link))) return;
      dispatch(setQueltoItShare({ capsuleId }));
      addFirebaseEvent(eventName.QUELTO_IT_SHARE);
      postClick(capsule, 'shares');
    } catch (error) {
      logFailure('share capsule', error);
    }
  });

  const icon = { height: vs(24), width: s(24), primaryColor: palette.white, secondaryColor: palette.black };
  return (
    <View style={styles.engagement}>
      <IconButton
        accessibilityLabel={isLiked ? 'Unlike this look' : 'Like this look'}
        svgIconProps={{ ...icon, name: isLiked ? svgIconsName.LikedSvg : svgIconsName.NotLikedSvg }}
        throttleDelay={0}
        onPress={handleLike}
      />
      <Count value={likes || capsule.likes} />
      {isBursting && (
        <View style={styles.burst} testID="like burst">
          <LikeBurst />
        </View>
      )}
      <IconButton
        accessibilityLabel="Share this look"
        svgIconProps={{ ...icon, name: svgIconsName.ShareArrowSvg }}
        containerStyle={styles.share}
        onPress={handleShare}
      />
      <Count value={shares || capsule.shares} />
    </View>
  );
}
