/*
 * Builds a man in mid-stride who holds out a phone, with a bell in a speech bubble above it. The
 * phone is kept apart from the man because it has to lie over his forearm but under the hand that
 * grips it. Man and phone case share one cutOut, which is painted before either of them.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, fold, ink, limb, purple } from './kit';
import { hand, head, type Skin, shoe } from './people';

/** A man walking with a phone that shows a notification. */
export function noNotifications(): Drawing {
  const skin: Skin = ['#FFC3BD', '#F29C94'];
  // The outstretched forearm is first, so the torso and its sleeve cover the upper end. Positive
  // angles turn clockwise: rotate(38) tips the rear shoe onto its toe, while rotate(-8) lifts the
  // front one slightly.
  const man: Shape[] = [
    { d: limb([110, 84, 9], [122, 112, 8], [138, 114, 6.4]), fill: skin[0] },
    { d: limb([82, 134, 27], [72, 168, 22], [50, 194, 17]), fill: '#2D2D2D' },
    { transform: 'translate(48 194) rotate(38)', group: shoe(purple) },
    { d: limb([90, 134, 28], [108, 164, 23], [114, 204, 17]), fill: '#3A3F42' },
    { transform: 'translate(113 205) rotate(-8)', group: shoe(purple) },
    {
      d: 'M70 84C74 78 82 74.6 86 73.6L95 73.6C102 75 109 78 112 84L108 140C96 144 80 144 68 139Z',
      fill: ink,
    },
    { d: limb([103, 84, 15], [114, 92, 16], [124, 100, 14]), fill: ink },
    {
      transform: 'translate(91 53) rotate(-6) scale(1.05)',
      group: head({ skin, hair: '#000000', cut: 'quiff' }),
    },
    { d: limb([66, 104, 9], [58, 122, 8], [70, 140, 6.4]), fill: skin[0] },
    { transform: 'translate(69.6 139) rotate(148)', group: hand(skin, 'grip') },
    { d: limb([78, 86, 16], [67, 98, 17], [60, 114, 16]), fill: ink },
    { d: 'M77 98L71 114M101 98L102 112M76 140Q81 136 80 130M98 146L101 156', ...fold },
  ];
  // Drawn around its own origin, with the case as the first element. The scene relies on that
  // position, as it takes slice(0, 1) for the rim.
  const phone: Shape[] = [
    { rect: [-10, -20, 20, 37, 3.6], fill: '#5F5F5F' },
    { rect: [-8, -17.4, 16, 31, 1.4], fill: '#DCE9FF' },
    { circle: [0, -6, 5.4], fill: '#E53935' },
    { d: 'M0-8.6L0-5.8M0-3.4L0-3.3', stroke: '#FFFFFF', strokeWidth: 1.7, cap: 'round' },
  ];
  // The case is enough for the phone's rim because the screen lies inside it. Both phone groups
  // need the same transform, or the rim shifts away from the phone. The red badge has a stroke in
  // the bubble's purple, which looks like a gap between badge and bell: 1.3 of its 2.6 units fall
  // outside the radius of 6.4.
  return {
    viewBox: [240, 240],
    shapes: [
      backdrop(
        'M22 128C14 78 50 36 108 28C168 20 222 54 224 116C226 172 186 208 124 210C66 212 30 178 22 128Z',
      ),
      backdrop(
        'M26 219C26 214 66 211 112 211C160 211 198 214 198 219C198 224 160 227 112 227C66 227 26 224 26 219Z',
        0.45,
      ),
      {
        d: 'M164 14L214 14C223 14 230 21 230 30L230 62C230 71 223 78 214 78L188 78L172 91L175 78L164 78C155 78 148 71 148 62L148 30C148 21 155 14 164 14Z',
        fill: purple,
      },
      {
        d: 'M189 25L189 28M176 56C179.4 53 179 48 179 43C179 35 183 30 189 30C195 30 199 35 199 43C199 48 198.6 53 202 56Z',
        fill: '#FFFFFF',
        stroke: '#FFFFFF',
        strokeWidth: 3,
        cap: 'round',
        join: 'round',
      },
      { d: 'M184 62Q189 70 194 62Z', fill: '#FFFFFF', stroke: '#FFFFFF', strokeWidth: 2, join: 'round' },
      { circle: [199, 33, 6.4], fill: '#FF5652', stroke: purple, strokeWidth: 2.6 },
      cutOut([...man, { transform: 'translate(146 98) rotate(10)', group: phone.slice(0, 1) }]),
      ...man,
      { transform: 'translate(146 98) rotate(10)', group: phone },
      { transform: 'translate(135.4 115) rotate(42) scale(1.05)', group: hand(skin, 'grip') },
      {
        d: 'M135 74Q131.4 78 131 84M130 68.6Q125.4 73.6 124.6 81M161.4 106Q161.6 112 158.4 117M168 105Q168.6 114 164 121.6',
        stroke: purple,
        strokeWidth: 2.4,
        cap: 'round',
      },
    ],
  };
}
