import { useEffect } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useOnShown } from '#/core/hooks/useOnReturn';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { CheckoutButton } from '#/features/checkout/components/CheckoutButton';
import { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
import { LoadFailed, SvgIcon, Text, Touchable } from '#/ui';
import { AddressCard, AddressSections } from '../components/AddressCard';
import { fetchSavedAddressList } from '../savedAddressSlice';
import { useAddressStep } from '../useAddressStep';
import { savedAddressPageStyles } from './savedAddressPageStyles';

/** The address step of checkout. */
export function SavedAddress() {
  const palette = usePalette();
  const styles = savedAddressPageStyles(palette);
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const isFirstOrder = useAppSelector((state) => state.login.setRegistered);
  const isLoading = useAppSelector((state) => state.savedAddress.loading);
  const hasFailed = useAppSelector((state) => state.savedAddress.fetchAddressFailed);
  const step = useAddressStep();

  const load = () => void dispatch(fetchSavedAddressList({ jwtToken }));
  useOnShown(load);
  useEffect(() => {
    addFirebaseScreen(screenName.Address_Select);
  }, []);

  return (
    <View style={styles.page}>
      {isFirstOrder && <CheckoutProgressBar inAddress />}
      <ScrollView contentContainerStyle={styles.content}>
        <Touchable onPress={() => step.navigateToAddAddress()} style={styles.add}>
          <Text variant="textMedium14">{stringConstants.anotherAddress}</Text>
          <SvgIcon name={svgIconsName.ChevronRightSvg} width={28} height={28} />
        </Touchable>
        <AddressSections
          {...step.sections}
          renderAddressCard={(address) => (
            <AddressCard
              address={address}
              isSelected={address === step.selected}
              onSelect={() => step.handleAddressSelect(address)}
              onEdit={() => step.navigateToAddAddress(address)}
            />
          )}
        />
        {hasFailed && <LoadFailed message="Could not load your addresses." onRetry={load} />}
        {isLoading && (
          <ActivityIndicator
            color={palette.primaryText}
            accessibilityLabel="Loading addresses"
            style={styles.loader}
          />
        )}
      </ScrollView>
      <View style={styles.footer}>
        <CheckoutButton
          title={stringConstants.deliverHere}
          isWorking={step.isWorking}
          onPress={step.handleOnPressDeliverHere}
        />
      </View>
    </View>
  );
}
