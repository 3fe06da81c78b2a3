/*
 * Takes a card number and a PIN and redeems them through `useRedeemGC`, which also supplies the
 * loading flag and the error text shown here. On success the form logs the event, empties itself
 * and tells its parent through `successCallback`. While a request runs, an overlay with a spinner
 * is drawn last, over the fields and the button.
 */
import { useState } from 'react';
import { ActivityIndicator, Keyboard, ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { IconButton, Text, TextInput, Tooltip } from '#/ui';
import { useRedeemGC } from '../useRedeemGC';
import { GiftCardButton } from './GiftCardButton';
import { GiftCardRedeemStyles } from './GiftCardRedeemStyles';

/**
 * `fromModal` changes only which analytics event is logged; closing a sheet or leaving a page is
 * left to `successCallback`.
 */
type Props = { fromModal?: boolean; successCallback?: () => void };

export function GiftCardRedeemForm({ fromModal = false, successCallback }: Props) {
  const palette = usePalette();
  const styles = GiftCardRedeemStyles(palette);
  // Number and PIN are kept as text, since a number would lose leading zeros: "0042" would become
  // 42.
  const [number, setNumber] = useState('');
  const [pin, setPin] = useState('');
  // Set by the info icon and reset by the tooltip's callback, so that the next press is a change
  // again and can reopen it.
  const [showTooltip, setShowTooltip] = useState(false);
  const isMounted = useIsMounted();
  const { redeemGiftCard, loading, error } = useRedeemGC(() => {
    // Logged ahead of the mounted check, so a redemption counts even when the form has gone.
    addFirebaseEvent(fromModal ? eventName.coupon_page_redeem_gc : eventName.gc_landing_page_redeem_gc);
    // The sheet can be closed by now.
    if (!isMounted.current) return;
    Keyboard.dismiss();
    // The fields are emptied before the parent is told, so a form that stays on screen does not
    // keep a redeemed card.
    setNumber('');
    setPin('');
    successCallback?.();
  });

  // Called as a function and not rendered as a component: a component type created on each render
  // would remount the input and drop its focus at every keystroke. The pattern refuses a change as
  // a whole, so pasting "12a4" leaves the old value, while an empty text passes and lets the field
  // be cleared. `maxLength` is only an upper limit; a shorter entry reaches `redeemGiftCard` as it
  // is.
  const digits = (placeholder: string, maxLength: number, value: string, set: (text: string) => void) => (
    <TextInput
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={palette.disableButton}
      keyboardType="number-pad"
      autoComplete="off"
      maxLength={maxLength}
      value={value}
      onChangeValue={(text) => /^\d*$/.test(text) && set(text)}
    />
  );
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <Text variant="h2" uppercase accessibilityRole="header" style={styles.heading}>
          Apply Gift Card
        </Text>
        <View style={styles.hint}>
          <Text variant="textRegular12">Gift Card Value will be added to your wallet</Text>
          <Tooltip
            content="Gift Card expires in 12 months"
            placement="bottom"
            position="right"
            showArrow={false}
            duration={3000}
            autoShow={showTooltip}
            callback={() => setShowTooltip(false)}
            tooltipStyle={styles.tooltip}
          >
            <IconButton
              accessibilityLabel="About the card’s validity"
              svgIconProps={{
                name: svgIconsName.infoSvg,
                width: s(16),
                height: s(16),
                primaryColor: palette.primaryText,
              }}
              onPress={() => setShowTooltip(true)}
              containerStyle={styles.info}
            />
          </Tooltip>
        </View>
        {digits('Enter 16 Digits Gift Card Number', 16, number, setNumber)}
        {digits('Enter 4 Digits Gift Card Pin', 4, pin, setPin)}
      </ScrollView>
      <View style={styles.footer}>
        <Text variant="textBold10" accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
        <GiftCardButton title={stringConstants.redeem} onPress={() => redeemGiftCard(number, pin)} />
      </View>
      {loading && (
        <View style={styles.overlay}>
          <ActivityIndicator accessibilityLabel="Please wait" color={palette.white} />
        </View>
      )}
    </>
  );
}
