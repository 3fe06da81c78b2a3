import { memo } from 'react';
import { usePalette } from '#/core/store';
import { SearchBar } from '#/features/search/components/SearchBar/SearchBar';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import { DeliveryPromise } from './DeliveryPromise';
import { HomeHeroStyles } from './HomeHeroStyles';

/** Delivery promise and search bar, overlaid on the top of the home carousel. */
export const TopBand = memo(function TopBand() {
  const styles = HomeHeroStyles(usePalette());
  return (
    <Gradient colors={['#000000', 'rgba(0,0,0,0)']} pointerEvents="box-none" style={styles.band}>
      <DeliveryPromise />
      <SearchBar editable={false} />
    </Gradient>
  );
});
