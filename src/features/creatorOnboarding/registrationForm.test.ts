/*
 * These tests cover the pure form functions and the merging of the remote configuration with its
 * defaults. The validators run on an otherwise empty form with the default texts, so each expected
 * message is one of those defaults.
 */
import { createStore } from '#/app/store';
import { selectCreatorMetaData } from './creatorMetaData';
import { creatorMetaDataDefaults } from './creatorMetaDataDefaults';
import { creatorRegistrationSlice, setCreatorMetaData } from './creatorRegistrationSlice';
import {
  filterFormData,
  instagramHandleOf,
  validateStep1,
  validateStep2,
  validateStep3,
} from './registrationForm';
import type { FormField } from './types';

const empty = creatorRegistrationSlice.getInitialState().formData;
const texts = creatorMetaDataDefaults.form_data;

test.each<[FormField, string, string | undefined]>([
  ['name', '1234', 'Please enter your name'],
  ['email', 'asha', 'Please enter valid email'],
  ['email', ' asha@mail.example ', undefined],
  ['phone', '98200 1234', 'Please enter valid mobile number'],
  ['instagramUrl', 'asha-wears', 'Please enter valid instagram handle'],
  ['instagramUrl', 'asha.wears_2 ', undefined],
  ['pincode', '56003', 'Please enter a valid pincode'],
  ['pincode', '56&a=1', 'Please enter a valid pincode'],
  ['bestContentLink', '', 'Please provide content link'],
  ['bestContentLink', 'my best reel', 'Please provide valid content link'],
  ['bestContentLink', 'instagram.com/reel/a1', undefined],
])('validates %s "%s"', (field, value, message) => {
  // Only the field under test is filled; the errors of the others are ignored.
  const form = { ...empty, [field]: value };
  // Each field is checked by just one step, so spreading the three results together overwrites
  // nothing.
  const errors = {
    ...validateStep1(form, texts),
    ...validateStep2(form, texts),
    ...validateStep3(form, texts),
  };
  expect(errors[field]).toBe(message);
});

// A URL is cut at its slashes and the first three parts are dropped: scheme, empty part and host.
// Without a scheme there are only two parts, so the last case leaves nothing.
test.each([
  ['@asha', 'asha'],
  ['https://www.instagram.com/asha/', 'asha'],
  ['instagram.com/asha', ''],
])('reads the handle of %s', (text, handle) => expect(instagramHandleOf(text)).toBe(handle));

test('posts only filled fields, with the handle as a profile URL', () => {
  expect(filterFormData({ ...empty, name: 'Asha ', instagramUrl: 'asha' })).toEqual({
    name: 'Asha',
    instagramUrl: 'https://www.instagram.com/asha',
  });
});

// Lists are replaced whole, while form_data is merged key by key: the new name_label joins the
// default texts. The null entry and the list holding null are the malformed ones.
test('the configuration replaces texts and lists, but a malformed entry keeps its default', () => {
  const store = createStore();
  const ageData = [{ label: 'Adult', value: '18+' }];
  store.dispatch(
    setCreatorMetaData({
      ageData,
      genderData: [null],
      reg_page: null,
      form_data: { name_label: 'Full name' },
    }),
  );
  expect(selectCreatorMetaData(store.getState())).toEqual({
    ...creatorMetaDataDefaults,
    ageData,
    form_data: { ...texts, name_label: 'Full name' },
  });
});
