import { useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, type TextVariant, vs } from '#/core/theme';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { setRecentSearches } from '#/features/search/recentSearches';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { ChipsShimmers } from './ChipsShimmers';
import { ChipsStyles } from './ChipsStyles';

export type Chip = {
  /** Label and selection key. */
  name: string;
  /** Listing type; a chip with one opens that listing and is never selected. */
  type?: string;
  value?: string;
  position?: number;
};

export type ChipsProps<C extends Chip> = Omit<FlatListProps<C>, 'data' | 'renderItem'> & {
  chipsData?: readonly C[] | null;
  showBottomBorder?: boolean;
  headerTitle?: string;
  headerStyle?: StyleProp<TextStyle>;
  /** Name of the initially selected chip. */
  defaultChip?: string;
  /** Name of the selected chip, for controlled use. */
  selectedChip?: string;
  /** Called on every tap on a selectable chip; with `multipleSelect`, also receives the selection. */
  handleChipStateChange?: (chip: C, selected?: Record<string, boolean>) => void;
  /** Shows placeholders while there are no chips. */
  isChipsLoading?: boolean;
  capitalizeChips?: boolean;
  titleVariant?: TextVariant;
  chipsStyle?: StyleProp<ViewStyle>;
  /** Adds tapped search chips to the recent searches. */
  fromSearch?: boolean;
  needHeight?: boolean;
  multipleSelect?: boolean;
  /** Names of the initially selected chips, with `multipleSelect`. */
  defaultChips?: readonly string[];
  /** Wraps the chips in centred lines instead of one scrolling row. */
  wrap?: boolean;
};

/** Chips are short, so the touch area grows mostly vertically. */
const touchArea = { top: vs(11), bottom: vs(11), left: s(4), right: s(4) };
const searchTypes = ['search_type', 'product_type', 'collection', 'feature'];

/** Returns the press handler for search chips. */
function useSearchChip(fromSearch: boolean) {
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const map = useAppSelector((state) => state.search.searchProductTypeMapping);
  const redirectionMap = useAppSelector((state) => state.search.searchRedirectionMapping);
  return ({ name, type = '', value = '' }: Chip) => {
    if (fromSearch) setRecentSearches({ searchValue: name, map, redirectionMap, dispatch, isPlusStore });
    else {
      const filters = isPlusStore ? { style: 'Quelto Plus' } : {};
      navigateToPLP2({ key: type, title: name, value, dispatch, toSearch: true, filters });
    }
    addFirebaseEvent(eventName.Search_Entry_Chips_Tap);
  };
}

/** Row of chips that select a value or open a search. Extra `FlatList` props override the defaults. */
export function Chips<C extends Chip>({
  chipsData,
  showBottomBorder = false,
  headerTitle,
  headerStyle,
  defaultChip = '',
  selectedChip: controlledChip,
  handleChipStateChange,
  isChipsLoading = false,
  capitalizeChips = false,
  titleVariant = 'textLight12',
  chipsStyle,
  fromSearch = false,
  needHeight = true,
  multipleSelect = false,
  defaultChips = [],
  wrap = false,
  ...listProps
}: ChipsProps<C>) {
  const palette = usePalette();
  const styles = ChipsStyles(palette);
  const openSearch = useSearchChip(fromSearch);
  const [tappedChip, setTappedChip] = useState(defaultChip);
  const selectedChip = controlledChip ?? tappedChip;
  const [selectedChips, setSelectedChips] = useState<Record<string, boolean>>(() =>
    Object.fromEntries(defaultChips.map((name) => [name, true])),
  );
  const chips = chipsData ?? [];

  const onPressChips = (chip: C) => {
    if (chip.type && searchTypes.includes(chip.type)) return openSearch(chip);
    if (multipleSelect) {
      const selected = { ...selectedChips, [chip.name]: !selectedChips[chip.name] };
      setSelectedChips(selected);
      handleChipStateChange?.(chip, selected);
    } else {
      setTappedChip(chip.name);
      handleChipStateChange?.(chip);
    }
  };

  const renderChip = ({ item: chip, index }: { item: C; index: number }) => {
    const isSelected = multipleSelect ? !!selectedChips[chip.name] : chip.name === selectedChip;
    return (
      <TextButton
        key={index}
        title={chip.name}
        titleVariant={titleVariant}
        numberOfLines={1}
        uppercase={capitalizeChips}
        variant={isSelected ? 'contained' : 'outlined'}
        color={palette.primaryTabIcon}
        textColor={isSelected ? palette.secondaryTabIcon : palette.primaryTabIcon}
        accessibilityState={{ selected: isSelected }}
        aria-pressed={isSelected}
        onPress={() => onPressChips(chip)}
        hitSlop={touchArea}
        style={[
          styles.chip,
          wrap && styles.wrappedChip,
          !wrap && index === 0 && styles.firstChip,
          !wrap && index === chips.length - 1 && styles.lastChip,
          chipsStyle,
        ]}
      />
    );
  };

  const row = [styles.container, needHeight && styles.height, showBottomBorder && styles.bottomBorder];
  return (
    <View>
      {!!headerTitle && (
        <Text variant="h2" uppercase accessibilityRole="header" style={[styles.header, headerStyle]}>
          {headerTitle}
        </Text>
      )}
      {chips.length > 0 && wrap ? (
        <View style={styles.lines}>{chips.map((item, index) => renderChip({ item, index }))}</View>
      ) : chips.length > 0 ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          keyExtractor={(chip, index) => `${chip.name} ${index}`}
          initialNumToRender={5}
          style={row}
          {...listProps}
          data={chips}
          extraData={[selectedChip, selectedChips, palette]}
          renderItem={renderChip}
        />
      ) : (
        isChipsLoading && (
          <View style={row}>
            <ChipsShimmers />
          </View>
        )
      )}
    </View>
  );
}
