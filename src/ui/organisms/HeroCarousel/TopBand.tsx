/*
 * Lays the delivery promise and the search bar over a gradient that fades from black to
 * transparent. The top inset is added to the padding to clear the status bar, and `box-none` lets
 * touches beside the children reach what lies beneath.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { DeliveryPromise } from '#/features/home/components/DeliveryPromise';
import { HeroCarouselStyles } from './HeroCarouselStyles';
import { SearchBar } from './SearchBar';

/** Over the top of the home carousel: when an order would arrive, and the search. */
export function TopBand() {
  const styles = HeroCarouselStyles(usePalette());
  const { top } = useSafeAreaInsets();
  return (
    <LinearGradient
      colors={['#000000', 'rgba(0,0,0,0)']}
      pointerEvents="box-none"
      style={[styles.band, { paddingTop: top + vs(12) }]}
    >
      <DeliveryPromise />
      <SearchBar editable={false} />
    </LinearGradient>
  );
}
