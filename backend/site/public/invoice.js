// The app prints #invoice-content with a style sheet of its own, so the markup uses only inline styles and the class
// names which that sheet knows.

import { variantOf } from './account.js';
import { api, el, isInApp, postToApp, query, show, startPage } from './frame.js';

const billNo = query.get('bill_no') ?? '';
const right = { style: 'text-align: right; white-space: nowrap' };
const row = (props, ...cells) => el('tr', props, ...cells);
const block = (title, lines) =>
  el(
    'td',
    { style: 'width: 50%; vertical-align: top' },
    el('div', { className: 'font-bold' }, title),
    lines.map((line) => el('div', {}, line)),
  );
const sumRow = ({ name, amount }, className = '') =>
  row({ className }, el('td', { colSpan: 3 }, name), el('td', right, amount));

const itemRow = (item) =>
  row(
    {},
    el(
      'td',
      {},
      item.title,
      el('div', { className: 'text-xs' }, `${variantOf({ ...item, quantity: 1 })} | ${item.sku}`),
    ),
    el('td', right, String(item.quantity)),
    el('td', right, item.price),
    el('td', right, item.amount),
  );

const invoice = ({ number, date, seller, buyer, items, charges, total, payments }) =>
  el(
    'div',
    { id: 'invoice-content', className: 'invoice-content' },
    el(
      'div',
      { className: 'text-center mb-4' },
      el('div', { className: 'font-bold', style: 'font-size: 24px; letter-spacing: 4px' }, 'QUELTO'),
      el('div', { className: 'font-bold' }, `Invoice ${number}`),
      el('div', {}, date),
    ),
    el('table', { className: 'mb-4' }, row({}, block('Sold by', seller), block('Billed to', buyer))),
    el(
      'table',
      { className: 'mb-4' },
      row(
        { className: 'bg-gray-200' },
        el('th', {}, 'Item'),
        ['Qty', 'Price', 'Amount'].map((name) => el('th', right, name)),
      ),
      items.map(itemRow),
      charges.map((charge) => sumRow(charge)),
      sumRow({ name: 'Total', amount: total }, 'bg-gray-200 font-bold'),
      payments.map((payment) => sumRow(payment, 'text-sm')),
    ),
    el(
      'div',
      { className: 'text-center text-xs' },
      'Prices include all taxes. Thank you for shopping with Quelto.',
    ),
  );

function download() {
  if (!isInApp) return print();
  const htmlContent = document.getElementById('invoice-content').outerHTML;
  postToApp({ type: 'DOWNLOAD_INVOICE', billNo, invoiceNumber: billNo, htmlContent });
}

startPage(
  async () => {
    const data = await api(`invoice?bill_no=${encodeURIComponent(billNo)}`);
    show(
      invoice(data),
      el('div', { className: 'buttons pinned' }, el('button', { onclick: download }, 'DOWNLOAD BILL')),
    );
  },
  { needsLogin: true, title: 'Invoice', parent: '/account/store-orders' },
);
