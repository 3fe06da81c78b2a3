/*
 * Shows the products of one category, collection or other attribute, as a screen of its own or
 * inside the NEW tab. Route params and props are merged into a `Listing`, `useListing` turns that
 * into the list and its controls, and `ListingPage` draws them. New route params start a new
 * listing and also decide whether the size sheet is open.
 */
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { errorScreenTypes, NavHeader } from '#/indexes/browsingComponents';
import { useSale } from '#/indexes/hooks';
import { getRouteParams, navigate, navigationRoutes, s, svgIconsName, vs } from '#/indexes/utils';
import { CutSizeBottomSheet } from '../components/CutSizeBottomSheet/CutSizeBottomSheet';
import { ListingPage } from '../components/ListingPage/ListingPage';
import { PLPSaleBanner } from '../components/PLPSale/PLPSaleBanner';
import { PLPSaleStrip } from '../components/PLPSale/PLPSaleStrip';
import { plpSlice, resetProductList } from '../plpSlice';
import type { ListingChip, ListingRoute } from '../types';
import { type Listing, type ListingSource, useListing } from '../useListing';
import { useListingBanner } from '../useListingBanner';

type PLPProps = Partial<Pick<ListingRoute, 'category' | 'key' | 'value' | 'title' | 'filters'>> & {
  /** Inside the NEW tab, which has a header of its own. */
  isNewArrivals?: boolean;
  /** That header. The listing renders it, so that its sheets dim it too. */
  header?: ReactNode;
};

/**
 * Declared once outside the component, because the slice is the same for each PLP; what differs
 * between two screens is their `Listing`.
 */
const source: ListingSource = {
  actions: plpSlice.actions,
  reset: resetProductList,
  read: (state) => state.plp,
  hasChips: () => true,
};

/** Product listing of a category, a collection or another catalogue attribute. */
export function PLP({ isNewArrivals = false, header, ...props }: PLPProps) {
  // In the listing built from them, params win over props field by field, and an empty string
  // counts as missing. Filters are not merged: the first source with at least one key is taken
  // whole, so { color: 'Blue' } in the params hides all filters from the props. A later change of
  // the props alone has no effect.
  const { params } = getRouteParams<'PLP'>();
  const { isCutSizeCollection = false, title = '' } = params ?? {};

  // biome-ignore lint/correctness/useExhaustiveDependencies: new route params mean a new listing
  const listing = useMemo(
    (): Listing => ({
      category: params?.category || props.category,
      key: params?.key || props.key,
      value: params?.value || props.value,
      filters: [params?.filters, props.filters].find((each) => each && Object.keys(each).length) ?? {},
      pinnedProducts: params?.pinnedProducts ?? [],
    }),
    [params],
  );
  // `listing` has to keep its identity between renders, since `useListing` reloads the list
  // whenever it gets a different object.
  const controls = useListing(source, listing);
  const { isSaleLive } = useSale();
  const isFromSale = isSaleLive && !!params?.fromSale;

  // Called even when the sale banner takes its place, because hooks must run in the same order on
  // each render.
  const ownBanner = useListingBanner(controls, title);
  // During a sale the sale banner replaces the listing's own, except in the NEW tab and on
  // listings opened from the sale, which show the strip as well.
  const banner = isSaleLive && !isFromSale && !isNewArrivals ? <PLPSaleBanner /> : ownBanner;
  const { primaryTabIcon, secondaryTabIcon } = usePalette();
  const iconLook = {
    height: vs(20),
    width: s(20),
    primaryColor: primaryTabIcon,
    secondaryColor: secondaryTabIcon,
  };
  const [isSizesOpen, setSizesOpen] = useState(isCutSizeCollection);

  useEffect(() => {
    addFirebaseScreen(screenName.PLP);
  }, []);
  // `useState` reads its argument on the first render only. Without this effect, going from the
  // size collection to another listing on the same screen would leave the sheet as it was.
  useEffect(() => setSizesOpen(params?.isCutSizeCollection ?? false), [params]);

  const chooseChip = (chip: ListingChip) => {
    // A chip builds its filters from the listing and the chip alone, which drops the sizes picked
    // before, so the size collection asks for them again.
    setSizesOpen(isCutSizeCollection);
    controls.chooseChip(chip);
    addFirebaseEvent(eventName.PLP_Chips_Tap, { chip_name: chip.attribute_label });
  };
  const openSearch = () => {
    navigate(navigationRoutes.SearchEntryPage);
    addFirebaseEvent(eventName.PLPSearch);
  };

  // The wrapped `chooseChip` stands after the spread so that it replaces the one from
  // `useListing`. For `kind`, the NEW tab comes before the size collection.
  return (
    <ListingPage
      controls={{ ...controls, chooseChip }}
      kind={isNewArrivals ? 'newArrivals' : isCutSizeCollection ? 'luckySize' : 'others'}
      renderTitleBar={({ scrollToTop, isBare }) =>
        isNewArrivals
          ? header
          : !isBare && (
              <NavHeader
                headerTitle={title || props.title}
                onPressTitle={scrollToTop}
                // This arrow is drawn low in its box.
                leftContainerStyle={{ paddingBottom: vs(7), marginTop: -vs(5) }}
                leftIconProps={{ svgIconProps: { name: svgIconsName.BorderChevronLeftSvg, ...iconLook } }}
                rightIconProps={{
                  svgIconProps: { name: svgIconsName.BorderSearchSvg, ...iconLook },
                  onPress: openSearch,
                }}
              />
            )
      }
      strip={isFromSale && <PLPSaleStrip />}
      banner={banner}
      // Only the first has a header of its own.
      emptyType={(isBare) => (isBare && !isNewArrivals ? errorScreenTypes.plp : errorScreenTypes.qcPlp)}
    >
      <CutSizeBottomSheet
        isVisible={isSizesOpen}
        onClose={() => setSizesOpen(false)}
        onApply={(sizes) => {
          // Sizes travel as one comma-separated value: L and 34 become "L,34". The current filters
          // are spread first so that they stay, and an empty choice leaves the list as it is.
          if (sizes.length) controls.applyFilters({ ...controls.filters, size: sizes.join() });
        }}
      />
    </ListingPage>
  );
}
