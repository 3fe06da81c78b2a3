/*
 * Runs checkStatus through a table of earnings, publish times and expiry times, with
 * shapeApplication building the application that it reads. The clock is frozen, so the hours in
 * each row stay exact.
 */
import { hour } from '#/core/utils/timeUnits';
import { shapeApplication } from '../gigShape';
import type { GigApplication } from '../types';
import { checkStatus } from './shareRules';

const now = Date.parse('2026-03-05T10:00:00Z');
/**
 * A negative count lies ahead of `now`: ago(-1) is an hour in the future, a link that has not
 * expired.
 */
const ago = (hours: number) => new Date(now - hours * hour).toISOString();

beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

// The rows sit on the edges: 999.995 rounds up to the limit of 1000, and exactly 24 hours is still
// too early.
test.each([
  [999.994, ago(25), ago(-1), 'reshareOrCashOut'],
  [999.995, ago(25), ago(-1), 'cashOut'],
  [200, { timestamp: ago(25) }, 'soon', 'reshareOrCashOut'],
  [200, ago(24), ago(-1), undefined],
  [1000, ago(1), ago(-1), 'cashOut'],
  [200, ago(1), ago(0.1), 'cashOut'],
  [200, undefined, '', undefined],
  [undefined, ago(25), ago(-1), undefined],
  [undefined, ago(25), ago(1), 'cashOut'],
])('₹%s, published %j and expiring %j, offers %s', (earnings, content_published, expiresAt, offer) => {
  const application = shapeApplication({
    id: 'a',
    statusDataMapping: { content_published },
  } as GigApplication);
  expect(checkStatus({ clicks: 1, earnings, expiresAt }, application)).toBe(offer);
});
