import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import type { GridName } from '#/core/globalSlice';
import { useAppSelector, usePalette } from '#/core/store';
import { screenHeight, screenWidth } from '#/core/vocabulary';
import { ChipsShimmers, Shimmer } from '#/ui';
import { CardShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { PLPStyles } from '#/ui/molecules/ListingShimmers/PLPStyles';
import { getDimensions } from '../../layout';
import { PLPShimmersStyles } from './PLPShimmersStyles';

const times = (count: number, render: (index: number) => ReactNode) =>
  Array.from({ length: count }, (_, index) => render(index));

export function PLPHeaderShimmers() {
  const styles = PLPShimmersStyles(usePalette());
  return (
    <View style={styles.chips}>
      <ChipsShimmers />
    </View>
  );
}

function Image({ grid }: { grid: GridName }) {
  return <Shimmer height={0} width={0} {...getDimensions(grid)} />;
}

function CardRow() {
  const styles = PLPStyles(usePalette());
  return (
    <View style={styles.loadingCardRow}>
      <CardShimmer />
      <CardShimmer />
    </View>
  );
}

export const PLPItem22Shimmers = () => times(2, (index) => <CardRow key={index} />);

export function PLPItem333Shimmers({ row = 4, column = 3 }: { row?: number; column?: number }) {
  const styles = PLPStyles(usePalette());
  return times(row, (line) => (
    <View key={line} style={styles.loadingThreeCard}>
      {times(column, (index) => (
        <Image key={index} grid="Grid333Svg" />
      ))}
    </View>
  ));
}

export const PLPItem21Shimmers = () => (
  <>
    <CardRow />
    <Shimmer height={screenHeight / 2} width={screenWidth} />
  </>
);

export const PLPItem11Shimmers = () => <Image grid="Grid11Svg" />;

const placeholders: Record<GridName, ComponentType> = {
  Grid22Svg: PLPItem22Shimmers,
  Grid333Svg: PLPItem333Shimmers,
  Grid21Svg: PLPItem21Shimmers,
  Grid11Svg: PLPItem11Shimmers,
};

/** Product placeholders in the selected grid. */
export function PLPShimmers() {
  const Placeholder = placeholders[useAppSelector((state) => state.global.selectedPLPGrid)];
  return Placeholder ? <Placeholder /> : null;
}
