/*
 * Keeps the shopper's scores, free text and sending status for one form, and sends them to the
 * store's update action. Both ways of sending go through `send`, which builds the payload, waits
 * for the outcome and sets the failure text. Just Submit moves the status, from 'open' to
 * 'sending' and then to 'sent' or back to 'open'. Reaching 'sent' on a focused screen starts the
 * wait that ends on Home.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useTimeout } from '#/core/hooks/useTimeout';
import { isScreenFocused, navigate } from '#/core/navigation';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { refusalMessage } from '#/net';
import type { NpsAnswer, NpsForm } from '../../feedbackTypes';
import { UpdateNpsData } from '../../npsSlice';

export type NpsVisit = { formType: string; source: string };
type Scores = Record<string, number | undefined>;

const thanksTime = 2000;

/**
 * Adds the field that belongs to the kind of order: 'return_order' with a `return_rating` of 8
 * gives { returnExperienceRating: 8 }. An unlisted form type adds nothing.
 */
function fieldsOfType(formType: string, scores: Scores, { order }: NpsForm): Partial<NpsAnswer> {
  switch (formType) {
    case 'online_order':
      return { deliveryRating: scores.delivery_rating ?? 0 };
    case 'return_order':
      return { returnExperienceRating: scores.return_rating ?? 0 };
    case 'store_order':
      return { storeExperienceRating: scores.store_rating ?? 0, billNo: order?.retail_order_number };
    default:
      return {};
  }
}

/** The shopper's answer to a form. Every score is sent when chosen; Submit sends the whole answer again. */
export function useNpsAnswer(form: NpsForm, { formType, source }: NpsVisit) {
  const { dispatch, getState } = useAppStore();
  const isFocused = isScreenFocused();
  const { questions, order, product_ids } = form;
  // Rating questions start at 0, which counts as unanswered in the mandatory check because it is
  // falsy.
  const [scores, setScores] = useState<Scores>(() =>
    Object.fromEntries(questions.filter(({ type }) => type === 'rating').map(({ id }) => [id, 0])),
  );
  const [freeText, setFreeText] = useState('');
  // Set at the first focus of the text field and not reset, so Submit does not vanish when the
  // field loses focus.
  const [hadTextFocus, setHadTextFocus] = useState(false);
  const [status, setStatus] = useState<'open' | 'sending' | 'sent'>('open');
  const [failure, setFailure] = useState('');

  useTimeout(() => navigate(navigationRoutes.Home), thanksTime, status === 'sent' && isFocused);

  const prepareSubmissionData = (chosen: Scores): NpsAnswer => ({
    formType,
    npsScore: chosen.nps_score,
    shopifyOrderNumber: order?.order_number,
    shopifyOrderId: order?.id,
    orderCreatedDate: order?.created_at,
    freeTextFeedback: freeText,
    productIds: product_ids,
    triggerEvent: source,
    ...fieldsOfType(formType, chosen, form),
  });

  /** Resolves to whether the answer was accepted. */
  async function send(chosen: Scores) {
    setFailure('');
    const update = { update_nps: prepareSubmissionData(chosen), jwtToken: getState().login.loginAccessToken };
    const outcome = await dispatchAndWait(dispatch, UpdateNpsData(update));
    // False unless the send failed. If `refusalMessage` gives no text, the general sentence below
    // is shown instead.
    const reason = outcome.status === 'failure' && refusalMessage(outcome.error);
    setFailure(
      outcome.status === 'failure' ? reason || 'We could not send your feedback. Please try again.' : '',
    );
    return outcome.status === 'success';
  }

  const [handleSubmit] = useSingleFlight(async () => {
    Keyboard.dismiss();
    setStatus('sending');
    // The status is set after the send settles. A failure puts it back to 'open', which enables
    // the button for another try.
    setStatus((await send(scores)) ? 'sent' : 'open');
  });

  return {
    scores,
    freeText,
    setFreeText,
    status,
    failure,
    markTextFocused: () => setHadTextFocus(true),
    isSubmitButtonVisible:
      hadTextFocus &&
      questions.every(({ id, type, mandatory }) => type !== 'rating' || !mandatory || scores[id]),
    handleRatingChange(id: string, score: number) {
      // `scores` keeps its old value until the next render, so the new set is built here and
      // handed to `send`. Otherwise the score just tapped would be left out.
      const chosen = { ...scores, [id]: score };
      setScores(chosen);
      // Not awaited, and the status stays as it is, so the form remains usable. A failure still
      // appears through `failure`.
      send(chosen);
    },
    handleSubmit,
  };
}
