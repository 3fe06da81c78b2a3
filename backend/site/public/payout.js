import { choice, empty, text } from './account.js';
import { api, el, form, pathArgument, show, startPage, tryAgain } from './frame.js';

const path = `payouts/${pathArgument}`;

const field = (label, name, props) =>
  el(
    'label',
    {},
    label,
    el('input', { name, required: true, autocomplete: 'off', spellcheck: false, ...props }),
  );

// No `maxLength` for what may be pasted with blanks: cutting such a number can leave someone else's.
const digits = { inputMode: 'numeric' };
const withoutBlanks = (text) => text.replace(/\s/g, '');
const fieldsOf = {
  upi: () => [
    field('UPI ID', 'vpa', { placeholder: 'name@bank', autocapitalize: 'none', inputMode: 'email' }),
  ],
  bank: () => [
    field('Account holder', 'holder', { maxLength: 80 }),
    field('Account number', 'account', digits),
    field('Account number again', 'accountAgain', digits),
    field('IFSC', 'ifsc', { autocapitalize: 'characters' }),
  ],
};

const paidNote = ({ amount, destination }) =>
  empty(
    `${amount} is on its way`,
    `We have sent it to ${destination}. It can take 3-5 working days to arrive.`,
  );

/** Why there is nothing to transfer; undefined if there is. */
function endOf({ paid, hasExpired, payable }) {
  if (paid) return paidNote(paid);
  if (hasExpired) return empty('This link has expired', 'Ask for a new one under Refunds in the Quelto app.');
  if (!payable)
    return empty('Nothing to transfer', 'There is no money in your wallet that can be sent to a bank.');
}

function transferForm(payout) {
  const figure = el('strong', { className: 'figure' });
  const button = el('button');
  let amount;
  function offer({ payable, payableText }) {
    amount = payable;
    figure.textContent = payableText;
    button.textContent = `Transfer ${payableText}`;
  }
  offer(payout);

  async function claim({ accountAgain, ...to }) {
    if (to.method === 'bank') {
      to.account = withoutBlanks(to.account);
      to.ifsc = withoutBlanks(to.ifsc);
      if (withoutBlanks(accountAgain) !== to.account) throw new Error('The two account numbers differ.');
    }
    try {
      const paid = await api(path, { amount, to });
      if (!paid.amount) throw new Error(tryAgain);
      show(paidNote(paid));
    } catch (error) {
      // The balance may have changed, or the transfer may have been made although its response was lost.
      const latest = await api(path).catch(() => undefined);
      const end = latest && endOf(latest);
      if (end) return show(end);
      if (latest) offer(latest);
      throw error;
    }
  }

  const fields = el('div', { className: 'fields' }, fieldsOf.upi());
  const method = (value, label) =>
    choice('method', value, label, {
      checked: value === 'upi',
      onchange: () => fields.replaceChildren(...fieldsOf[value]()),
    });
  return [
    el(
      'div',
      { className: 'panel wallet' },
      text('small quiet', payout.name ? `From ${payout.name}’s Quelto wallet` : 'From your Quelto wallet'),
      figure,
    ),
    form(
      { className: 'sheet-form' },
      claim,
      el(
        'fieldset',
        {},
        el('legend', {}, 'Send it to'),
        method('upi', 'A UPI ID'),
        method('bank', 'A bank account'),
      ),
      fields,
      el('div', { className: 'buttons' }, button),
    ),
  ];
}

startPage(
  async () => {
    const payout = await api(path);
    show(endOf(payout) ?? transferForm(payout));
  },
  { title: 'Transfer to bank', parent: '' },
);
