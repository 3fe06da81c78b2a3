/*
 * Lays a product's highlights over its image, one "key : value" line per entry under a fixed
 * title. The lines share one slide animation and differ only in their delay, which grows with the
 * index. Touches pass through the overlay.
 */
import Animated from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { isIos } from '#/core/vocabulary';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductSpotlightStyles } from './ProductSpotlightStyles';

/**
 * `key` is both the visible label and the React key, so it must be unique within the list.
 */
export type SpotlightEntry = { key: string; value: string };

const distance = 1000;
const slideTime = 500;
/**
 * With a 500 ms slide, each line rests 100 ms before the next moves: index 2 starts at 1200 ms and
 * ends at 1700 ms.
 */
const stagger = 600;

/**
 * The backwards fill holds a line at its start offset during its delay; without it the line would
 * show in place first and then jump away.
 */
const slideIn = {
  animationName: {
    from: { transform: [isIos ? { translateY: distance } : { translateX: distance }] },
    to: { transform: [isIos ? { translateY: 0 } : { translateX: 0 }] },
  },
  animationDuration: slideTime,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'backwards',
} as const;

/** Overlay on a product image that slides in the product's highlights line by line. */
export function ProductSpotlight({
  productSpotlightData,
}: {
  productSpotlightData: readonly SpotlightEntry[];
}) {
  const styles = ProductSpotlightStyles(usePalette());
  return (
    <Gradient
      colors={['rgba(0, 0, 0, 0.65)', 'rgba(0, 0, 0, 0)']}
      horizontal
      pointerEvents="none"
      style={styles.container}
    >
      <Text variant="textRegular20" style={styles.title}>
        Style Spotlight
      </Text>
      {productSpotlightData.map(({ key, value }, index) => (
        <Animated.View key={key} style={[slideIn, { animationDelay: index * stagger }]}>
          <Text variant="textBold14" style={styles.item}>
            {key} :{' '}
            <Text variant="textLight14" style={styles.value}>
              {value}
            </Text>
          </Text>
        </Animated.View>
      ))}
    </Gradient>
  );
}
