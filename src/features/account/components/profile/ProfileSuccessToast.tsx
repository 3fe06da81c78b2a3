import { useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useTimeout } from '#/core/hooks/useTimeout';
import { dispatchAndWait, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { refusalMessage } from '#/net';
import { FullScreen, SvgIcon, Text, Touchable } from '#/ui';
import { calendarDate, shownDate } from '../../calendarDates';
import { UpdateOtherProfileDetails } from '../../profileUpdateSlice';
import type { ProfileUpdate } from '../../types';
import { ActionButton } from '../ActionButton';
import { type DateField, DatePickerSheet, dateLabels } from '../details/DatePickerSheet';
import { DetailField } from '../details/DetailField';
import { Confetti } from './Confetti';
import { ProfilePageStyles } from './ProfilePageStyles';

type Props = { showConfetti: boolean; handleSetShowConfetti: () => void };

const autoCloseTime = 10_000;
const dateEvents = {
  birth_date: eventName.profile_update_dob,
  anniv_date: eventName.profile_update_anniversary,
};

function Bonus() {
  const styles = ProfilePageStyles(usePalette());
  const coins = useAppSelector((state) => state.queltoXHistory.bonusCoins);
  const days = useAppSelector((state) => state.queltoXHistory.expiry_days);
  return (
    <>
      <Text variant="textLight16" accessibilityRole="header" style={styles.toastText}>
        {'Welcome to '}
        <Text variant="textSuper18" style={styles.toastText}>
          QUELTOX
        </Text>
      </Text>
      <View style={styles.coins}>
        <SvgIcon name={svgIconsName.QueltoXCoinSvg} width={s(39)} height={vs(39)} />
        <Text variant="textBold36" style={styles.toastText}>
          {coins}
        </Text>
      </View>
      <Text variant="textBold14" style={styles.toastText}>
        Bonus added
      </Text>
      <Text variant="textLight12" style={styles.toastText}>
        {days > 0 ? 'Expires within ' : 'Shop to redeem now'}
        {days > 0 && (
          <Text variant="textBold12" style={styles.accent}>{`${days} ${days === 1 ? 'day' : 'days'}`}</Text>
        )}
      </Text>
    </>
  );
}

/** Greets a new member, and asks for the date of birth if it is not on record. Belongs at the root of a screen. */
export function ProfileSuccessToast({ showConfetti, handleSetShowConfetti: hideToast }: Props) {
  const dispatch = useAppDispatch();
  const styles = ProfilePageStyles(usePalette());
  const customer = useAppSelector((state) => state.profileUpdate.customerData);
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const [picked, setPicked] = useState<Partial<Record<DateField, string>>>({});
  const [activeField, setActiveField] = useState<DateField>();
  const [error, setError] = useState('');
  const isMounted = useIsMounted();

  // A date that was picked here stays editable although it is on record by then.
  const isAsked = (field: DateField) => !customer?.[field] || field in picked;
  const hasNudge = isAsked('birth_date');
  const dates = {
    birth_date: calendarDate(customer?.birth_date),
    anniv_date: calendarDate(customer?.anniv_date),
    ...picked,
  };

  useTimeout(hideToast, autoCloseTime, showConfetti && !hasNudge);

  async function save(params: ProfileUpdate) {
    setError('');
    const outcome = await dispatchAndWait(dispatch, UpdateOtherProfileDetails({ params, jwtToken }));
    if (outcome.status === 'failure')
      setError(refusalMessage(outcome.error) ?? 'We could not save this. Please try again.');
    return outcome.status === 'success';
  }

  function dispatchSingleFieldUpdate(field: DateField, date: string) {
    setPicked({ ...picked, [field]: date });
    save({ [field]: date });
    addFirebaseEvent(dateEvents[field]);
  }

  const [handleSubmit, isSubmitting] = useSingleFlight(async () => {
    addFirebaseEvent(eventName.profile_submit_enrollment_nudge);
    const isSaved = await save({
      ...(dates.birth_date && { birth_date: dates.birth_date }),
      ...(dates.anniv_date && { anniv_date: dates.anniv_date }),
      // Without the customer's record, empty values would replace stored ones.
      ...(customer && { gender: customer.gender ?? '', preference: customer.preference ?? '' }),
    });
    // Another sheet can be open by now.
    if (isSaved && isMounted.current) hideToast();
  });

  if (!showConfetti) return null;
  return (
    <FullScreen label="Welcome to QUELTOX" onBack={hideToast} style={styles.toastOverlay}>
      <Touchable onPress={hideToast} hitSlop={6} style={[styles.pill, styles.close]}>
        <Text variant="textBold12" uppercase style={styles.pillText}>
          Close
        </Text>
      </Touchable>
      <View style={styles.toast}>
        <Bonus />
        {hasNudge && (
          <View style={styles.nudge}>
            <Text variant="textLight12" style={styles.toastText}>
              {'Enter Details to '}
              <Text variant="textBold12" style={styles.toastText}>
                earn more coins
              </Text>
              {' on your Birthday month'}
            </Text>
            {(['birth_date', 'anniv_date'] as const).filter(isAsked).map((field) => (
              <DetailField
                key={field}
                isOnLight
                label={dateLabels[field]}
                value={shownDate(dates[field])}
                onPress={() => setActiveField(field)}
              />
            ))}
            {!!error && (
              <Text variant="textBold12" role="alert" style={styles.accent}>
                {error}
              </Text>
            )}
            <ActionButton title={stringConstants.submit} showLoader={isSubmitting} onPress={handleSubmit} />
          </View>
        )}
      </View>
      <Confetti />
      <DatePickerSheet
        field={activeField}
        dates={dates}
        onConfirm={dispatchSingleFieldUpdate}
        onClose={() => setActiveField(undefined)}
      />
    </FullScreen>
  );
}
