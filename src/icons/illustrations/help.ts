/*
 * Maps the help scene names to their illustrations, which are built once when the module loads.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Icons } from '../drawing';
import { helpCenter } from './helpCenter';
import { noProductReview } from './noProductReview';
import { refundsError } from './refundsError';

export const help: Icons<NamesOf<'helpScenes'>> = {
  HelpCenterSvg: helpCenter(),
  RefundsErrorSvg: refundsError(),
  NoProductReviewSvg: noProductReview(),
};
