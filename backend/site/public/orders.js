import { cardHead, empty, keepScrollPosition, lineCard, tabs } from './account.js';
import { api, el, show, startPage } from './frame.js';

const orderCard = ({ number, date, isQuick, lines }) =>
  el(
    'section',
    { className: 'card' },
    cardHead(`Order #${number}${isQuick ? ' · QUICK' : ''}`, date),
    lines.map(lineCard),
  );

startPage(
  async () => {
    const { orders, notice } = await api('orders');
    show(
      tabs(),
      notice && el('p', { className: 'panel small' }, notice),
      orders.length
        ? orders.map(orderCard)
        : empty('No orders yet!', 'What you order online will appear here.'),
    );
    keepScrollPosition();
  },
  { needsLogin: true, title: 'Orders', parent: '' },
);
