/*
 * Shows a coin reward as a small card in the header and as a large one over the page, both covered
 * while `isCovered` is true. That flag belongs to the parent. Pressing the teaser calls `onOpen`;
 * in the overlay, wiping enough of the cover calls `onScratched`. Once the parent then passes
 * `isCovered` as false, the cover goes, the confetti appears and the closing delay applies.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTimeout } from '#/core/hooks/useTimeout';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { imgUrls, stringConstants } from '#/core/vocabulary';
import { Image, Text, Touchable } from '#/ui';
import { FullScreen } from '#/ui/molecules/FullScreen/FullScreen';
import { Celebration } from './Celebration';
import { ScratchCard } from './ScratchCard';
import { ScratchRewardStyles, smallCardSide } from './ScratchRewardStyles';

type Reward = { coins: number; isCovered: boolean };

/**
 * A share of the grid's cells, not of the painted area. If the large card measures 260, a brush of
 * 30 makes 9 by 9 cells, so two cells give about 2.5 percent and the third, at 3.7, is enough.
 */
const scratchedPercent = 3;
const closeDelay = 4000;

function RevealedCard({ coins, isLarge = false }: { coins: number; isLarge?: boolean }) {
  const styles = ScratchRewardStyles(usePalette());
  return (
    <View style={[styles.revealed, isLarge ? styles.large : styles.small]}>
      <Text variant={isLarge ? 'textBold26' : 'textBold16'} style={styles.cardText}>
        Congrats!
      </Text>
      <Text variant={isLarge ? 'textBold21' : 'textBold14'} style={styles.coins}>
        {`Redeem ${coins} X coins`}
      </Text>
      <Text variant={isLarge ? 'textLight16' : 'textLight11'} style={styles.cardText}>
        after your order arrives
      </Text>
    </View>
  );
}

/** The club's card in the page's header. */
export function ScratchTeaser({ coins, isCovered, onOpen }: Reward & { onOpen: () => void }) {
  const styles = ScratchRewardStyles(usePalette());
  // A covered card's label holds just the prompt, so a screen reader does not give the coins away.
  return (
    <Touchable
      accessibilityLabel={
        isCovered ? stringConstants.scratchHere : `Redeem ${coins} X coins after your order arrives`
      }
      onPress={onOpen}
    >
      {isCovered ? (
        <View style={[styles.small, styles.cover]}>
          <Image uri={imgUrls.scratchCard} width={smallCardSide} height={smallCardSide} resizeMode="cover" />
          <View style={styles.band}>
            <Text variant="textMedium14" style={styles.onDark}>
              {stringConstants.scratchHere}
            </Text>
          </View>
        </View>
      ) : (
        <RevealedCard coins={coins} />
      )}
    </Touchable>
  );
}

type ScratchOverlayProps = Reward & { onScratched: () => void; onClose: () => void };

/** The card at full size over the page. It closes by itself a while after it was scratched. */
export function ScratchOverlay({ coins, isCovered, onScratched, onClose }: ScratchOverlayProps) {
  const styles = ScratchRewardStyles(usePalette());
  // Remembers how the overlay was opened, since later changes of the prop do not touch this state.
  // A card that was already revealed on opening is thereby left out of the timed closing.
  const [openedCovered] = useState(isCovered);
  const hasReported = useRef(false);
  const scale = useSharedValue(0);
  const growth = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  useEffect(() => {
    scale.value = withTiming(1, { duration: 100 });
  }, [scale]);

  useTimeout(onClose, closeDelay, !isCovered && openedCovered);

  const onScratch = (percent: number) => {
    // Several touch positions can arrive before the cover is gone.
    if (percent < scratchedPercent || hasReported.current) return;
    // Set before the call, and in a ref, because `isCovered` changes no earlier than the next
    // render: positions at 3.7 and 4.9 percent in one stroke report once.
    hasReported.current = true;
    onScratched();
  };

  // The revealed card is rendered under the cover from the start, so wiping shows it at once;
  // `aria-hidden` keeps it from screen readers until the cover is gone.
  return (
    <FullScreen label="Scratch card" onBack={onClose} style={styles.overlay}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close"
        style={StyleSheet.absoluteFill}
        onPress={onClose}
      />
      <View pointerEvents="none">
        <Text variant="textBold18" uppercase style={[styles.onDark, !isCovered && styles.hidden]}>
          {stringConstants.scratchBelow}
        </Text>
      </View>
      <Animated.View style={growth}>
        <View aria-hidden={isCovered} aria-live="polite">
          <RevealedCard coins={coins} isLarge />
        </View>
        {isCovered && (
          <ScratchCard
            source={{ uri: imgUrls.scratchCard }}
            brushWidth={30}
            style={[styles.large, styles.surface]}
            onScratch={onScratch}
          />
        )}
      </Animated.View>
      <View pointerEvents="none">
        <Text variant="textRegular14" style={styles.onDark}>
          {stringConstants.redeemCoinsOnDelivery}
        </Text>
      </View>
      {!isCovered && (
        <View pointerEvents="none" style={styles.confetti}>
          <Celebration size={s(500)} />
        </View>
      )}
    </FullScreen>
  );
}
