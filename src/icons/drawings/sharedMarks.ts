import type { ColourName } from '#/core/theme';
import type { Paint, Shape } from '../drawing';

/** Shapes shared by several icon families. */

/** The `primaryColor` prop, with a fallback. */
export const tint = (fallback: ColourName | `#${string}`): Paint => ({
  from: 'primaryColor',
  else: fallback,
});

/** A gift box with a bow, 12 units square, from 1 to 13. */
export const giftBox =
  'M1.5 4.7h11v2.5h-11zM2.5 7.2h9v5.3h-9zM7 4.7v7.8M7 4.7C6.4 2.6 5.4 1.5 4.2 1.5a1.5 1.5 0 0 0-1.5 1.6c0 1 .8 1.6 1.8 1.6M7 4.7c.6-2.1 1.6-3.2 2.8-3.2a1.5 1.5 0 0 1 1.5 1.6c0 1-.8 1.6-1.8 1.6';

/** A delivery van facing right, 40 units wide and 24 high, from the origin. */
export const deliveryVan =
  'M11.6 19.5h-1.1a1.5 1.5 0 0 1-1.5-1.5V2.5a2 2 0 0 1 2-2h14.5a2 2 0 0 1 2 2v17h-8.7M27.5 6h5.5a2 2 0 0 1 1.7.9l4 6a2 2 0 0 1 .3 1.1v4a1.5 1.5 0 0 1-1.5 1.5h-1.3M29 19.5h-1.5M18.8 19.5a3.6 3.6 0 1 1-7.2 0 3.6 3.6 0 1 1 7.2 0M36.2 19.5a3.6 3.6 0 1 1-7.2 0 3.6 3.6 0 1 1 7.2 0M.5 6.5h5M3 12.5h2.5';

/** A QR code: three finder squares and a few modules, 16 units square, from the origin. */
export const scanCode: Shape[] = [
  {
    d: 'M.6 1.6a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1zM9.4 1.6a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1zM.6 10.4a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1z',
    fill: 'none',
    strokeWidth: 1.2,
  },
  {
    d: 'M2.7 2.7h1.8v1.8H2.7zM11.5 2.7h1.8v1.8h-1.8zM2.7 11.5h1.8v1.8H2.7zM8.8 8.8h2.2v2.2H8.8zM13.2 8.8H16v1.6h-2.8zM11 11h2.2v2.2H11zM8.8 13.2H11V16H8.8zM13.2 13.2H16V16h-2.8z',
    stroke: 'none',
  },
];

/** The mark of the club: an X of four slanted bars, 31 wide and 22 high, from the origin. */
export const clubX =
  'M0 0h8.2l6.7 10.2H6.7zM31 0h-8.2l-6.7 10.2h8.2zM0 22h8.2l6.7-10.2H6.7zM31 22h-8.2l-6.7-10.2h8.2z';

/** The shop's own mark, 13 units square, from the origin. */
export const shopMark =
  'M11.33 9.49A6.1 6.1 0 1 0 8.63 11.79L6.9 9.17a3.05 3.05 0 1 1 2.35-2.84zM6.13 7h2.9l3.69 5.6h-2.9z';
