/*
 * Shows the coming drop in one scrolling feed: a banner, a head with countdown and type chips, and
 * the products. The chosen chip is local state, while products, chips and paging come from the
 * store, filled by `fetchDropPage`. Choosing a chip starts the list over; reaching its end or
 * pressing retry asks again for the same chip.
 */
import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { isLoadingFirstPage } from '#/core/store/paging';
import { vs } from '#/core/theme';
import { allTypes, typeChips } from '#/core/utils/productTypes';
import { screenWidth } from '#/core/vocabulary';
import { Chips, ImageCard, LoadFailed } from '#/ui';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { fetchDropPage } from '../wtwSlice';
import { DropCountdown } from './DropCountdown';
import { LaunchingSoonStyles } from './LaunchingSoonStyles';

/** At least the picture's own shape, so that a tablet does not cut its words. */
const launchingSoonBannerHeight = Math.max(vs(180), screenWidth / 2);

/** The drop's countdown and its products, which can be wishlisted before launch. */
export function LaunchingSoon({ onWishlist }: { onWishlist: () => void }) {
  const styles = LaunchingSoonStyles(usePalette());
  const feed = useRef<FeedHandle>(null);
  const [chip, setChip] = useState(allTypes);
  const dispatch = useAppDispatch();

  const products = useAppSelector((state) => state.wtw.launchingSoonList);
  const totalCount = useAppSelector((state) => state.wtw.launchingSoonTotalCount);
  const types = useAppSelector((state) => state.wtw.launchingSoonChips);
  // Covers only the first page, so the products stay visible while further pages load.
  const isLoading = useAppSelector((state) => isLoadingFirstPage(state.wtw.launchingSoonPaging));
  const hasFailed = useAppSelector((state) => state.wtw.launchingSoonPaging.status === 'failed');
  const banner = useAppSelector((state) => state.wtw.launchingSoonOfferDetails?.banner_url);

  const chips = useMemo(() => typeChips(types ?? {}), [types]);
  const choose = (name: string) => {
    // Jumps without animation, because the products below are about to be replaced and the old
    // offset would mean nothing for the new ones.
    feed.current?.scrollToOffset({ offset: 0, animated: false });
    setChip(name);
    // Uses `name`, since `chip` keeps its old value until the next render. The `true` sets this
    // call apart from those for a further page or a retry.
    dispatch(fetchDropPage(name, true));
  };

  // One element for two places: below the products when a later page fails, or instead of them
  // when there are none. Without a failure an empty drop shows nothing here.
  const failure = hasFailed ? (
    <LoadFailed
      message="The styles of the drop could not be loaded."
      onRetry={() => dispatch(fetchDropPage(chip))}
    />
  ) : undefined;

  // Index 1 is the head, which sticks while the banner scrolls away. The banner's `View` is
  // therefore rendered even without a picture; leaving it out would make the products the sticky
  // child. When the countdown ends, the list is loaded afresh for all types, but only if the drop
  // had any products.
  return (
    <Feed ref={feed} bounces={false} stickyHeaderIndices={[1]}>
      <View style={styles.banner}>
        {!!banner && <ImageCard url={banner} height={launchingSoonBannerHeight} isInViewport />}
      </View>
      <View style={styles.head}>
        <DropCountdown onEnd={() => totalCount > 0 && choose(allTypes)} />
        <Chips chipsData={chips} selectedChip={chip} handleChipStateChange={({ name }) => choose(name)} />
      </View>
      {isLoading ? (
        <View>
          <NewAndPopularShimmer />
        </View>
      ) : products.length ? (
        <ProductList
          data={products}
          keyProp={chip}
          displayTimer
          showDropsIn
          wtwEvents
          callback={onWishlist}
          showProductCount={{ totalCount }}
          ListFooterComponent={failure}
          onEndReached={() => dispatch(fetchDropPage(chip))}
          onEndReachedThreshold={0.5}
        />
      ) : (
        failure
      )}
    </Feed>
  );
}
