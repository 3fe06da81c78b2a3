/*
 * Lists the areas held in the global store as radio rows and hands the picked one to `chooseArea`.
 * The tap is kept in local state and reaches the store only on Submit, so browsing the rows
 * changes nothing elsewhere. The Submit button appears once a row of the present list is chosen.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { chooseArea } from '#/features/delivery/choosePlace';
import type { DeliveryArea } from '#/features/delivery/types';
import { SvgIcon } from '#/icons';
import { Text, TextButton, Touchable } from '#/ui';
import { AreaSelectionStyles } from './AreaSelectionStyles';

/** Lets the shopper choose one of a pincode's areas. */
export function AreaSelection() {
  const palette = usePalette();
  const styles = AreaSelectionStyles(palette);
  const store = useAppStore();
  const areas = useAppSelector((state) => state.global.multiAreaModalData);
  // Holds the tapped object itself, which the lookup below compares by identity. When the list is
  // replaced by new objects the old tap matches none of them, so `chosen` becomes undefined, no
  // row is checked and Submit goes away.
  const [tapped, choose] = useState<DeliveryArea>();
  // Another pincode's areas can replace the list while it is open.
  const chosen = areas.find((area) => area === tapped);

  // The button is placed outside the scroll view, so it stays in view however long the list is;
  // the list's bottom padding makes room for it.
  return (
    <View style={styles.container}>
      <ScrollView contentContainerStyle={styles.list}>
        <Text variant="title3" accessibilityRole="header" style={styles.title}>
          Select Area
        </Text>
        {areas.map((area) => (
          <Touchable
            key={`${area.area}-${area.city}`}
            role="radio"
            aria-checked={area === chosen}
            onPress={() => choose(area)}
            style={styles.area}
          >
            <SvgIcon
              name={area === chosen ? svgIconsName.CheckedRadioSvg : svgIconsName.UnCheckedRadioSvg}
              width={s(24)}
              height={s(24)}
            />

            <Text variant="textLight12" style={styles.areaText}>
              {`${area.area}, ${area.city}`}
            </Text>
          </Touchable>
        ))}
        {!areas.length && (
          <Text variant="textLight12" style={styles.none}>
            No areas found.
          </Text>
        )}
      </ScrollView>
      {chosen && (
        <TextButton
          title="Submit"
          uppercase
          variant="contained"
          titleVariant="button1"
          color={palette.primaryText}
          textColor={palette.primaryBackground}
          onPress={() => chooseArea(store, chosen)}
          style={styles.button}
        />
      )}
    </View>
  );
}
