import {
  compareWithCurrentTime,
  convertDateToMonthDDYYYY,
  convertToUTC,
  formatDate,
  formatDate2,
  formatDateDDMMYY,
  formatDateShort,
  formatTimestamp,
  formatTimestampRelative,
  getDaysDifference,
  getDropsText,
  getEDDText,
  getOneYearFromToday,
  getTimeFromDate,
  getXHoursBeforeDate,
  isTimeInRange,
  parseTimeString,
  paymentEDDText,
} from './dates';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** Half past ten in the morning, by the device's clock. */
const setToday = (year: number, month: number, date: number) =>
  jest.setSystemTime(new Date(year, month - 1, date, 10, 30));

beforeEach(() => {
  jest.useFakeTimers();
  setToday(2026, 12, 21);
});
afterEach(() => jest.useRealTimers());

test.each([
  [[2026, 12, 21], 'December 21', 0, 'Today'],
  [[2026, 12, 21], 'December 22, 2026', 1, 'Tomorrow'],
  [[2026, 12, 21], 'December 20', -1, '-1 days'],
  [[2026, 12, 30], 'January 3', 4, '4 days'],
  [[2026, 3, 27], 'April 2', 6, '6 days'],
])('on %p a delivery on %p is %p days away', ([year, month, date], text, days, words) => {
  setToday(year, month, date);
  expect([getDaysDifference(text), paymentEDDText(text)]).toEqual([days, words]);
});

test('delivery day labels accept numbers and numeric strings', () => {
  expect([0, '1', 2, 1.5].map(getEDDText)).toEqual(['Today', 'Tomorrow', '2 days', '1.5 days']);
});

test.each([
  [new Date(2026, 11, 21, 23), ''],
  [new Date(2026, 11, 22, 0, 5), 'tomorrow'],
  [new Date(2026, 11, 23, 23), 'in 2 days'],
  [new Date(2026, 11, 24), 'soon'],
  [new Date(2026, 11, 20), ''],
  ['some day', ''],
])('a drop that goes live at %p is announced as %p', (goLive, text) => {
  expect(getDropsText(goLive)).toBe(text);
});

test('dates are written the way each screen shows them', () => {
  const date = new Date(2025, 2, 5, 15, 4);
  expect([formatDate(date), formatDate2(date), formatDateDDMMYY(date)]).toEqual([
    '03/05/2025',
    'March 5, 2025',
    '05/03/25',
  ]);
  expect(convertDateToMonthDDYYYY('2025-03-05 09:00:00')).toBe('MARCH 05, 2025');
  expect(['', null, 'soon'].map(convertDateToMonthDDYYYY)).toEqual(['', '', '']);
  expect(formatDateShort(date.toISOString())).toBe('5 March, 25');
  expect([getTimeFromDate('2025-03-05T00:07:00'), getTimeFromDate('2025-03-05T12:30:00')]).toEqual([
    '12:07 AM',
    '12:30 PM',
  ]);
  expect([undefined, ' ', 'tomorrow', '2025-99-99'].map(getTimeFromDate)).toEqual(Array(4).fill('11:00 AM'));
});

test('a year from a leap day is the first of March', () => {
  setToday(2028, 2, 29);
  expect(getOneYearFromToday()).toBe('01/03/2029');
});

const ago = (time: number) => new Date(Date.now() - time).toISOString();

test.each([
  [2 * hour, '8:30 AM'],
  [12 * hour, 'Yesterday'],
  [3 * day, '3 days ago'],
  [30 * day, 'Nov 21, 2026'],
])('a message from %p ms ago is labelled %p', (time, text) => {
  expect(formatTimestamp(ago(time))).toBe(text);
});

test.each([
  [-5 * minute, '0s ago'],
  [59_999, '59s ago'],
  [59 * minute, '59m ago'],
  [23 * hour, '23h ago'],
  [6 * day, '6d ago'],
  [363 * day, '51w ago'],
  [364 * day, '1y ago'],
  [740 * day, '2y ago'],
])('%p ms ago in short is %p', (time, text) => {
  expect(formatTimestampRelative(ago(time))).toBe(text);
});

test('timestamp helpers', () => {
  expect(convertToUTC('2026-12-21T10:00:00Z')).toBe('2026-12-21T04:30:00.000Z');
  expect(getXHoursBeforeDate('2026-12-21T10:00:00Z')).toBe('2026-12-20T10:00:00.000Z');
  expect(getXHoursBeforeDate('whenever', 2)).toBe(new Date().toISOString());

  const now = Math.floor(Date.now() / 1000);
  expect([now + 1, now, undefined].map(compareWithCurrentTime)).toEqual([true, false, false]);
});

test.each([
  ['23:30', '22:00', '02:00', true],
  ['02:00', '22:00', '02:00', false],
  ['10:00', '10:00', '10:00', false],
  ['09:59', '10:00', '18:00', false],
  ['10:00', '10:00', '18:00', true],
  ['00:30', 'noon', '01:00', true],
])('%s within %s to %s: %p', (time, start, end, within) => {
  expect(isTimeInRange(time, start, end)).toBe(within);
});

test('a time of day parses to hours', () => {
  expect(['07:30', '7:5', '24:00', '12:60', '9', ''].map(parseTimeString)).toEqual([
    7.5,
    7 + 5 / 60,
    0,
    0,
    0,
    0,
  ]);
});
