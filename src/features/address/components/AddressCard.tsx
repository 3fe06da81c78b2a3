/*
 * Draws saved addresses as cards and groups them under headings, and opens the map form for
 * editing one. The card holds no state: selection and editing are passed in, and the presence of
 * `onSelect` decides between a radio row and a plain card. The grouping component leaves the card
 * itself to its caller through a render function, so different screens can put different controls
 * on the same list.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import type { AddressChoice, AddressId } from '../types';
import { AddressCardStyles } from './AddressCardStyles';

/** Opens the map form. Saving the preferred address, or one that is not saved yet, also renews the delivery estimate. */
export const navigateToEditAddress = (
  savedAddress: AddressChoice | undefined,
  preferredAddressId: AddressId,
) =>
  navigate('NewAddressPage', {
    savedAddress,
    needEdd: !savedAddress?.id || savedAddress.id === preferredAddressId,
  });

/**
 * A text of exactly `length` characters stays whole. With a length of 38, a text of 39 becomes its
 * first 38 characters and three dots.
 */
const cut = (text: string, length: number) => (text.length > length ? `${text.slice(0, length)}...` : text);

type AddressCardProps = {
  address: AddressChoice;
  onEdit: () => void;
  /** Makes the card a radio button, with "EDIT" on its right. */
  onSelect?: () => void;
  /**
   * Has an effect only together with `onSelect`, since the plain card draws no radio icon.
   */
  isSelected?: boolean;
  /** A control on the right. */
  children?: ReactNode;
};

export function AddressCard({ address, onEdit, onSelect, isSelected = false, children }: AddressCardProps) {
  const styles = AddressCardStyles(usePalette());
  const { name, address1, address2, city, province, zip, phone } = address;
  // Built once and placed in either layout below. Name and address2 are left out when empty, so
  // they leave no blank row; the other lines are drawn regardless.
  const lines = (
    <View style={styles.main}>
      {!!name && (
        <Text isTight variant="textSemiBold14" numberOfLines={1}>
          {name}
        </Text>
      )}
      {!!address2 && (
        <Text isTight variant="textLight12" numberOfLines={1}>
          {cut(address2, 38)}
        </Text>
      )}
      <Text isTight variant="textLight12" numberOfLines={1}>
        {cut(address1, 42)}
      </Text>
      <Text isTight variant="textLight12" numberOfLines={1}>{`${city}, ${province} - ${zip}`}</Text>
      <Text isTight variant="textLight12" numberOfLines={1}>
        {stringConstants.phoneNumber}
        <Text isTight variant="textBold12">
          {phone}
        </Text>
      </Text>
    </View>
  );
  // The label names the address, because a list of cards would otherwise offer a screen reader
  // several identical "Edit" buttons.
  const edit = (
    <Touchable
      accessibilityLabel={`Edit ${address2 || address1}`}
      onPress={onEdit}
      style={[styles.edit, !onSelect && styles.editBelow]}
    >
      <Text isTight variant="textBold12" style={styles.editText}>
        {stringConstants.edit}
      </Text>
    </Touchable>
  );
  // In the radio layout the edit button is a sibling of the radio, not its child, so pressing it
  // does not also select the address.
  return (
    <View style={styles.card}>
      {onSelect ? (
        <>
          <Touchable
            role="radio"
            aria-checked={isSelected}
            onPress={onSelect}
            style={[styles.main, styles.body, styles.choice]}
          >
            <SvgIcon
              name={isSelected ? svgIconsName.CheckedRadioSvg : svgIconsName.UnCheckedRadioSvg}
              width={s(24)}
              height={s(24)}
            />
            {lines}
          </Touchable>
          {edit}
        </>
      ) : (
        <View style={styles.main}>
          <View style={styles.body}>{lines}</View>
          {edit}
        </View>
      )}
      {children}
    </View>
  );
}

type AddressSectionsProps = {
  currentAddress?: AddressChoice;
  defaultAddress?: AddressChoice;
  others: AddressChoice[];
  /**
   * Called once for each address shown. The wrapper around its result already carries the list
   * key.
   */
  renderAddressCard: (address: AddressChoice) => ReactNode;
};

/** The current, default and other addresses, each under its heading if there is one to show. */
export function AddressSections({
  currentAddress,
  defaultAddress,
  others,
  renderAddressCard,
}: AddressSectionsProps) {
  const styles = AddressCardStyles(usePalette());
  // Gives false for an empty list, which React renders as nothing, so the heading disappears with
  // its cards. An address that has no id yet gets the key 'current', so a section can hold at most
  // one of those without a key clash.
  const section = (title: string, addresses: AddressChoice[]) =>
    addresses.length > 0 && (
      <>
        <Text variant="title3" uppercase accessibilityRole="header" style={styles.heading}>
          {title}
        </Text>
        {addresses.map((address) => (
          <View key={address.id ?? 'current'}>{renderAddressCard(address)}</View>
        ))}
      </>
    );
  return (
    <>
      {section(stringConstants.currentAddress, currentAddress ? [currentAddress] : [])}
      {section(stringConstants.defaultAddress, defaultAddress ? [defaultAddress] : [])}
      {section(stringConstants.otherSavedAddress, others)}
    </>
  );
}
