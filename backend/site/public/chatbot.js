import { api, el, form, isSignedIn, pathArgument, postToApp, query, show, startPage } from './frame.js';
import { bubble, composer, rateLink, ticketPath } from './tickets.js';

const topics = new Map([
  ['address', 'Orders'],
  ['wrong-item', 'Orders'],
  ['payment', 'Payments'],
]);
const category = topics.get(query.get('topic') ?? pathArgument) ?? 'Orders';
const agentButton = 'Talk to an agent';

const log = el('div', { className: 'log' });
log.setAttribute('role', 'log');
const actions = el('div');
let suggestions;
/** The live chat, while there is one. */
let ticket;
let shownMessages = 0;

function add(...messages) {
  log.append(...messages.map(bubble));
  // Not to the page's end: beside the on-screen keyboard, there is only room for the suggestions.
  log.lastElementChild.scrollIntoView();
}

function follow(latest) {
  const isActive = latest.status === 'live';
  const news = latest.messages.slice(latest.id === ticket?.id ? shownMessages : 0);
  shownMessages = latest.messages.length;
  ticket = isActive ? latest : undefined;
  postToApp({ type: 'LIVE_CHAT_STATUS', isActive, ticketId: latest.id });
  const endButton = form(
    { className: 'chips' },
    () => endChat(latest.id),
    el('button', {}, 'End conversation'),
  );
  actions.replaceChildren(...(isActive ? [endButton] : [rateLink(latest), suggestions]));
  add(...news, ...(isActive ? [] : [{ text: 'This chat has ended. You can find it under Past Tickets.' }]));
}

const endChat = async (id) => follow(await api(`${ticketPath(id)}/close`, {}));

async function send(text) {
  if (ticket) return follow(await api(`${ticketPath(ticket.id)}/messages`, { text }));
  const question = { from: 'customer', text };
  if (!/\bagent\b/i.test(text)) return add(question, { text: (await api('bot', { text })).answer });
  if (!isSignedIn())
    return add(question, {
      text: 'Please log in from the profile tab of the Quelto app to talk to an agent.',
    });
  const chat = await api('chats', { subject: 'Chat with an agent' });
  add(question);
  follow(chat);
}

window.ChatBotApi = { endLiveChat: ({ ticketId }) => endChat(ticketId) };

startPage(async () => {
  const [questions, tickets] = await Promise.all([api('questions'), isSignedIn() ? api('tickets') : []]);
  const choices = [...questions[category].map(({ q }) => q), agentButton];
  suggestions = form(
    { className: 'chips' },
    ({ text }) => send(text),
    choices.map((value) => el('button', { name: 'text', value }, value)),
  );
  log.replaceChildren();
  actions.replaceChildren(suggestions);
  show(log, actions, composer(send));

  const running = tickets.find(({ status }) => status === 'live');
  if (running) follow(running);
  else add({ text: 'Hi! I am the Quelto bot. Pick a question or write your own.' });
});
