import { useEffect, useRef, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppSelector, useAppStore } from '#/core/store';
import { failPage, initialPaging, type Paging, receivePage, requestPage } from '#/core/store/paging';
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
  // Mutated, so that a second call in the same frame sees the running request.
  const [paging] = useState(() => ({ ...initialPaging }));
  const [status, setStatus] = useState<Paging['status']>('loading');
  const [feed, setFeed] = useState({ gigComments: [] as GigFeedItem[], totalComments: 0 });

  /** Without `reset`, loads the next page or the one that failed. */
  async function fetchFeed(reset = false) {
    if (!application || (!reset && (paging.status === 'loading' || paging.status === 'ended'))) return;
    requestPage(paging, reset);
    setStatus('loading');
    const { page, query } = paging;
    try {
      const response = await gigDetailsApi.getGigFeed(jwtToken, application.id, { page, limit: 10 });
      if (paging.query !== query) return;
      const { total } = response.pagination;
      const gigComments = receivePage(paging, feed.gigComments, { items: response.feed, total }, feedKeyOf);
      setFeed({ gigComments, totalComments: Math.max(total, gigComments.length) });
    } catch (error) {
      logFailure('gig comments', error);
      if (paging.query === query) failPage(paging);
    }
    setStatus(paging.status);
  }

  const latestFetch = useLatest(fetchFeed);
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
    setFeed((last) =>
      last.gigComments.some(({ commentId }) => commentId === posted.id)
        ? last
        : { gigComments: [comment, ...last.gigComments], totalComments: last.totalComments + 1 },
    );
    latestFetch.current(true);
  }

  return { ...feed, status: application ? status : 'ended', fetchFeed, postNewComment };
}

export type GigConversation = ReturnType<typeof useFetchGigComments>;

/** The text of a comment box. The page holds it, so that it survives a change of the gig's status. */
export function useCommentDraft(postNewComment: GigConversation['postNewComment']) {
  const [text, setText] = useState('');
  const [error, setError] = useState('');

  // A press between the response and the next render would otherwise post the old text again.
  const typed = useRef('');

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
