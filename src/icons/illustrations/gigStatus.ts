/*
 * Builds a half-length figure of a man with a raised, pointing hand. The parts are listed from
 * back to front: clothes, head, then forearm and hand.
 */
import type { Drawing, Shape } from '../drawing';
import { cutOut, ink, limb, purple } from './kit';
import { hand, head, type Skin } from './people';

/** A man speaking; shown beside short notes. */
export function gigStatus(): Drawing {
  const skin: Skin = ['#B78876', '#AA6550'];
  const man: Shape[] = [
    {
      d: 'M3 60C3 49 4 42 8 39.5C12 37 15 36.4 17 36L24 36C28 36.6 32 38 34 41C37 45 39 53 39 60Z',
      fill: '#000000',
    },
    {
      d: 'M6 52C9 45 14 45 15 49.4C16 54 22 54 24 48C25.6 43 30 42 33 46M8 59C11 53.6 15 55 16.4 60',
      stroke: purple,
      strokeWidth: 1.8,
      cap: 'round',
    },
    { circle: [27.6, 54, 2.6], stroke: purple, strokeWidth: 1.6 },
    { transform: 'translate(19.6 17.8) scale(0.96)', group: head({ skin, hair: ink, cut: 'quiff' }) },
    { d: limb([38.6, 60, 7.4], [39, 44, 6.4], [37.8, 28, 5]), fill: skin[0] },
    { transform: 'translate(37.8 29) scale(0.94)', group: hand(skin, 'point') },
  ];
  // The cut-out is made from the same shapes and painted first, so a part added to `man` is
  // included in both.
  return { fixedSize: [45, 59], shapes: [cutOut(man, 1.2), ...man] };
}
