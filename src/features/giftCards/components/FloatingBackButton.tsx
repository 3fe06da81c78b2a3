import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';

/** Lies over the top left of a full-width image. Its disc keeps it visible on any colour. */
export function FloatingBackButton({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  const { top } = useSafeAreaInsets();
  return (
    <IconButton
      accessibilityLabel="Go back"
      svgIconProps={{
        name: svgIconsName.BorderChevronLeftSvg,
        width: s(20),
        height: s(20),
        primaryColor: palette.black,
      }}
      onPress={onPress}
      containerStyle={[GiftCardBuyStyles(palette).floatingBack, { top: top + vs(10) }]}
    />
  );
}
