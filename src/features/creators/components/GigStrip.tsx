/*
 * Shows gigs in a horizontal pager, one screen width per gig, and turns the scroll offset into the
 * current page. That page number drives both the highlighted mark and the label read out by screen
 * readers. A single gig gets no marks.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { screenWidth } from '#/core/vocabulary';
import type { Gig } from '../types';
import { GigCard } from './GigCard';
import { GigListStyles } from './GigListStyles';

/** One gig a page, with a mark for each page. */
export function GigStrip({ gigs }: { gigs: Gig[] }) {
  const styles = GigListStyles(usePalette());
  // Counts from zero, while the label adds one. Pages are exactly `screenWidth` wide, so offset
  // divided by width gives the index: at width 360, an offset of 500 is 1.39 and rounds to page 1,
  // and 560 is 1.56 and rounds to page 2. Changing the width of a page means changing the divisor
  // too.
  const [page, setPage] = useState(0);
  return (
    <>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / screenWidth))}
      >
        {gigs.map((gig) => (
          <View key={gig.id} style={{ width: screenWidth }}>
            <GigCard gigItem={gig} />
          </View>
        ))}
      </ScrollView>
      {gigs.length > 1 && (
        <View accessible accessibilityLabel={`Gig ${page + 1} of ${gigs.length}`} style={styles.marks}>
          {gigs.map(({ id }, index) => (
            <View key={id} style={[styles.mark, index === page && styles.currentMark]} />
          ))}
        </View>
      )}
    </>
  );
}
