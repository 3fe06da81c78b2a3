import {
  amountRow,
  cardHead,
  empty,
  keepScrollPosition,
  lineUrl,
  picture,
  tabs,
  text,
  withWayBack,
} from './account.js';
import { api, el, form, show, startPage } from './frame.js';

async function transfer() {
  const { data } = await api('/admin/v1/wallet/customer/create-payout-link', {});
  location.assign(withWayBack(new URL(data.short_url).pathname));
}

const walletCard = ({ total, cash, giftCard, hasCash }) =>
  form(
    { className: 'panel wallet' },
    transfer,
    text('small quiet', 'Your wallet'),
    el('strong', { className: 'figure' }, total),
    amountRow('Wallet balance', cash),
    amountRow('Gift card balance', giftCard),
    el('button', { disabled: !hasCash }, 'Transfer to bank account'),
    text('small quiet', 'Transfers take 3-5 working days. Gift card balance cannot be transferred.'),
  );

const refundCard = ({ orderNumber, date, amount, shares, reference, isBankReference, items }) =>
  el(
    'section',
    { className: 'card' },
    cardHead(`Order #${orderNumber}`, date),
    el(
      'a',
      { className: 'item opens', href: withWayBack(lineUrl(items[0])) },
      picture(items[0].image),
      text(
        'lines',
        text('status good', 'Refund issued'),
        text('name', items[0].title, items.length > 1 && ` and ${items.length - 1} more`),
        el('strong', {}, amount),
        shares.map(({ name, amount: share }) =>
          text('small quiet', `${shares.length > 1 ? `${share} to` : 'To'} ${name}`),
        ),
      ),
    ),
    text('small quiet', isBankReference ? 'Bank UTR ' : 'Reference ', text('selectable', reference)),
  );

startPage(
  async () => {
    const { refunds, wallet } = await api('refunds');
    show(
      tabs(),
      walletCard(wallet),
      refunds.length
        ? refunds.map(refundCard)
        : empty('No active refunds', 'Refunds appear here once they are issued.'),
      refunds.some((refund) => refund.isBankReference) &&
        el(
          'p',
          { className: 'small quiet footnote' },
          'A refund can take 4-5 business days to reach your bank account.',
        ),
    );
    keepScrollPosition();
  },
  { needsLogin: true, title: 'Refunds', parent: '' },
);
