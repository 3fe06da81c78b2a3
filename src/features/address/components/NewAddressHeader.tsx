/*
 * Draws the top bar of the map form: a back button and what looks like a search field. The field
 * is a button with fixed text, not an input; pressing it runs `callback`, and the typing happens
 * elsewhere.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton, SvgIcon, Text, Touchable } from '#/ui';
import { newAddressPageStyles } from './newAddressPageStyles';

export function NewAddressHeader({ callback }: { callback: () => void }) {
  const palette = usePalette();
  const styles = newAddressPageStyles(palette);
  // The top inset is added as a margin, to keep the bar clear of the status bar or a notch.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { marginTop: top }]}>
      <IconButton
        accessibilityLabel="Go back"
        svgIconProps={{ name: svgIconsName.ChevronLeftSvg }}
        onPress={goBack}
        containerStyle={styles.back}
      />
      <Touchable onPress={callback} style={[styles.searchBox, styles.fill]}>
        <SvgIcon
          name={svgIconsName.SearchSvg}
          width={s(20)}
          height={s(20)}
          primaryColor={palette.primaryText}
        />
        <Text variant="textLight14" style={styles.quiet}>
          Search for Delivery area
        </Text>
      </Touchable>
    </View>
  );
}
