import { validateURL } from '#/core/utils';
import { hour } from '#/core/utils/timeUnits';
import type { CreatorsCopy } from './creatorsProgramMetaData';

const isOn = (link: string, ...domains: string[]) => domains.some((domain) => validateURL(link, domain));

/** The error for a link to published content; empty when it passes. */
export function validateLink(
  platform: string,
  link: string,
  copy: CreatorsCopy,
  isStory = false,
  isRequired = true,
): string {
  if (!link && !isRequired) return '';
  if (platform === 'instagram') {
    if (link)
      return isOn(link, 'instagram.com') ? '' : copy.creators_gig_upload_content_instagram_link_invalid;
    return isStory
      ? copy.creators_gig_upload_content_instagram_story_link_required
      : copy.creators_gig_upload_content_instagram_link_required;
  }
  if (platform !== 'youtube') return '';
  if (!link) return copy.creators_gig_upload_content_youtube_link_required;
  return isOn(link, 'youtube.com', 'youtu.be') ? '' : copy.creators_gig_upload_content_youtube_link_invalid;
}

/** Advice under the upload box; files are not checked against it. */
export const GigUploadContentPoints = (copy: CreatorsCopy) => [
  { id: 1, point: copy.creators_gig_upload_content_maximum_file_size },
  { id: 2, point: copy.creators_gig_upload_content_resolution },
  { id: 3, point: copy.creators_gig_upload_content_aspect_ratio },
];

/** NaN for a missing or unreadable time, so that every comparison with it is false. */
export const checkHoursPassed = (time?: string | null) =>
  (Date.now() - new Date(time ?? Number.NaN).getTime()) / hour;

export const checkIsExpired = (time?: string | null) => checkHoursPassed(time) > 0;
