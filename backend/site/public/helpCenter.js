import { api, el, heading, linkRow, note, show, startPage } from './frame.js';
import { statusNames } from './tickets.js';

const ticketRow = ({ id, subject, status, updatedAt }) =>
  linkRow(
    status === 'live' ? '/chatbot' : `/open-issue/${id}`,
    subject,
    `${id} · ${statusNames[status]} · ${updatedAt}`,
  );

startPage(
  async () => {
    const tickets = await api('tickets');
    show(
      heading('Your tickets'),
      tickets.length ? tickets.map(ticketRow) : note('You have no tickets yet.'),
      el('a', { className: 'button', href: '/open-issue' }, 'Open an issue'),
    );
  },
  { needsLogin: true },
);
