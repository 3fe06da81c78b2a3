import { StyleSheet, View } from 'react-native';
import { screenWidth } from '#/core/vocabulary';
import { BannerCard, type BannerCardProps, Image } from '#/ui';
import type { CapsuleRecord } from '../types';

type CapsuleMediaProps = BannerCardProps & {
  capsule: CapsuleRecord;
  height: number;
  isPlaying: boolean;
  /** A video has a player only while true: phones have few decoders. */
  hasPlayer: boolean;
};

/** A capsule's looping video or its image. */
export function CapsuleMedia({ capsule, height, isPlaying, hasPlayer, ...card }: CapsuleMediaProps) {
  const isVideo = capsule.media_type === 'video';
  return (
    <View>
      {/* Shows without a player, and on Android between the video's loading and its first frame. */}
      {isVideo && !!capsule.thumbnail_url && (
        <Image
          uri={capsule.thumbnail_url}
          width={screenWidth}
          height={height}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
      <BannerCard
        mediaType={capsule.media_type}
        url={capsule.media_url}
        thumbnailUrl={capsule.thumbnail_url}
        height={height}
        // An image stays rendered beside the visible page, so that it does not slide in blank.
        isInViewport={!isVideo || isPlaying}
        isVideoInViewport={!isVideo || hasPlayer}
        allowAudioControls
        needOverlay
        showLoader
        autoRepeat
        {...card}
      />
    </View>
  );
}
