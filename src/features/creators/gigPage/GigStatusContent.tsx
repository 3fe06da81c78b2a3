/*
 * Chooses what the gig page shows under its header from the gig's status. `GIG_CONTENT_MAP`
 * describes each status as data, with a note, a block of its own and flags, and `GigStatusContent`
 * reads the entry and lays the parts out in one fixed order. The blocks keep hardly any logic
 * here: each takes its slice of the page object, such as `upload` or `publishing`, and passes it
 * on. Share-and-earn gigs go through their own details component instead.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { navigationRoutes } from '#/core/vocabulary';
import type { CreatorsCopy } from '../creatorsProgramMetaData';
import { type GigStatus, isShareAndEarn } from '../gigStatus';
import { CreatorsShareAndEarnDetails } from '../shareAndEarn/CreatorsShareAndEarnDetails';
import { CreatorGigContract } from './CreatorGigContract';
import { DosAndDonts } from './DosAndDonts';
import { GigComments } from './GigComments';
import { GigContentList } from './GigContentList';
import { GigDetails, GigHowItWorks } from './GigDetails';
import { GigFollowUpQues } from './GigFollowUpQues';
import { GigPublishContent } from './GigPublishContent';
import { GigStatusUpdate, type GigStatusUpdateProps } from './GigStatusUpdate';
import { GigUploadContent } from './GigUploadContent';
import type { GigPage } from './useGigPage';

type Entry = {
  /** The note above everything else. */
  statusUpdate?: (copy: CreatorsCopy, payoutLink?: string) => GigStatusUpdateProps;
  /** A note that belongs to the status's own block. */
  blockNote?: keyof CreatorsCopy;
  /** The status's own block, above the common content. */
  component?: ComponentType<GigPage>;
  /** The steps before applying have no common content. */
  isApplyStep?: boolean;
  /**
   * Sends the status to the share-and-earn details, which then receive the "how it works" card as
   * a prop instead of having it drawn beside them.
   */
  isShareAndEarn?: boolean;
};

/**
 * Open by default, for the first step, where it is the main content. `CommonGigContent` passes
 * false, so in later statuses the same sections start collapsed under the status's own block.
 */
const Brief = ({ gigItem, setVideoData, isOpen = true }: GigPage & { isOpen?: boolean }) => (
  <>
    <GigDetails gigItem={gigItem} setShowVideo={setVideoData} isOpen={isOpen} />
    <DosAndDonts data={gigItem.dosAndDonts} isOpen={isOpen} />
  </>
);

/**
 * `collapsable={false}` keeps this wrapper as a real native view. Android may otherwise flatten a
 * view that only does layout, and `commentsRef` would have nothing to point to.
 */
const CommonGigContent = (page: GigPage) => (
  <>
    <Brief {...page} isOpen={false} />
    <View ref={page.scroll.commentsRef} collapsable={false}>
      <GigComments {...page.comments} />
    </View>
  </>
);

function trackOrder() {
  addFirebaseEvent(eventName.gig_detail_tap_track_order);
  navigate(navigationRoutes.PostOrderWebView, {
    item: 'orders',
    useOverlay: false,
    showHeader: false,
    injectJavaScript: true,
  });
}

/**
 * Builds an entry that has only a note. The key is looked up when the page renders, so the text
 * comes from the copy in use at that moment.
 */
const note = (key: keyof CreatorsCopy): Entry => ({ statusUpdate: (copy) => ({ text: copy[key] }) });

/**
 * The `Record` type demands an entry for each status except the empty one, so adding a status to
 * `GigStatus` fails to compile until its content is decided here.
 */
const GIG_CONTENT_MAP: Record<Exclude<GigStatus, ''>, Entry> = {
  To_Do_Details: { isApplyStep: true, component: Brief },
  To_Do_Ques: {
    isApplyStep: true,
    component: ({ gigItem, questions }) => (
      <GigFollowUpQues {...questions} followUpQues={gigItem.questions} />
    ),
  },
  To_Do_TnC: { isApplyStep: true, component: ({ gigItem }) => <DosAndDonts data={gigItem.dosAndDonts} /> },
  Application_In_Review: note('creators_gig_application_review_text'),
  Application_Rejected: note('creators_gig_application_rejected_text'),
  Place_order: note('creators_gig_application_approved_text'),
  Order_placed: {
    statusUpdate: (copy) => ({
      text: copy.creators_gig_order_placed_text,
      linkText: copy.creators_gig_order_placed_link_text,
      onLinkPress: trackOrder,
    }),
  },
  Upload_content: {
    // The caption box is withheld from an 'internal_store_gig'. The explicit `caption` has to
    // follow the spread, or the one in `upload` would win.
    component: ({ gigItem, upload }) => (
      <GigUploadContent
        {...upload}
        caption={gigItem.gigType === 'internal_store_gig' ? undefined : upload.caption}
      />
    ),
  },
  Multiple_content_upload: {
    // Without an applied gig the list of past uploads is empty, and the upload block is still
    // shown.
    component: ({ appliedGigItem, upload }) => (
      <GigContentList {...upload} contentLinks={appliedGigItem?.contentLinks ?? []} />
    ),
  },
  Content_Reupload: {
    blockNote: 'creators_gig_upload_content_reupload_text',
    component: ({ upload }) => <GigUploadContent {...upload} />,
  },
  Content_In_Review: note('creators_gig_upload_content_in_review_text'),
  Publish_Content: {
    blockNote: 'creators_gig_upload_content_approved_text',
    component: ({ publishing }) => <GigPublishContent {...publishing} />,
  },
  Content_Rejected: note('creators_gig_content_rejected_text'),
  Content_Published: note('creators_gig_content_published_text'),
  Completed: {
    // The payout text is used only when there is a payout link; otherwise the note just says that
    // the gig is completed.
    statusUpdate: (copy, payoutLink) => ({
      text: payoutLink ? copy.creators_gig_payout_completed_text : copy.creators_gig_completed_text,
    }),
  },
  Share_and_Earn: { isShareAndEarn: true },
  Share_and_Earn_In_Progress: { isShareAndEarn: true },
  Share_and_Earn_In_Review: { isShareAndEarn: true },
};

/**
 * Shared with the footer, so the terms checkbox there and the contract here appear for the same
 * two statuses.
 */
export const asksForTerms = (status: GigStatus) => status === 'To_Do_TnC' || status === 'Share_and_Earn';

/** Everything under the gig's header. Nothing for a status that this version does not know. */
export function GigStatusContent(page: GigPage) {
  const { gigItem, appliedGigItem, gigStatus, copy, setVideoData } = page;
  if (!gigStatus) return null;
  const entry = GIG_CONTENT_MAP[gigStatus];
  const { statusUpdate, blockNote, component: Block, isApplyStep } = entry;
  // 'Completed' is reached by both kinds of gig, so for that status the gig itself has to tell
  // which layout applies.
  const isSharing = entry.isShareAndEarn || (gigStatus === 'Completed' && isShareAndEarn(gigItem));
  const { howItWorks, howItWorksDescription } = gigItem.dosAndDonts;
  // Built once and placed in one of two spots below. It draws nothing when the gig has no "how it
  // works" videos.
  const guide = (
    <GigHowItWorks urls={howItWorks} description={howItWorksDescription} setShowVideo={setVideoData} />
  );
  // For 'Content_Reupload' this gives the guide, the block note, the upload block and then the
  // common content. For 'To_Do_TnC' it gives the guide, the dos and don'ts and the contract.
  return (
    <>
      {statusUpdate && <GigStatusUpdate {...statusUpdate(copy, appliedGigItem?.payoutLink)} />}
      {isSharing ? <CreatorsShareAndEarnDetails page={page} howItWorks={guide} /> : guide}
      {blockNote && <GigStatusUpdate text={copy[blockNote]} />}
      {Block && <Block {...page} />}
      {!isApplyStep && <CommonGigContent {...page} />}
      {asksForTerms(gigStatus) && <CreatorGigContract gigId={gigItem.id} />}
    </>
  );
}
