import { api, el, form, heading, note, query, show, startPage } from './frame.js';
import { ticketPath } from './tickets.js';

const star = (value, chosen) =>
  el('input', {
    type: 'radio',
    name: 'stars',
    value,
    required: true,
    checked: value === chosen,
    ariaLabel: `${value} of 5 stars`,
  });

startPage(
  async () => {
    const id = query.get('ticketId') ?? query.get('ticket_id');
    const ticket = id ? await api(ticketPath(id)) : (await api('tickets'))[0];
    if (!ticket)
      return show(heading('Nothing to rate yet'), note('You can rate us once you have been in touch.'));

    async function submit({ stars, comment }) {
      await api(`${ticketPath(ticket.id)}/rating`, { stars: Number(stars), comment });
      show(
        heading('Thank you'),
        note('Your rating helps us do better.'),
        el('a', { className: 'button', href: '/help-center' }, 'Your tickets'),
      );
    }
    show(
      heading('Rate your experience'),
      note(`${ticket.id} · ${ticket.subject}`),
      form(
        { className: 'fields' },
        submit,
        el(
          'div',
          { className: 'stars' },
          [1, 2, 3, 4, 5].map((value) => star(value, ticket.rating?.stars)),
        ),
        el(
          'label',
          {},
          'Anything to add?',
          el('textarea', { name: 'comment', rows: 4, maxLength: 500, value: ticket.rating?.comment ?? '' }),
        ),
        el('button', {}, 'Submit'),
      ),
    );
  },
  { needsLogin: true },
);
