import { memo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, recordLog } from '#/core/analytics';
import type { GridName } from '#/core/globalSlice';
import { updateLocalStorageItem } from '#/core/storage';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { keysOfAsyncStorage, svgIconsName } from '#/core/vocabulary';
import { IconButton, Text } from '#/ui';
import { gridData, gridMemory, type ListingKind } from '../../grids';
import type { ListingChip, ListingResponse } from '../../types';
import { PLPHeaderShimmers } from '../PLPShimmers/PLPShimmers';
import { PLPChips } from './PLPChips';
import { PLPHeaderStyles } from './PLPHeaderStyles';

type PLPHeaderProps = {
  showChips: boolean;
  PLPChipsData: readonly ListingChip[];
  isChipsLoading: boolean;
  selectedChip: ListingChip;
  onClickChip: (chip: ListingChip) => void;
  /** Omit when the listing has no filters. */
  setShowFilterModal?: (show: boolean) => void;
  /** The results are for a corrected query. */
  isPartialSearch?: boolean;
  query?: ListingResponse['query'];
  isNewArrivals?: boolean;
  isLuckySize?: boolean;
  fromQuickCom?: boolean;
};

function GridButtons({ kind }: { kind: ListingKind }) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = PLPHeaderStyles(palette);
  const { read, set, field } = gridMemory[kind];
  const current = useAppSelector((state) => read(state.global));

  const choose = (grid: GridName, event: string) => {
    addFirebaseEvent(event);
    dispatch(set(grid));
    updateLocalStorageItem(keysOfAsyncStorage.app, field, grid);
  };

  return gridData.map(({ name, label, event }) => (
    <IconButton
      key={name}
      accessibilityLabel={label}
      aria-pressed={name === current}
      svgIconProps={{
        name,
        primaryColor: name === current ? palette.primaryText : palette.iconDisabledColor,
        secondaryColor: name === current ? palette.primaryText : undefined,
      }}
      containerStyle={styles.icon}
      throttleDelay={0}
      onPress={() => choose(name, event)}
    />
  ));
}

/** Bar between a listing's title and its products: chips, grid buttons and the filter button. */
export const PLPHeader = memo(function PLPHeader({
  showChips,
  PLPChipsData,
  isChipsLoading,
  selectedChip,
  onClickChip,
  setShowFilterModal,
  isPartialSearch = false,
  query,
  isNewArrivals = false,
  isLuckySize = false,
  fromQuickCom = false,
}: PLPHeaderProps) {
  const palette = usePalette();
  const styles = PLPHeaderStyles(palette);
  const openFilters = () => {
    recordLog('PLP', 'clicked on filter icon');
    setShowFilterModal?.(true);
  };
  return (
    <View style={styles.container}>
      {isChipsLoading && <PLPHeaderShimmers />}
      {showChips && !isChipsLoading && (
        <PLPChips
          chipsData={PLPChipsData}
          defaultChip={selectedChip.attribute_label}
          handleChipStateChange={onClickChip}
          fromQuickCom={fromQuickCom}
        />
      )}
      {isPartialSearch && query && (
        <View style={styles.notice}>
          <Text isTight variant="textRegular12" numberOfLines={1} style={styles.noticeText}>
            No matching styles for {query.keyword}
          </Text>
          <Text isTight variant="textRegular12" numberOfLines={1} style={styles.noticeText}>
            Showing results for{' '}
            <Text isTight variant="textRegular12" style={styles.meantWord}>
              {query.modified_keyword}
            </Text>{' '}
            instead
          </Text>
        </View>
      )}
      <View style={styles.row}>
        <GridButtons kind={isNewArrivals ? 'newArrivals' : isLuckySize ? 'luckySize' : 'others'} />
        {setShowFilterModal && (
          <IconButton
            accessibilityLabel="Filter and sort"
            svgIconProps={{ name: svgIconsName.FilterSvg }}
            containerStyle={[styles.icon, styles.filterIcon]}
            onPress={openFilters}
          />
        )}
      </View>
    </View>
  );
});
