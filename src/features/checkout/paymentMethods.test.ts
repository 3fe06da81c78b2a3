import { asRetry, byLazyPay, byNetBanking, failureMessage } from './gatewayChoices';
import { generateTransactions } from './generateOrder';
import { formatCardNumber, formatValidity, transformPaymentMethods } from './paymentMethods';
import type { PaymentMethods } from './types';

test('methods are listed by position, equal ones in the order received, without the invisible ones', () => {
  const method = (id: number, position: number, visibility = true) => ({
    label: `${id}`,
    id,
    position,
    visibility,
  });
  const methods = {
    upi: method(1, 2),
    credit_debit_card: method(2, 0, false),
    other: method(9, 2),
    emi: method(6, 1),
  };
  expect(transformPaymentMethods({ ...methods, pay_later: null } as unknown as PaymentMethods)).toEqual([
    { name: '6', id: 6, GAEventName: 'payment_expand_emi' },
    { name: '1', id: 1, GAEventName: 'payment_expand_upi' },
    { name: '9', id: 9, GAEventName: 'payment_expand_method' },
  ]);
});

test.each([
  [formatCardNumber, '41 111111 1111 1111', '4111 1111 1111 1111'],
  [formatCardNumber, '4111 ', '4111'],
  [formatCardNumber, ' 4111 1111 1111 1111 ', '4111 1111 1111 1111'],
  [formatCardNumber, '6304000000000000000', '6304000000000000000'],
  [formatValidity, '1225', '12/25'],
  [formatValidity, '122', '12/2'],
  [formatValidity, '12', '12'],
  [formatValidity, '12/', '12/'],
])('%p turns "%s" into "%s"', (format, typed, shown) => expect(format(typed)).toBe(shown));

test.each([
  [[0, 250, 0], ['success 250 wallet']],
  [[0, 0, 0], ['success 0 coins']],
  [
    [779.4, 100, 50],
    ['pending 779.4 null', 'success 100 wallet', 'success 50 coins'],
  ],
])('gateway, wallet and coins %j make the transactions %j', ([gateway, wallet, coins], rows) => {
  const transactions = generateTransactions(gateway, wallet, coins);
  expect(transactions.map((row) => `${row.status} ${row.amount} ${row.gateway}`)).toEqual(rows);
});

const bank = byNetBanking('HDFC', 'HDFCSvg');
test.each([
  [bank, { error: { code: 'GATEWAY_ERROR' } }, /^Any amount deducted/],
  [
    asRetry(bank),
    { error: { code: 'GATEWAY_ERROR', reason: 'credit_limit_exceeded' } },
    /^Transaction declined/,
  ],
  [byLazyPay, { error: { reason: 'credit_limit_exceeded' } }, /^Low credit limit/],
  [byLazyPay, undefined, /^Any amount deducted/],
])('failure text %#', (choice, failure, text) => expect(failureMessage(choice, failure)).toMatch(text));
