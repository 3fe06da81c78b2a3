/*
 * Presents SocialBanner with texts passed as data, and once with a productId in place of data. The
 * banner helper captures the props of an example, while Hint is a component that takes its text
 * colour from the palette.
 */
import { usePalette } from '#/core/store';
import { SocialBanner, type SocialBannerProps } from '#/ui/molecules/SocialBanner/SocialBanner';
import { products } from '../goods';
import type { Example } from '../types';

/**
 * Three of the texts contain bold markup and one is plain, so both kinds appear in each example
 * that uses them.
 */
const promo = [
  '<b>Free delivery</b> everywhere, even up the hill',
  '15 days to change your mind',
  '<b>60 minutes</b> from store to door in 8 cities',
  'Up to <b>6XL</b> and waist 50 in Quelto Plus',
];

const banner = (props: SocialBannerProps) => () => <SocialBanner {...props} />;

function Hint() {
  // A hook must run during a render, so this colour cannot go through banner, whose props are
  // built at module load.
  const { primaryText } = usePalette();
  return (
    <SocialBanner
      data={['Search "linen shirts"', 'Search "cargo pants"']}
      flipDuration={500}
      containerStyle={{ backgroundColor: 'transparent', alignItems: 'flex-start' }}
      textStyle={{ color: primaryText, textTransform: 'none' }}
    />
  );
}

export const title = 'SocialBanner';
export const examples: Example[] = [
  { name: 'One text after the other', Show: banner({ data: promo }) },
  { name: 'Marquee', Show: banner({ data: promo, type: 'crawl' }) },
  {
    name: 'Social stats from the API',
    Show: banner({ productId: products[0].shopify_product_id }),
  },
  {
    name: 'A long text, centred',
    Show: banner({
      data: ['Earn <b>120 coins</b> with this order, and use them from the day it can no longer be returned'],
      centerAlign: true,
      needHeight: false,
    }),
  },
  { name: 'The hint of a search field', Show: Hint },
];
