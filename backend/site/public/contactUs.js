import { api, el, heading, linkRow, show, startPage } from './frame.js';

startPage(
  async () => {
    const questions = await api('questions');
    show(
      heading('Contact us'),
      linkRow('/chatbot', 'Chat with us', 'Instant help with orders, payments and more'),
      linkRow('/open-issue', 'Open an issue', 'Write to us and follow the reply'),
      linkRow('/help-center', 'Past tickets', 'Updates on your queries'),
      Object.entries(questions).flatMap(([category, entries]) => [
        el('h2', {}, category),
        ...entries.map(({ q, a }) =>
          el('details', {}, el('summary', {}, q), el('p', { className: 'quiet' }, a)),
        ),
      ]),
    );
  },
  { parent: '' },
);
