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
  /** What the chip says, and what it is selected by. */
  name: string;
  /** A kind of listing: the chip then opens it, and is never selected. */
  type?: string;
  value?: string;
  position?: number;
};

export type ChipsProps<C extends Chip> = Omit<FlatListProps<C>, 'data' | 'renderItem'> & {
  chipsData?: readonly C[] | null;
  showBottomBorder?: boolean;
  headerTitle?: string;
  headerStyle?: StyleProp<TextStyle>;
  /** The name of the chip that is selected at first. */
  defaultChip?: string;
  /** The name of the selected chip, from an owner that moves the selection by itself. */
  selectedChip?: string;
  /** Hears every tap on a chip that can be selected; with `multipleSelect` also which ones are. */
  handleChipStateChange?: (chip: C, selected?: Record<string, boolean>) => void;
  /** Placeholders while there are no chips yet. */
  isChipsLoading?: boolean;
  capitalizeChips?: boolean;
  titleVariant?: TextVariant;
  chipsStyle?: StyleProp<ViewStyle>;
  /** Searches go to the front of the remembered ones. */
  fromSearch?: boolean;
  needHeight?: boolean;
  multipleSelect?: boolean;
  /** In centred lines, as many as fit, in place of one row that scrolls. */
  wrap?: boolean;
};

/** Chips are low; their neighbours are far enough. */
const touchArea = { top: vs(11), bottom: vs(11), left: s(4), right: s(4) };
const searchTypes = ['search_type', 'product_type', 'collection', 'feature'];

/** What a tap on a chip that leads to a search does. */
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

/** A row of small buttons that select something, or open a search. List inputs of the caller's own win over the row's. */
export function Chips<C extends Chip>({
  chipsData,
  showBottomBorder = false,
  headerTitle,
  headerStyle,
  defaultChip = '',
  selectedChip: ownersChip,
  handleChipStateChange,
  isChipsLoading = false,
  capitalizeChips = false,
  titleVariant = 'textLight12',
  chipsStyle,
  fromSearch = false,
  needHeight = true,
  multipleSelect = false,
  wrap = false,
  ...listProps
}: ChipsProps<C>) {
  const palette = usePalette();
  const styles = ChipsStyles(palette);
  const openSearch = useSearchChip(fromSearch);
  const [tappedChip, setTappedChip] = useState(defaultChip);
  const selectedChip = ownersChip ?? tappedChip;
  const [selectedChips, setSelectedChips] = useState<Record<string, boolean>>({});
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
