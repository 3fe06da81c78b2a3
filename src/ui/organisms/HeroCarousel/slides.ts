import type { PromoTile } from '#/features/home/types';

/** A promo tile, product image or video, or review photo, as an object or a plain URL. */
export type HeroSlide = SlideRecord | string;

export type SlideRecord = Partial<Omit<PromoTile, 'media_type'>> & { media_type?: string };

export const recordOf = (slide: HeroSlide): SlideRecord =>
  typeof slide === 'string' ? { image: slide } : slide;

export const urlOf = ({ media_url, image }: SlideRecord) => media_url || image;
export const isVideo = ({ media_type }: SlideRecord) => media_type === 'video';

/** Includes the index or position, because an image can repeat as the background of a text. */
export const keyOf = (slide: HeroSlide, index: number) => {
  const record = recordOf(slide);
  return record.id === undefined ? `${index} ${urlOf(record)}` : `${record.id} ${record.position}`;
};
