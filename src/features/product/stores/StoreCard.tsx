/*
 * Draws one store of the sheet: name and distance, buttons for directions and a call, the address
 * and the sizes. Each part depends on its own field, so a store with gaps still gives a usable
 * card. Both buttons send an event and then go through open, which hands the address to the
 * platform.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { openAddress } from '#/platform/openAddress';
import { IconButton, SvgIcon, Text } from '#/ui';
import type { ProductStore } from '../types';
import { inKilometres } from './findStores';
import { InStoreAvailabilityStyles } from './InStoreAvailabilityStyles';

const icon = { height: vs(20), width: s(20) };

/**
 * A link that cannot be opened is only logged; the shopper sees no message.
 */
async function open(address: string, place: string) {
  if (!(await openAddress(address))) recordLog('InStore', `Failed to open ${place}`);
}

/**
 * findStores filters without copying the stores, so memo lets a card that stays in the list skip
 * rendering while the shopper types.
 */
export const StoreCard = memo(function StoreCard({ store }: { store: ProductStore }) {
  const palette = usePalette();
  const styles = InStoreAvailabilityStyles(palette);
  // The default name stands in for undefined only; null or an empty name would pass through.
  const { name = 'Store', distance_km, maps_link, poc, address } = store;
  // A distance of 0 is a real value and is shown, which a plain truthiness check would prevent.
  // Numeric strings are left out here, although nearStores accepts them.
  const hasDistance = typeof distance_km === 'number' && !Number.isNaN(distance_km);
  return (
    <View style={styles.store}>
      <View style={styles.storeHead}>
        <Text variant="textBold14" style={styles.storeName}>
          {name}
          {hasDistance && (
            <Text variant="textBold10" style={styles.accent}>
              {'  •  '}
              {inKilometres(distance_km)}KM AWAY
            </Text>
          )}
        </Text>
        {!!maps_link && (
          <IconButton
            accessibilityLabel={`Show the way to ${name}`}
            svgIconProps={{ name: svgIconsName.GetDirectionsSvg, primaryColor: palette.primaryText, ...icon }}
            containerStyle={styles.storeButton}
            onPress={() => {
              addFirebaseEvent(eventName.pdp_fis_get_directions);
              open(maps_link, 'maps');
            }}
          />
        )}
        {!!poc?.phone && (
          <IconButton
            accessibilityLabel={`Call ${name}`}
            svgIconProps={{ name: svgIconsName.CallStoreSvg, primaryColor: palette.primaryText, ...icon }}
            containerStyle={styles.storeButton}
            onPress={() => {
              addFirebaseEvent(eventName.pdp_fis_tap_call_store);
              // The tel: scheme hands the number to the phone app.
              open(`tel:${poc.phone}`, 'phone');
            }}
          />
        )}
      </View>
      {!!address && <Text variant="textLight12">{address}</Text>}
      <Sizes {...store} />
    </View>
  );
});

/**
 * Prefers all_sizes, which can show sold-out sizes struck through, and falls back to sizes, a
 * plain list under a check mark.
 */
function Sizes({ all_sizes, sizes }: ProductStore) {
  const palette = usePalette();
  const styles = InStoreAvailabilityStyles(palette);
  if (all_sizes?.length) {
    // Sizes without a name are dropped, as the name is both the text and the React key, so names
    // should be unique within a store. For S in stock and M not, the label reads "S, M sold out",
    // because a line through the text is not spoken.
    const named = all_sizes.filter(({ name }) => name);
    return (
      <Text
        variant="textRegular12"
        accessibilityLabel={named.map((size) => `${size.name}${size.in_stock ? '' : ' sold out'}`).join(', ')}
      >
        {named.map(({ name, in_stock }, index) => (
          <Text key={name} variant="textRegular12">
            {index > 0 && '  •  '}
            <Text variant="textRegular12" style={!in_stock && styles.soldOut}>
              {name}
            </Text>
          </Text>
        ))}
      </Text>
    );
  }
  // With neither list filled, the card ends at the address.
  if (!sizes?.length) return null;
  return (
    <View style={styles.inStock}>
      <SvgIcon
        name={svgIconsName.CircleCheckFilled}
        height={vs(16)}
        width={s(16)}
        primaryColor={palette.tertiaryColor}
      />
      <Text variant="textRegular12">{sizes.filter(Boolean).join(' • ')}</Text>
    </View>
  );
}
