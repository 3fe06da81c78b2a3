import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui';
import { storeLocatorPageStyles } from './storeLocatorPageStyles';

const rows = [...Array(8).keys()];

function StoreLocatorItemShimmer() {
  return (
    <View style={storeLocatorPageStyles(usePalette()).row}>
      <Shimmer width={s(100)} height={vs(20)} />
      <Shimmer width={s(12)} height={vs(20)} />
    </View>
  );
}

export const StoreLocatorShimmer = () => (
  <View accessible role="progressbar" accessibilityLabel="Loading stores">
    {rows.map((row) => (
      <StoreLocatorItemShimmer key={row} />
    ))}
  </View>
);
