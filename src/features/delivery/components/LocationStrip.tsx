/*
 * Shows the delivery promise held in the global slice next to a button that asks for the device's
 * position. Without a pincode it invites the shopper to enable location, with one it names the
 * place, and the date line appears only when an estimate is there too. It does not read the state
 * of the running check.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { getEDDText } from '#/core/utils/dates';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text, TextButton } from '#/ui';
import { DeliveryCheckerStyles } from './DeliveryCheckerStyles';

type LocationStripProps = {
  /** The position request is pending. */
  isLocating: boolean;
  /**
   * Cannot fire again while `isLocating` is true, because the button is disabled then.
   */
  onPress: () => void;
};

/** The delivery promise and its location, if known, with a button to use the device's position. */
export function LocationStrip({ isLocating, onPress }: LocationStripProps) {
  const palette = usePalette();
  const styles = DeliveryCheckerStyles(palette);
  const pinCode = useAppSelector((state) => state.global.pinCode);
  const area = useAppSelector((state) => state.global.deliveryPromiseArea);
  const sla = useAppSelector((state) => state.global.deliverySla);
  const date = useAppSelector((state) => state.global.deliveryEdd);
  // `Number('')` is 0, so `days` alone cannot tell a missing estimate from one of zero days.
  const days = Number(sla);
  const isKnown = !!pinCode;
  // Tests the raw value for that reason: an `sla` of 0 still counts as an estimate. With 1 the
  // line is "Get it " and the text for one day; with 3 it gains "by " and ends with the date.
  const hasEstimate = sla !== '' && !!date;

  return (
    <View style={styles.location}>
      <SvgIcon name={svgIconsName.LocationBoardSVG} height={ms(32)} width={ms(32)} />
      <View style={styles.locationText}>
        {isKnown ? (
          <>
            <Text variant="textLight14" numberOfLines={1}>
              <Text variant="textBold14">{`${pinCode}, `}</Text>
              {area && `${area.area}, ${area.city}`}
            </Text>
            {hasEstimate && (
              <Text variant="textLight12">
                {`Get it ${days > 1 ? 'by ' : ''}${getEDDText(days)}${days >= 2 ? `, ${date}` : ''}`}
              </Text>
            )}
          </>
        ) : (
          <>
            <Text variant="textBold12" uppercase>
              Location is not enabled
            </Text>
            <Text variant="textLight12">Enable location for delivery estimate</Text>
          </>
        )}
      </View>
      <TextButton
        title={isKnown ? 'Change' : 'Enable'}
        accessibilityLabel={isKnown ? 'Change to where I am' : 'Enable location'}
        uppercase
        variant="contained"
        titleVariant="button3"
        color={palette.primaryText}
        textColor={palette.primaryBackground}
        style={styles.locationButton}
        showLoader={isLocating}
        disabled={isLocating}
        onPress={onPress}
      />
    </View>
  );
}
