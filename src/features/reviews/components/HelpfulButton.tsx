/*
 * Draws a heart with the number of likes beside it. It keeps no state: the parent supplies the
 * count and isLiked, and has to change both after onPress.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton, Text } from '#/ui';
import { reviewsPageStyles } from './ReviewsStyles';

type HelpfulButtonProps = {
  likes?: number;
  isLiked: boolean;
  onPress: () => void;
  /** Color of the count and the heart. */
  color: string;
};

/**
 * A missing count is treated as 0, and 0 shows the heart alone. The spoken label names what a
 * press will do, not the present state.
 */
export function HelpfulButton({ likes = 0, isLiked, onPress, color }: HelpfulButtonProps) {
  const styles = reviewsPageStyles(usePalette());
  return (
    <View style={styles.helpful}>
      {likes > 0 && (
        <Text variant="textRegular12" accessibilityLabel={`${likes} found it helpful`} style={{ color }}>
          {likes}
        </Text>
      )}
      <IconButton
        accessibilityLabel={isLiked ? 'Not helpful after all' : 'Mark as helpful'}
        aria-pressed={isLiked}
        svgIconProps={{
          name: isLiked ? svgIconsName.LikedSvg : svgIconsName.NotLikedSvg,
          height: vs(20),
          width: s(20),
          primaryColor: color,
        }}
        onPress={onPress}
      />
    </View>
  );
}
