/*
 * Shows a card on the product page that tells whether stores near the pincode have the product,
 * and opens the full list when pressed. The request waits until the row has been seen and a
 * pincode is known. Until an answer is there a shimmer holds the place; then Offer chooses the
 * card from the stores within range. Without a pincode, after a failure or with no stores, nothing
 * is shown.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer, Text, Touchable } from '#/ui';
import { useInFeed } from '#/ui/hooks/useInFeed';
import type { InStoreEntry } from '../pdpSlice';
import type { ProductId } from '../types';
import { hasAnyAvailableSize, inKilometres, nearStores, storeText } from './findStores';
import { InStoreTeaserStyles } from './InStoreTeaserStyles';
import { useStores } from './useStores';

type InStoreTeaserProps = { productId: ProductId; onOpen: () => void };

/** Shows whether a nearby store has the product. Stores are requested when the row comes into view. */
export function InStoreTeaser({ productId, onOpen }: InStoreTeaserProps) {
  const { entry, pincode, request } = useStores(productId);
  const row = useRef<View>(null);
  // This only goes from false to true, so scrolling away does not undo the request.
  const [isSeen, setSeen] = useState(false);
  useInFeed(row, (_from, to) => {
    if (to > 0) setSeen(true);
  });
  // Ignore a failure left over from an earlier visit.
  const [hasAsked, setAsked] = useState(false);
  // Runs again when request or the pincode changes, so a row already seen asks anew without
  // further scrolling.
  useEffect(() => {
    if (!isSeen || !pincode) return;
    request();
    setAsked(true);
  }, [isSeen, pincode, request]);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!pincode) return null;
  // Without an entry the row waits. An entry with an error counts as awaited until this row has
  // asked for itself, after which the row stays empty. Any other entry is awaited until it has a
  // fetch time and is no longer loading.
  const isAwaited = !entry || (entry.error ? !hasAsked : !entry.fetchedAt || entry.loading);
  const open = () => {
    addFirebaseEvent(eventName.pdp_tap_fis);
    onOpen();
  };
  // collapsable={false} keeps Android from removing this plain wrapper view, which the ref needs
  // in order to be measured.
  return (
    <View ref={row} collapsable={false}>
      {isAwaited ? <InStoreShimmer /> : !entry.error && <Offer entry={entry} onPress={open} />}
    </View>
  );
}

function Offer({ entry, onPress }: { entry: InStoreEntry; onPress: () => void }) {
  const styles = InStoreTeaserStyles(usePalette());
  // No stores at all leaves nothing to offer, not even the fallback card.
  if (!entry.stores.length) return null;
  const near = nearStores(entry);
  // Stores exist but none is within range, so the card invites a check without naming a store or a
  // distance.
  if (!near.length) {
    return (
      <Touchable onPress={onPress} style={styles.card}>
        <Text variant="textBold12" uppercase style={[styles.ink, styles.texts]}>
          {storeText('widget_fallback_title', entry)}
        </Text>
        <Text variant="textBold12" uppercase style={[styles.ink, styles.link]}>
          {storeText('widget_fallback_cta', entry)}
        </Text>
      </Touchable>
    );
  }
  // nearStores keeps the order of the entry, so the first match is the nearest only if the stores
  // come sorted by distance. Number() in the text below covers distances that arrive as strings.
  const stocked = near.find(hasAnyAvailableSize);
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        <Text variant="textBold12" uppercase style={styles.ink}>
          {stocked ? (
            <>
              Shop from{' '}
              <Text variant="textBold12" style={[styles.ink, styles.link]}>{`${near.length} STORES`}</Text>{' '}
              nearby
            </>
          ) : (
            storeText('widget_title_online_exclusive_style', entry)
          )}
        </Text>
        <Text variant="textLight12" style={styles.ink}>
          {stocked ? (
            <>
              Nearest:{' '}
              <Text variant="textBold12" style={styles.ink}>
                {stocked.name}, {inKilometres(Number(stocked.distance_km))}km away
              </Text>
            </>
          ) : (
            storeText('widget_subtitle_online_exclusive_style', entry)
          )}
        </Text>
      </View>
      <View style={styles.button}>
        <Text variant="textBold12" style={styles.buttonText}>
          {storeText('visit_now_cta', entry)}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * Uses the same card style as the offer, so the row changes little when the answer replaces it.
 */
function InStoreShimmer() {
  const styles = InStoreTeaserStyles(usePalette());
  return (
    <View style={styles.card} accessibilityLabel="Looking for stores" accessibilityState={{ busy: true }}>
      <View style={[styles.texts, styles.lines]}>
        <Shimmer width={s(200)} height={vs(14)} />
        <Shimmer width={s(150)} height={vs(12)} />
      </View>
      <Shimmer width={s(80)} height={vs(28)} />
    </View>
  );
}
