/*
 * Turns the state of the pin and the device into one line of text, with a distance or a hint below
 * it when there is one. A lookup that is running or has failed takes precedence; otherwise the
 * address is shown, and the device's status fills in when there is no address.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { getDistanceFromLatLonInKm } from '#/features/delivery/quickDelivery';
import { SvgIcon, Text, Touchable } from '#/ui';
import { formatDistance, formatLocationAddress } from '../addressRules';
import type { NewAddressForm } from '../useNewAddress';
import { newAddressPageStyles } from './newAddressPageStyles';

const movePin = 'Please move the pin to adjust your location.';

const lookupTexts = {
  running: 'Finding the address…',
  failed: 'Could not look up this address.',
  noAddress: 'No address here. Move the pin or search for your area.',
};

/**
 * One text for each device status. Refused and found share the same one, since in both cases the
 * next step is to move the pin.
 */
const deviceTexts = {
  locating: 'Finding your location…',
  noFix: 'Could not find your location. Move the map or search for your area.',
  refused: movePin,
  found: movePin,
};
const approximate =
  'Only your approximate location is known. Move the map to your door or search for your area.';

/** The pin's address, or why there is none, and its distance from the device. */
export function PinSummary({ form: { pin, device, savedAddress } }: { form: NewAddressForm }) {
  const styles = newAddressPageStyles(usePalette());
  const { currentLocation: at, locationData, lookup } = pin;
  const from = device.userLocation;
  // Zero stands for "no distance to show": it results when the pin has no location or the device's
  // position is missing or only approximate. A real distance of 0.35 km is shown as "350 m".
  const km = at && from?.isExact ? getDistanceFromLatLonInKm(at.lat, at.lon, from.lat, from.lon) : 0;
  const deviceText = from && !from.isExact ? approximate : deviceTexts[device.status];
  // `formatLocationAddress` gives an empty string when there is nothing to format, so `||` is
  // needed here; `??` would leave the line blank.
  const text = lookup === 'none' ? formatLocationAddress(locationData) || deviceText : lookupTexts[lookup];
  const isProblem = lookup === 'failed' || lookup === 'noAddress';
  // True for a saved address without coordinates, while the device's location is refused or the
  // pin has no location yet.
  const needsPin = !!savedAddress && !savedAddress.lat && (device.status === 'refused' || !at);
  return (
    <View style={styles.summary}>
      <View style={styles.addressRow}>
        <SvgIcon name={svgIconsName.LocationPinSvg} width={33} height={33} />
        <Text
          variant="textRegular13"
          accessibilityLiveRegion="polite"
          style={isProblem ? styles.problem : styles.fill}
        >
          {text}
        </Text>
        {lookup === 'failed' && (
          <Touchable onPress={pin.retry} style={styles.retry}>
            <Text variant="textBold12">Try again</Text>
          </Touchable>
        )}
      </View>
      {km > 0 && (
        <Text variant="textLight12">
          This address is<Text variant="textBold12">{` ${formatDistance(km)} `}</Text>from your current
          location
        </Text>
      )}
      {!km && needsPin && <Text variant="textLight12">{movePin}</Text>}
    </View>
  );
}
