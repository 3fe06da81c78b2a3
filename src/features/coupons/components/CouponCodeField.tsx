import { useState } from 'react';
import { ActivityIndicator, Keyboard, Platform, View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { dispatchAndWait, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { selectCartTotals } from '#/features/cart/prices';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { isRefusal } from '#/net';
import { TextButton, TextInput } from '#/ui';
import { codeToSend, codeToShow, couponSaving } from '../couponRules';
import { validateCoupon, validateCouponSuccess } from '../couponSlice';
import type { AppliedCoupon, CouponValidation } from '../types';
import { CouponsStyle } from './CouponsStyle';

/** Why a code was not applied. One that came with a response has `eligible`. */
type Rejection = Partial<CouponValidation>;

const notForThisBag = 'This code does not apply to the items in your bag';
const notChecked = 'We could not check this code. Please check your connection and try again.';

export function CouponCodeField({ onApply }: { onApply: (coupon: AppliedCoupon) => void }) {
  const palette = usePalette();
  const styles = CouponsStyle(palette);
  const store = useAppStore();
  const isChecking = useAppSelector((state) => state.coupon.isValidateCouponLoading);
  const [code, setCode] = useState('');
  const [rejection, setRejection] = useState<Rejection>();
  const latest = useLatest({ code, onApply });

  function onChangeCoupons(text: string) {
    setCode(text);
    setRejection(undefined);
  }

  async function checkCoupons() {
    Keyboard.dismiss();
    setRejection(undefined);
    const request = validateCoupon({ code, jwtToken: store.getState().login.loginAccessToken });
    const outcome = await dispatchAndWait(store.dispatch, request);
    if (outcome.status === 'dropped' || latest.current.code !== code) return;
    if (outcome.status === 'failure') {
      return setRejection({
        message: isRefusal(outcome.error) ? stringConstants.inValidCouponCode : notChecked,
      });
    }
    if (!validateCouponSuccess.match(outcome.action)) return;
    const validation = outcome.action.payload;
    if (!validation.eligible) return setRejection(validation);

    const state = store.getState();
    const chosen = { code: validation.code, validation };
    const saving = couponSaving(
      chosen,
      state.coupon.couponItemList,
      selectCartTotals(state),
      state.cart.quantity,
    );
    if (saving.appliedCouponDetails.code) latest.current.onApply(chosen);
    else setRejection({ eligible: false });
  }

  const openCollection = () =>
    navigateToPLP2({
      key: 'collection',
      title: `USE CODE: ${codeToShow(codeToSend(code))}`,
      value: String(rejection?.collection_id),
      fromCoupons: true,
      dispatch: store.dispatch,
    });

  const isEmpty = !code.trim();
  return (
    <View>
      <TextInput
        accessibilityLabel="Coupon code"
        placeholder={stringConstants.enterCouponCode}
        placeholderTextColor={palette.grey}
        autoCapitalize="characters"
        // A phone's browser leaves capitals to the shopper. Changing the text would make its keyboard repeat letters.
        style={Platform.OS === 'web' && styles.capitals}
        value={code}
        onChangeValue={onChangeCoupons}
        handleOnFocus={() => setRejection((shown) => (shown?.eligible === false ? shown : undefined))}
        error={!!rejection}
        errorMessage={rejection?.message || notForThisBag}
        mainContainerStyle={styles.field}
        containerStyle={styles.fieldFrame}
      />
      <View style={styles.submit}>
        {isChecking ? (
          <ActivityIndicator accessibilityLabel="Checking the code" color={palette.primaryText} />
        ) : (
          <TextButton
            variant="text"
            title="APPLY"
            accessibilityLabel="Apply the code"
            titleVariant="textBold14"
            titleStyle={isEmpty && styles.muted}
            disabled={isEmpty}
            onPress={checkCoupons}
            style={styles.textButton}
          />
        )}
      </View>
      {!!rejection?.collection_id && !!rejection.hyperlink_text && (
        <TextButton
          variant="text"
          title={rejection.hyperlink_text}
          titleVariant="textSemiBold12"
          titleStyle={styles.underlined}
          onPress={openCollection}
          style={styles.link}
        />
      )}
    </View>
  );
}
