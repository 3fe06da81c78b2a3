/*
 * Shows the map of the new address form, with a pin drawn over it and a button that goes to the
 * device's location. The pin is an overlay that stays still while the map moves beneath it, so
 * moving the map is how a position is chosen. Moves are reported to the form, whose `pin.centre`
 * in turn sets the region.
 */
import { useMemo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { PinMap } from '../map/PinMap';
import type { NewAddressForm } from '../useNewAddress';
import { newAddressPageStyles } from './newAddressPageStyles';

const DELTA = 0.005;
/**
 * Used while the pin has no centre. Its delta of 0.1 is twenty times `DELTA`, so it shows a much
 * wider area.
 */
const fallbackRegion = { lat: 12.9716, lon: 77.5946, delta: 0.1 };

/** The map, with the delivery pin on its centre. */
export function MapViewComponent({
  form: { pin, device, onMapMoved, goToDevice },
}: {
  form: NewAddressForm;
}) {
  const palette = usePalette();
  const styles = newAddressPageStyles(palette);
  // `DELTA` comes before the spread, so a centre that carries its own delta keeps it. The memo
  // returns the same object until the centre changes, so other renders do not hand the map a new
  // region.
  const region = useMemo(() => (pin.centre ? { delta: DELTA, ...pin.centre } : fallbackRegion), [pin.centre]);
  const { userLocation } = device;
  // Covers a search for the device when the map is already shown. Before the pin is set, the large
  // spinner takes the map's place instead.
  const isLocating = pin.isSet && !userLocation && device.status === 'locating';
  const icon = userLocation ? svgIconsName.currentLocationSvg : svgIconsName.LocationToggleOffSvg;
  return (
    <View style={styles.map}>
      {pin.isSet || device.status !== 'locating' ? (
        <PinMap
          region={region}
          userLocation={userLocation}
          onMoveStart={pin.startMove}
          onMoveEnd={onMapMoved}
        >
          {pin.isSet && (
            <View style={styles.pin}>
              <SvgIcon name={svgIconsName.MapPinSvg} />
            </View>
          )}
        </PinMap>
      ) : (
        <ActivityIndicator color={palette.primaryText} accessibilityLabel="Finding your location" />
      )}
      <View style={styles.locateRow}>
        <Touchable onPress={goToDevice} style={styles.locate}>
          {isLocating ? (
            <ActivityIndicator
              size="small"
              color={palette.primaryText}
              accessibilityLabel="Finding your location"
            />
          ) : (
            <SvgIcon name={icon} width={s(14)} height={s(14)} primaryColor={palette.primaryText} />
          )}
          <Text variant="textRegular13">{userLocation ? 'Current Location' : 'Turn on Location'}</Text>
        </Touchable>
      </View>
    </View>
  );
}
