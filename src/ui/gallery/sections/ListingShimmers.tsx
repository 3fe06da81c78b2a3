/*
 * Shows the NewAndPopularShimmer placeholder as a single example that needs no props or data.
 */
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import type { Example } from '../types';

export const title = 'Placeholders of listings';
export const examples: Example[] = [{ name: 'NewAndPopularShimmer', Show: () => <NewAndPopularShimmer /> }];
