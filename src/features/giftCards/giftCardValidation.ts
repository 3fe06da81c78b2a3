import { validateInput, validCharactersPattern } from '#/core/utils/validation';
import type { GiftCardFormData } from './types';

/** The error message of each invalid field. */
export type FormErrors = Partial<
  Record<'recipientName' | 'phoneNumber' | 'email' | 'amount' | 'customAmount', string>
>;

/** True when the amount is not acceptable. The pattern keeps out what else `Number` reads: "1e3", "0x500". */
export const validateCustomAmount = (amount: string) =>
  !(/^\d+(\.\d*)?$/.test(amount.trim()) && Number(amount) >= 499 && Number(amount) <= 25_000);

/** Empty when the form may be sent. */
export function errorsOf(form: GiftCardFormData, showCustomAmount: boolean) {
  const { recipientName, phoneNumber, amount } = form;
  const email = form.email.trim();
  const errors: FormErrors = {};
  if (!validateInput('name', recipientName)) {
    errors.recipientName = validCharactersPattern(recipientName)
      ? 'Recipient Name is required'
      : 'Recipient Name is required. Please use English letters';
  }
  if (!validateInput('phone', phoneNumber)) {
    errors.phoneNumber = phoneNumber ? 'Invalid Phone Number' : 'Phone Number is required';
  }
  if (!validateInput('email', email)) errors.email = email ? 'Invalid Email' : 'Email is required';
  if (!showCustomAmount && !amount) errors.amount = 'Please select an amount';
  if (validateCustomAmount(amount)) errors.customAmount = 'Amount must be between 499 and 25000';
  return errors;
}

/** True, or the message to show. */
export function validateRedeemGiftCard(number: string, pin: string) {
  if (!/^\d{16}$/.test(number)) return 'Gift Card Number must be 16 digits';
  return /^\d{4}$/.test(pin) || 'Enter your PIN in 4 digits (e.g. PIN: 12 = 0012)';
}
