/*
 * Holds the default wording of the creator screens as one flat object, grouped by screen and by
 * stage of a gig. Components such as `HowItWorks` and `SuccessToast` read single keys from the
 * copy that `useCreatorsCopy` returns. Words in braces, such as {spotsLeft} or {maxOrderQuantity},
 * are plain text here and have to be replaced by whoever shows the string, so renaming one means
 * changing that code as well. The support address is the one text taken from the settings.
 */
import { creatorsSupportEmail } from '#/net/settings';

/**
 * Builds the longer text of an empty list, so the four lists differ only in the words put in.
 * `kind` follows "any" in the middle of a sentence and so must be a lower-case plural: 'gigs to
 * do' gives "You currently don't have any gigs to do." It runs when the module loads, so the
 * results are ordinary strings like the other entries.
 */
const noGigs = (kind: string) =>
  `You currently don't have any ${kind}. Please apply for new ones to track them here, or wait for new gigs to be assigned to you.`;

/** The built-in texts of the gig screens. Screens read them through `useCreatorsCopy`, which adds the server's. */
export const creatorsProgramMetaData = {
  // Home and gig lists
  creators_gig_home_title: 'Home',
  creators_gig_home_gig_list_title: 'Active Gigs',
  creators_gig_home_gig_list_view_all_text: 'View All',
  creators_gig_home_gig_carousel_title: 'Featured Gigs',
  creators_gig_home_gig_carousel_no_gigs_text: 'No New Gigs',
  creators_gig_home_gig_carousel_no_gigs_text_new:
    "You're in!\n No gigs yet, but stay tuned for upcoming ones.",
  creators_gig_home_terms_and_conditions_title: 'Terms and Conditions',
  creators_gig_home_terms_and_conditions_description:
    'Read about eligibility, compensation and payments etc.',
  creators_gig_home_faqs_title: 'FAQ’S',
  creators_gig_home_faqs_description: 'Get answers ',
  creators_gig_home_help_and_support_title: 'Help and Support',
  creators_gig_home_help_and_support_description: 'Reach out to us',

  // Empty lists, by chip
  creators_gig_home_gig_list_no_gigs_text: 'No Active Gigs',
  creators_gig_home_gig_list_no_gigs_text_description: noGigs('active gigs'),
  creators_gig_home_gig_list_to_do_text: 'No Gigs To Do',
  creators_gig_home_gig_list_to_do_description: noGigs('gigs to do'),
  creators_gig_home_gig_list_in_review_text: 'No In Review Gigs',
  creators_gig_home_gig_list_in_review_description: noGigs('gigs in review'),
  creators_gig_home_gig_list_completed_text: 'No Completed Gigs',
  creators_gig_home_gig_list_completed_description: noGigs('gigs completed'),

  // Gig card and gig page
  creators_gig_page_title: 'My Gigs',
  creators_gig_social_stats_text: '{workingOnIt} creators active • {spotsLeft} spots left',
  creators_gig_exclusive_title: 'Exclusive',
  creators_gig_coming_soon_title: 'Coming Soon',
  creators_gig_description_widget_title: 'Description',
  creators_gig_deliverables_widget_title: 'Deliverables',
  creators_gig_reference_video_title: 'Reference Videos',
  creators_gig_reference_video_description:
    'These reference videos showcase content that has performed well in the past. Use them as inspiration to create your own styling video, but feel free to add your personal touch.',
  creators_gig_how_it_works_title: 'How It Works',
  creators_gig_dos_and_donts_title: 'Things to keep in mind',
  creators_gig_follow_up_ques_title: 'Answer the below questions to move forward',
  creators_gig_follow_up_ques_description:
    'We will use this to determine if you are eligible to apply for this gig',
  creators_gig_follow_up_ques_error_message: 'Please answer the above questions',
  creators_gig_tnc_title: 'Terms and Conditions',
  creators_gig_tnc_confirmation_text:
    'I have read and agree to the Terms and Conditions of the Quelto Creator Program.',
  creators_gig_tnc_error_message: 'Agree to the T&C by ticking the box',
  creators_gig_application_acceptance_title: 'Congratulations!',
  creators_gig_application_acceptance_description:
    'Your application has been accepted by Quelto Creator Team.',
  creators_gig_upload_content_uploading_text: 'Your Media is being uploaded...\n Please do not close the app',

  // Trackers and main button
  creators_gig_details_text_progressbar: 'Details',
  creators_gig_questions_text_progressbar: 'Questions',
  creators_gig_review_text_progressbar: 'Review',
  creators_gig_upload_content_text_progressbar: 'Upload Content',
  creators_gig_in_review_text_progressbar: 'In Review',
  creators_gig_completed_text_progressbar: 'Completed',
  creators_gig_apply_step_1_button_text: 'Apply',
  creators_gig_apply_step_2_button_text: 'Continue',
  creators_gig_apply_step_3_button_text: 'Submit',
  creators_gig_place_order_button_text: 'Place Order',
  creators_gig_upload_content_button_text: 'Submit',
  creators_gig_reupload_content_button_text: 'Submit',
  creators_gig_publish_content_button_text: 'Submit',

  // Status notes
  creators_gig_application_review_text:
    'Your gig application is under review! While you wait for approval, explore the do’s and don’ts, and get inspired by the reference videos!',
  creators_gig_application_approved_text:
    'Yaayy! Your gig application has been approved by Quelto Creator Team. Place your order now to get started. ',
  creators_gig_application_rejected_text:
    'We regret to inform you that your gig application has been rejected. Please review the feedback and try again.',
  creators_gig_order_placed_text:
    'Your order has been placed successfully. While you wait for the order to be delivered, explore the do’s and don’ts, and get inspired by the reference videos!',
  creators_gig_order_placed_link_text: 'Track Order',
  creators_gig_upload_content_in_review_text:
    'You have successfully uploaded your content! While you wait for approval, explore the do’s and don’ts, and get inspired by the reference videos!',
  creators_gig_upload_content_reupload_text:
    'Please upload the content again after doing the suggested changes. Check the comments below for more details.',
  creators_gig_upload_content_approved_text:
    'Your content has been approved by Quelto Creator Team! Please publish you content on your social media like Instagram, YouTube, etc. and share the link.',
  creators_gig_content_rejected_text:
    'We regret to inform you that your content has been rejected. Please review the feedback and try again.',
  creators_gig_content_published_text:
    "Congratulations! You've published your content! We'll review it and get back to you with the next steps.",
  creators_gig_completed_text:
    'Congratulations! You have successfully completed the gig. Your payment will be processed in the next 7-14 business days.',
  creators_gig_payout_completed_text:
    'Congrats! Your payout link for this gig has been generated and sent to your email and SMS. You can redeem it anytime to your account.',

  // Comments
  creators_gig_comments_text: 'Comments',
  creators_gig_add_new_comment_placeholder: 'Add a comment...',
  creators_gig_no_comments_yet_text: 'No comments yet',
  creators_gig_post_button_text: 'Post',
  creators_gig_load_more_button_text: 'Load more',
  creators_gig_total_comments_text: '{currentComments} of {totalComments} comments',

  // Upload and publish
  creators_gig_upload_content_title: 'Share Your Content',
  creators_gig_upload_content_photo_title: 'Tap to add photo',
  creators_gig_upload_content_photo_description: 'Add thumbnail image',
  creators_gig_upload_content_video_title: 'Tap to add video',
  creators_gig_upload_content_video_description: 'Add your best edit',
  creators_gig_upload_content_comment: 'Add a caption or context for your content',
  creators_gig_upload_content_choose_upload_method: 'Choose Upload Method',
  creators_gig_upload_content_how_would_you_like_to_upload_content:
    'How would you like to upload your content?',
  creators_gig_upload_content_from_gallery: 'From Gallery',
  creators_gig_upload_content_from_files: 'From Files',
  creators_gig_upload_content_cancel: 'Cancel',
  creators_gig_upload_content_maximum_file_size: 'Maximum file size : 500MB',
  creators_gig_upload_content_resolution: 'Resolution : 1080 x 1920 pixels',
  creators_gig_upload_content_aspect_ratio: 'Aspect Ratio : 9:16 (insta reel), 16:9 (youtube video)',
  creators_gig_publish_content_text: 'Upload social media proof',
  creators_gig_publish_content_description: 'Share link of uploaded content on your instagram profile.',
  creators_gig_publish_content_instagram_placeholder: 'Instagram Link',
  creators_gig_publish_content_youtube_placeholder: 'Youtube content link',
  creators_gig_publish_content_youtube_link_text: 'Youtube link',
  creators_gig_upload_content_instagram_link_required: 'Instagram link is required',
  creators_gig_upload_content_instagram_story_link_required: 'Provide your Instagram story link',
  creators_gig_upload_content_instagram_link_invalid: 'Please enter a valid Instagram URL',
  creators_gig_upload_content_youtube_link_required: 'Youtube link is required',
  creators_gig_upload_content_youtube_link_invalid: 'Please enter a valid YouTube URL',

  // Product order
  creators_gig_plp_title: 'Select Products',
  creators_gig_plp_max_order_quantity_text: 'You are eligible to select 1 style',
  creators_gig_plp_max_order_quantity_text_2: 'You are eligible to select {maxOrderQuantity} styles',
  creators_gig_plp_max_order_quantity_error_message: 'You can only order up to {maxOrderQuantity} products',
  creators_gig_plp_place_order_button_text: 'Place Order',
  creators_gig_plp_payment_pending_text: 'We are Placing the Order for you',
  creators_gig_order_confirmed_text: 'ORDER CONFIRMED',
  creators_gig_order_id_text: 'ORDER ID : {order_number}',
  creators_gig_order_description_text:
    'Track your order from the gig page. While waiting, review the gig and plan ahead. Once it arrives, meet the deadline and upload your content on time!',
  creators_gig_track_gig_progress_button_text: 'Track Gig Progress',

  // Support
  creators_support_page_title: 'Creator Support',
  creators_support_browse_all_topics_title: 'Browse all topics',
  creators_support_agreement_title: 'Agreement',
  creators_support_agreement_description: 'Read through the agreement',
  creators_support_terms_and_conditions_title: 'Terms and Conditions',
  creators_support_terms_and_conditions_description:
    'Read about eligibility, compensation and payments, termination and brand guidelines',
  creators_support_need_more_help_title: 'Need More Help?',
  creators_support_email_title: 'Write a mail',
  creators_support_email_description: creatorsSupportEmail,
  creators_support_whatsapp_title: 'Join Whatsapp community',
  creators_support_whatsapp_description: 'Get latest updates and insider info',

  // Share and earn
  creators_gig_share_and_earn_download_title: 'Download Content',
  creators_gig_share_and_earn_download_content:
    'Post the content below on your Instagram story along with the link, keep it live for 24 hours, and earn based on the number of clicks your unique link gets.',
  creators_gig_share_and_earn_download_text: 'Download',
  creators_gig_share_and_earn_download_title_reels: 'Share the Reel',
  creators_gig_share_and_earn_download_content_reels:
    'Post the reels content below on your Instagram story along with the link, keep it live for 24 hours, and earn based on the number of clicks your unique link gets.',
  creators_gig_share_and_earn_download_text_reels: 'Link to Instagram Reel',
  creators_gig_share_and_earn_video_downloading: 'Video downloading...',
  creators_gig_share_and_earn_video_downloaded: 'Video downloaded successfully',
  creators_gig_share_and_earn_video_download_error: 'Unable to download video',
  creators_gig_share_and_earn_video_downloader_error: 'Unable to download video, please try again',
  creators_gig_share_and_earn_share_unique_url_title: 'Share as instagram story with your unique link',
  creators_gig_share_and_earn_main_content:
    'Generate a unique link, share it along with the above content on your insta story, earn based on the number of clicks your unique link gets.',
  creators_gig_share_and_earn_generate_url: 'Generate URL',
  creators_gig_share_and_earn_copy_link: 'Copy',
  creators_gig_share_and_earn_link_added_clipboard: 'Link copied successfully',
  creators_gig_share_and_earn_create_url_button_text: 'Create Your Link',
  creators_gig_share_and_earn_copy_url_button_text: 'Copy Your Link',
  creators_gig_share_and_earn_social_media_proof_title: 'Upload social media proof',
  creators_gig_share_and_earn_social_media_proof_sub_title: 'Paste link of story uploaded on your instagram',
  creators_gig_share_and_earn_social_media_proof_placeholder: 'Link',
  creators_gig_share_and_earn_generate_edit_url: 'Edit',
  creators_gig_share_and_earn_link_submitted: 'Submitted! Start tracking your performance',
  creators_gig_share_and_earn_analytics: 'Link Performance',
  creators_gig_share_and_earn_analytics_sub_text:
    "Track the performance of your story and monitor your earnings based on the number of clicks you've received so far",
  creators_gig_share_and_earn_analytics_refresh: 'Refresh',
  creators_gig_share_and_earn_reshare_cta_description:
    'Your Unique link is still active, either post it again on instagram story or cash out your total earnings now?',
  creators_gig_share_and_earn_cash_out_cta_description:
    'You have hit your maximum earnings limit. Cash out your total earnings now.',
  creators_gig_share_and_earn_reshare_button_text: 'Reshare',
  creators_gig_share_and_earn_cash_out_button_text: 'Cash out',
};

/**
 * Derived from the object, so adding a text above is enough to make its key known to the compiler,
 * and removing or renaming one breaks each typed use of it at compile time. The object is not
 * declared `as const`, so the values have type `string` and not their exact wording; a different
 * text for the same key still fits this type. The type does not record which placeholders a text
 * contains, so a missing {totalComments}, for instance, would not be noticed by the compiler.
 */
export type CreatorsCopy = typeof creatorsProgramMetaData;
