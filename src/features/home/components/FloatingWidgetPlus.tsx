import { useState } from 'react';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { IconButton, Text } from '#/ui';
import { usePlusStore } from '../usePlusStore';
import { FloatingWidgetPlusStyles } from './FloatingWidgetPlusStyles';

const openTime = 2000;
const closing: CSSTransitionProperties = {
  transitionProperty: ['width', 'opacity'],
  transitionDuration: 500,
};
const rising: CSSTransitionProperties = { transitionProperty: 'bottom', transitionDuration: 300 };

/** Floating button that switches stores. Collapses to its icon after a delay. */
export function FloatingWidgetPlus({ haveReviewWidget = false }: { haveReviewWidget?: boolean }) {
  const styles = FloatingWidgetPlusStyles(usePalette());
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const { switchStore } = usePlusStore();
  const [isOpen, setOpen] = useState(true);

  useTimeout(() => setOpen(false), openTime);

  const name = isPlusStore ? 'Switch to Quelto Home' : 'Switch to Quelto Plus';
  return (
    <Animated.View style={[styles.pill, haveReviewWidget && styles.aboveReview, rising]}>
      <Animated.View style={[styles.box, closing, { width: isOpen ? vs(180) : 0, opacity: isOpen ? 1 : 0 }]}>
        <Text variant="textMedium12" uppercase numberOfLines={1} aria-hidden style={styles.text}>
          {name}
        </Text>
      </Animated.View>
      <IconButton
        accessibilityLabel={name}
        svgIconProps={{ name: 'QueltoPlusSvg' }}
        style={styles.button}
        onPress={switchStore}
      />
    </Animated.View>
  );
}
