import { randomBytes } from 'node:crypto';
import { sign, verify } from 'jsonwebtoken';
import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';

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
  name: string;
  email: string;
  birthDate: string;
  anniversary: string;
  gender: string;
  preference: string;
  addresses: Address[];
  /** Rupees. */
  wallet: number;
  club: { isMember: boolean; coins: number; spent: number; since?: number };
};

/** Who shops here. A login token names its customer; nothing else that a request says does. */
export function createCustomers(clock: Clock) {
  const customers = new Map<number, Customer>();
  // Tokens outlive a restart only where the secret is set from outside.
  const secret = process.env.TOKEN_SECRET ?? randomBytes(32).toString('hex');

  return {
    byPhone: (phone: string) => [...customers.values()].find((customer) => customer.phone === phone),

    create({ phone, ...details }: Partial<Customer> & { phone: string }): Customer {
      const customer: Customer = {
        id: 6_100_000_001 + customers.size,
        phone,
        name: '',
        email: '',
        birthDate: '',
        anniversary: '',
        gender: '',
        preference: '',
        addresses: [],
        wallet: 0,
        club: { isMember: false, coins: 0, spent: 0 },
        ...details,
      };
      customers.set(customer.id, customer);
      return customer;
    },

    tokenFor: ({ id }: Customer) =>
      sign({ exp: Math.floor((clock.now() + 90 * day) / 1000) }, secret, { subject: String(id) }),

    /** Whom a token speaks for; nobody when it is forged, out of date or of a customer who has left. */
    byToken(token: string): Customer | undefined {
      try {
        const { sub } = verify(token, secret, {
          algorithms: ['HS256'],
          clockTimestamp: Math.floor(clock.now() / 1000),
        });
        return customers.get(Number(sub));
      } catch {
        return undefined;
      }
    },
  };
}
