/*
 * Validates the three wizard steps, turns the form into a request body and converts the two fields
 * whose stored text has a format of its own. The validators return a message per field, which
 * isFlagged reduces to a yes or no. For sending, filterFormData trims and prefixes the fields, and
 * partialSubmission posts its result as a draft. parseContentType and joinContentType are
 * counterparts, so the format of one can't change without the other.
 */
import { validateInput } from '#/core/utils/validation';
import { logFailure } from '#/net';
import {
  instagramDomain,
  instagramProfilePrefix,
  snapchatAddPrefix,
  youtubeChannelPrefix,
} from '#/net/settings';
import type { CreatorMetaData } from './creatorMetaDataDefaults';
import { createCreatorRegistration } from './creatorRegistrationApi';
import type { CreatorApplication, CreatorForm, FieldErrors, FormField } from './types';

type Texts = CreatorMetaData['form_data'];

/** The message for an empty or invalid value; undefined for a good one. */
function check(kind: string, value: string, ifEmpty: string, ifInvalid = ifEmpty) {
  // Only "" counts as empty. A value of spaces reaches validateInput unless the caller trims it
  // first.
  if (!value) return ifEmpty;
  return validateInput(kind, value) ? undefined : ifInvalid;
}

const unlessChosen = (value: string, message: string) => (value ? undefined : message);

/**
 * The email and handle are trimmed here because filterFormData trims them on sending; spaces
 * around them should not count as an error.
 */
export const validateStep1 = (form: CreatorForm, texts: Texts): FieldErrors => ({
  name: check('name', form.name, texts.name_error_message),
  email: check('email', form.email.trim(), texts.email_error_message, texts.email_error_message_valid),
  phone: check('phone', form.phone, texts.phone_error_message, texts.phone_error_message_valid),
  instagramUrl: check(
    'insta',
    form.instagramUrl.trim(),
    texts.instagram_url_error_message,
    texts.instagram_url_error_message_valid,
  ),
  instagramFollowers: unlessChosen(form.instagramFollowers, texts.instagram_followers_error_message),
});

/** A pincode whose lookup failed passes: creators also live where the shop does not deliver. */
export const validateStep2 = (form: CreatorForm, texts: Texts): FieldErrors => ({
  age: unlessChosen(form.age, texts.age_error_message),
  gender: unlessChosen(form.gender, texts.gender_error_message),
  pincode: check('zip', form.pincode, texts.pincode_error_message),
});

export const validateStep3 = (form: CreatorForm, texts: Texts): FieldErrors => ({
  contentType: unlessChosen(form.contentType, texts.content_type_error_message),
  bestContentLink: check(
    'url',
    form.bestContentLink.trim(),
    texts.best_content_link_error_message,
    texts.best_content_link_error_message_valid,
  ),
  highestContentViewCount: unlessChosen(
    form.highestContentViewCount,
    texts.highest_content_view_count_error_message,
  ),
  contentPerWeek: unlessChosen(form.contentPerWeek, texts.content_per_week_error_message),
});

/**
 * The validators return a key for each field they check, with undefined for a good one, so the
 * values have to be looked at, not the number of keys.
 */
export const isFlagged = (errors: FieldErrors) =>
  Object.values(errors).some((message) => message !== undefined);

/**
 * Fields without an entry here are sent with no prefix.
 */
const prefixes: Record<string, string | undefined> = {
  instagramUrl: instagramProfilePrefix,
  youtubeUrl: youtubeChannelPrefix,
  snapchatUrl: snapchatAddPrefix,
} satisfies Partial<Record<FormField, string>>;

/** The request body: the filled fields, with handles turned into profile URLs. */
export const filterFormData = ({ phoneCode: _, ...fields }: CreatorForm): CreatorApplication =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([, value]) => value.trim())
      .map(([field, value]) => [field, (prefixes[field] ?? '') + value.trim()]),
  );

/** Saves an unfinished form as a draft, provided that it says how to reach the creator. */
export function partialSubmission(form: CreatorForm, jwtToken: string) {
  // Only the phone number and the handle have to be valid; the rest of a draft may be empty or
  // wrong.
  const canReach = validateInput('phone', form.phone) && validateInput('insta', form.instagramUrl.trim());
  if (!jwtToken || !canReach) return;
  // Not awaited: the caller may be leaving the screen or going to the background. The failure is
  // logged here, so it can't surface as an unhandled rejection.
  createCreatorRegistration(filterFormData(form), jwtToken, true).catch((error) =>
    logFailure('creator draft', error),
  );
}

export const isProfileUrl = (text: string) => text.includes(`${instagramDomain}/`);

/** The handle in what was typed or pasted: "@asha", or a full profile URL. */
export const instagramHandleOf = (text: string) =>
  isProfileUrl(text)
    ? text
        .split('/')
        .slice(3)
        .join('/')
        .replace(/^\/|\/$/g, '')
    : text.replace(/^@/, '');

export const otherContent = 'Other';

/**
 * "Fashion,Other:Travel; food,Art" gives the names Fashion, Other and Art with the explanation
 * "Travel; food".
 */
export function parseContentType(contentType: string) {
  // Splitting "" gives one empty entry; the filter turns that into an empty list.
  const entries = contentType.split(',').filter(Boolean);
  // A bare "Other" has no colon and isn't found here. It keeps its name, and the explanation is
  // "".
  const other = entries.find((entry) => entry.startsWith(`${otherContent}:`));
  return {
    names: entries.map((entry) => (entry === other ? otherContent : entry)),
    explanation: other?.slice(otherContent.length + 1) ?? '',
  };
}

/** Commas separate the entries, so those of the explanation become semicolons. */
export function joinContentType(names: string[], explanation: string) {
  // If nothing is left after trimming, "Other" is stored without a colon.
  const text = explanation.trim().replaceAll(',', ';');
  return names.map((name) => (name === otherContent && text ? `${name}:${text}` : name)).join(',');
}
