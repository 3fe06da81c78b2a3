/*
 * Builds a half-length person who holds a magnifying glass to one eye above a desk. Body and
 * forearm share one cutOut, so a single white rim lies behind both and none crosses the jumper.
 * The glass, the enlarged eye and the gripping hand are then stacked on top, and the desk bar
 * comes last to hide the lower edges of body and arm.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, fold, ink, limb, purple } from './kit';
import { hand, head, type Skin } from './people';
import { question } from './props';

/** A person inspecting something closely. */
export function kycUnderReview(): Drawing {
  const skin: Skin = ['#F7A9A0', '#E58A80'];
  // The crosses are 1.4 wide and have no fill, so cutOut skips them. The head's rim grows with its
  // transform: 1.8 units scaled by 1.8 give 3.24.
  const person: Shape[] = [
    {
      d: 'M14 128C14 112 18 100 30 95C40 91 48 89 53 88L73 88C80 89.4 92 92 100 97C110 103 112 116 112 128Z',
      fill: ink,
    },
    {
      d: 'M28 108L32 112M32 108L28 112M44 100L48 104M48 100L44 104M42 118L46 122M46 118L42 122M60 108L64 112M64 108L60 112M76 118L80 122M80 118L76 122M78 98L82 102M82 98L78 102',
      stroke: '#FFFFFF',
      strokeWidth: 1.4,
      cap: 'round',
    },
    { transform: 'translate(61 52) scale(1.8)', group: head({ skin, hair: ink, cut: 'quiff' }) },
  ];
  // The crease's 1.6 replaces the width from fold because it follows the spread. It is still not
  // above cutOut's limit of 1.6, so the crease gets no rim.
  const arm: Shape[] = [
    { d: 'M94 110Q96 120 92 128', ...fold, strokeWidth: 1.6 },
    { d: limb([119, 123, 14], [117, 112, 12.6], [108, 96, 9.4]), fill: skin[0] },
  ];
  // The lens is first filled with skin, which hides the head's own small eyes (about 67 51 and 75
  // 51) and the handle's inner end. One large eye is drawn on it, and the purple ring follows on
  // the same circle to cover the edge.
  return {
    viewBox: [144, 144],
    fixedSize: [144, 144],
    shapes: [
      backdrop(
        'M10 76C8 40 32 14 70 12C110 10 134 40 134 76C134 98 130 116 122 128L22 128C14 116 10 96 10 76Z',
      ),
      cutOut([...person, ...arm], 1.8),
      ...person,
      ...arm,
      { d: 'M88 70L114 99', stroke: '#4700BB', strokeWidth: 7, cap: 'round' },
      { circle: [76, 56, 21], fill: skin[0] },
      { d: 'M66 47Q74 41 83 45', stroke: ink, strokeWidth: 3.4, cap: 'round' },
      { circle: [76, 57, 8.4], fill: '#FFFFFF' },
      { circle: [78, 57, 5], fill: '#1D262B' },
      { circle: [80, 55, 1.6], fill: '#FFFFFF' },
      { d: 'M61 52C62 45 67 40 74 39', stroke: '#FFFFFF', strokeWidth: 3, cap: 'round', opacity: 0.6 },
      { circle: [76, 56, 21], stroke: purple, strokeWidth: 5 },
      { transform: 'translate(108 98) rotate(-34) scale(1.6)', group: hand(skin, 'grip') },
      {
        d: 'M108 16L132 16C136 16 138 18 138 22L138 40C138 44 136 46 132 46L118 46L108 54L110 46L108 46C104 46 102 44 102 40L102 22C102 18 104 16 108 16Z',
        fill: '#FFFFFF',
        stroke: ink,
        strokeWidth: 1.6,
        join: 'round',
      },
      { transform: 'translate(120 31)', group: question(purple, 3) },
      { rect: [4, 127, 136, 7, 3.5], fill: '#90A4AE' },
    ],
  };
}
