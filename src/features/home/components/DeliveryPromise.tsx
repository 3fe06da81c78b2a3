import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { getEDDText } from '#/core/utils/dates';
import { navigationRoutes, stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text, Touchable } from '#/ui';
import { setOpenDeliveryPromiseModal } from '../homeSlice';
import { DeliveryPromiseStyles } from './DeliveryPromiseStyles';

function EditIcon() {
  return (
    <SvgIcon
      name={svgIconsName.EditIconWithBox}
      height={ms(14)}
      width={ms(14)}
      primaryColor={usePalette().white}
    />
  );
}

/** Delivery estimate and location picker, overlaid on the home carousel. */
export function DeliveryPromise() {
  const palette = usePalette();
  const styles = DeliveryPromiseStyles(palette);
  const dispatch = useAppDispatch();
  const pinCode = useAppSelector((state) => state.global.pinCode);
  const area = useAppSelector((state) => state.global.deliveryPromiseArea);
  const sla = useAppSelector((state) => state.global.deliverySla);
  const date = useAppSelector((state) => state.global.deliveryEdd);
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);

  const days = Number(sla);
  const isKnown = !!pinCode && !!area && sla !== '';
  return (
    <View style={styles.strip}>
      <Touchable
        accessibilityHint="Opens the choice of where to deliver"
        style={styles.estimate}
        onPress={() => {
          addFirebaseEvent(eventName.home_tap_delivery_checker);
          dispatch(setOpenDeliveryPromiseModal(true));
        }}
      >
        {isKnown ? (
          <Text isTight variant="textLight16" numberOfLines={1} style={styles.text}>
            Get it {days > 1 && 'by '}
            <Text isTight variant="textBold16" style={styles.text}>
              {getEDDText(sla)}
            </Text>
            {days >= 2 && !qcServiceable && `, ${date}`}
          </Text>
        ) : (
          <View style={styles.line}>
            <Text isTight variant="textBold16" style={[styles.text, styles.underlined]}>
              {stringConstants.deliveryPromiseText}
            </Text>
            <EditIcon />
          </View>
        )}
        <View style={styles.line}>
          <EditIcon />
          {area ? (
            <Text isTight variant="textLight12" numberOfLines={1} style={[styles.text, styles.place]}>
              <Text isTight variant="textLight12" style={[styles.text, styles.underlined]}>
                {pinCode}
              </Text>
              {` - ${area.city}, ${area.area}`}
            </Text>
          ) : (
            <Text isTight variant="textLight12" numberOfLines={1} style={[styles.text, styles.place]}>
              {stringConstants.deliveryPincodeText}
            </Text>
          )}
        </View>
      </Touchable>
      {qcServiceable && (
        <Touchable
          accessibilityLabel="Shop styles that come within 60 minutes"
          style={styles.quick}
          onPress={() => {
            addFirebaseEvent(eventName.home_tap_qc_widget);
            navigate(navigationRoutes.QC_PLP);
          }}
        >
          <SvgIcon name={svgIconsName.QCLogo} height={ms(30)} width={ms(30)} primaryColor={palette.white} />
          <View>
            <Text isTight variant="textLight10" style={styles.text}>
              1k+ styles
            </Text>
            <Text isTight variant="textBold12" style={styles.text}>
              60 mins
            </Text>
          </View>
        </Touchable>
      )}
    </View>
  );
}
