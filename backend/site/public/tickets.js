import { el, form } from './frame.js';

export const statusNames = { live: 'Live chat', open: 'Open', closed: 'Closed' };

export const ticketPath = (id) => `tickets/${encodeURIComponent(id)}`;

export const bubble = ({ from, text }) =>
  el('p', { className: from === 'customer' ? 'bubble own' : 'bubble' }, text);

export const rateLink = ({ id, rating }) =>
  el(
    'a',
    { className: 'button', href: `/rate-your-experience/support-feedback?ticketId=${id}` },
    rating ? 'Change your rating' : 'Rate your experience',
  );

/** The message field. It keeps its text until `send` has succeeded. */
export const composer = (send) =>
  form(
    { className: 'composer' },
    async ({ text }, element) => {
      await send(text);
      if (element.elements.text.value === text) element.reset();
    },
    el('input', {
      name: 'text',
      ariaLabel: 'Message',
      placeholder: 'Write a message',
      required: true,
      maxLength: 1000,
      autocomplete: 'off',
    }),
    el('button', {}, 'Send'),
  );
