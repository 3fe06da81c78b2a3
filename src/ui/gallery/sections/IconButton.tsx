/*
 * Shows `IconButton` as a plain icon, with a size of its own and with a count. The icons carry no
 * text, so each button gets an `accessibilityLabel`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui/atoms/IconButton/IconButton';
import { Text } from '#/ui/atoms/Text/Text';
import type { Example } from '../types';

function Counted() {
  const palette = usePalette();
  // Starts at 3, so the counter shows a number before the first press.
  const [count, setCount] = useState(3);
  // The new count comes from the last render: two presses handled before the next render would
  // both set 4. The number is also printed as text, to compare with the one on the button.
  return (
    <View style={{ flexDirection: 'row', padding: s(16), gap: s(24) }}>
      <IconButton
        accessibilityLabel="Add to wishlist"
        svgIconProps={{ name: svgIconsName.WishListSvg, primaryColor: palette.primaryText }}
        count={count}
        showCount
        counterStyle={{ color: palette.primaryText }}
        onPress={() => setCount(count + 1)}
      />
      <Text>Fast double taps count once: {count}</Text>
    </View>
  );
}

export const title = 'IconButton';
export const examples: Example[] = [
  {
    name: 'Icons',
    // The first icon keeps the default size, the second sets its width and height.
    Show: () => (
      <View style={{ flexDirection: 'row', padding: s(16), gap: s(24) }}>
        <IconButton accessibilityLabel="Go back" svgIconProps={{ name: svgIconsName.ChevronLeftSvg }} />
        <IconButton
          accessibilityLabel="Home"
          svgIconProps={{ name: svgIconsName.HomeActiveSvg, width: s(20), height: vs(20) }}
        />
      </View>
    ),
  },
  { name: 'With a count', Show: Counted },
];
