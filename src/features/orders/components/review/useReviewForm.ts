import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import type { ReviewDetails } from '../../feedbackTypes';
import { postReview, reviewImageUrl } from '../../orderDetailsSlice';
import type { ReviewRecord } from '../../orderTypes';

export type ReviewModalProps = {
  showModal: boolean;
  /** Hides the sheet; called after a successful submit and on every dismissal. */
  closeModal: () => void;
  initialRating?: number;
  productId: number | string;
  productType?: string;
  customerName?: string;
  isEditing?: boolean;
  /** The review being edited. */
  reviewDetails?: ReviewDetails | null;
};

const startOf = ({ initialRating, reviewDetails }: ReviewModalProps) => ({
  text: reviewDetails?.review ?? '',
  stars: initialRating || reviewDetails?.rating || 0,
  isSending: false,
  failure: '',
});

/** State and actions of the review sheet. The form restarts from the props at each opening. */
export function useReviewForm(props: ReviewModalProps) {
  const { showModal, productId, productType = '', customerName = '', isEditing, reviewDetails } = props;
  const { dispatch, getState } = useAppStore();
  const latest = useLatest(props);
  const [form, setForm] = useState(() => startOf(props));
  const [showThanks, setShowThanks] = useState(false);
  const change = (fields: Partial<typeof form>) => setForm((before) => ({ ...before, ...fields }));

  const [wasShown, setWasShown] = useState(showModal);
  if (showModal !== wasShown) {
    setWasShown(showModal);
    if (showModal) setForm(startOf(props));
  }

  /** One object per opening, so that a late response cannot close or change a later one. */
  const opening = useRef<{ isSending: boolean }>(undefined);
  useEffect(() => {
    if (!showModal) return;
    opening.current = { isSending: false };
    addFirebaseEvent(eventName.review_modal_open);
    dispatch(reviewImageUrl(latest.current.reviewDetails?.review_images ?? []));
    return () => {
      opening.current = undefined;
    };
  }, [showModal, dispatch, latest]);

  function close() {
    opening.current = undefined;
    Keyboard.dismiss();
    latest.current.closeModal();
    dispatch(reviewImageUrl([]));
  }

  async function send(record: ReviewRecord, sender?: typeof opening.current) {
    const { sessionId } = getState().global;
    const outcome = await dispatchAndWait(dispatch, postReview(record));
    const isStillOpen = !!sender && sender === opening.current;
    if (outcome.status === 'success') {
      setShowThanks(true);
      if (isStillOpen) close();
    }
    if (outcome.status !== 'failure') return;
    const failure = refusalMessage(outcome.error) ?? 'We could not send your review. Please try again.';
    if (isStillOpen) {
      sender.isSending = false;
      change({ isSending: false, failure });
    } else {
      showAlert('Review not sent', failure, [
        { text: 'Discard', style: 'cancel' },
        {
          text: 'Try again',
          onPress() {
            if (getState().global.sessionId === sessionId) send(record);
          },
        },
      ]);
    }
  }

  function handleReview() {
    const sender = opening.current;
    if (!sender || sender.isSending) return;
    sender.isSending = true;
    change({ isSending: true, failure: '' });
    const { global, orderDetails } = getState();
    if (isEditing) addFirebaseEvent(eventName.edit_review);
    addFirebaseEvent(eventName.review_submitted);
    const record = {
      shopify_user_id: global.userId,
      shopify_product_id: String(productId),
      shopify_product_type: productType,
      rating: String(form.stars),
      review: form.text,
      name: customerName,
      review_images: orderDetails.reviewImgUrls,
      ...(isEditing && { id: reviewDetails?.id }),
    };
    send(record, sender);
  }

  return {
    ...form,
    change,
    showThanks,
    hideThanks: () => setShowThanks(false),
    submit: () => (form.stars ? handleReview() : close()),
    /** A new review with stars is sent in the background; an edit is dropped. */
    dismiss() {
      if (!opening.current) return;
      if (form.stars && !isEditing) handleReview();
      close();
    },
  };
}
