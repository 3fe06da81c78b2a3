/*
 * Builds a person standing before a window that holds two warning signs. The figure is first
 * collected in a list because it is used twice: through cutOut for a white rim, then as it is. The
 * rim has to come directly before the figure and after the window, since later shapes cover
 * earlier ones.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, floor, fold, ink, limb, purple } from './kit';
import { hand, head, type Skin, shoe } from './people';
import { plant } from './props';

/** A puzzled person in front of a window of warnings. */
export function kycStatus(): Drawing {
  const skin: Skin = ['#7F3E3B', '#5E2A28'];
  const warning = (transform: string): Shape => ({
    transform,
    group: [
      {
        d: 'M2-18C3.6-20.8 7.6-20.8 9.2-18L27 13C28.6 15.8 26.6 19.2 23.4 19.2L-12.2 19.2C-15.4 19.2-17.4 15.8-15.8 13Z',
        fill: ink,
      },
      {
        d: 'M-3.6-18C-2-20.8 2-20.8 3.6-18L21.4 13C23 15.8 21 19.2 17.8 19.2L-17.8 19.2C-21 19.2-23 15.8-21.4 13Z',
        fill: purple,
      },
      {
        d: 'M-1.6-9.4C-0.8-10.8 0.8-10.8 1.6-9.4L13.4 11.4C14.2 12.8 13.2 14 12 14L-12 14C-13.2 14-14.2 12.8-13.4 11.4Z',
        fill: '#FFFFFF',
      },
      { d: 'M0-2.4L0 5M0 9.8L0 9.9', stroke: ink, strokeWidth: 3.2, cap: 'round' },
    ],
  });
  // Runs from back to front. Each sleeve follows its bare forearm to cover the upper end, and each
  // hand sits near the forearm's last joint. An ankle at 184 puts the sole's edge 9.8 lower, at
  // 193.8, just on the floor at 194.
  const person: Shape[] = [
    { d: limb([50, 124, 24], [50, 156, 19], [46, 186, 15]), fill: '#000000' },
    { transform: 'translate(45 184)', group: shoe(purple) },
    { d: limb([64, 124, 24], [70, 156, 20], [72, 186, 15]), fill: '#1B2226' },
    { transform: 'translate(71 184)', group: shoe(purple) },
    { d: limb([72, 88, 8], [84, 109, 7.6], [100, 101, 5.6]), fill: skin[0] },
    { transform: 'translate(99 101.4) rotate(58) scale(-0.92 0.92)', group: hand(skin, 'open') },
    { d: 'M38 84C42 79 49 76.6 53 75.6L62 75.6C68 76.6 74 79 78 85L78 130C66 134 50 134 38 130Z', fill: ink },
    { d: limb([70, 86, 14], [77, 95, 15], [83, 106, 14]), fill: ink },
    {
      transform: 'translate(57 56) rotate(-4)',
      group: head({ skin, hair: ink, cut: 'curls', mood: 'unsure' }),
    },
    { d: limb([40, 88, 9], [27, 72, 7.6], [33, 56, 6.4], [43, 45, 5.4]), fill: skin[0] },
    { transform: 'translate(42 46) rotate(62) scale(0.94)', group: hand(skin, 'open') },
    { d: limb([45, 87, 14], [35, 82, 15], [27, 72, 14]), fill: ink },
    { d: 'M46 96L45.4 112M71 97L72.4 110M58 131Q62 127 61 122M70 134L71 144', ...fold },
  ];
  // The white page leaves 2 units of the black window as a frame, and 14 at the top for the
  // buttons.
  return {
    viewBox: [208, 208],
    fixedSize: [208, 208],
    shapes: [
      backdrop('M10 28C10 21 15 16 22 16L186 16C193 16 198 21 198 28L198 194L10 194Z', 0.1),
      backdrop('M24 30L46 30L46 66L24 66ZM50 30L72 30L72 66L50 66Z', 0.2),
      backdrop(
        'M112 36L190 36L190 39L112 39ZM122 20L128 20L128 36L122 36ZM130 23L135 23L135 36L130 36ZM137 18L144 18L144 36L137 36ZM168 26L182 26L179 36L171 36Z',
        0.4,
      ),
      floor(6, 202, 194),
      plant('translate(176 194)'),
      cutOut([{ rect: [80, 52, 110, 88, 6], fill: ink }], 1.4),
      { rect: [80, 52, 110, 88, 6], fill: '#000000' },
      {
        d: 'M82 66L188 66L188 134C188 136.4 186.4 138 184 138L86 138C83.6 138 82 136.4 82 134Z',
        fill: '#FFFFFF',
      },
      { circle: [89, 59.4, 2.2], fill: '#FFFFFF' },
      { circle: [96, 59.4, 2.2], fill: '#FFFFFF' },
      { circle: [103, 59.4, 2.2], fill: purple },
      warning('translate(126 102)'),
      warning('translate(167 110) scale(0.6)'),
      cutOut(person),
      ...person,
    ],
  };
}
