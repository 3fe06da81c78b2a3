/*
 * Shows the first step's inputs: name, contact details, Instagram handle and follower range. The
 * inputs write to the form in the store themselves, except the handle, which is reduced from the
 * typed or pasted text first.
 */
import { useContext } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { instagramDomain } from '#/net/settings';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { updateFormData } from '../../creatorRegistrationSlice';
import { instagramHandleOf, isProfileUrl } from '../../registrationForm';
import { FieldHeading, OptionField, TypedField, WizardContext } from './RegistrationFields';

export function PersonalDetails() {
  const dispatch = useAppDispatch();
  const { setError } = useContext(WizardContext);
  const { reg_page, form_data: texts } = useAppSelector(selectCreatorMetaData);
  const phoneCode = useAppSelector((state) => state.creatorRegistration.formData.phoneCode);

  function handleInstagramInput(text: string) {
    const instagramUrl = instagramHandleOf(text);
    // TypedField clears the flag just before it calls this handler, so a flag set here survives
    // the edit. Text that yields no handle is flagged here only when it is a profile URL.
    if (!instagramUrl && isProfileUrl(text)) setError('instagramUrl', texts.instagram_url_error_message);
    // The reduced handle is stored even when empty, and the input then shows that instead of the
    // raw text.
    dispatch(updateFormData({ instagramUrl }));
  }

  return (
    <>
      <FieldHeading>{reg_page.personal_title1}</FieldHeading>
      <TypedField field="name" label={texts.name_label} autoCapitalize="words" autoComplete="name" />
      <TypedField field="email" label={texts.email_label} keyboardType="email-address" autoComplete="email" />
      <TypedField field="phone" label={texts.phone_label} digits="phone" placeholderValue={phoneCode} />
      <TypedField
        field="instagramUrl"
        label={texts.instagram_url_label}
        placeholderValue={`${instagramDomain}/`}
        onChangeValue={handleInstagramInput}
      />
      <OptionField field="instagramFollowers" label={texts.instagram_followers_label} />
    </>
  );
}
