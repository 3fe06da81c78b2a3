import { useEffect, useMemo } from 'react';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import type { ListingChip } from '#/features/listing/types';
import { type Listing, type ListingSource, useListing } from '#/features/listing/useListing';
import { useListingBanner } from '#/features/listing/useListingBanner';
import { useAppSelector } from '#/indexes/actions';
import { errorScreenTypes, ListingPage } from '#/indexes/browsingComponents';
import { getRouteParams } from '#/indexes/utils';
import { SearchHeader } from '../components/SearchHeader/SearchHeader';
import { plpSearchSlice, resetSearchProductList } from '../plpSearchSlice';

const source: ListingSource = {
  actions: plpSearchSlice.actions,
  reset: resetSearchProductList,
  read: (state) => state.plpSearch,
  hasChips: ({ category }) => category !== 'search_type' && category !== 'image_type',
};

/** Results of a text or photo search, or the listing that the query maps to. */
export function PLPSearch() {
  const { params } = getRouteParams<'PLPSearch'>();
  const listing = useMemo(
    (): Listing => ({
      ...params,
      filters: params?.filters ?? {},
      pinnedProducts: params?.pinnedProducts ?? [],
    }),
    [params],
  );
  const controls = useListing(source, listing);
  const banner = useListingBanner(controls, params?.title);
  const query = useAppSelector((state) => state.plpSearch.query);
  const isPartial = useAppSelector((state) => state.plpSearch.is_partial_search);
  const hasMeaning = !!query.keyword && !!query.modified_keyword;

  useEffect(() => {
    addFirebaseScreen(screenName.PLPSearch);
  }, []);

  const chooseChip = (chip: ListingChip) => {
    controls.chooseChip(chip);
    addFirebaseEvent(eventName.PLP_Chips_Tap);
  };
  return (
    <ListingPage
      controls={{ ...controls, chooseChip }}
      renderTitleBar={() => <SearchHeader defaultValue={params?.title} />}
      banner={banner}
      search={{ isPartial: isPartial && hasMeaning, query }}
      emptyType={() => errorScreenTypes.search}
    />
  );
}
