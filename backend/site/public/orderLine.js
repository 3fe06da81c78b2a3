import {
  amountRow,
  cardHead,
  invoiceUrl,
  lineCard,
  lineSummary,
  picture,
  text,
  withWayBack,
} from './account.js';
import { askToCancel, askToSendBack } from './afterSales.js';
import { api, el, note, show, startPage } from './frame.js';

const [, , , orderId, lineId] = location.pathname.split('/');

const section = (title, ...children) =>
  el('section', { className: 'card' }, el('h2', {}, title), ...children);

const step = ({ state, status, timestamp }) =>
  el(
    'li',
    { className: status === 'Completed' ? 'done' : '' },
    text(
      'lines',
      state,
      timestamp && text('small quiet', status === 'Expected' && 'Expected by ', timestamp),
    ),
  );

function actions(page, reload) {
  const { canCancel, canReturn, canExchange, hint } = page;
  const button = (label, className, onclick) => el('button', { className, onclick }, label);
  const buttons = [
    canCancel && button('Cancel order', 'outlined', () => askToCancel(page, reload)),
    canReturn && button('Return', 'outlined', () => askToSendBack('RETURN', page, reload)),
    canExchange && button('Exchange', '', () => askToSendBack('EXCHANGE', page, reload)),
  ].filter(Boolean);
  return [
    buttons.length > 0 && el('div', { className: 'buttons' }, buttons),
    hint && text('small quiet', hint),
  ];
}

function render(page) {
  const { order, line, tracking, rider, complaint, refund, replacement, others } = page;
  const { address, charges, total, payments } = order;
  show(
    el(
      'section',
      { className: 'card first' },
      cardHead(`Order #${order.number}${order.isQuick ? ' · QUICK' : ''}`, order.date),
      el('div', { className: 'item large' }, picture(line.image, line.title), lineSummary(line)),
      complaint && el('p', { className: 'panel small' }, complaint),
      rider &&
        el(
          'a',
          { className: 'panel lines opens', href: `tel:${rider.phoneNumber}` },
          el('strong', {}, `${rider.name} is bringing your order`),
          text('small quiet', `Call ${rider.phoneNumber}`),
        ),
      refund &&
        el(
          'a',
          { className: 'panel lines opens', href: '/account/refunds' },
          el('strong', {}, 'Refund issued'),
          refund.shares.map(({ name, amount }) => text('small quiet', `${amount} to ${name}`)),
        ),
      actions(page, reload),
    ),
    tracking.length > 0 && section('Track order', el('ol', { className: 'steps' }, tracking.map(step))),
    replacement && section('Your new size', lineCard(replacement)),
    section(
      'Shipping address',
      text(
        'lines',
        address.map((part) => text('', part)),
      ),
    ),
    others.length > 0 && section('Other styles in this order', others.map(lineCard)),
    charges.length > 0 &&
      section(
        'Price details',
        charges.map(({ name, amount }) => amountRow(name, amount)),
        amountRow('Grand total', total, 'total'),
        payments.map(({ name, amount }) => amountRow(name, amount, 'small quiet')),
        order.hasInvoice &&
          el('a', { className: 'button outlined', href: invoiceUrl(order.number) }, 'View invoice'),
      ),
    el(
      'a',
      { className: 'help', href: withWayBack('/chatbot') },
      'Need help? ',
      el('u', {}, 'Contact support'),
    ),
  );
}

let requests = 0;
/** The oldest request whose answer may still be shown. */
let oldest = 1;

async function load() {
  requests += 1;
  const request = requests;
  const page = await api(`orders/${orderId}/${lineId}`);
  if (request < oldest) return;
  oldest = request;
  render(page);
}

/** After a change, the old page must not stay: it would offer the same step again. */
async function reload() {
  oldest = requests + 1;
  scrollTo(0, 0);
  show(el('p', { className: 'quiet centred' }, 'Loading…'));
  await load().catch(() =>
    show(
      el(
        'div',
        { className: 'centred' },
        note('Your request went through, but we could not load the order again.'),
        el('button', { onclick: reload }, 'Try again'),
      ),
    ),
  );
}

startPage(load, { needsLogin: true, title: 'Order details', parent: '/account/orders' });
