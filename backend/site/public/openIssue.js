import { api, el, form, heading, note, pathArgument, show, startPage } from './frame.js';
import { bubble, composer, rateLink, statusNames, ticketPath } from './tickets.js';

const subjects = [
  'An order',
  'A delivery',
  'A return or refund',
  'A payment',
  'My account',
  'Something else',
];

function showTicket(ticket) {
  const post = async (action, body) => showTicket(await api(`${ticketPath(ticket.id)}/${action}`, body));
  show(
    el('a', { className: 'back', href: '/help-center' }, 'All tickets'),
    heading(ticket.subject),
    note(`${ticket.id} · ${statusNames[ticket.status]}`),
    el('div', { className: 'log' }, ticket.messages.map(bubble)),
    ticket.status === 'closed'
      ? rateLink(ticket)
      : [
          form({ className: 'chips' }, () => post('close', {}), el('button', {}, 'Close this ticket')),
          composer((text) => post('messages', { text })),
        ],
  );
}

function showForm() {
  show(
    heading('Open an issue'),
    form(
      { className: 'fields' },
      async (values) => location.replace(`/open-issue/${(await api('tickets', values)).id}`),
      el(
        'label',
        {},
        'What is it about?',
        el(
          'select',
          { name: 'subject' },
          subjects.map((subject) => el('option', {}, subject)),
        ),
      ),
      el(
        'label',
        {},
        'Tell us what happened',
        el('textarea', { name: 'text', rows: 6, required: true, maxLength: 1000 }),
      ),
      el('button', {}, 'Submit'),
    ),
  );
}

startPage(async () => (pathArgument ? showTicket(await api(ticketPath(pathArgument))) : showForm()), {
  needsLogin: true,
});
