/*
 * Fixed data for the gift card screens: fallback designs, amount chips, progress steps, menu links
 * and the blank form. Other modules read these as they are, so several entries have to agree with
 * code elsewhere, as noted beside them.
 */
import { eventName } from '#/core/analytics';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { giftCardImagesUrl } from '#/net/settings';
import type { GiftCardDesign, GiftCardFormData } from './types';

/**
 * The file name is appended without a slash, so the setting must supply its own separator.
 */
export const giftCardImage = `${giftCardImagesUrl}banner.webp`;

/**
 * The id gives both the name and the picture: 2 becomes "Gift Card 2" and `2.jpg`. Changing an id
 * therefore needs a matching image.
 */
const builtInStyle = (id: number, title: string, productId: number, variantId: number): GiftCardDesign => ({
  id,
  name: `Gift Card ${id}`,
  title,
  url: `${giftCardImagesUrl}${id}.jpg`,
  shopifyProductId: productId,
  shopifyVariantId: variantId,
});

/** Offered when the style list cannot be fetched. The first is also the image of a card that has none. */
export const giftCardStyles = [
  builtInStyle(1, 'Congratulations E-Gift Card', 8580729733301, 45227034575101),
  builtInStyle(2, 'Festive E-Gift Card', 8580729733302, 45227034575102),
  builtInStyle(3, 'Happy Birthday E-Gift Card', 8580729733303, 45227034575103),
  builtInStyle(4, 'Travel E-Gift Card', 8580729733304, 45227034575104),
  builtInStyle(5, 'Happy Anniversary E-Gift Card', 8580729733305, 45227034575105),
];

/** The value of the chip that switches the form to a typed amount. */
export const customChip = 'custom';

/**
 * Values are strings because the form holds its amount as text. The labels are written out by hand
 * and must be kept in step with them. The last value is no amount: `Number('custom')` is NaN, so
 * it must not end up in the form's `amount`.
 */
export const giftCardAmounts = [
  { id: 2, value: '2000', label: '₹ 2,000' },
  { id: 3, value: '3000', label: '₹ 3,000' },
  { id: 4, value: '4000', label: '₹ 4,000' },
  { id: 5, value: '5000', label: '₹ 5,000' },
  { id: 6, value: '10000', label: '₹ 10,000' },
  { id: 7, value: customChip, label: 'CUSTOM' },
];

/**
 * `value` has to count up from 1 in list order: the progress bar compares it with the current
 * step, but looks up the label by position.
 */
export const giftCardProgressBarData = [
  { text: 'Select a Gift Card', value: 1 },
  { text: "Add Recipients' Details", value: 2 },
  { text: 'Pay and Send', value: 3 },
];

/**
 * Login is required for the two pages whose requests carry the user's token; the terms and the
 * FAQs are fetched without one.
 */
export const giftCardLinks = [
  {
    id: 1,
    label: 'Past Purchases',
    link: routes.GiftCardPastPurchasesPage,
    eventName: eventName.gc_landing_page_tap_past_purchases,
    loginRequired: true,
  },
  {
    id: 2,
    label: 'Redeem a Gift Card',
    link: routes.GiftCardRedeem,
    eventName: eventName.gc_landing_page_tap_redeem,
    loginRequired: true,
  },
  {
    id: 3,
    label: 'About Gift Cards',
    link: routes.GiftCardTnCPage,
    eventName: eventName.gc_landing_page_tap_about,
    loginRequired: false,
  },
  {
    id: 4,
    label: "FAQ's",
    link: routes.GiftCardFaqsPage,
    eventName: eventName.gc_landing_page_tap_faqs,
    loginRequired: false,
  },
];

/**
 * The amount starts as an empty string and not as 0, so its field opens blank. The object is
 * shared, so edits belong in a copy.
 */
export const initialFormData: GiftCardFormData = {
  recipientName: '',
  phoneNumber: '',
  email: '',
  message: '',
  amount: '',
};
