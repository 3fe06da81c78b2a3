/*
 * Builds a wallet with two banknotes and a card sticking out and three coins above it. Note and
 * coin are defined once around their own origins and repeated with different transforms. The scene
 * is layered from the room to the coins: notes and card come before the wallet, so its front hides
 * their lower parts, and the strap comes after it.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, floor, orange } from './kit';
import { plant, rupee } from './props';

/** A wallet with a banknote and coins. */
export function refundsError(): Drawing {
  // Has its origin at the top left corner, so a rotation swings it about that corner. The sign and
  // its circle are centred on 37 22, half of 74 by 44.
  const note: Shape[] = [
    { rect: [0, 0, 74, 44, 4], fill: '#FFFFFF' },
    { rect: [4, 4, 66, 36, 2], stroke: orange, strokeWidth: 2 },
    { circle: [37, 22, 10], stroke: orange, strokeWidth: 2 },
    {
      d: rupee,
      transform: 'translate(37 22) scale(0.62)',
      stroke: orange,
      strokeWidth: 3,
      cap: 'round',
      join: 'round',
    },
    { d: 'M11 22L18 22M56 22L63 22', stroke: orange, strokeWidth: 2, cap: 'round' },
  ];
  // The scale applies first, then the lean, then the move, so x and y stay the coin's centre at
  // any size. The darker disc, offset by 1.6 and 1.4, shows as the coin's thickness. A size of
  // 0.85 turns the radius of 13 into 11.05.
  const coin = (x: number, y: number, size: number, lean: number): Shape => ({
    transform: `translate(${x} ${y}) rotate(${lean}) scale(${size})`,
    group: [
      { circle: [1.6, 1.4, 13], fill: '#B5523A' },
      { circle: [0, 0, 13], fill: orange },
      { circle: [0, 0, 9.6], stroke: '#FFFFFF', strokeWidth: 1.2, opacity: 0.5 },
      {
        d: rupee,
        transform: 'scale(0.58)',
        stroke: '#FFFFFF',
        strokeWidth: 3.4,
        cap: 'round',
        join: 'round',
      },
    ],
  });
  // Shared by the wallet and the card's stripe. In the cutOut calls its value has no effect, as
  // any fill given there is replaced with white.
  const black = '#262B2A';
  const strap =
    'M200 153.6L168 153.6C159 153.6 153.6 160 153.6 168C153.6 176 159 182.4 168 182.4L200 182.4C201.4 182.4 202 181.8 202 180.4L202 155.6C202 154.2 201.4 153.6 200 153.6Z';
  // Keeps white paper visible on a light background. For the notes it is a separate rectangle
  // beneath the white one, which covers the inner half of the line and leaves 0.6 units; the card
  // carries it on its own rectangle and shows the full 1.2.
  const edge = { stroke: '#CFD8DC', strokeWidth: 1.2 } as const;
  // The strap has its own cutOut after the wallet, because a rim painted earlier would be hidden
  // by the wallet's front. It ends at 202, 8 units beyond the wallet's right side at 194.
  return {
    fixedSize: [250, 250],
    shapes: [
      backdrop('M26 46C26 38 32 32 40 32L210 32C218 32 224 38 224 46L224 216L26 216Z', 0.1),
      backdrop('M42 48L74 48L74 88L42 88ZM82 56L104 56L104 82L82 82Z', 0.2),
      backdrop(
        'M162 78L212 78L212 81L162 81ZM168 56L174 56L174 78L168 78ZM176 60L181 60L181 78L176 78ZM183 54L190 54L190 78L183 78ZM196 66L206 66L203.6 78L198.4 78Z',
        0.4,
      ),
      backdrop('M30 178L62 178L62 216L30 216ZM190 170L218 170L218 216L190 216Z', 0.25),
      plant('translate(205 170) scale(0.66)'),
      floor(12, 238, 216),
      backdrop(
        'M48 217C48 213 82 211 126 211C170 211 206 213 206 217C206 222 170 225 126 225C82 225 48 222 48 217Z',
        0.45,
      ),
      { transform: 'translate(68 94) rotate(-15)', group: [{ ...edge, rect: [0, 0, 74, 44, 4] }, ...note] },
      { transform: 'translate(94 76) rotate(4)', group: [{ ...edge, rect: [0, 0, 74, 44, 4] }, ...note] },
      {
        transform: 'translate(150 97) rotate(20)',
        group: [
          { rect: [0, 0, 44, 40, 4], fill: '#FFFFFF', ...edge },
          { rect: [0, 6, 44, 7], fill: black },
        ],
      },
      cutOut([{ rect: [58, 124, 136, 88, 12], fill: black }]),
      { rect: [58, 124, 136, 88, 12], fill: black },
      {
        d: 'M58 142L58 136C58 129 63 124 70 124L182 124C189 124 194 129 194 136L194 142Z',
        fill: '#FFFFFF',
        opacity: 0.1,
      },
      {
        d: 'M65 148L65 199C65 202.6 67.4 205 71 205L181 205C184.6 205 187 202.6 187 199L187 190',
        stroke: '#FFFFFF',
        strokeWidth: 1.4,
        dash: [5, 4],
        opacity: 0.5,
      },
      cutOut([{ d: strap, fill: black }]),
      { d: strap, fill: '#3B4442' },
      { circle: [170, 168, 6.4], fill: orange },
      { circle: [168.6, 166.6, 2], fill: '#FFFFFF', opacity: 0.5 },
      coin(64, 72, 1, -14),
      coin(124, 46, 1.1, 10),
      coin(190, 60, 0.85, 20),
    ],
  };
}
