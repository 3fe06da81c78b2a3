import { errorsOf, validateCustomAmount, validateRedeemGiftCard } from './giftCardValidation';

const form = {
  recipientName: 'Asha',
  phoneNumber: '9876543210',
  email: 'a@b.c',
  message: '',
  amount: '2000',
};

test('a typed amount is a decimal number from 499 to 25000', () => {
  expect(['499', '25000', '499.5', ' 600 '].filter(validateCustomAmount)).toEqual([]);
  const wrong = ['498', '25001', '', 'abc', '-600', '1e3', '0x500', '1,000'];
  expect(wrong.filter(validateCustomAmount)).toEqual(wrong);
});

test.each([
  [{ email: ' a@b.c ' }, {}],
  [{ email: 'a@b' }, { email: 'Invalid Email' }],
  [{ email: 'write to a@b.c' }, { email: 'Invalid Email' }],
  [{ email: ' ' }, { email: 'Email is required' }],
  [{ phoneNumber: '98765 4321' }, { phoneNumber: 'Invalid Phone Number' }],
  [{ phoneNumber: '' }, { phoneNumber: 'Phone Number is required' }],
  [{ recipientName: '123' }, { recipientName: 'Recipient Name is required' }],
  [{ recipientName: 'आशा' }, { recipientName: 'Recipient Name is required. Please use English letters' }],
  [
    { amount: '' },
    { amount: 'Please select an amount', customAmount: 'Amount must be between 499 and 25000' },
  ],
])('a form with %j has the errors %j', (change, errors) => {
  expect(errorsOf({ ...form, ...change }, false)).toEqual(errors);
});

test.each([
  ['123456789012345', '1', 'Gift Card Number must be 16 digits'],
  ['1234567890123456', '123', 'Enter your PIN in 4 digits (e.g. PIN: 12 = 0012)'],
  ['1234567890123456', '0012', true],
])('redeeming %s with PIN %s gives %s', (number, pin, result) => {
  expect(validateRedeemGiftCard(number, pin)).toBe(result);
});
