import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { setDeliveryPromise, setLocation, setOpenMultiAreaModal } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import {
  addressInArea,
  setCurrentAddressInLocalStorage,
  setDeliveryPromiseInLocalStorage,
} from '#/core/utils/places';
import { svgIconsName } from '#/core/vocabulary';
import { placeChosen } from '#/features/delivery/clickPostSlice';
import type { DeliveryArea } from '#/features/delivery/types';
import { SvgIcon } from '#/icons';
import { Text, TextButton, Touchable } from '#/ui';
import { AreaSelectionStyles } from './AreaSelectionStyles';

/** Lets the shopper choose one of a pincode's areas. */
export function AreaSelection() {
  const palette = usePalette();
  const styles = AreaSelectionStyles(palette);
  const dispatch = useAppDispatch();
  const areas = useAppSelector((state) => state.global.multiAreaModalData);
  const pinCode = useAppSelector((state) => state.global.pinCode);
  const sla = useAppSelector((state) => state.global.deliverySla);
  const edd = useAppSelector((state) => state.global.deliveryEdd);
  const [chosen, choose] = useState<DeliveryArea>();

  function submit(area: DeliveryArea) {
    setDeliveryPromiseInLocalStorage(pinCode, area);
    dispatch(placeChosen(''));
    dispatch(setDeliveryPromise({ pincode: pinCode, areaObj: area, sla, edd }));
    if (area.location) dispatch(setLocation(area.location));
    dispatch(setOpenMultiAreaModal(false));
    setCurrentAddressInLocalStorage(addressInArea(area));
  }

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
          onPress={() => submit(chosen)}
          style={styles.button}
        />
      )}
    </View>
  );
}
