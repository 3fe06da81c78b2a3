import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { navigate, onScreenFocus } from '#/core/navigation';
import { dispatchAndWait, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { showAlert } from '#/platform/showAlert';
import { IconButton, LoadFailed, NavHeader, Text, TextButton } from '#/ui';
import { useShieldedRemoval } from '#/ui/hooks/TapShield';
import { addressSections } from '../addressRules';
import { AddressCard, AddressSections, navigateToEditAddress } from '../components/AddressCard';
import { deleteAddress } from '../newAddressSlice';
import { fetchSavedAddressList } from '../savedAddressSlice';
import type { AddressChoice, AddressId } from '../types';
import { useUserPreferenceHook } from '../useUserPreferenceHook';
import { modifyAddressPageStyles } from './modifyAddressPageStyles';

const addAddress = () => navigate('NewAddressPage', { needEdd: false });

const header = () => (
  <NavHeader
    headerTitle={stringConstants.address}
    headerRight={false}
    headerRightButton={stringConstants.add}
    onPressHeaderRightButton={addAddress}
  />
);

/** The address book. */
export function ModifyAddress() {
  const palette = usePalette();
  const styles = modifyAddressPageStyles(palette);
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const { savedAddressList, fetchAddressSuccess, fetchAddressFailed } = useAppSelector(
    (state) => state.savedAddress,
  );
  useShieldedRemoval(savedAddressList.length);
  const deletingIds = useAppSelector((state) => state.newAddress.deletingIds);
  const { currentAddress, preferredAddressId } = useUserPreferenceHook();

  const load = () => void dispatch(fetchSavedAddressList({ jwtToken }));
  onScreenFocus(load);
  useLayoutEffect(() => navigation.setOptions({ header }), [navigation]);
  useEffect(() => {
    addFirebaseScreen(screenName.Address_Select);
  }, []);

  async function remove(id: AddressId, name: string) {
    const { status } = await dispatchAndWait(dispatch, deleteAddress({ id, jwtToken }));
    if (status === 'failure')
      showAlert('Could not delete the address', `${name}: Check your connection and try again.`);
  }

  function renderAddressCard(address: AddressChoice) {
    const { id, address1, address2 } = address;
    const name = address2 || address1;
    return (
      <AddressCard address={address} onEdit={() => navigateToEditAddress(address, preferredAddressId)}>
        {id !== undefined &&
          (deletingIds.includes(id) ? (
            <ActivityIndicator
              color={palette.primaryText}
              accessibilityLabel="Deleting"
              style={styles.remove}
            />
          ) : (
            <IconButton
              accessibilityLabel={`Delete ${name}`}
              svgIconProps={{ name: svgIconsName.DeleteSvg, width: s(24), height: s(24) }}
              onPress={() => remove(id, name)}
              containerStyle={styles.remove}
            />
          ))}
      </AddressCard>
    );
  }

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <AddressSections
        currentAddress={currentAddress}
        {...addressSections(savedAddressList)}
        renderAddressCard={renderAddressCard}
      />
      {fetchAddressFailed && <LoadFailed message="Could not load your addresses." onRetry={load} />}
      {!fetchAddressFailed && !savedAddressList.length && (
        <View style={styles.empty}>
          {fetchAddressSuccess ? (
            <>
              <Text variant="textLight14">You have no saved addresses yet.</Text>
              <TextButton
                title={stringConstants.addAddress}
                titleVariant="button2Caps"
                color={palette.primaryText}
                textColor={palette.primaryText}
                onPress={addAddress}
              />
            </>
          ) : (
            <ActivityIndicator color={palette.primaryText} accessibilityLabel="Loading addresses" />
          )}
        </View>
      )}
    </ScrollView>
  );
}
