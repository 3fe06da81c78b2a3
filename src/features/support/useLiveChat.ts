/*
 * Tracks whether a web page has a live chat running, from the status messages the page posts.
 * While a chat is active, leaving first raises a question, and confirming it asks the page to end
 * the chat and then goes back; without a chat, leaving goes back at once.
 */
import { type RefObject, useState } from 'react';
import { goBack } from '#/core/navigation';
import { pageScript, type WebPageHandle } from '#/ui';
import { parseMessage } from './parseMessage';

/**
 * The function runs inside the page, so it cannot close over values here: the ticket goes in as an
 * argument and the token comes from the page's own storage. A page without the chat API, or a
 * failing call, is ignored.
 */
const endChatScript = (ticketId: string) =>
  pageScript(
    `async (ticketId) => {
      try {
        await window.ChatBotApi?.endLiveChat?.({ ticketId, token: localStorage.getItem('authToken') });
      } catch {}
    }`,
    ticketId,
  );

/** Follows the live chat of a page, and asks before the shopper leaves it. `popup` holds the props of `BackPopup`. */
export function useLiveChat(page: RefObject<WebPageHandle | null>) {
  const [chat, setChat] = useState<{ ticketId: string }>();
  const [isAsking, setAsking] = useState(false);

  function onMessage(text: string) {
    const message = parseMessage(text);
    if (message.type !== 'LIVE_CHAT_STATUS') return;
    // The object itself marks an active chat, so a status without a ticket still makes `leave`
    // ask.
    setChat(message.isActive ? { ticketId: String(message.ticketId ?? '') } : undefined);
    // A chat that ends by itself takes the open question with it.
    if (!message.isActive) setAsking(false);
  }

  function onConfirm() {
    if (chat?.ticketId) page.current?.run(endChatScript(chat.ticketId));
    setChat(undefined);
    setAsking(false);
    goBack();
  }

  return {
    isLiveChatActive: !!chat,
    onMessage,
    leave: () => (chat ? setAsking(true) : goBack()),
    popup: { show: isAsking, isLiveChatActive: !!chat, onCancel: () => setAsking(false), onConfirm },
  };
}
