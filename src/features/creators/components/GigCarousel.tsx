import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import type { Gig } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigCard } from './GigCard';
import { GigListStyles } from './GigListStyles';
import { GigsFailed, GigsTitle, NoGigsCard } from './GigSection';
import { GigStrip } from './GigStrip';

type GigCarouselProps = {
  data: Gig[];
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
  /** A paged strip instead of a stack. */
  horizontal?: boolean;
};

/** The gigs that the creator can apply for. */
export function GigCarousel({ data, isLoading, hasFailed, onRetry, horizontal }: GigCarouselProps) {
  const styles = GigListStyles(usePalette());
  const copy = useCreatorsCopy();
  const hasApplications = useAppSelector((state) => state.creators.openGigList.length > 0);
  const emptyText = hasApplications
    ? copy.creators_gig_home_gig_carousel_no_gigs_text
    : copy.creators_gig_home_gig_carousel_no_gigs_text_new;
  return (
    <View>
      {(hasApplications || data.length > 0) && (
        <GigsTitle title={copy.creators_gig_home_gig_carousel_title} />
      )}
      <View style={styles.cards}>
        {hasFailed && <GigsFailed message="We could not load the new gigs." onRetry={onRetry} />}
        {horizontal ? <GigStrip gigs={data} /> : data.map((gig) => <GigCard key={gig.id} gigItem={gig} />)}
        {!data.length && !hasFailed && (
          <NoGigsCard isLoading={isLoading} text={emptyText} isTall={!hasApplications} />
        )}
      </View>
    </View>
  );
}
