import { gatewayUrl } from '#/net/settings';
import { type PaymentError, startTestPayment, type TestPayment } from './testPayment';

type NewCard = {
  method: 'card';
  customer_id: string | null;
  save: 0 | 1;
  'card[name]': string;
  'card[number]': string;
  'card[expiry_month]': string;
  'card[expiry_year]': string;
  'card[cvv]': string;
};

export type GatewayMethodOptions =
  | { method: 'upi'; upi_app_package_name: string; '_[flow]': 'intent' }
  | { method: 'upi'; vpa: string }
  | { method: 'card'; customer_id: string | null; token: string }
  | NewCard
  | { method: 'netbanking'; bank: string }
  | { method: 'paylater'; provider: 'lazypay' };

/** May hold a card's number and CVV: keep it out of the store, route parameters, storage and logs. */
export type GatewayCheckoutOptions = GatewayMethodOptions & {
  description: string;
  currency: 'INR';
  order_id: string;
  key_id: string;
  /** Paise. */
  amount: string;
  email: string;
  contact?: string;
};

/** What `open` rejects with. */
export type GatewayFailure = { error?: PaymentError };

/** `appLogo` is an image URL. */
export type UpiApp = { appName: string; packageName: string; appLogo: string };

const upiApps: UpiApp[] = [
  ['Google Pay', 'com.google.android.apps.nbu.paisa.user'],
  ['PhonePe', 'com.phonepe.app'],
  ['Paytm', 'net.one97.paytm'],
].map(([appName, packageName]) => ({
  appName,
  packageName,
  appLogo: `${gatewayUrl}/v1/upi-apps/${packageName}/logo.svg`,
}));

const networks: [RegExp, string][] = [
  [/^4/, 'Visa'],
  [/^(508|60|65|8[12])/, 'RuPay'],
  [/^(5[1-5]|2[2-7])/, 'MasterCard'],
  [/^3[47]/, 'American Express'],
];

function passesLuhn(number: string) {
  const weighted = [...number].reverse().map((digit, index) => Number(digit) * (index % 2 ? 2 : 1));
  return weighted.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0;
}

function cardProblem(card: NewCard) {
  const number = card['card[number]'];
  if (!/^\d{13,19}$/.test(number) || !passesLuhn(number)) {
    return 'The card number is not valid. For a test payment, use 4111 1111 1111 1111.';
  }
  const [month, year] = [card['card[expiry_month]'], card['card[expiry_year]']];
  if (!/^(0[1-9]|1[0-2])\/\d\d$/.test(`${month}/${year}`)) return 'Enter the card’s validity as MM/YY.';
  // Months count from 0 here, so this is the first day after the card's last month.
  if (new Date(2000 + Number(year), Number(month)).getTime() <= Date.now()) return 'The card has expired.';
  if (!/^\d{3,4}$/.test(card['card[cvv]'])) return 'Enter the 3 or 4 digits of the CVV.';
}

/** Reduces the options to what may be shown and sent. */
function describe(options: GatewayMethodOptions): Omit<TestPayment, 'orderId' | 'amount'> {
  if (options.method === 'paylater') return { label: 'LazyPay', instrument: { method: 'paylater' } };
  if (options.method === 'netbanking') {
    return { label: `Net banking · ${options.bank}`, instrument: { method: 'netbanking' } };
  }
  if ('vpa' in options) {
    const vpa = options.vpa.trim();
    const problem = /^[\w.-]+@\w+$/.test(vpa)
      ? undefined
      : 'The UPI ID is not valid. It looks like name@bank.';
    return { label: `UPI · ${vpa}`, instrument: { method: 'upi' }, problem };
  }
  if (options.method === 'upi') {
    const app = upiApps.find(({ packageName }) => packageName === options.upi_app_package_name);
    return { label: app ? `UPI · ${app.appName}` : 'UPI', instrument: { method: 'upi' } };
  }
  if ('token' in options) {
    return { label: 'Saved card', instrument: { method: 'saved_card', token: options.token } };
  }
  const number = options['card[number]'];
  const network = networks.find(([prefix]) => prefix.test(number))?.[1] ?? 'Card';
  const last4 = number.slice(-4);
  const problem = cardProblem(options);
  return {
    label: problem ? 'Card' : `${network} **** ${last4}`,
    instrument: { method: 'card', network, last4, save: options.save === 1 },
    problem,
  };
}

/** Stands in for the payment gateway's kit with a test payment. Whoever has the retailer's account puts its calls here. */
export const paymentGateway = {
  /** Rejects with a `GatewayFailure` only if no money was taken. After it resolves, the order's confirmation decides. */
  async open(options: GatewayCheckoutOptions): Promise<void> {
    const error = await startTestPayment({
      orderId: options.order_id,
      amount: Number(options.amount),
      ...describe(options),
    });
    if (error) throw { error } satisfies GatewayFailure;
  },

  getAppsWhichSupportUPI(callback: (result: { data: UpiApp[] }) => void) {
    callback({ data: upiApps });
  },
};
