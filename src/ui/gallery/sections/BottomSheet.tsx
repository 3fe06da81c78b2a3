/*
 * Shows `BottomSheet` over a product picture, with a list long enough to scroll. The sheet moves
 * between its two heights, so the example needs the `screen` frame, which is as high as
 * `maxHeight`.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { screenHeight } from '#/core/vocabulary';
import { Image } from '#/ui/atoms/Image/Image';
import { Text } from '#/ui/atoms/Text/Text';
import { BottomSheet } from '#/ui/molecules/BottomSheet/BottomSheet';
import { products } from '../goods';
import type { Example } from '../types';

export const title = 'BottomSheet';
export const examples: Example[] = [
  {
    name: 'Rises when it is scrolled',
    screen: true,
    Show: () => (
      <View style={{ flex: 1 }}>
        <Image uri={products[4].preview_image} width={s(360)} height={vs(450)} resizeMode="cover" />
        <BottomSheet
          minHeight={vs(280)}
          maxHeight={screenHeight}
          showNavHeader
          scrollableList
          flatListProps={{
            data: products.slice(0, 60),
            // The sheet renders the list itself from `flatListProps`, so rows are described here
            // instead of being passed as children.
            renderItem: ({ item }) => <Text style={{ padding: s(16) }}>{item.title}</Text>,
          }}
        />
      </View>
    ),
  },
];
