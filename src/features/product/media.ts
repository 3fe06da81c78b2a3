import { formatColor } from '#/core/utils/text';
import type { ProductDetailRecord } from './types';

type SpotlightRow = { key: string; value: string };

/** A page of the carousel at the head of the product page. */
type ProductMedia = {
  id: string;
  /** Index among the images or among the videos; -1 for the spotlight's background. */
  position: number;
  media_type: 'image' | 'video';
  media_url: string;
  thumbnail_url?: string;
};

const spotlightRows = 5;
const fewestRows = 4;
const mostPages = 8;

/** Short product highlights; empty when there are too few. */
function getProductSpotlightData(record: ProductDetailRecord): SpotlightRow[] {
  const rows = Object.entries({
    Fit: record.fit,
    Style: record.style,
    Collar: record.collar,
    Pattern: record.pattern,
    'Sleeve Length': record.sleeves,
    Color: formatColor(record.color),
    Size: record.model_info,
  })
    .map(([key, value]) => ({ key, value: String(value ?? '') }))
    .filter(({ value }) => value)
    .slice(0, spotlightRows);
  return rows.length >= fewestRows ? rows : [];
}

/** Carousel pages: videos start at the third position, and the spotlight follows them, over the first image. */
export function getCarouselData(record: ProductDetailRecord) {
  const { images = [], videos = [] } = record;
  const pages = images.map(
    (url, index): ProductMedia => ({ id: url, position: index + 1, media_type: 'image', media_url: url }),
  );
  videos.forEach((url, index) => {
    pages.splice(2 + index, 0, {
      id: url,
      position: index + 1,
      media_type: 'video',
      media_url: url,
      thumbnail_url: images[index + 1],
    });
  });

  const productSpotlightData = getProductSpotlightData(record);
  const productSpotlightNewIndex = 2 + videos.length;
  if (productSpotlightData.length && pages.length) {
    pages.splice(productSpotlightNewIndex, 0, { ...pages[0], position: -1 });
  }
  return { productSpotlightData, productSpotlightNewIndex, pdpCarouselData: pages.slice(0, mostPages) };
}
