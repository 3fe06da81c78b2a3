/*
 * Lists the saved addresses as buttons and passes the pressed one to its parent with its position.
 * The list and the default address are separate store fields, merged here for display.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { SvgIcon } from '#/icons';
import { Text, Touchable } from '#/ui';
import { DeliveryCheckerStyles } from './DeliveryCheckerStyles';

/** The shopper's addresses, the default one first. */
export function SavedAddresses({
  onChoose,
}: {
  /** `index` is the position in the displayed list. */
  onChoose: (address: DeliveryAddress, index: number) => void;
}) {
  const styles = DeliveryCheckerStyles(usePalette());
  const list = useAppSelector((state) => state.savedAddress.savedAddressList);
  const main = useAppSelector((state) => state.savedAddress.defaultAddress);
  // Leaves out the heading too, even if a default address is set.
  if (!list.length) return null;
  // With a list of A, B, C and B as default, the order shown is B, A, C, so pressing A reports
  // index 1, not its stored index 0. The comparison is by reference: the default is taken out of
  // the rest only if it is the same object as the list's entry.
  const shown = main ? [main, ...list.filter((address) => address !== main)] : list;
  return (
    <>
      <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.addressTitle}>
        Select Address
      </Text>
      {shown.map((address, index) => (
        <Touchable key={address.id} onPress={() => onChoose(address, index)} style={styles.address}>
          <SvgIcon name={svgIconsName.LocationSvg} />
          <View style={styles.addressText}>
            <View style={styles.name}>
              <Text variant="textBold14" numberOfLines={1} style={styles.nameText}>
                {address.name}
              </Text>
              {address === main && (
                <Text variant="textLight11" style={styles.tag}>
                  Default
                </Text>
              )}
            </View>
            <Text variant="textLight12">{`${address.address2}, ${address.address1}`}</Text>
            <Text variant="textLight12">{`${address.city}, ${address.province} - ${address.zip}`}</Text>
          </View>
        </Touchable>
      ))}
    </>
  );
}
