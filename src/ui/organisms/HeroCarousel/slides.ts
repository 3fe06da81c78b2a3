import type { PromoTile } from '#/features/home/types';

/** A merchandising tile, a product's picture or film, or a shopper's photo: a record of it or its bare address. */
export type HeroSlide = SlideRecord | string;

export type SlideRecord = Partial<Omit<PromoTile, 'media_type'>> & { media_type?: string };

export const recordOf = (slide: HeroSlide): SlideRecord =>
  typeof slide === 'string' ? { image: slide } : slide;

export const urlOf = ({ media_url, image }: SlideRecord) => media_url || image;
export const isFilm = ({ media_type }: SlideRecord) => media_type === 'video';

/** A picture may come twice, the second time as the ground of a text. */
export const keyOf = (slide: HeroSlide, index: number) => {
  const record = recordOf(slide);
  return record.id === undefined ? `${index} ${urlOf(record)}` : `${record.id} ${record.position}`;
};
