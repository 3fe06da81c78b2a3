import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { BannerCard } from '#/ui/atoms/BannerCard/BannerCard';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import type { PromoTile } from '../types';
import { CategoryNavStyles, categoryCard } from './CategoryNavStyles';

/** Gradient that keeps the white name readable on light images. */
const nameShade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)'] as const;

type CategoryCardProps = {
  tile: PromoTile;
  timerPosition?: string;
  /** Applies to videos only; images always render, so that they do not pop in at the screen's edge. */
  isPlaying: boolean;
  onPress: (tile: PromoTile) => void;
};

export const CategoryCard = memo(function CategoryCard({
  tile,
  timerPosition,
  isPlaying,
  onPress,
}: CategoryCardProps) {
  const styles = CategoryNavStyles(usePalette());
  const hasTimer = !!tile.sale_end_time;
  return (
    <View>
      <BannerCard
        {...categoryCard}
        mediaType={tile.media_type}
        url={tile.media_url}
        thumbnailUrl={tile.thumbnail_url}
        needOverlay
        showTimer={hasTimer}
        timerEndDate={tile.sale_end_time}
        timerPosition={timerPosition}
        timerProps={{ dateType: tile.date_type }}
        isInViewport
        isVideoInViewport={isPlaying || tile.media_type !== 'video'}
        onPress={() => onPress(tile)}
        accessibilityLabel={tile.name || tile.value}
      />
      <Gradient colors={nameShade} aria-hidden style={[styles.foot, hasTimer && styles.footBelowTimer]}>
        <Text
          allowFontScaling={false}
          variant="textBold14"
          uppercase
          numberOfLines={hasTimer ? 1 : 2}
          style={styles.name}
        >
          {tile.name}
        </Text>
      </Gradient>
    </View>
  );
});
