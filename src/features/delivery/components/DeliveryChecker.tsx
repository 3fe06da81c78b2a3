import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppDispatch, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { setAddressIndex } from '#/features/home/homeSlice';
import { SvgIcon } from '#/icons';
import { Text } from '#/ui';
import { useDeliveryChoice } from '../useDeliveryChoice';
import { DeliveryCheckerStyles } from './DeliveryCheckerStyles';
import { LocationStrip } from './LocationStrip';
import { PincodeBox } from './PincodeBox';
import { SavedAddresses } from './SavedAddresses';

export type DeliveryCheckerProps = {
  /** Shows a heading above the pincode. */
  showTitle?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Changing this value clears the pincode. */
  reset?: unknown;
  /** Called once a serviceable place is chosen; otherwise the panel shows an error and stays open. */
  modalCallback?: () => void;
  /** When false, the pincode is read-only and a tap on it calls `openModal`. */
  editable?: boolean;
  openModal?: () => void;
};

/** Picks the delivery location: device position, pincode or saved address. */
export function DeliveryChecker({
  showTitle = false,
  containerStyle,
  reset,
  modalCallback,
  editable = true,
  openModal,
}: DeliveryCheckerProps) {
  const palette = usePalette();
  const styles = DeliveryCheckerStyles(palette);
  const dispatch = useAppDispatch();
  const { chooseDevice, choosePincode, chooseAddress, isLocating } = useDeliveryChoice(modalCallback);
  const line = <SvgIcon name={svgIconsName.StraightLineSvg} width={styles.dividerLine.width} />;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={containerStyle}
      contentContainerStyle={styles.content}
    >
      <LocationStrip isLocating={isLocating} onPress={chooseDevice} />
      <View style={styles.divider}>
        {line}
        <Text variant="textLight12">OR</Text>
        {line}
      </View>
      {showTitle && (
        <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.title}>
          Enter Pincode
        </Text>
      )}
      <PincodeBox reset={reset} editable={editable} openModal={openModal} onSubmit={choosePincode} />
      <SavedAddresses
        onChoose={(address, index) => {
          chooseAddress(address);
          dispatch(setAddressIndex(index));
        }}
      />
    </ScrollView>
  );
}
