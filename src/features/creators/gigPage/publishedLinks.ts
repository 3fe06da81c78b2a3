/*
 * Trims the links typed for a gig, validates them against its requirements and builds the content
 * list to send, leaving out blank links.
 */
import type { CreatorsCopy } from '../creatorsProgramMetaData';
import { validateLink } from '../gigRules';
import { isShareAndEarn } from '../gigStatus';
import type { Gig, GigContent } from '../types';

export type PublishContentLink = { instagram: string; youtube: string };

/** The typed links as they are sent, and the first error among them. */
export function publishedLinks(gig: Gig, typed: PublishContentLink, copy: CreatorsCopy) {
  const isStory = isShareAndEarn(gig);
  const instagram = typed.instagram.trim();
  const youtube = isStory ? '' : typed.youtube.trim();
  // An empty list counts like a missing one: `[]` also makes Instagram required.
  const required = gig.tags.requiredPublishContent?.length ? gig.tags.requiredPublishContent : ['instagram'];
  // `||` lets the Instagram error win; YouTube is validated only when Instagram has none.
  const error =
    validateLink('instagram', instagram, copy, isStory, required.includes('instagram')) ||
    validateLink('youtube', youtube, copy, false, !isStory && required.includes('youtube'));
  const content: GigContent[] = [
    { url: instagram, type: 'instagram_published_link' },
    { url: youtube, type: 'yt_published_link' },
  ];
  return { error, content: content.filter(({ url }) => url) };
}
