/*
 * Shows one line about the drop: its name with a running timer while the start lies ahead,
 * otherwise a fixed text. When the start is reached, it switches the text and tells the parent
 * through `onEnd`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useOnReached } from '#/core/hooks/useOnReached';
import { useAppSelector, usePalette } from '#/core/store';
import { Text, Timer } from '#/ui';
import { DropCountdownStyles } from './DropCountdownStyles';

/** Counts down to the drop, then shows when the next styles arrive. */
export function DropCountdown({ onEnd }: { onEnd: () => void }) {
  const styles = DropCountdownStyles(usePalette());
  const start = useAppSelector((state) => state.wtw.launchingSoonOfferDetails?.start_time);
  const text = useAppSelector((state) => state.wtw.launchingSoonOfferDetails?.offer_text);
  // Holds the start that has passed, not just a yes or no, so a new offer with a later start
  // counts down again without a reset.
  const [ended, setEnded] = useState<number>();
  useOnReached(start, () => {
    setEnded(start);
    onEnd();
  });
  // The comparison with the clock covers a start that was already past at the first render. With
  // `ended` at 1000, a start of 1000 stays ended, while a different one runs if it is still ahead.
  const isRunning = !!start && start !== ended && start > Date.now();
  return (
    <View style={styles.line}>
      {isRunning ? (
        <>
          <Text variant="textRegular12" numberOfLines={1} style={[styles.text, styles.name]}>
            {text?.trim()}
          </Text>
          <Timer
            endDate={start}
            showOnlyHrs
            removebackground
            flipBckColor
            timerVariant="textBold12"
            containerStyle={styles.timer}
          />
          <Text variant="textRegular12" numberOfLines={1} style={styles.text}>
            {' . Wishlist now!'}
          </Text>
        </>
      ) : (
        <Text variant="textRegular12" style={styles.text}>
          New styles going live at 6 PM. Wishlist now!
        </Text>
      )}
    </View>
  );
}
