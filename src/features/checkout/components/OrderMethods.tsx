/*
 * Shows cash on delivery, pay later and instalments for an order of goods. What is offered comes
 * from `initiation`, and every press goes to a function in `actions`, so these components hold no
 * payment state themselves. The Simpl rows differ from the others: a press starts a named loader,
 * and the row shows progress and a cancel button while that loader runs.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { getRemoteConfigData } from '#/core/remoteConfig';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { calculateDiscountPercentage, roundOff } from '#/core/utils/prices';
import { isIos, stringConstants, svgIconsName } from '#/core/vocabulary';
import { ProgressBar, SvgIcon, type SvgIconProps, Text, Touchable } from '#/ui';
import { checkoutTexts } from '../checkoutTexts';
import { byLazyPay } from '../gatewayChoices';
import { type Initiation, simplOffer, simplPi3Url } from '../initiation';
import { generateSimplTagLine } from '../paymentMethods';
import type { LoaderName, PayActions } from '../usePayActions';
import { Divider, MethodRow, PayButton } from './PaymentControls';
import { PaymentPageStyles } from './PaymentPageStyles';

// The ways of paying that only an order of goods offers.

type Props = { initiation: Initiation; actions: PayActions };

/**
 * Size is in scaled units already, so callers pass `s(...)` and not a bare number.
 */
const logo = (name: SvgIconProps['name'], size = s(30)) => <SvgIcon name={name} width={size} height={size} />;

/**
 * The button stays visible but disabled when cash is not possible, with the note above it to tell
 * why.
 */
export function CashOnDeliveryMethod({ initiation, actions }: Props) {
  const styles = PaymentPageStyles(usePalette());
  const method = initiation.allPaymentMethods.cash_on_delivery;
  // One quick item is enough to rule out cash for the whole order, even where the services call it
  // eligible. The note about quick delivery then replaces their message.
  const isQuick = initiation.delivery.quick_com_items.length > 0;
  // Without quick items, the message shows whether or not cash is eligible. If the method is
  // absent altogether, there is no note and the button is disabled.
  const note = isQuick ? checkoutTexts.noCodOnQuick : method?.message;
  return (
    <View style={styles.form}>
      {!!note && <Text variant="textLight12">{note}</Text>}
      <PayButton
        amount={initiation.amount}
        disabled={isQuick || !method?.cod_eligible}
        onPress={actions.payOnDelivery}
      />
    </View>
  );
}

type SimplRowProps = {
  /**
   * Must differ between the rows that share one `actions`: the row whose name equals
   * `actions.loader` is the one that shows the progress.
   */
  name: LoaderName;
  title: string;
  subtitle: string;
  /**
   * Changes only the icon, to grey when false. The row can still be pressed.
   */
  hasOffer: boolean;
  actions: PayActions;
};

/**
 * `actions.stopLoader` must keep its identity between renders. The effect returns it as cleanup,
 * so a new function on a render would run the old one and cancel a loader that has just started.
 */
function SimplRow({ name, title, subtitle, hasOffer, actions }: SimplRowProps) {
  // Closing the group hides "cancel", so it cancels too.
  useEffect(() => actions.stopLoader, [actions.stopLoader]);
  const styles = PaymentPageStyles(usePalette());
  return (
    <>
      <MethodRow
        icon={logo(hasOffer ? svgIconsName.SimplSvg : svgIconsName.GreySimplSvg)}
        title={title}
        subtitle={subtitle}
        onPress={() => actions.startLoader(name)}
      />
      {actions.loader === name && (
        <View>
          <Text variant="textLight12" accessibilityLiveRegion="polite">
            {stringConstants.placingOrder}
          </Text>
          <View style={styles.loaderRow}>
            <ProgressBar simplLoader />
            <Touchable onPress={actions.stopLoader} style={styles.cancel}>
              <Text variant="h5" uppercase>
                {stringConstants.cancel}
              </Text>
            </Touchable>
          </View>
        </View>
      )}
    </>
  );
}

export function PayLaterMethod({ initiation, actions }: Props) {
  // An order without `pay_later` falls back to an empty object, so both flags are undefined and
  // nothing is rendered.
  const { simpl_pay_later_visibility, lazypay_visibility } = initiation.allPaymentMethods.pay_later ?? {};
  const styles = PaymentPageStyles(usePalette());
  // Credit arrives in paise and is shown in rupees: 250000 becomes 2500, and a missing amount
  // counts as 0. Without an offer the subtitle is empty, and `MethodRow` leaves its line out.
  const offer = simplOffer(initiation);
  return (
    <>
      {simpl_pay_later_visibility && (
        <SimplRow
          name="simpl"
          title={stringConstants.simpl}
          subtitle={
            offer ? generateSimplTagLine((offer.available_credit_in_paise ?? 0) / 100, offer.error_code) : ''
          }
          hasOffer={!!offer}
          actions={actions}
        />
      )}
      {simpl_pay_later_visibility && lazypay_visibility && <Divider />}
      {lazypay_visibility && (
        <MethodRow
          icon={<View style={styles.logoTile}>{logo(svgIconsName.LazyPaySvg, s(24))}</View>}
          title={stringConstants.lazypay}
          onPress={() => actions.payByGateway(byLazyPay)}
        />
      )}
    </>
  );
}

/**
 * `later` counts the payments after the first, so it is one less than the total: 3 for paying in
 * 4, and 2 for paying in 3.
 */
const instalments = (now: number, later: number) => `0% Interest. Pay ₹${now} now, and rest in ${later} EMIs`;

/**
 * For an amount of 900, the Simpl row reads "Pay ₹300 now, and rest in 2 EMIs". The first Snapmint
 * payment depends on a remote config value instead of a fixed fraction.
 */
export function EMIMethod({ initiation, actions }: Props) {
  const styles = PaymentPageStyles(usePalette());
  const { amount, allPaymentMethods } = initiation;
  const { snapmint_visibility, simpl_pi3_visibility } = allPaymentMethods.emi ?? {};
  // Snapmint is not offered on iOS, whatever the services say. The divider goes by this value too,
  // so that it never stands above a lone Simpl row.
  const showsSnapmint = snapmint_visibility && !isIos;
  return (
    <>
      {showsSnapmint && (
        <MethodRow
          icon={
            <View style={styles.logoTile}>
              <View style={styles.wordmark}>{logo(svgIconsName.Snapmint, s(40))}</View>
            </View>
          }
          title="Snapmint Pay in 4"
          subtitle={instalments(
            calculateDiscountPercentage(amount, Number(getRemoteConfigData('Snapmint'))),
            3,
          )}
          onPress={actions.payBySnapmint}
        />
      )}
      {showsSnapmint && simpl_pi3_visibility && <Divider />}
      {simpl_pi3_visibility && (
        <SimplRow
          name="simpl-pay-in-3"
          title={stringConstants.simplPayIn3}
          subtitle={instalments(roundOff(amount / 3), 2)}
          hasOffer={!!simplPi3Url(initiation)}
          actions={actions}
        />
      )}
    </>
  );
}
