import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { onScreenFocus } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { logFailure } from '#/net';
import { gigRefusal } from '../adminRequest';
import { setCurrentGigApplicationId, setPaymentSuccess, setRefetchGigs } from '../creatorsSlice';
import { type GigStatus, gigStatusOf, isShareAndEarn } from '../gigStatus';
import { CreatorsGigsApi, gigDetailsApi } from '../gigsApi';
import type { Gig, GigAnswer, GigApplication, GigDetailsRoute } from '../types';

type Options = GigDetailsRoute & { showErrorMessage: (message?: string) => void };

/** Stands in for a new application until the server's record has loaded. */
const newApplication = (id: string, gig: Gig): GigApplication => ({
  id,
  status: isShareAndEarn(gig) ? 'link_pending' : 'pending',
  contentLinks: [],
  metainfo: {},
  statusDataMapping: {},
});

/** A gig, the creator's application for it, and applying. */
export function useFetchGigDetails({ gigId, gigApplicationId, showErrorMessage }: Options) {
  const { dispatch, getState } = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const paymentSuccess = useAppSelector((state) => state.creators.paymentSuccess);
  const [gigItem, setGigItem] = useState<Gig>();
  const [appliedGigItem, setApplication] = useState<GigApplication>();
  const [applyStep, setApplyStep] = useState<GigStatus>('To_Do_Details');
  const [answers, setAnswers] = useState<Record<number, string>>({});
  const [hasFailed, setFailed] = useState(false);
  const [disableButton, setDisableButton] = useState(false);
  // A card of an outdated list may still offer a gig that has been applied for.
  const applicationId = useRef(
    gigApplicationId || getState().creators.openGigList.find(({ gig }) => gig.id === gigId)?.id,
  );
  const applying = useRef<Promise<string | undefined>>(undefined);
  /** Raised by every load and every local change, so that an older response cannot undo them. */
  const version = useRef(0);

  /** Keeps what is shown until the response arrives, and after a failure. */
  const fetchGigDetails = useCallback(async () => {
    const query = ++version.current;
    const id = applicationId.current;
    setFailed(false);
    try {
      const { gig, application } = id
        ? await gigDetailsApi.getAppliedGigDetails(jwtToken, id)
        : { gig: (await gigDetailsApi.getNewGigDetails(jwtToken, gigId)).gigDetails };
      if (version.current !== query) return;
      setGigItem(gig);
      setApplication(application);
    } catch (error) {
      logFailure('gig details', error);
      if (version.current === query) setFailed(true);
    }
  }, [jwtToken, gigId]);

  useEffect(() => {
    if (jwtToken) fetchGigDetails();
  }, [jwtToken, fetchGigDetails]);

  // The gig order reads the id from the store. An effect, so that a late response to a closed page cannot set it.
  const knownId = appliedGigItem?.id;
  useEffect(() => {
    if (knownId) dispatch(setCurrentGigApplicationId(knownId));
  }, [knownId, dispatch]);

  /** For a change that the server has accepted. */
  function setAppliedGigItem(change: (application: GigApplication) => GigApplication) {
    version.current += 1;
    setApplication((application) => application && change(application));
  }

  let gigStatus = applyStep;
  if (gigItem && appliedGigItem) gigStatus = gigStatusOf(appliedGigItem.status, gigItem);
  else if (gigItem && isShareAndEarn(gigItem)) gigStatus = 'Share_and_Earn';

  // The status changes at once, so that a slow or failed reload never offers a second order.
  const onOrdered = useLatest(() => {
    dispatch(setPaymentSuccess(false));
    if (gigStatus !== 'Place_order') return;
    setAppliedGigItem((application) => ({ ...application, status: 'order_completed' }));
    fetchGigDetails();
  });
  useEffect(() => {
    if (paymentSuccess) onOrdered.current();
  }, [paymentSuccess, onOrdered]);

  // An order whose response was lost may still have been placed; a placed one can be cancelled behind "Track Order".
  onScreenFocus(() => {
    const isOrdering = gigStatus === 'Place_order' || gigStatus === 'Order_placed';
    if (isOrdering && !getState().creators.paymentSuccess) fetchGigDetails();
  });

  const selectedValues: GigAnswer[] = (gigItem?.questions ?? []).map(({ question, important }, index) => ({
    question,
    answer: answers[index] ?? '',
    important,
  }));

  async function apply(gig: Gig) {
    setDisableButton(true);
    try {
      const body = { metainfo: { answers: selectedValues } };
      const { id } = (await CreatorsGigsApi.applyGig(jwtToken, gig.id, body)).data;
      applicationId.current = id;
      setApplication(newApplication(id, gig));
      fetchGigDetails();
      dispatch(setRefetchGigs());
      return id;
    } catch (error) {
      logFailure('gig application', error);
      showErrorMessage(gigRefusal(error));
      return undefined;
    } finally {
      applying.current = undefined;
      setDisableButton(false);
    }
  }

  /** Resolves to the application's id, or to undefined after a failure. Never applies twice. */
  async function applyForGig() {
    if (applicationId.current || !gigItem) return applicationId.current;
    applying.current ??= apply(gigItem);
    return applying.current;
  }

  return {
    gigItem,
    appliedGigItem,
    setAppliedGigItem,
    /** Follows the application's status once there is one. */
    gigStatus,
    /** Moves between the steps before applying. */
    setGigStatus: setApplyStep,
    selectedValues,
    /** Answers are kept by position: a gig may ask the same question twice. */
    setAnswer: (index: number, answer: string) => setAnswers((last) => ({ ...last, [index]: answer })),
    hasFailed: hasFailed || !jwtToken,
    disableButton,
    fetchGigDetails,
    applyForGig,
  };
}
