/*
 * Builds a scene of a woman between a "yes" and a "no" thought, with a tick and a cross below
 * them. The lettering is drawn as strokes, so it needs no font. Parts drawn around their own
 * origin are placed by transforms, and the background goes in first so that the woman stands in
 * front of it.
 */
import type { Drawing, Paint, Shape } from '../drawing';
import { cutOut, floor, ink, limb, orange, purple } from './kit';
import { hand, head, type Skin, shoe } from './people';
import { plant, question, thought } from './props';

/**
 * `as const` keeps 'round' as a literal type; widened to string, it would no longer fit a Shape
 * when spread.
 */
const letters = { stroke: ink, strokeWidth: 1.8, cap: 'round', join: 'round' } as const;
/**
 * The word runs from x 0 to 20.8, so the shift of -10.4 used below centres it in its thought.
 */
const yes =
  'M0 0L3 6M6 0L1.8 9.6M8.6 3L14 3C14-1 8.6-1 8.6 3C8.6 7 13 7.2 13.8 5M20.8 0.8C19.4-0.6 16.4 0 16.6 1.8C16.8 3.4 20.8 3 20.8 4.8C20.8 6.6 17.4 6.8 16.2 5.2';
const no =
  'M0 6L0 0M0 2.4C0.8-0.8 5.2-0.8 5.2 2.8L5.2 6M14.6 3C14.6 7.2 8.6 7.2 8.6 3C8.6-1.2 14.6-1.2 14.6 3Z';

/** A thick mark with a darker side, as if cut from board. */
const mark = (d: string, stroke: Paint, [x, y]: [number, number]): Shape[] => [
  { d, stroke, strokeWidth: 4.6, cap: 'round', join: 'round', transform: `translate(${x + 1.2} ${y + 1.4})` },
  {
    d,
    stroke: '#000000',
    opacity: 0.3,
    strokeWidth: 4.6,
    cap: 'round',
    join: 'round',
    transform: `translate(${x + 1.2} ${y + 1.4})`,
  },
  { d, stroke, strokeWidth: 4.6, cap: 'round', join: 'round', transform: `translate(${x} ${y})` },
];

/** A woman choosing between yes and no. */
export function creatorRejection(): Drawing {
  const skin: Skin = ['#FFBF9D', '#FF9A6C'];
  // Arms and hands come before the sleeves, which cover their upper ends. The right hand is the
  // left one mirrored by the negative x scale, with the rotation turned from -52 to 52.
  const woman: Shape[] = [
    { d: limb([75, 100, 19], [73, 122, 15], [72, 141, 12]), fill: ink },
    { transform: 'translate(71 142) scale(0.82)', group: shoe(orange) },
    { d: limb([87, 100, 19], [90, 122, 15], [91, 141, 12]), fill: '#37474F' },
    { transform: 'translate(90 142) scale(0.82)', group: shoe(orange) },
    { d: limb([62, 74, 7], [52, 84, 6], [42, 74, 5]), fill: skin[0] },
    { d: limb([100, 74, 7], [110, 84, 6], [120, 74, 5]), fill: skin[0] },
    { transform: 'translate(42.6 75) rotate(-52) scale(0.84)', group: hand(skin, 'open') },
    { transform: 'translate(119.4 75) rotate(52) scale(-0.84 0.84)', group: hand(skin, 'open') },
    {
      d: 'M66 62C69 57 75 54.4 78 53.6L85 53.6C88 54.4 93 57 96 62L97 102C88 106 74 106 65 102Z',
      fill: purple,
    },
    { d: limb([71, 62, 12], [63, 70, 13], [56, 79, 12]), fill: purple },
    { d: limb([91, 62, 12], [99, 70, 13], [106, 79, 12]), fill: purple },
    {
      d: 'M69.4 70L68.4 84M93 70L93.8 84M78 102Q82 98 81 94',
      stroke: '#000000',
      strokeWidth: 1.2,
      cap: 'round',
      opacity: 0.3,
    },
    {
      transform: 'translate(80.6 36) rotate(6) scale(0.9)',
      group: head({ skin, hair: ink, cut: 'long', mood: 'unsure' }),
    },
  ];
  // Thought and word share a group, so moving its translate keeps them together. The points passed
  // to `thought` mirror each other and lie towards the head: 32 + 26 = 58 on the left, 130 - 26 =
  // 104 on the right. The marks are drawn around 0 0, so their last argument is simply the centre.
  // The cut-out must come directly before the woman, above the scenery but below her.
  return {
    viewBox: [162, 162],
    fixedSize: [162, 162],
    shapes: [
      {
        group: question('#8D9BA3', 3.6),
        transform: 'translate(22 108) rotate(-14) scale(2.1)',
        opacity: 0.25,
      },
      {
        group: question('#8D9BA3', 3.6),
        transform: 'translate(147 82) rotate(168) scale(1.3)',
        opacity: 0.25,
      },
      floor(8, 154, 150),
      plant('translate(140 150)'),
      {
        transform: 'translate(32 24)',
        group: [...thought(40, 22, [26, 16]), { ...letters, d: yes, transform: 'translate(-10.4 -3.6)' }],
      },
      {
        transform: 'translate(130 24)',
        group: [...thought(34, 22, [-26, 16]), { ...letters, d: no, transform: 'translate(-7 -3)' }],
      },
      { transform: 'translate(82 12)', group: question(purple, 2.4) },
      ...mark('M-7 0L-2 5L7.6-5.6', '#999999', [33, 55]),
      ...mark('M-5.4-5.4L5.4 5.4M5.4-5.4L-5.4 5.4', orange, [129, 55]),
      cutOut(woman, 1.8),
      ...woman,
    ],
  };
}
