import type { FaqEntry, SupportFaq } from '#/features/support/types';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { Refusal } from './refusal';
import type { Saved } from './storage';

type Ticket = {
  id: string;
  customerId: number;
  subject: string;
  /** "live": an agent is in the chat. "open": waits for an answer. */
  status: 'live' | 'open' | 'closed';
  messages: { from: 'customer' | 'agent'; text: string; at: number }[];
  rating?: { stars: number; comment: string };
};

const agent = 'Meera';
const fillers = new Set(
  `the and are can you your how what when where why does get got not but for have there with only after back
  something was still really product products profile`.split(/\s+/),
);
const wordsOf = (text: string) =>
  (text.toLowerCase().match(/[a-z]{3,}/g) ?? [])
    .filter((word) => !fillers.has(word))
    .map((word) => word.slice(0, 5));

/** Support tickets and the chat bot. No person works here: the agent's replies are scripted. */
export function createSupport(clock: Clock, faq: SupportFaq, saved: Saved) {
  const tickets = saved('tickets', { lastNumber: 1000, all: [] as Ticket[] });
  const entries = Object.values(faq.faqData).flat();

  const ticketsOf = ({ id }: Customer) => tickets.all.filter(({ customerId }) => customerId === id);
  const say = (ticket: Ticket, from: 'customer' | 'agent', text: string) =>
    ticket.messages.push({ from, text, at: clock.now() });

  /** Another customer's ticket is refused like one that does not exist. */
  function find(customer: Customer, id: string) {
    const ticket = ticketsOf(customer).find((each) => each.id === id);
    if (!ticket) throw new Refusal('We could not find this ticket.', 404);
    return ticket;
  }

  function create(customer: Customer, subject: string, status: Ticket['status']) {
    tickets.lastNumber += 1;
    const ticket: Ticket = {
      id: `T${tickets.lastNumber}`,
      customerId: customer.id,
      subject,
      status,
      messages: [],
    };
    tickets.all.unshift(ticket);
    return ticket;
  }

  /** The entry whose question and answer share the most words with the text; its question must share one. */
  function lookUp(question: string) {
    const asked = wordsOf(question);
    const shared = (text: string) => asked.filter((word) => wordsOf(text).includes(word)).length;
    const score = ({ q, a }: FaqEntry) => {
      if (q === question) return 1000;
      return shared(q) && shared(q) * 3 + shared(a);
    };
    return entries.filter((entry) => score(entry) > 0).sort((a, b) => score(b) - score(a))[0]?.a;
  }

  return {
    ticketsOf,
    find,
    lookUp,

    /** A customer has one live chat at a time. */
    startChat(customer: Customer, subject: string) {
      const running = ticketsOf(customer).find(({ status }) => status === 'live');
      if (running) return running;
      const ticket = create(customer, subject, 'live');
      say(ticket, 'agent', `Hi ${customer.name || 'there'}, this is ${agent} from Quelto. How can I help?`);
      return ticket;
    },

    openIssue(customer: Customer, subject: string, text: string) {
      const repeated = ticketsOf(customer).find(
        (each) => each.status === 'open' && each.subject === subject && each.messages[0].text === text,
      );
      if (repeated) return repeated;
      const ticket = create(customer, subject, 'open');
      say(ticket, 'customer', text);
      say(ticket, 'agent', `Thank you. Your ticket is ${ticket.id}, and our reply will appear here.`);
      return ticket;
    },

    write(customer: Customer, id: string, text: string) {
      const ticket = find(customer, id);
      if (ticket.status === 'closed') throw new Refusal('This ticket is closed. Please open a new one.', 409);
      say(ticket, 'customer', text);
      if (ticket.status === 'live')
        say(
          ticket,
          'agent',
          lookUp(text) ?? `I have added that to ticket ${ticket.id}. Is there anything else?`,
        );
      return ticket;
    },

    close(customer: Customer, id: string) {
      const ticket = find(customer, id);
      ticket.status = 'closed';
      return ticket;
    },

    rate(customer: Customer, id: string, rating: Ticket['rating']) {
      const ticket = find(customer, id);
      ticket.rating = rating;
      return ticket;
    },

    forget({ id }: Customer) {
      tickets.all = tickets.all.filter(({ customerId }) => customerId !== id);
    },
  };
}
