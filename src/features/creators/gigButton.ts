// The gig page's main button: when it shows, its title and its action.

import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { navigationRoutes } from '#/core/vocabulary';
import type { CreatorsCopy } from './creatorsProgramMetaData';
import { type GigStatus, isContentGig } from './gigStatus';
import type { Gig, GigAnswer, GigApplication, GigPLPRoute } from './types';

/** The button also shows in "Share_and_Earn_In_Progress" once the link has been copied. */
export const statusForButton: GigStatus[] = [
  'To_Do_Details',
  'To_Do_Ques',
  'To_Do_TnC',
  'Place_order',
  'Upload_content',
  'Multiple_content_upload',
  'Content_Reupload',
  'Publish_Content',
];

/**
 * Partial, because a status without an entry has no button title. Share_and_Earn_In_Progress needs
 * an entry although statusForButton omits it, since the button can show there too.
 */
const titleKeys: Partial<Record<GigStatus, keyof CreatorsCopy>> = {
  To_Do_Details: 'creators_gig_apply_step_1_button_text',
  To_Do_Ques: 'creators_gig_apply_step_2_button_text',
  To_Do_TnC: 'creators_gig_apply_step_3_button_text',
  Place_order: 'creators_gig_place_order_button_text',
  Upload_content: 'creators_gig_upload_content_button_text',
  Multiple_content_upload: 'creators_gig_upload_content_button_text',
  Content_Reupload: 'creators_gig_reupload_content_button_text',
  Publish_Content: 'creators_gig_publish_content_button_text',
  Share_and_Earn_In_Progress: 'creators_gig_publish_content_button_text',
};

/**
 * Returns undefined for a status that titleKeys lacks, so a caller has to cope with a missing
 * title.
 */
export function getButtonTitle(status: GigStatus, copy: CreatorsCopy) {
  const key = titleKeys[status];
  return key && copy[key];
}

function productsRoute({ tags }: Gig, application?: GigApplication): GigPLPRoute {
  // The application's own limit wins over the gig's. With ||, a limit of 0 falls through as well:
  // 3 against a tag of 5 gives 3, while 0 or no application gives 5.
  const maxOrderQuantity = application?.metainfo.productsToOrder || tags.productsUserCanOrder;
  // A collection takes precedence over single products, and IDs become strings for the route:
  // collectionId 42 gives value '42'. With neither set, the route carries an empty productIds
  // list.
  return tags.collectionId
    ? { type: 'collection_id', value: String(tags.collectionId), maxOrderQuantity }
    : { productIds: (tags.productIds ?? []).map(String), maxOrderQuantity };
}

export type GigButtonPress = {
  gigStatus: GigStatus;
  setGigStatus: (status: GigStatus) => void;
  selectedValues: GigAnswer[];
  isTnCConfirmed: boolean;
  gigItem: Gig;
  appliedGigItem?: GigApplication;
  creatorsProgramMetaData: CreatorsCopy;
  applyForGig: () => void;
  uploadContent: () => void;
  publishContent: () => void;
  scrollToTop: () => void;
  showErrorMessage: (message: string) => void;
};

/**
 * Acts on the status at the time of the press; a status without a case does nothing. The first two
 * steps only move the page on, and applyForGig is not called before the terms step.
 */
export function handleOnPress({ gigItem, creatorsProgramMetaData: copy, ...page }: GigButtonPress) {
  switch (page.gigStatus) {
    case 'To_Do_Details':
      // Only content gigs have the questions step; other types go straight to the terms.
      page.setGigStatus(isContentGig(gigItem.gigType) ? 'To_Do_Ques' : 'To_Do_TnC');
      page.scrollToTop();
      return addFirebaseEvent(eventName.gig_detail_initiate_gig_application);
    case 'To_Do_Ques':
      // Spaces alone count as no answer, so one answer of '  ' keeps the creator on this step. An
      // empty list passes.
      if (page.selectedValues.some(({ answer }) => !answer.trim()))
        return page.showErrorMessage(copy.creators_gig_follow_up_ques_error_message);
      page.setGigStatus('To_Do_TnC');
      return page.scrollToTop();
    case 'To_Do_TnC':
      // This check must come before applyForGig, or an application could go out without the terms
      // being accepted.
      if (!page.isTnCConfirmed) return page.showErrorMessage(copy.creators_gig_tnc_error_message);
      page.applyForGig();
      page.scrollToTop();
      return addFirebaseEvent(eventName.gig_detail_submit_gig_application);
    case 'Place_order':
      addFirebaseEvent(eventName.gig_initiate_order);
      return navigate(navigationRoutes.GigPLP, productsRoute(gigItem, page.appliedGigItem));
    case 'Upload_content':
    case 'Content_Reupload':
    case 'Multiple_content_upload':
      page.uploadContent();
      return addFirebaseEvent(eventName.gig_detail_submit_content);
    case 'Publish_Content':
    case 'Share_and_Earn_In_Progress':
      addFirebaseEvent(eventName.gig_submit);
      return page.publishContent();
  }
}
