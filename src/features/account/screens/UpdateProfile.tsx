/*
 * Lets a signed-in customer complete the optional details of their profile. The data passes
 * through three layers: the screen checks for a token, the next component fetches the record, and
 * the form starts from that record and keeps the edits beside it until they are saved. Sheets
 * opened by the fields report into those edits, and one button sends the merged result. Without a
 * token, or when the fetch brings no record, an error screen is shown instead.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseScreen, callCleverTap, screenName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { goBack } from '#/core/navigation';
import { dispatchAndWait, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants as texts } from '#/core/vocabulary';
import { refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { ErrorScreen, errorScreenTypes, NavHeader, QuantityModal, Shimmer, Text } from '#/ui';
import { calendarDate, shownDate } from '../calendarDates';
import { ActionButton } from '../components/ActionButton';
import { type DateField, DatePickerSheet, dateLabels } from '../components/details/DatePickerSheet';
import { DetailField } from '../components/details/DetailField';
import { StylePreference } from '../components/details/StylePreference';
import { marketingProfile } from '../marketingProfile';
import { fetchProfileDetails, UpdateOtherProfileDetails } from '../profileUpdateSlice';
import type { CustomerProfile, ProfileUpdate } from '../types';
import { AccountPageStyles } from './AccountPageStyles';

const genders = ['Male', 'Female', 'Other'];

/**
 * Shows grey bars in the arrangement of the form: three fields, a title, then four more. Keep it
 * in step with the form, or the page jumps when the record arrives.
 */
function UpdateProfileShimmer() {
  const styles = AccountPageStyles(usePalette());
  const fields = (keys: number[]) => keys.map((key) => <Shimmer key={key} width="100%" height={vs(50)} />);
  return (
    <View style={styles.form}>
      {fields([1, 2, 3])}
      <Shimmer width={s(136)} height={vs(21)} style={styles.formTitle} />
      {fields([4, 5, 6, 7])}
    </View>
  );
}

/**
 * Needs a freshly loaded `customer`, because unchanged values from it are sent back along with the
 * edits.
 */
function ProfileForm({ customer, jwtToken }: { customer: CustomerProfile; jwtToken: string }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const styles = AccountPageStyles(usePalette());
  // Holds just the edited fields. The stored record stays untouched, which lets the form tell a
  // saved value from one that was picked a moment ago.
  const [changes, setChanges] = useState<ProfileUpdate>({});
  const [sheet, setSheet] = useState<DateField | 'gender' | 'preference'>();
  const close = () => setSheet(undefined);
  const handleChange = (field: keyof ProfileUpdate, value: string) =>
    setChanges({ ...changes, [field]: value });

  // Edits are spread last and win over the stored values. With a stored gender of 'Male' and
  // `changes` of { preference: 'Casual' }, the form holds 'Male' and 'Casual'.
  const form = {
    birth_date: calendarDate(customer.birth_date),
    anniv_date: calendarDate(customer.anniv_date),
    gender: customer.gender ?? '',
    preference: customer.preference ?? '',
    ...changes,
  };

  const [updateProfileData, isSaving] = useSingleFlight(async () => {
    // An empty date is left out of the request, so its stored value is kept; gender and preference
    // are sent even when empty. With no birth date and an anniversary of '2015-02-10', `params`
    // holds anniv_date, gender and preference.
    const { birth_date, anniv_date, ...rest } = form;
    const params = { ...(birth_date && { birth_date }), ...(anniv_date && { anniv_date }), ...rest };
    const outcome = await dispatchAndWait(dispatch, UpdateOtherProfileDetails({ params, jwtToken }));
    if (outcome.status === 'success') {
      // The request's values are laid over the fetched record, so the marketing profile gets the
      // new details and not those from before the save.
      callCleverTap((kit) => kit.profileSet(marketingProfile({ ...customer, ...params })));
      // The alert can outlast the screen. Without the focus check, OK would close whichever screen
      // the customer has moved to meanwhile.
      showAlert('Profile Update', 'Your profile has been successfully updated.', [
        { text: 'OK', onPress: () => navigation.isFocused() && goBack() },
      ]);
    } else if (outcome.status === 'failure') {
      // A reason found in the error comes first; the advice about the connection is for errors
      // that carry none. An outcome that is neither success nor failure shows no alert.
      const reason = refusalMessage(outcome.error) ?? 'Please check your connection and try again.';
      showAlert('Could not update your profile', reason);
    }
  });

  /** These can be filled in once. */
  const onceField = (field: DateField | 'gender', label: string, value: string) => (
    <DetailField
      label={label}
      value={value}
      isWanted
      onPress={customer[field] ? undefined : () => setSheet(field)}
    />
  );

  // A field that can be filled in once is locked by the value in `customer`, not by the one in
  // `form`, so a wrong pick can still be corrected before saving. Style preference has no such
  // lock. The sheets below share `sheet`, so opening one closes another.
  return (
    <>
      <ScrollView contentContainerStyle={styles.form}>
        <DetailField label={texts.name} value={customer.first_name} />
        <DetailField label={texts.phone} value={customer.phone} />
        {!!customer.email && <DetailField label={texts.email} value={customer.email} />}
        <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.formTitle}>
          {texts.otherDetails}
        </Text>
        {onceField('birth_date', dateLabels.birth_date, shownDate(form.birth_date))}
        {onceField('anniv_date', dateLabels.anniv_date, shownDate(form.anniv_date))}
        {onceField('gender', texts.gender, form.gender)}
        <DetailField
          label={texts.StylePreference}
          value={form.preference}
          onPress={() => setSheet('preference')}
        />
        <Text variant="textLight12" style={styles.centred}>
          {texts.messageForUser}
        </Text>
      </ScrollView>
      <ActionButton
        title={texts.update}
        showLoader={isSaving}
        onPress={updateProfileData}
        style={styles.updateButton}
      />

      <DatePickerSheet
        field={sheet === 'birth_date' || sheet === 'anniv_date' ? sheet : undefined}
        dates={form}
        onConfirm={handleChange}
        onClose={close}
      />
      <QuantityModal
        showModal={sheet === 'gender'}
        closeModal={close}
        numbers={genders}
        defaultValue={form.gender}
        callback={(gender) => handleChange('gender', gender)}
      />
      <StylePreference
        showModal={sheet === 'preference'}
        closeModal={close}
        handleApply={(names) => handleChange('preference', names.join(', '))}
      />
    </>
  );
}

/** The form shows only a record fetched on this visit: an update from an older one could erase stored values. */
function FetchedProfile({ jwtToken }: { jwtToken: string }) {
  const dispatch = useAppDispatch();
  const customer = useAppSelector((state) => state.profileUpdate.customerData);
  // Starts as 'loading' even if the store already has a record, which keeps an earlier visit's
  // `customerData` from reaching the form.
  const [status, setStatus] = useState('loading');
  // Serves both the first fetch and the retry button. Going back to 'loading' replaces the error
  // screen with the shimmer. `useCallback` keeps the function the same between renders; without it
  // the effect below would fetch again after each render.
  const load = useCallback(() => {
    setStatus('loading');
    dispatchAndWait(dispatch, fetchProfileDetails({ jwtToken })).then((outcome) => setStatus(outcome.status));
  }, [dispatch, jwtToken]);
  useEffect(load, [load]);

  if (status === 'loading') return <UpdateProfileShimmer />;
  // The form mounts after the fetch has succeeded, so its edits start out empty. A success without
  // a record falls through to the error screen.
  if (status === 'success' && customer) return <ProfileForm customer={customer} jwtToken={jwtToken} />;
  return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={load} />;
}

export function UpdateProfile() {
  const styles = AccountPageStyles(usePalette());
  // A token counts only together with a user id. Otherwise the value is '', which leads to the
  // error screen and sends no request.
  const jwtToken = useAppSelector(({ global, login }) => (global.userId ? login.loginAccessToken : ''));
  // `void` makes the effect return undefined, because React would take another return value for a
  // cleanup function.
  useEffect(() => void addFirebaseScreen(screenName.Profile_Details), []);

  return (
    <View style={styles.container}>
      <NavHeader headerTitle={texts.profile} headerRight={false} />
      {jwtToken ? (
        <FetchedProfile jwtToken={jwtToken} />
      ) : (
        <ErrorScreen type={errorScreenTypes.updateProfile} />
      )}
    </View>
  );
}
