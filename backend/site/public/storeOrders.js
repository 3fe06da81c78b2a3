import { cardHead, empty, invoiceUrl, keepScrollPosition, pictures, tabs, text } from './account.js';
import { api, el, show, startPage } from './frame.js';

const billCard = ({ number, store, date, count, total, items }) =>
  el(
    'a',
    { className: 'card', href: invoiceUrl(number) },
    cardHead(store, date),
    text('small quiet', `Bill ${number}`),
    pictures(items),
    text(
      'spread',
      text('', `${count} ${count === 1 ? 'item' : 'items'} · `, el('strong', {}, total)),
      el('u', {}, 'View invoice'),
    ),
  );

startPage(
  async () => {
    const { bills } = await api('bills');
    show(
      tabs(),
      bills.length
        ? bills.map(billCard)
        : empty('No store orders yet', 'Give your mobile number at the till, and the bill will appear here.'),
    );
    keepScrollPosition();
  },
  { needsLogin: true, title: 'Orders', parent: '' },
);
