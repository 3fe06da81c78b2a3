/*
 * Lays out the held capsules as blocks of large and small tiles, after removing repeats. The page
 * state counts the blocks on show: scrolling far enough sets isLoadingMore, an effect then
 * requests more capsules, and a timer raises page. A separate effect makes a single extra request
 * when the first block can't be filled. A tile leads to the feed with its index in the stored
 * list, not its place in the mosaic.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type NativeScrollEvent, ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { ImageCard, SectionFailed, Text } from '#/ui';
import { gridBlockSize, handleFetchQueltoItCapsules } from '../capsuleActions';
import { BackButton } from '../components/BackButton';
import type { CapsuleRecord } from '../types';
import { DiscoverStyles, tileSizes } from './DiscoverStyles';

type GridDiscoverProps = { headerTitle?: string; headerDescription?: string };

/** A capsule and its index in `queltoItCapsules`. */
type Tile = { capsule: CapsuleRecord; startAt: number };

/** One block: its rows, their columns, and the positions stacked in each column. */
const blockRows = [
  [[0], [1, 2]],
  [[3, 4], [5]],
  [[6], [7], [8]],
];
/**
 * These are the positions that stand alone beside a stacked pair in blockRows, and the two
 * constants must change together.
 */
const largePositions = [0, 5];
/**
 * Two rows as high as a large tile and one of small tiles, without the gaps between them.
 */
const blockHeight = 2 * tileSizes.large.height + tileSizes.small.height;
/** Time in ms from the request for more capsules until the next block shows. */
const revealDelay = 1500;

/** Each capsule once, although the feed repeats them. */
function tilesOf(capsules: CapsuleRecord[]) {
  // A Map keeps insertion order, so tiles follow the feed and the first copy of a capsule wins.
  // Ids 4, 7, 4, 9 give three tiles with startAt 0, 1 and 3; the last one's own index, 2, would
  // open the wrong capsule.
  const tiles = new Map<unknown, Tile>();
  for (const [startAt, capsule] of capsules.entries()) {
    if (!tiles.has(capsule.id)) tiles.set(capsule.id, { capsule, startAt });
  }
  return [...tiles.values()];
}

function Block({ tiles }: { tiles: Tile[] }) {
  const styles = DiscoverStyles(usePalette());

  // The position is an index into this block's slice and also picks the size. A slice that ends
  // early gives null for the missing positions, and the rest of the row keeps its place.
  function renderTile(position: number) {
    if (!tiles[position]) return null;
    const { capsule, startAt } = tiles[position];
    const type = largePositions.includes(position) ? 'large' : 'small';
    return (
      <ImageCard
        key={position}
        url={capsule.thumbnail_url || capsule.media_url}
        {...tileSizes[type]}
        isInViewport
        accessibilityLabel={capsule.cta}
        onPress={() => {
          // The tile size comes after the spread on purpose: it replaces the capsule's own type,
          // which names its listing.
          addFirebaseEvent(eventName.quelto_it_reel_grid_content_click, { ...capsule, type });
          // useFeedStart falls back to the first capsule if nothing is held at this index.
          navigate(navigationRoutes.Discover, { startAt });
        }}
      />
    );
  }

  // A row is kept only if its first position is filled. With four tiles, positions 0 to 3, the
  // first two rows are drawn and the third is dropped, so no empty row adds a gap.
  return blockRows
    .filter(([[first]]) => tiles[first])
    .map((columns) => (
      <View key={String(columns)} style={styles.row}>
        {columns.map((positions) => (
          <View key={String(positions)} style={styles.column}>
            {positions.map(renderTile)}
          </View>
        ))}
      </View>
    ));
}

/** The capsules as a mosaic of stills; a tile opens the feed at its capsule. */
export function GridDiscover({
  headerTitle = stringConstants.queltoIt,
  headerDescription = stringConstants.gridQueltoItDesc,
}: GridDiscoverProps) {
  const palette = usePalette();
  const styles = DiscoverStyles(palette);
  const dispatch = useAppDispatch();
  // The tiles are built outside the selector. Inside it, the new array made on each run would look
  // like a change and render the screen after every store update.
  const tiles = tilesOf(useAppSelector((state) => state.reels.queltoItCapsules));
  const isFetching = useAppSelector((state) => state.reels.pendingFetches > 0);
  const hasFailed = useAppSelector((state) => state.reels.hasFailed);
  const [page, setPage] = useState(1);
  // Also serves as a lock: scroll events keep arriving, but setting true again changes nothing, so
  // the effect below sends one request per block.
  const [isLoadingMore, setLoadingMore] = useState(false);

  useEffect(() => {
    if (!isLoadingMore) return;
    handleFetchQueltoItCapsules(dispatch, { limit: gridBlockSize });
    // The block is revealed after the fixed delay, whether or not the request has finished; until
    // it has, isFetching keeps the spinner up. Clearing the timer on unmount stops a late state
    // change.
    const timer = setTimeout(() => {
      setLoadingMore(false);
      setPage((last) => last + 1);
    }, revealDelay);
    return () => clearTimeout(timer);
  }, [isLoadingMore, dispatch]);

  // The request made on opening comes back short when it reaches the last unseen capsule, and an incomplete block
  // never loads more by scrolling. One more request starts the feed over.
  const isShort = tiles.length < gridBlockSize && !isFetching && !hasFailed;
  // isShort turns false during the request and can turn true again after it. The ref remembers
  // that the extra request was made, so a feed with too few capsules doesn't ask forever.
  const hasToppedUp = useRef(false);
  useEffect(() => {
    if (!isShort || hasToppedUp.current) return;
    hasToppedUp.current = true;
    handleFetchQueltoItCapsules(dispatch, { limit: gridBlockSize });
  }, [isShort, dispatch]);

  function onScroll({ contentOffset, layoutMeasurement }: NativeScrollEvent) {
    const isFarEnough = layoutMeasurement.height + contentOffset.y >= blockHeight;
    // More is loaded only when every block on show is full: at page 2, two whole blocks of
    // distinct capsules must be held.
    if (isFarEnough && page * gridBlockSize <= tiles.length) setLoadingMore(true);
  }

  // Starts past the end of the tiles give an empty slice, for which Block draws no rows.
  const blockStarts = Array.from({ length: page }, (_, block) => block * gridBlockSize);
  // Being busy also hides the failure notice, so a retry replaces it with the spinner.
  const isBusy = isLoadingMore || isFetching;
  return (
    <View style={styles.container}>
      <View style={styles.gridTitles}>
        <Text variant="textSuper24" uppercase accessibilityRole="header" style={styles.gridTitle}>
          {headerTitle}
        </Text>
        <Text variant="textLight14" style={styles.gridDescription}>
          {headerDescription}
        </Text>
      </View>
      <View style={styles.header}>
        <BackButton color={palette.primaryText} />
      </View>
      <ScrollView
        testID="mosaic"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
      >
        <View style={styles.mosaic}>
          {blockStarts.map((first) => (
            <Block key={first} tiles={tiles.slice(first, first + gridBlockSize)} />
          ))}
        </View>
        {isBusy && <ActivityIndicator color={palette.primaryText} style={styles.spinner} />}
        {!isBusy && hasFailed && (
          <SectionFailed onRetry={() => handleFetchQueltoItCapsules(dispatch, { limit: gridBlockSize })} />
        )}
      </ScrollView>
    </View>
  );
}
