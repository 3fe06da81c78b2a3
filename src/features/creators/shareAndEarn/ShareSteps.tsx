/*
 * Renders the three steps of a share-and-earn gig: get the content, create and copy the link, and
 * hand in the story as proof. The steps keep hardly any state themselves; they read the page
 * object and call its actions, and the proof step also uses the sharing state. The link and proof
 * steps pass one scroll target between them, depending on whether the link has been copied.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { usePalette } from '#/core/store';
import { logFailure } from '#/net';
import { savesToDownloads } from '#/platform/files';
import { openAddress } from '#/platform/openAddress';
import { Text } from '#/ui';
import { GigLinkButton } from '../components/GigLinkButton';
import { saveForCreator } from '../downloadFile';
import { GigDescriptionStyles } from '../gigPage/GigDescriptionStyles';
import { GigShareReferenceVideo } from '../gigPage/GigDetails';
import { GigLinkInput } from '../gigPage/GigPublishContent';
import type { GigPage } from '../gigPage/useGigPage';
import { ShareAndEarnStyles } from './ShareAndEarnStyles';
import type { Sharing } from './useShareAndEarn';

type StepProps = {
  number: number;
  title: string;
  text: string;
  /** Rendered beside the title. */
  action?: ReactNode;
  children?: ReactNode;
  /**
   * Lets the page find the step's position when it is the one to scroll to.
   */
  ref?: Ref<View>;
};

/**
 * The outer view is marked as not collapsable so that Android keeps a native view for the ref.
 * Without it, a view used only for layout may be flattened away and could not be measured.
 */
function Step({ number, title, text, action, children, ref }: StepProps) {
  const palette = usePalette();
  const styles = ShareAndEarnStyles(palette);
  return (
    <View ref={ref} collapsable={false} style={GigDescriptionStyles(palette).card}>
      <View style={styles.row}>
        <Text variant="textBold12" accessibilityRole="header" style={styles.fill}>
          {`Step ${number} : ${title}`}
        </Text>
        {action}
      </View>
      <Text variant="textLight12">{text}</Text>
      {children}
    </View>
  );
}

/** The video to download, or the reel to open. */
export function ContentStep({ gigItem, copy, messages: { showToast }, setVideoData }: GigPage) {
  const { referenceContent, tags } = gigItem;
  const styles = ShareAndEarnStyles(usePalette());
  // Only the first reference is used. An empty list makes url undefined, which leaves out the
  // preview and the button but keeps the step's title and text.
  const [url] = referenceContent;
  // The tag is a string, so it is compared with 'true'; a plain truth test would also accept
  // 'false'.
  const isReel = tags.isReels === 'true';
  // Completes the copy keys below: for a reel, 'creators_gig_share_and_earn_download_title' gets
  // the ending '_reels', and for a video it stays as it is.
  const kind = isReel ? '_reels' : '';

  // The start is announced before the work, and a failure is logged and turned into a message
  // here, so the button's handler does not reject. The second value drives the loader on the
  // button.
  const [download, isDownloading] = useSingleFlight(async () => {
    showToast(copy.creators_gig_share_and_earn_video_downloading);
    try {
      await saveForCreator(url);
      // A share sheet does not tell whether the creator has kept the video.
      if (savesToDownloads) showToast(copy.creators_gig_share_and_earn_video_downloaded);
    } catch (error) {
      logFailure('gig video download', error);
      showToast(copy.creators_gig_share_and_earn_video_download_error);
    }
  });

  // A failed opening is reported by the result of openAddress, which is why it is checked here and
  // turned into a message.
  async function openReel() {
    if (!(await openAddress(url))) showToast("We couldn't open the reel. Please try again.");
  }

  return (
    <Step
      number={1}
      title={copy[`creators_gig_share_and_earn_download_title${kind}`]}
      text={copy[`creators_gig_share_and_earn_download_content${kind}`]}
    >
      {!!url && !isReel && (
        <GigShareReferenceVideo referenceContent={referenceContent} setShowVideo={setVideoData} />
      )}
      {!!url && (
        <GigLinkButton
          title={copy[`creators_gig_share_and_earn_download_text${kind}`]}
          showLoader={isDownloading}
          onPress={isReel ? openReel : download}
          style={styles.action}
        />
      )}
    </Step>
  );
}

/** The page scrolls to this step until the link has been copied, and to the proof afterwards. */
export function LinkStep({ appliedGigItem, copy, ownLink, scroll }: GigPage) {
  const styles = ShareAndEarnStyles(usePalette());
  // Missing both before the gig is applied for and while an application has no link yet. In either
  // case the Generate button is shown; once the link exists, a row with the link and Copy replaces
  // it.
  const link = appliedGigItem?.metainfo.generatedLink;
  // The scroll ref goes to this step or to ProofStep, never both, as the two test the same flag in
  // opposite ways. createLink is wrapped so that the press event does not reach it as an argument.
  return (
    <Step
      ref={ownLink.isCopyUrlCalled ? undefined : scroll.inputRef}
      number={2}
      title={copy.creators_gig_share_and_earn_share_unique_url_title}
      text={copy.creators_gig_share_and_earn_main_content}
      action={
        !link && (
          <GigLinkButton
            title={copy.creators_gig_share_and_earn_generate_url}
            onPress={() => ownLink.createLink()}
          />
        )
      }
    >
      {!!link && (
        <View style={[styles.row, styles.link]}>
          <Text variant="textRegular12" selectable style={styles.fill}>
            {link}
          </Text>
          <GigLinkButton title={copy.creators_gig_share_and_earn_copy_link} onPress={ownLink.copyLink} />
        </View>
      )}
    </Step>
  );
}

/**
 * Shows the submitted story with an Edit button while it is in review, and otherwise the field for
 * entering its link.
 */
export function ProofStep({ page, sharing }: { page: GigPage; sharing: Sharing }) {
  const styles = ShareAndEarnStyles(usePalette());
  const { copy, ownLink, publishing } = page;
  const { isInReview } = sharing;

  // Editing reopens the story through the same action as Reshare. Setting the flag first makes
  // this step the scroll target, even if the link was not copied during this visit.
  function edit() {
    ownLink.setIsCopyUrlCalled(true);
    sharing.reshare();
  }

  // Typing stores the Instagram link and empties the YouTube one, so a single address is kept for
  // this kind of gig. The error under the field comes from the page's messages, where a submit
  // without a link reports itself.
  return (
    <Step
      ref={ownLink.isCopyUrlCalled ? page.scroll.inputRef : undefined}
      number={3}
      title={copy.creators_gig_share_and_earn_social_media_proof_title}
      text={copy.creators_gig_share_and_earn_social_media_proof_sub_title}
    >
      {isInReview ? (
        <View style={[styles.row, styles.link]}>
          <Text variant="textRegular12" selectable numberOfLines={2} style={styles.fill}>
            {sharing.proof}
          </Text>
          <GigLinkButton
            title={copy.creators_gig_share_and_earn_generate_edit_url}
            onPress={edit}
            style={sharing.isSaving && styles.saving}
          />
        </View>
      ) : (
        <GigLinkInput
          ref={sharing.proofInput}
          accessibilityLabel="Story link"
          placeholder={copy.creators_gig_share_and_earn_social_media_proof_placeholder}
          value={publishing.publishContentLink.instagram}
          onChangeValue={(instagram) => publishing.setPublishContentLink({ instagram, youtube: '' })}
          errorMessage={page.messages.errorMessage}
        />
      )}
    </Step>
  );
}
