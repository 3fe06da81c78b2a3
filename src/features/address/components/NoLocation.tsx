/*
 * Fills the screen when there is no location to work with and offers two ways on: enabling the
 * device's location or searching for an area by hand. It keeps no state and asks for no permission
 * itself; both buttons just call the handlers they are given.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { NavHeader, SvgIcon, Text, TextButton } from '#/ui';
import { newAddressPageStyles } from './newAddressPageStyles';

export function NoLocation({
  onEnable,
  openSearchModal,
}: {
  onEnable: () => void;
  openSearchModal: () => void;
}) {
  const palette = usePalette();
  const styles = newAddressPageStyles(palette);
  // Coloured like the button's text, with the background colour, because the button is filled with
  // the palette's text colour and an icon in that colour would not show.
  const icon = {
    name: svgIconsName.currentLocationSvg,
    width: s(16),
    height: s(16),
    primaryColor: palette.primaryBackground,
  };
  return (
    <>
      <NavHeader headerRight={false} />
      <View style={styles.noLocation}>
        <SvgIcon name={svgIconsName.NoLocationSvg} width={s(260)} height={s(260)} />
        <Text variant="title2" uppercase accessibilityRole="header" style={styles.centred}>
          No location found
        </Text>
        <Text variant="textLight14" style={styles.centred}>
          Turn on your location to explore fashion with delivery available near you.
        </Text>
      </View>
      <View style={styles.buttons}>
        <TextButton
          title="Enable Device Location"
          variant="contained"
          titleVariant="button2Caps"
          color={palette.primaryText}
          textColor={palette.primaryBackground}
          leftIconProps={{ svgIconProps: icon, style: styles.buttonIcon }}
          onPress={onEnable}
        />
        <TextButton
          title="Search Area Manually"
          titleVariant="button2Caps"
          color={palette.primaryText}
          textColor={palette.primaryText}
          onPress={openSearchModal}
        />
      </View>
    </>
  );
}
