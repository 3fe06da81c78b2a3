/*
 * Loads an application's conversation page by page and posts new comments to it. A posted comment
 * is put at the front of the list at once, and a reload follows. The draft hook holds the text of
 * one box, sends it through the posting function it is given, and keeps the text and an error
 * message when that rejects.
 */
import { useEffect, useRef, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppSelector, useAppStore } from '#/core/store';
import { logFailure } from '#/net';
import { gigRefusal } from '../adminRequest';
import { gigDetailsApi } from '../gigsApi';
import { resolveCreatorId } from '../resolveCreatorId';
import type { GigApplication, GigFeedItem } from '../types';

export const feedKeyOf = ({ commentId, timestamp, description }: GigFeedItem) =>
  commentId ?? `${timestamp} ${description}`;

/** The conversation of an application, newest first. It reloads with every step, which adds an entry. */
export function useFetchGigComments(gigId: string, application?: GigApplication) {
  const { getState } = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  // Held apart from the items so that the total follows a new comment at once: 10 loaded of 25
  // leaves 15, and after a post the total is 11 + 15 = 26.
  const [notLoaded, setNotLoaded] = useState(0);
  const { items, setItems, status, load } = usePagedList(
    async (page) => {
      if (!application) return { items: [] };
      const { feed, pagination } = await gigDetailsApi.getGigFeed(jwtToken, application.id, {
        page,
        limit: 10,
      });
      return { items: feed, total: pagination.total };
    },
    {
      tag: 'gig comments',
      keyOf: feedKeyOf,
      onPage: (list, { total = 0 }) => setNotLoaded(Math.max(total - list.length, 0)),
    },
  );

  const latestFetch = useLatest(load);
  // The link count is included because a new upload can leave the status unchanged. Without an
  // application this is undefined and the effect loads nothing.
  const step = application && `${application.id} ${application.status} ${application.contentLinks.length}`;
  useEffect(() => {
    if (step) latestFetch.current(true);
  }, [step, latestFetch]);

  /** Rejects when the comment was not posted. */
  async function postNewComment(content: string) {
    const creatorId = await resolveCreatorId(getState());
    const posted = await gigDetailsApi.postGigComment(jwtToken, gigId, creatorId, { content });
    const comment: GigFeedItem = {
      type: 'comment',
      itemType: 'comment',
      actor: 'Creator',
      isAdmin: false,
      description: content,
      timestamp: posted.created_at,
      commentId: posted.id,
      creatorId: posted.creatorId,
    };
    // A reload may have brought the comment in already; the id check prevents a second copy.
    setItems((last) => (last.some(({ commentId }) => commentId === posted.id) ? last : [comment, ...last]));
    latestFetch.current(true);
  }

  return {
    gigComments: items,
    totalComments: items.length + notLoaded,
    status: application ? status : 'ended',
    fetchFeed: load,
    postNewComment,
  };
}

export type GigConversation = ReturnType<typeof useFetchGigComments>;

/** The text of a comment box. The page holds it, so that it survives a change of the gig's status. */
export function useCommentDraft(postNewComment: GigConversation['postNewComment']) {
  const [text, setText] = useState('');
  const [error, setError] = useState('');

  // A press between the response and the next render would otherwise post the old text again.
  const typed = useRef('');

  // Every change of the text must go through here, or the ref and the state drift apart. Without a
  // `reason` it also clears the error.
  function change(value: string, reason = '') {
    typed.current = value;
    setText(value);
    setError(reason);
  }

  const [handleSubmit, isLoading] = useSingleFlight(async () => {
    const sent = typed.current;
    if (!sent.trim()) return;
    addFirebaseEvent(eventName.gig_detail_post_comment);
    setError('');
    try {
      // If "Nice" was sent and the box now reads "Nice work", " work" remains. Text that no longer
      // starts with "Nice" is left whole. A rejection skips this step, so the text stays for a
      // retry.
      await postNewComment(sent);
      // Keeps what was typed during the request.
      if (typed.current.startsWith(sent)) change(typed.current.slice(sent.length));
    } catch (failure) {
      logFailure('gig comment', failure);
      setError(gigRefusal(failure) ?? "We couldn't post your comment. Please try again.");
    }
  });

  return { text, error, isLoading, change, handleSubmit };
}

export type CommentDraft = ReturnType<typeof useCommentDraft>;
