/*
 * The top of the shop page, with a search bar that cannot be edited here above a row of chips. The
 * chips and their loading flag come from the store, while the parent holds the chosen chip and is
 * told of a new one by name.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector, usePalette } from '#/core/store';
import { SearchBar } from '#/features/search/components/SearchBar/SearchBar';
import { Chips } from '#/ui';
import { selectShopChips } from '../shopSlice';
import { ShopHeaderStyles } from './ShopHeaderStyles';

type ShopHeaderProps = { selectedChip?: string; onChooseChip: (name: string) => void };

/** Sticky header with the search bar and the category chips. */
export function ShopHeader({ selectedChip, onChooseChip }: ShopHeaderProps) {
  const palette = usePalette();
  const styles = ShopHeaderStyles(palette);
  // Used as padding, so the background reaches behind the status bar while the search bar stays
  // below it.
  const { top } = useSafeAreaInsets();
  const chips = useAppSelector(selectShopChips);
  // Chips already in the store are held back while this is true, and the search bar gets its extra
  // bottom space only once loading ends without chips.
  const isLoading = useAppSelector((state) => state.shop.isChipsLoading);
  return (
    <View style={[styles.container, { paddingTop: top }]}>
      <View style={[styles.search, !isLoading && !chips.length && styles.alone]}>
        <SearchBar editable={false} color={palette.secondarySearchColor} />
      </View>
      <Chips
        chipsData={isLoading ? [] : chips}
        isChipsLoading={isLoading}
        selectedChip={selectedChip}
        capitalizeChips
        handleChipStateChange={({ name }) => onChooseChip(name)}
      />
      <View style={styles.divider} />
    </View>
  );
}
