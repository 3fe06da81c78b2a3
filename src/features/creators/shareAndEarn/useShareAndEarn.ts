/*
 * Loads the click and earnings figures of a gig's link, derives from them what the creator may do
 * next, and carries out either choice. Both choices go through the page's submitContent, and the
 * screen scrolls only after a submission that succeeded. The figures, the application and its last
 * sent link together feed the returned state.
 */
import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import type { GigPage } from '../gigPage/useGigPage';
import { CreatorsGigsApi } from '../gigsApi';
import type { LinkAnalytics } from '../types';
import { useGigRequest } from '../useGigRequest';
import { checkStatus, latestProof } from './shareRules';

const reshareFailed = "We couldn't reopen your story link. Please try again.";
const cashOutFailed = "We couldn't cash out your earnings. Please try again.";

/** The performance of the creator's link, and sharing it again or cashing out. */
export function useShareAndEarn(page: GigPage) {
  const { appliedGigItem: application, gigStatus, submitContent, scroll } = page;
  const { setPublishContentLink } = page.publishing;
  const [analytics, setAnalytics] = useState<LinkAnalytics>();
  const proofInput = useRef<TextInput>(null);
  const isInReview = gigStatus === 'Share_and_Earn_In_Review';
  const isTracked = isInReview || gigStatus === 'Completed';

  // A request exists only once there is an application in a tracked status. A completed gig still
  // loads its figures, though it gets no offer below.
  const request = useGigRequest(
    application && isTracked
      ? (jwtToken) =>
          CreatorsGigsApi.getGigsAnalyticsDetails(
            jwtToken,
            application.id,
            application.metainfo.generatedLink ?? '',
          )
      : undefined,
    setAnalytics,
  );

  const proof = latestProof(application);
  // Puts the last sent link into the publishing form. The effect depends on the string and not on
  // the application, so reloading an application with the same link does not write the form again.
  useEffect(() => {
    if (proof) setPublishContentLink({ instagram: proof, youtube: '' });
  }, [proof, setPublishContentLink]);

  async function handleReShare(id: string) {
    const metainfo = { content_reupload_reason: 'You chose to share it again' };
    if (!(await submitContent(id, { status: 'content_reupload', metainfo }, reshareFailed))) return;
    // The input takes the focus only once it has been rendered as editable.
    setTimeout(() => {
      proofInput.current?.focus();
      scroll.scrollToInput();
    });
  }

  async function handleCashOut(id: string) {
    // Submits the figures as last loaded, without fetching them anew. Earnings can be undefined
    // here, because checkStatus offers a cash-out for an expired link before it looks at them.
    const metainfo = { fixedReward: analytics?.earnings, totalClicks: analytics?.clicks };
    if (await submitContent(id, { status: 'completed', metainfo }, cashOutFailed)) scroll.scrollToTop();
  }

  // One guard for both, so that a reshare and a cash-out cannot cross.
  const [take, isSaving] = useSingleFlight(async (step: (id: string) => Promise<void>) => {
    if (application) await step(application.id);
  });

  return {
    ...request,
    analytics,
    isTracked,
    isInReview,
    offer: isInReview && analytics && application ? checkStatus(analytics, application) : undefined,
    proof,
    proofInput,
    isSaving,
    reshare: () => take(handleReShare),
    cashOut: () => take(handleCashOut),
  };
}

export type Sharing = ReturnType<typeof useShareAndEarn>;
