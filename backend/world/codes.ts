import { randomInt } from 'node:crypto';
import { day, minute } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import { Refusal } from './refusal';

const lifetime = 10 * minute;
const allowedTries = 5;
const requestsPerLifetime = 8;
const wrongTriesPerDay = 15;
const notVerified = 'Your number is not verified. Please sign in again.';

type Code = { digits: string; expiresAt: number; triesLeft: number };

/** Four-digit one-time codes by phone number or e-mail address. They are never saved, so a restart voids them. */
export function createCodes(clock: Clock) {
  const issued = new Map<string, Code>();
  const verified = new Map<string, Code & { at: number }>();
  const requestTimes = new Map<string, number[]>();
  const wrongTryTimes = new Map<string, number[]>();
  const latest = (times: Map<string, number[]>, to: string, period: number) =>
    (times.get(to) ?? []).filter((at) => at > clock.now() - period);

  /** Counts over all codes of a recipient, since each new code allows new tries. */
  function requireTriesLeft(to: string) {
    if (latest(wrongTryTimes, to, day).length >= wrongTriesPerDay)
      throw new Refusal('Too many wrong tries. Please try again tomorrow.', 429);
  }

  function check(to: string, code: Code | undefined, digits: string, message: string) {
    if (!code || code.expiresAt <= clock.now()) throw new Refusal(message);
    requireTriesLeft(to);
    if (!code.triesLeft) throw new Refusal('Too many wrong tries. Ask for a new OTP.', 429);
    if (code.digits === digits) return;
    code.triesLeft -= 1;
    wrongTryTimes.set(to, [...latest(wrongTryTimes, to, day), clock.now()]);
    throw new Refusal(message);
  }

  return {
    /** Replaces the recipient's earlier code. */
    issue(to: string) {
      requireTriesLeft(to);
      const now = clock.now();
      const recent = latest(requestTimes, to, lifetime);
      if (recent.length >= requestsPerLifetime)
        throw new Refusal('Too many OTP requests. Try again in 10 minutes.', 429);
      requestTimes.set(to, [...recent, now]);
      const digits = String(randomInt(10_000)).padStart(4, '0');
      issued.set(to, { digits, expiresAt: now + lifetime, triesLeft: allowedTries });
      return digits;
    },

    /** Throws unless the code is right, and uses it up. */
    redeem(to: string, digits: string) {
      check(to, issued.get(to), digits, 'Please enter a valid OTP');
      issued.delete(to);
    },

    /** Keeps the redeemed code of a number without an account as the proof for its registration. */
    holdForRegistration(phone: string, digits: string) {
      verified.set(phone, {
        digits,
        expiresAt: Number.POSITIVE_INFINITY,
        triesLeft: allowedTries,
        at: clock.now(),
      });
    },
    requireVerified: (phone: string, digits: string) =>
      check(phone, verified.get(phone), digits, notVerified),
    /** For a request that does not carry the code: the verification counts only while it is recent. */
    requireJustVerified(phone: string) {
      const at = verified.get(phone)?.at;
      if (at === undefined || at + lifetime <= clock.now()) throw new Refusal(notVerified);
    },
    endRegistration: (phone: string) => verified.delete(phone),
  };
}
