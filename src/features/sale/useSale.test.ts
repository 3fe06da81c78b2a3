/*
 * Checks `saleWindow` at fixed moments on both sides of each phase boundary, for members and for
 * others. It also covers missing dates and a custom early access period. The function takes `now`
 * as an argument, so no clock has to be faked.
 */
import { saleWindow } from './useSale';

// Sale times are written as the Indian clock shows them: midnight there is 18:30 UTC of the day before.
const sale = {
  saleStartDate: '2026-03-10T00:00:00.000Z',
  saleEndDate: '2026-03-12T23:59:59.000Z',
  earlyAccessHour: null,
  preSaleHour: 0,
};
/**
 * Reads a time as the Indian clock shows it: midnight on 8 March becomes 18:30 UTC on 7 March.
 */
const inIndia = (time: string) => Date.parse(`${time}+05:30`);

// The null and 0 hours in `sale` fall back to 24 and 48, so early access opens on 9 March and the
// pre-sale on 8 March, both at midnight. Both ends of a phase are inclusive, which is why the very
// moment of the start is still early or pre and already active.
test.each([
  ['2026-03-07T23:59:59', '', ''],
  ['2026-03-08T00:00:00', 'pre', 'pre'],
  ['2026-03-08T23:59:59', 'pre', 'pre'],
  ['2026-03-09T00:00:00', 'early live', 'pre'],
  ['2026-03-09T23:59:59', 'early live', 'pre'],
  ['2026-03-10T00:00:00', 'early live active', 'pre live active'],
  ['2026-03-10T00:00:01', 'live active', 'live active'],
  ['2026-03-12T23:59:59', 'live active', 'live active'],
  ['2026-03-13T00:00:00', 'ended', 'ended'],
])('at %s the sale is "%s" for members and "%s" for others', (time, forMembers, forOthers) => {
  // Joins the names of all phases that hold, so an unexpected extra phase fails a row too.
  const phases = (isXUser: boolean) => {
    const window = saleWindow(sale, isXUser, inIndia(time));
    return [
      window.isPreSale && 'pre',
      window.isEarlyAccess && 'early',
      window.isSaleLive && 'live',
      window.isSaleActive && 'active',
      window.isSaleEnded && 'ended',
    ]
      .filter(Boolean)
      .join(' ');
  };
  expect([phases(true), phases(false)]).toEqual([forMembers, forOthers]);
});

test('no phase is active without a sale; with only a start date, only the pre-sale phases', () => {
  const flags = (times: Partial<typeof sale>, now: string) =>
    saleWindow({ ...sale, ...times }, true, inIndia(now));
  // `isSaleLive` is left out because early access alone turns it on, as in the last case.
  const none = { isSaleActive: false, isSaleEnded: false, isEarlyAccess: false, isPreSale: false };
  expect(flags({ saleStartDate: '', saleEndDate: '' }, '2026-03-11T00:00:00')).toMatchObject(none);
  // The start has passed, but without an end the sale is neither active nor ended.
  expect(flags({ saleEndDate: '' }, '2026-03-11T00:00:00')).toMatchObject(none);
  expect(flags({ saleEndDate: '' }, '2026-03-09T12:00:00')).toMatchObject({ ...none, isEarlyAccess: true });
});

test("early access lasts for the sale's own number of hours", () => {
  const isEarly = (time: string) =>
    saleWindow({ ...sale, earlyAccessHour: 6 }, true, inIndia(time)).isEarlyAccess;
  // Six hours before midnight on 10 March is 18:00 on the 9th.
  expect(['2026-03-09T17:59:59', '2026-03-09T18:00:00'].map(isEarly)).toEqual([false, true]);
});
