/*
 * Joins the hooks for the gig's details, submissions, conversation, messages and scrolling into
 * one object for the page. The application loaded by the details hook drives the rest: its id is
 * needed to upload, publish or record a link, and an accepted submission is written back to it,
 * which changes the status shown. The handlers report failures through the shared error line and
 * go on to their next step only after a success.
 */
import { setStringAsync } from 'expo-clipboard';
import { useEffect, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppSelector } from '#/core/store';
import { logFailure } from '#/net';
import { gigRefusal } from '../adminRequest';
import { handleOnPress } from '../gigButton';
import { isShareAndEarn } from '../gigStatus';
import { CreatorsGigsApi } from '../gigsApi';
import type { Gig, GigDetailsRoute } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { type PublishContentLink, publishedLinks } from './publishedLinks';
import { useCommentDraft, useFetchGigComments } from './useFetchGigComments';
import { useFetchGigDetails } from './useFetchGigDetails';
import { useGigMessages } from './useGigMessages';
import { useGigScroll } from './useGigScroll';
import { type MediaData, useGigSubmit } from './useGigSubmit';

const linkFailed = "We couldn't create your link. Please try again.";

/** The state of the gig page and the actions behind its buttons, grouped by the blocks that take them. */
export function useGigPage(route: GigDetailsRoute) {
  const copy = useCreatorsCopy();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const messages = useGigMessages();
  const { showErrorMessage, showToast } = messages;
  const details = useFetchGigDetails({ ...route, showErrorMessage });
  const { gigItem, appliedGigItem, gigStatus } = details;
  // Takes `setAppliedGigItem` and `fetchGigDetails` from the details, so an accepted change shows
  // without waiting for a reload, and a refused one triggers a reload.
  const submit = useGigSubmit({
    ...details,
    showError: showErrorMessage,
    hideError: messages.hideErrorMessage,
  });
  const conversation = useFetchGigComments(route.gigId, appliedGigItem);
  const comment = useCommentDraft(conversation.postNewComment);
  // A second draft for the same conversation: the text typed beside the picked files.
  const caption = useCommentDraft(conversation.postNewComment);
  // Waits for the gig and the first comments, since the sections move while they load. Without an
  // application the conversation's status is "ended", so it does not hold this back.
  const scroll = useGigScroll(!!route.scrollToBottom && !!gigItem && conversation.status !== 'loading');

  const [videoData, setVideoData] = useState('');
  // Undefined until the box is touched; until then `agreementSigned` decides. An initial value of
  // false would hide a signature that arrives with the gig.
  const [tnCChoice, setTnCChoice] = useState<boolean>();
  const [mediaData, setMedia] = useState<MediaData>({});
  const [publishContentLink, setPublishContentLink] = useState<PublishContentLink>({
    instagram: '',
    youtube: '',
  });
  const [isContentUploading, setIsContentUploading] = useState(false);
  // Starts the 600 ms wait after which `isCopyUrlCalled` turns true.
  const [isLinkCopied, setLinkCopied] = useState(false);
  const [isCopyUrlCalled, setIsCopyUrlCalled] = useState(false);
  const [showSuccessToast, setShowSuccessToast] = useState(false);
  const isTnCConfirmed = tnCChoice ?? !!gigItem?.agreementSigned;

  function toggleTnC() {
    setTnCChoice(!isTnCConfirmed);
    // `isTnCConfirmed` still has the value from before the tap, so this is the case of unticking.
    if (isTnCConfirmed) showErrorMessage(copy.creators_gig_tnc_error_message);
    else messages.hideErrorMessage();
  }

  /** Removing the last file also drops the caption. */
  function setMediaData(media: MediaData) {
    setMedia(media);
    if (!media.image && !media.video) caption.change('');
  }

  // A caption that failed to post moves to the comment box, because the upload hides the caption box.
  const isCaptionStranded = !!caption.text && !caption.isLoading && !mediaData.image && !mediaData.video;
  // Empty parts are filtered out so that no stray line break appears: "Hi" and "New reel" become
  // two lines, while an empty comment box receives just "New reel". The caption's error moves
  // along, and clearing the caption ends the stranded state.
  const moveCaption = useLatest(() => {
    comment.change([comment.text, caption.text].filter(Boolean).join('\n'), caption.error);
    caption.change('');
  });
  useEffect(() => {
    if (isCaptionStranded) moveCaption.current();
  }, [isCaptionStranded, moveCaption]);

  const [uploadContent] = useSingleFlight(async (gig: Gig) => {
    // After a failure `mediaData` stays the same object. `submit.uploadContent` compares it by
    // identity, so a retry can skip files that have already arrived; a copy would send them again.
    if (!appliedGigItem || !(await submit.uploadContent(gig, appliedGigItem.id, mediaData))) return;
    // Not `setMediaData`, which would also erase a caption that is still being posted or has
    // failed.
    setMedia({});
    if (gig.gigType === 'internal_store_gig') details.fetchGigDetails();
    else scroll.scrollToTop();
  });

  const [publishContent, isPublishing] = useSingleFlight(async (gig: Gig) => {
    const { error, content } = publishedLinks(gig, publishContentLink, copy);
    if (error || !appliedGigItem) return showErrorMessage(error);
    const contentLinks = [{ content }];
    // A refusal has already been shown by `submitContent`; the typed links stay for another try.
    if (!(await submit.submitContent(appliedGigItem.id, { contentLinks, status: 'content_published' })))
      return;
    scroll.scrollToTop();
    if (isShareAndEarn(gig)) showToast(copy.creators_gig_share_and_earn_link_submitted);
  });

  function onPressMain(gig: Gig) {
    // Cleared first, because the action started below may set a new error.
    messages.hideErrorMessage();
    // Each press also sends what is left in either box; a blank draft returns early. Neither is
    // awaited, so a comment that fails does not stop the main action.
    comment.handleSubmit();
    caption.handleSubmit();
    // `details` is spread first so that the wrapped `applyForGig` below replaces its own.
    handleOnPress({
      ...details,
      gigItem: gig,
      isTnCConfirmed,
      creatorsProgramMetaData: copy,
      // The success overlay opens only if an id came back; a failed application gives undefined.
      applyForGig: async () => setShowSuccessToast(!!(await details.applyForGig())),
      uploadContent: () => uploadContent(gig),
      publishContent: () => publishContent(gig),
      scrollToTop: scroll.scrollToTop,
      showErrorMessage,
    });
  }

  async function handleApplyGigShareAndEarn() {
    // Resolves to undefined, which makes `createLink` stop.
    if (!isTnCConfirmed) return void showErrorMessage(copy.creators_gig_tnc_error_message);
    const id = await details.applyForGig();
    addFirebaseEvent(eventName.gig_detail_submit_gig_application);
    return id;
  }

  /** Share and earn: applies if needed, generates the link and records it on the application. */
  const [createLink, isCreatingLink] = useSingleFlight(async () => {
    // An existing application skips both the terms check and applying. So when only the link
    // failed, the next press just generates the link.
    const id = appliedGigItem?.id ?? (await handleApplyGigShareAndEarn());
    if (!id) return;
    try {
      const { shortLink } = await CreatorsGigsApi.generateLink(
        { targetUrl: gigItem?.tags.redirectUrl },
        jwtToken,
        id,
      );
      const metainfo = { generatedLink: shortLink };
      // The patch merges `generatedLink` into the application's metainfo, where `copyLink` reads
      // it. The timer lets the new status render before the page scrolls to its input.
      if (await submit.submitContent(id, { status: 'link_generated', metainfo }, linkFailed))
        setTimeout(scroll.scrollToInput);
    } catch (error) {
      logFailure('gig link', error);
      showErrorMessage(gigRefusal(error) ?? linkFailed);
    }
  });

  // "Submit" takes the place of the copy button: the second tap of a double tap must not press it.
  useTimeout(() => setIsCopyUrlCalled(true), 600, isLinkCopied);

  /** Submit appears also when the clipboard refuses: the link can still be copied by hand. */
  async function copyLink() {
    setLinkCopied(true);
    // A rejection is turned into false, so both ways of failing lead to the same toast.
    const isCopied = await setStringAsync(appliedGigItem?.metainfo.generatedLink ?? '').catch(() => false);
    showToast(isCopied === false ? 'Failed to copy' : copy.creators_gig_share_and_earn_link_added_clipboard);
  }

  // In this status the error shows under the proof input.
  const scrollToInput = useLatest(scroll.scrollToInput);
  // A boolean, so the page scrolls when an error appears, not when one message replaces another.
  const hasInputError = !!messages.errorMessage && gigStatus === 'Share_and_Earn_In_Progress';
  useEffect(() => {
    if (hasInputError) scrollToInput.current();
  }, [hasInputError, scrollToInput]);

  return {
    gigItem,
    appliedGigItem,
    gigStatus,
    copy,
    setVideoData,
    submitContent: submit.submitContent,
    loading: { hasFailed: details.hasFailed, fetchGigDetails: details.fetchGigDetails },
    messages,
    scroll,
    questions: { selectedValues: details.selectedValues, setAnswer: details.setAnswer },
    terms: { isTnCConfirmed, toggleTnC },
    mainButton: { isSubmitting: details.disableButton || isPublishing, onPressMain },
    upload: { mediaData, setMediaData, setIsContentUploading, caption },
    publishing: { publishContentLink, setPublishContentLink },
    ownLink: { createLink, copyLink, isCopyUrlCalled, setIsCopyUrlCalled },
    comments: { conversation, draft: comment },
    /** What covers the page. */
    overlays: {
      videoData,
      showSuccessToast,
      setShowSuccessToast,
      isBusy: submit.isUploading || isContentUploading || isCreatingLink,
      uploadProgress: submit.isUploading ? submit.uploadProgress : undefined,
    },
  };
}

/** What the page hands to its blocks once the gig has loaded. */
export type GigPage = ReturnType<typeof useGigPage> & { gigItem: Gig };
