/*
 * Lists the ways to pay by UPI: saved addresses, installed UPI apps, and a form for a new address.
 * Pressing a saved address or an app pays at once, while the form needs its own pay button. All of
 * them end in `onPay` with a gateway choice.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { paymentGateway, type UpiApp } from '#/platform/paymentGateway';
import { Image, SvgIcon } from '#/ui';
import { byUpiAddress, byUpiApp } from '../gatewayChoices';
import { filterUpiForAndroid } from '../paymentMethods';
import { Divider, type MethodProps, MethodRow, PayButton, PaymentField, SaveBox } from './PaymentControls';
import { PaymentPageStyles } from './PaymentPageStyles';

/**
 * Also the form's type, through `typeof`. Saving starts ticked, so the shopper has to opt out.
 */
export const blankUpiForm = { isOpen: false, vpa: '', save: true };

/**
 * The form belongs to the parent; this component sends only the changed fields through `onChange`.
 */
export function UPIMethod({ amount, onPay, form, onChange }: MethodProps<typeof blankUpiForm>) {
  const styles = PaymentPageStyles(usePalette());
  const savedVPA = useAppSelector((state) => state.newOrder.savedVPA);
  // Empty until the platform answers, so the app rows may appear after the rest.
  const [apps, setApps] = useState<UpiApp[]>([]);
  // Asks once per mount. The arrow returns the call's result, which React takes as the effect's
  // cleanup.
  useEffect(
    () => paymentGateway.getAppsWhichSupportUPI(({ data }) => setApps(filterUpiForAndroid(data))),
    [],
  );

  // Unscaled: the drawing keeps its size, and would sit at the top left of a larger box.
  const upiIcon = <SvgIcon name={svgIconsName.UPISvg} width={45} height={23} />;
  // Addresses and package names serve as keys, so each must be unique in its list. The typed
  // address is trimmed both for the check and for paying: " asha@bank " pays as "asha@bank", and
  // spaces alone leave the button disabled.
  return (
    <>
      {savedVPA.map((vpa) => (
        <View key={vpa}>
          <MethodRow icon={upiIcon} title={vpa} onPress={() => onPay(byUpiAddress(vpa))} />
          <Divider />
        </View>
      ))}
      {apps.map(({ appName, packageName, appLogo }) => (
        <MethodRow
          key={packageName}
          icon={<Image uri={appLogo} width={s(40)} height={s(40)} resizeMode="contain" style={styles.logo} />}
          title={appName}
          onPress={() => onPay(byUpiApp(packageName))}
        />
      ))}
      <MethodRow
        icon={upiIcon}
        title={stringConstants.addNewUPI}
        isExpanded={form.isOpen}
        onPress={() => onChange({ isOpen: !form.isOpen })}
      />
      {form.isOpen && (
        <View style={styles.form}>
          <PaymentField
            placeholder={stringConstants.enterUPINumber}
            keyboardType="email-address"
            value={form.vpa}
            onChangeText={(vpa) => onChange({ vpa })}
          />
          <SaveBox
            label={stringConstants.secureVPA}
            isTicked={form.save}
            onChange={(save) => onChange({ save })}
          />
          <PayButton
            amount={amount}
            disabled={!form.vpa.trim()}
            onPress={() => onPay(byUpiAddress(form.vpa.trim(), form.save))}
          />
        </View>
      )}
    </>
  );
}
