/*
 * Builds a standing woman and a seated man with a laptop in front of a large ringed star, with
 * review bubbles above them. Stars and thumbs come from shared path strings that are placed and
 * coloured here. The two figures are separate lists but go through one cutOut, placed after the
 * star so that the white rim sets them off against its black rings. Both figures follow the rim.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, floor, fold, ink, limb, orange, roundLimb } from './kit';
import { hand, head, type Skin, shoe } from './people';
import { starPath, thumbUp } from './props';

/** Two shoppers giving reviews. */
export function noProductReview(): Drawing {
  // Bare limbs use the first colour, while heads and hands take the whole pair; the same pair
  // within one figure keeps the joins between them invisible.
  const hers: Skin = ['#FFC3AB', '#F09A80'];
  const his: Skin = ['#A9705B', '#8A5444'];
  // The bow follows the head because it sits on the hair. The phone precedes the left hand, whose
  // grip covers its edge, and the right hand is mirrored for the raised thumb.
  const woman: Shape[] = [
    { d: limb([66, 176, 24], [62, 214, 20], [56, 250, 18]), fill: '#CFD8DC' },
    { transform: 'translate(55 252)', group: shoe(orange) },
    { d: limb([80, 176, 24], [84, 214, 20], [86, 250, 18]), fill: '#ECEFF1' },
    { transform: 'translate(84 252)', group: shoe(orange) },
    { d: 'M54 136C57 129 66 126 70 125L79 125C85 126 92 129 95 136L91 186C82 189 66 189 56 186Z', fill: ink },
    { d: limb([48, 160, 8], [42, 171, 7.4], [34, 150, 6]), fill: hers[0] },
    { d: limb([63, 137, 15], [55, 148, 16], [49, 163, 14]), fill: ink },
    { d: limb([103, 160, 8], [109, 171, 7.4], [114, 152, 6]), fill: hers[0] },
    { d: limb([87, 137, 15], [95, 148, 16], [102, 162, 14]), fill: ink },
    { d: 'M61 149L59.6 164M88.6 149L89.6 164M66 184Q70 180 69 175', ...fold },
    { transform: 'translate(73 104)', group: head({ skin: hers, hair: ink, cut: 'ponytail' }) },
    {
      d: 'M63 92L57 87.4L57 97ZM63 92L68.4 86.6L69.4 96.4Z',
      fill: orange,
      stroke: orange,
      strokeWidth: 1.4,
      join: 'round',
    },
    { rect: [25, 124, 15, 28, 2.6], fill: '#455A64', transform: 'rotate(-8 32 138)' },
    { transform: 'translate(34 152) rotate(-14)', group: hand(hers, 'grip') },
    { transform: 'translate(114 153) scale(-1 1)', group: hand(hers, 'thumb') },
  ];
  // The legs are crossed: each runs from one hip to the opposite side, the lighter one in front.
  // The plain block from 190 to 240 fills the lap between them, and the laptop then covers part of
  // it. The forearm at the laptop has a round end and no hand shape, so it comes after the laptop.
  const man: Shape[] = [
    { d: limb([242, 202, 8], [252, 206, 7.6], [255, 186, 6]), fill: his[0] },
    { transform: 'translate(255 187)', group: hand(his, 'open') },
    {
      d: 'M194 198C198 191 206 188.6 210 187.6L219 187.6C225 188.6 232 191 236 198L236 248L192 248Z',
      fill: orange,
    },
    { d: limb([228, 199, 15], [237, 204, 15], [245, 206, 14]), fill: orange },
    { transform: 'translate(215 166) scale(-1 1)', group: head({ skin: his, hair: ink, cut: 'curls' }) },
    { d: limb([226, 240, 22], [250, 244, 20], [232, 255, 14], [204, 256, 12]), fill: ink },
    { d: limb([202, 240, 22], [178, 244, 20], [196, 255, 14], [224, 256, 12]), fill: '#37474F' },
    { d: 'M190 236L240 236L240 262L190 262Z', fill: '#37474F' },
    { transform: 'translate(200 253) rotate(-6) scale(-0.86 0.86)', group: shoe('#CFD8DC', '#90A4AE') },
    { transform: 'translate(229 253) rotate(6) scale(0.86)', group: shoe('#CFD8DC', '#90A4AE') },
    { rect: [194, 215, 40, 27, 3], fill: '#90A4AE' },
    { circle: [214, 228, 3.4], fill: '#FFFFFF' },
    { rect: [189, 241, 50, 4, 2], fill: '#CFD8DC' },
    { d: limb([198, 200, 15], [188, 214, 15], [186, 226, 13]), fill: orange },
    { d: roundLimb([186, 226, 8], [188, 236, 7], [196, 240, 6]), fill: his[0] },
  ];
  // Shared by the two pale thumbs. Their angles, -12 and 168, differ by 180 degrees, so the same
  // path serves as thumbs up and thumbs down.
  const faint = { stroke: '#8D9BA3', strokeWidth: 1.4, join: 'round', opacity: 0.5 } as const;
  // Fixes the centre so that the five stars stay concentric and differ in radius alone.
  const bigStar = (radius: number) => starPath(146, 200, radius);
  // The big stars must go from large to small, as each covers the middle of the one before: 76
  // black, 58 white and so on down to 14, which leaves rings. The five rating stars are 18 apart
  // around x 79, the middle of a bubble that spans 26 to 132. The round bubble is centred on 239
  // 92, where its thumb is placed.
  return {
    viewBox: [290, 290],
    shapes: [
      backdrop(
        'M24 160C10 90 60 40 140 34C220 26 282 80 278 160C276 230 230 258 146 260C70 262 36 224 24 160Z',
      ),
      floor(14, 276, 262),
      { d: thumbUp, transform: 'translate(22 98) rotate(-12)', ...faint },
      { d: thumbUp, transform: 'translate(18 206) rotate(168)', ...faint },
      {
        d: starPath(184, 40, 8) + starPath(206, 58, 5) + starPath(268, 58, 7),
        stroke: orange,
        strokeWidth: 1.6,
        join: 'round',
      },
      { d: bigStar(76), fill: '#000000', stroke: '#FFFFFF', strokeWidth: 4, join: 'round' },
      { d: bigStar(58), fill: '#FFFFFF' },
      { d: bigStar(43), fill: '#000000' },
      { d: bigStar(28), fill: '#FFFFFF' },
      { d: bigStar(14), fill: '#000000' },
      {
        d: 'M34 18L124 18C129 18 132 21 132 26L132 66C132 71 129 74 124 74L92 74L80 84L81 74L34 74C29 74 26 71 26 66L26 26C26 21 29 18 34 18Z',
        fill: '#FFFFFF',
        stroke: orange,
        strokeWidth: 2,
        join: 'round',
      },
      {
        d: [43, 61, 79, 97, 115].map((x) => starPath(x, 34, 7)).join(''),
        fill: orange,
        stroke: orange,
        strokeWidth: 1.4,
        join: 'round',
      },
      { d: 'M38 49L120 49M38 57L108 57M38 65L88 65', stroke: '#B0BEC5', strokeWidth: 3, cap: 'round' },
      {
        d: 'M214 92A25 25 0 1 1 229 115L216 124L218 108A25 25 0 0 1 214 92Z',
        fill: '#FFFFFF',
        stroke: orange,
        strokeWidth: 2,
        join: 'round',
      },
      { d: thumbUp, transform: 'translate(239 92) scale(1.3)', fill: orange },
      cutOut([...woman, ...man], 2.4),
      ...woman,
      ...man,
    ],
  };
}
