import { day } from '#/core/utils/timeUnits';
import type { Address, Customer } from './customers';

type DemoShopper = {
  about: string;
  details: (now: number) => Partial<Customer> & { phone: string };
  card?: { network: string; last4: string };
  vpa?: string;
};

const indiranagar = {
  address1: '12th Main Road, Indiranagar',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
  lat: 12.9784,
  long: 77.6408,
};
const bandra = {
  address1: 'Hill Road, Bandra West',
  city: 'Mumbai',
  province: 'Maharashtra',
  zip: '400050',
  lat: 19.0596,
  long: 72.8295,
};

type Home = Omit<Address, 'name' | 'phone' | 'default'>;

/** The first address is the default one. */
const person = (phone: string, name: string, homes: Home[]) => ({
  phone,
  name,
  email: `${name.toLowerCase().replace(' ', '.')}@mail.example`,
  addresses: homes.map((home, index) => ({ ...home, name, phone, default: index === 0 })),
});

/** The accounts of the first-day shop. Any other number registers anew. */
export const demoShoppers: DemoShopper[] = [
  {
    about: 'A regular: orders in every state, store bills, refunds, wallet money, a saved card',
    card: { network: 'Visa', last4: '4242' },
    vpa: 'rohan@okbank',
    details: () => ({
      ...person('9000000001', 'Rohan Mehta', [
        { id: 1, address2: 'Flat 302, Lakeview Court', ...indiranagar },
        { id: 2, address2: '7B, Sea Breeze', ...bandra },
      ]),
      wallet: 250,
      club: { isMember: false, spent: 3240 },
      sizes: { topwear: 'M', bottomwear: '32', footwear: '9' },
    }),
  },
  {
    about: 'A club member: coins, coins on the way, and a gift with his next order',
    details: (now) => ({
      ...person('9000000002', 'Kabir Nair', [{ id: 3, address2: '14, Palm Grove', ...indiranagar }]),
      club: { isMember: true, spent: 5200, since: now - 200 * day, giftsTaken: [0] },
    }),
  },
  {
    about: 'May join the club',
    details: () => ({
      ...person('9000000003', 'Dev Kapoor', [{ id: 4, address2: '21, Marine View', ...bandra }]),
      club: { isMember: false, spent: 6420 },
    }),
  },
  {
    about: 'A creator: a gig in every status, notifications, earnings to redeem',
    details: () =>
      person('9000000004', 'Ishaan Bose', [{ id: 6, address2: '8, Rain Tree Lane', ...indiranagar }]),
  },
  {
    about: 'A club member on a streak of four orders, with a gift still to pick',
    details: (now) => ({
      ...person('9000000005', 'Aarav Shah', [{ id: 5, address2: '9, Cedar House', ...indiranagar }]),
      club: { isMember: true, spent: 5600, since: now - 100 * day, giftsTaken: [0] },
    }),
  },
];
