import { randomBytes, randomUUID } from 'node:crypto';
import { type JwtPayload, sign, verify } from 'jsonwebtoken';
import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Saved } from './storage';

export type Address = {
  id: number;
  name: string;
  phone: string;
  address1: string;
  address2: string;
  city: string;
  province: string;
  zip: string;
  default: boolean;
  lat?: number;
  long?: number;
};

export type Customer = {
  id: number;
  /** Ten digits. */
  phone: string;
  /** Raised to void the tokens issued so far. */
  tokenVersion?: number;
  name: string;
  email: string;
  birthDate: string;
  anniversary: string;
  gender: string;
  preference: string;
  addresses: Address[];
  /** Rupees: cash and gift-card money together. */
  wallet: number;
  /** Rupees: the part of `wallet` that came from gift cards. */
  giftCardMoney?: number;
  club: {
    isMember: boolean;
    /** Rupees spent on orders, less cancellations and returns. */
    spent: number;
    /** When the membership began. */
    since?: number;
    /** Orders kept in a row. */
    streak?: number;
    /** When the streak runs out, unless another order comes. */
    streakUntil?: number;
    /** See `giftOffer`. */
    giftsTaken?: number[];
  };
  /** The sizes that the shopper usually buys, where they are known. */
  sizes?: { topwear: string; bottomwear: string; footwear: string };
};

/** The customers and their login tokens. Only the token says whose request it is. */
export function createCustomers(clock: Clock, saved: Saved) {
  // Ids come from a counter, so that a deleted account's token never fits a new account.
  const customers = saved('customers', { lastId: 6_100_000_000, byId: {} as Record<number, Customer> });
  const tokens = saved('tokens', { secret: randomBytes(32).toString('hex') });
  const secret = process.env.TOKEN_SECRET || tokens.secret;

  return {
    byId: (id: number): Customer | undefined => customers.byId[id],
    byPhone: (phone: string) => Object.values(customers.byId).find((customer) => customer.phone === phone),
    byEmail: (email: string) =>
      Object.values(customers.byId).find((customer) => customer.email.toLowerCase() === email.toLowerCase()),

    create({ phone, ...details }: Partial<Customer> & { phone: string }): Customer {
      customers.lastId += 1;
      const customer: Customer = {
        id: customers.lastId,
        phone,
        name: '',
        email: '',
        birthDate: '',
        anniversary: '',
        gender: '',
        preference: '',
        addresses: [],
        wallet: 0,
        club: { isMember: false, spent: 0 },
        ...details,
      };
      customers.byId[customer.id] = customer;
      return customer;
    },

    remove(id: number) {
      delete customers.byId[id];
    },

    /** Signs the old number's holder out: they may have registered with an e-mail address that is not theirs. */
    moveToPhone(customer: Customer, phone: string) {
      customer.phone = phone;
      customer.tokenVersion = (customer.tokenVersion ?? 0) + 1;
    },

    tokenFor: ({ id, tokenVersion }: Customer) =>
      sign({ tokenVersion, exp: Math.floor((clock.now() + 90 * day) / 1000) }, secret, {
        subject: String(id),
        jwtid: randomUUID(),
      }),

    /** Undefined for a forged, expired or voided token, and for a deleted account. */
    byToken(token: string): Customer | undefined {
      try {
        const { sub, tokenVersion } = verify(token, secret, {
          algorithms: ['HS256'],
          clockTimestamp: Math.floor(clock.now() / 1000),
        }) as JwtPayload;
        const customer = customers.byId[Number(sub)];
        return customer?.tokenVersion === tokenVersion ? customer : undefined;
      } catch {
        return undefined;
      }
    },
  };
}

export type Customers = ReturnType<typeof createCustomers>;
