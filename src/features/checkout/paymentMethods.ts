import { eventName } from '#/core/analytics';
import { roundOff } from '#/core/utils/prices';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { orDefault } from '#/net/shape';
import type { UpiApp } from '#/platform/paymentGateway';
import type { PaymentMethods } from './types';

/** The `id` of a method, which selects its group's content. */
export const methodIds = { upi: 1, cards: 2, cashOnDelivery: 3, netBanking: 4, payLater: 5, emi: 6 };

export type PaymentMethodGroup = { name: string; id: number; GAEventName: string };
export type Bank = { bankCode: string; bankName: string };

const expandEvents: Record<string, string | undefined> = {
  upi: eventName.Payment_Expand_UPI,
  credit_debit_card: eventName.Payment_Expand_Cards,
  cash_on_delivery: eventName.Payment_Expand_COD,
  net_banking: eventName.Payment_Expand_Netbanking,
  pay_later: eventName.Payment_Expand_Paylater,
  emi: eventName.Payment_Expand_EMI,
};

const getGAEventOfPaymentMethod = (key: string) => expandEvents[key] ?? eventName.Payment_Expand_Method;

/** The visible methods in display order. */
export const transformPaymentMethods = (methods: PaymentMethods = {}): PaymentMethodGroup[] =>
  Object.entries(methods)
    .filter(([, method]) => method?.visibility)
    .sort(([, a], [, b]) => a.position - b.position)
    .map(([key, { label, id }]) => ({ name: label, id, GAEventName: getGAEventOfPaymentMethod(key) }));

const supportedUpiApps = [
  'com.phonepe.app',
  'com.google.android.apps.nbu.paisa.user',
  'net.one97.paytm',
  'in.amazon.mShop.android.shopping',
  'com.dreamplug.androidapp',
];

export const filterUpiForAndroid = (apps: UpiApp[]) =>
  apps.filter(({ packageName }) => supportedUpiApps.includes(packageName));

export const topNetBankingDetails = [
  { bankCode: 'HDFC', bankName: 'HDFC', iconName: svgIconsName.HDFCSvg },
  { bankCode: 'ICIC', bankName: 'ICICI', iconName: svgIconsName.ICICISvg },
  { bankCode: 'SBIN', bankName: 'SBI', iconName: svgIconsName.SBISvg },
  { bankCode: 'UTIB', bankName: 'Axis', iconName: svgIconsName.AxisSvg },
  { bankCode: 'KKBK', bankName: 'Kotak', iconName: svgIconsName.KotakSvg },
];

export const searchBanks = ({ net_banking }: PaymentMethods, text: string): Bank[] =>
  Object.entries(orDefault(net_banking?.methods, {}))
    .map(([bankCode, name]) => ({ bankCode, bankName: String(name) }))
    .filter(({ bankName }) => bankName.toLowerCase().includes(text.trim().toLowerCase()));

export const payTitle = (amount: number) =>
  amount > 0 ? `${stringConstants.pay} ₹${roundOff(amount)}` : stringConstants.pay;

/** Sixteen digits in four groups. */
export const cardNumberLength = 19;

/** A number that would not fit in groups stays as it is: Android would show only its beginning. */
export function formatCardNumber(text: string) {
  const plain = text.replace(/\s/g, '');
  const grouped = plain.replace(/(\d{4})/g, '$1 ').trim();
  return grouped.length > cardNumberLength ? plain.slice(0, cardNumberLength) : grouped;
}

/** Two digits stay without the slash, so that it can be deleted. */
export const formatValidity = (text: string) => text.replace(/^(\d\d)(\d\d?)$/, '$1/$2');

const simplTagLines: Record<string, string | undefined> = {
  linking_required: stringConstants.linking_required,
  insufficient_credit: stringConstants.insufficient_credit,
  pending_dues: stringConstants.pending_dues,
};

export const generateSimplTagLine = (credit: number, errorCode?: string | null) =>
  errorCode ? (simplTagLines[errorCode] ?? ' ') : `₹${credit}${stringConstants.readyToCheckout}`;
