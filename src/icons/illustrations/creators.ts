/*
 * Maps the creator scene names to their illustrations, each built by a function in its own file.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Icons } from '../drawing';
import { creatorRejection } from './creatorRejection';
import { gigStatus } from './gigStatus';
import { kycStatus } from './kycStatus';
import { kycUnderReview } from './kycUnderReview';
import { noActiveGigs } from './noActiveGigs';
import { noNotifications } from './noNotifications';

/**
 * The builders run once, when this module loads; families.ts puts that off until an icon of this
 * family is looked up.
 */
export const creators: Icons<NamesOf<'creatorScenes'>> = {
  GigStatusSvg: gigStatus(),
  CreatorRejectionSvg: creatorRejection(),
  KYCStatusSvg: kycStatus(),
  KycUnderReviewSvg: kycUnderReview(),
  NoActiveGigsSvg: noActiveGigs(),
  NoNotificationsSvg: noNotifications(),
};
