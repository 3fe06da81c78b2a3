import { memo, useEffect, useMemo } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { type RootState, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { isLoadingFirstPage } from '#/core/store/paging';
import { allTypes, typeChips } from '#/core/utils/productTypes';
import { stringConstants } from '#/core/vocabulary';
import type { ProductSummary } from '#/features/listing/types';
import { Chips, ChipsShimmers, SectionFailed, Text } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { selectNewAndPopular, setRefetchNP } from '../homeSlice';
import { logPromotionChoice, logPromotionView } from '../promotions';
import { useNewAndPopular } from '../useNewAndPopular';
import { NewAndPopularStyles } from './NewAndPopularStyles';

/** True while the first page is loading, or will load once the rail nears the viewport. */
const isExpected = ({ home: { newAndPopularPaging: paging } }: RootState) =>
  paging.page === 1 && paging.status !== 'failed';

type NewAndPopularChipsProps = {
  mainContainerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<TextStyle>;
  /** Called before the products change, so that the parent can scroll to their start. */
  onChoose?: () => void;
};

/** The title of the rail and a chip for each product type in it. */
export const NewAndPopularChips = memo(function NewAndPopularChips({
  mainContainerStyle,
  headerStyle,
  onChoose,
}: NewAndPopularChipsProps) {
  const styles = NewAndPopularStyles(usePalette());
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const types = useAppSelector((state) => state.home.topProductsChips);
  const isWaiting = useAppSelector(isExpected);
  const { fetchNewAndPopularData, selectedChip } = useNewAndPopular();

  const chips = useMemo(() => types && typeChips(types), [types]);

  return (
    <View style={[styles.chips, mainContainerStyle]}>
      <Text variant="h2" uppercase accessibilityRole="header" style={[styles.title, headerStyle]}>
        {isPlusStore ? stringConstants.trending : stringConstants.newAndPopular}
      </Text>
      {/* Loaded chips stay mounted while their products load. */}
      {chips ? (
        <Chips
          chipsData={chips}
          selectedChip={selectedChip}
          handleChipStateChange={({ name }) => {
            onChoose?.();
            fetchNewAndPopularData(name, true);
          }}
        />
      ) : (
        isWaiting && (
          <View style={styles.shimmers}>
            <ChipsShimmers />
          </View>
        )
      )}
    </View>
  );
});

type RailProps = {
  /** Id of the product grid. */
  id?: string;
  /** Screen and section names for analytics. */
  screenName?: string;
  widget?: string;
};

const promotionOf = ({ screenName = '', widget = '' }: RailProps) => ({
  name: `${screenName}_${widget}_ALL`,
  slot: widget,
});

const Products = memo(function Products(props: RailProps) {
  const { fetchNewAndPopularData } = useNewAndPopular();
  const products = useAppSelector(selectNewAndPopular);
  const totalCount = useAppSelector((state) => state.home.newAndPopularTotalCount);
  const hasFailed = useAppSelector((state) => state.home.newAndPopularPaging.status === 'failed');
  const isWaiting = useAppSelector(isExpected);

  const loadPage = () => fetchNewAndPopularData(allTypes);
  const failure = hasFailed ? <SectionFailed onRetry={loadPage} /> : undefined;
  if (isWaiting) return <NewAndPopularShimmer />;
  if (!products.length) return failure;
  return (
    <ProductList
      data={products}
      keyProp={props.id}
      showProductCount={{ totalCount }}
      ListFooterComponent={failure}
      onEndReached={loadPage}
      onPressProduct={({ shopify_product_id, title, shopify_product_type }: ProductSummary) =>
        logPromotionChoice({
          ...promotionOf(props),
          item: { item_id: shopify_product_id, item_name: title, item_type: shopify_product_type },
        })
      }
    />
  );
});

type NewAndPopularProps = RailProps & {
  /** The rail is near the viewport; its products load the first time this is true on a focused screen. */
  isInViewport?: boolean;
};

export function NewAndPopular({ isInViewport = false, ...rail }: NewAndPopularProps) {
  const { dispatch, getState } = useAppStore();
  const { fetchNewAndPopularData } = useNewAndPopular();
  const refetchNP = useAppSelector((state) => state.home.refetchNP);

  // The rail can be mounted on two screens; only the first to see the flag refetches.
  useEffect(() => {
    if (!refetchNP || !getState().home.refetchNP) return;
    dispatch(setRefetchNP(false));
    fetchNewAndPopularData(allTypes, true, true);
  }, [refetchNP, dispatch, getState, fetchNewAndPopularData]);

  const loadIfEmpty = useLatest(() => {
    const { home } = getState();
    if (home.newAndPopularList.length || isLoadingFirstPage(home.newAndPopularPaging)) return;
    logPromotionView(promotionOf(rail));
    fetchNewAndPopularData(home.newAndPopularType || allTypes, true);
  });
  const isSeen = useInFront() && isInViewport;
  useEffect(() => {
    if (isSeen) loadIfEmpty.current();
  }, [isSeen, loadIfEmpty]);

  return <Products {...rail} />;
}
