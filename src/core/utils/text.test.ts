/*
 * Checks text formatting, colour and JSON parsing, and the lookups that turn chips, payment apps
 * and stores into names. The cases centre on input that is missing, malformed or longer than it
 * looks.
 */
import { getChipArgument } from './coins';
import { getAndroidGA } from './payments';
import { getCities, getStates } from './places';
import {
  formatColor,
  formatString,
  getOrdinalSuffix,
  parseJSON,
  toTitleCase,
  truncateToTwoLines,
} from './text';

test('display formatting of strings', () => {
  expect(toTitleCase('JANUARY 05,  2024')).toBe('January 05,  2024');
  expect(toTitleCase(undefined)).toBeUndefined();
  expect(['Joggers & Trackpants', 'T-Shirts'].map(formatString)).toEqual(['joggerstrackpants', 'tshirts']);
  expect(truncateToTwoLines('x'.repeat(50))).toBe('x'.repeat(50));
  // One character over the limit of 50 costs four: 47 are kept and three dots bring the result
  // back to 50.
  expect(truncateToTwoLines('x'.repeat(51))).toBe(`${'x'.repeat(47)}...`);
  // Each emoji spans several UTF-16 units yet must count as one character, so a cut never splits a
  // skin tone, flag or family.
  for (const emoji of ['👍', '👍🏽', '❤️', '🇮🇳', '👨‍👩‍👧']) {
    expect(truncateToTwoLines(emoji.repeat(50))).toBe(emoji.repeat(50));
    expect(truncateToTwoLines(emoji.repeat(51))).toBe(`${emoji.repeat(47)}...`);
  }
  expect([1, 2, 3, 4, 11, 12, 13, 21, 22, 111, 112].map(getOrdinalSuffix).join(' ')).toBe(
    'st nd rd th th th th st nd th th',
  );
});

// Only a stringified array of one is unwrapped; with two colours the string comes back as it was.
test.each([
  [['Navy', 'White'], 'Navy'],
  [[], ''],
  ["['Navy']", 'Navy'],
  ['["Sky Blue"]', 'Sky Blue'],
  ['Olive', 'Olive'],
  ['["Navy","White"]', '["Navy","White"]'],
  [null, ''],
])('the colour %p is %p', (given, colour) => {
  expect(formatColor<unknown>(given)).toBe(colour);
});

test('invalid JSON parses to an empty object', () => {
  expect(parseJSON('[1,2]')).toEqual([1, 2]);
  expect([parseJSON('{oops'), parseJSON(undefined), parseJSON(null)]).toEqual([{}, {}, {}]);
});

test('outgoing names are matched exactly', () => {
  expect([getChipArgument('Redeemed'), getChipArgument('all')]).toEqual(['debit', null]);
  expect([getAndroidGA('net.one97.paytm'), getAndroidGA('some.bank')]).toEqual(['paytm', 'upi']);
});

test('store locations are deduplicated', () => {
  // Names are trimmed before duplicates are dropped, so both spellings of Goa merge, while a blank
  // or absent city vanishes.
  const stores = [{ state: ' Goa ', city: 'Panaji' }, { state: 'Bihar' }, { state: 'Goa', city: ' ' }];
  expect([getStates(stores), getCities(stores)]).toEqual([['Bihar', 'Goa'], ['Panaji']]);
});
