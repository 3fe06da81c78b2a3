/*
 * Builds the birthday scene from layered shapes: a man holding a large present, with two small
 * ones beside him. Each part is a list in the scene's coordinates, except for shoes, head and
 * small presents, which are drawn around their own origin and moved by a transform. List order is
 * paint order, so it decides what covers what.
 */
import type { Drawing, Shape } from '../drawing';
import { cutOut, ink, limb, orange, roundLimb } from './kit';
import { head, type Skin, shoe } from './people';

/** A white gift box with a ribbon and a bow; its base is at the origin. */
const present = (width: number, height: number): Shape[] => [
  { rect: [-width / 2, -height, width, height, 0.8], fill: '#F5F5F5' },
  { rect: [width / 6, -height, width / 3, height, 0.8], fill: '#DADDDE' },
  {
    rect: [-width / 2 - 0.8, -height - 1, width + 1.6, 3, 0.6],
    fill: '#FFFFFF',
    stroke: '#DADDDE',
    strokeWidth: 0.4,
  },
  { rect: [-1.2, -height - 1, 2.4, height + 1], fill: orange },
  {
    d: `M0 ${-height - 1}C-5 ${-height - 1}-5 ${-height - 5} 0 ${-height - 1.4}C5 ${-height - 5} 5 ${-height - 1} 0 ${-height - 1}Z`,
    fill: orange,
    stroke: orange,
    strokeWidth: 0.8,
    join: 'round',
  },
];

/**
 * Two half circles, because a single arc can't start and end at the same point. `ring(26.4, 30)`
 * spans x from 25.2 to 27.6. The result is a string, so several rings can be joined into one path.
 */
const ring = (x: number, y: number) =>
  `M${x - 1.2} ${y}A1.2 1.2 0 1 1 ${x + 1.2} ${y}A1.2 1.2 0 1 1 ${x - 1.2} ${y}Z`;

/** A man with a large present in his arms and two more at his feet. */
export function birthdayMan(): Drawing {
  const skin: Skin = ['#F3C6AE', '#DE9F84'];
  // The legs come before the torso so that it covers their upper ends.
  const man: Shape[] = [
    { d: limb([19, 38, 9.4], [18, 49, 7.8], [16, 59, 6.4]), fill: '#37393B' },
    { transform: 'translate(15.6 58.6) scale(0.38)', group: shoe(ink) },
    { d: limb([25.4, 38, 9.4], [27, 49, 8], [27.6, 59, 6.4]), fill: '#45494C' },
    { transform: 'translate(27.2 58.6) scale(0.38)', group: shoe(ink) },
    {
      d: 'M24.6 44L25.6 46M27 50L26.4 52.4M17 46L16.6 49',
      stroke: '#6B7175',
      strokeWidth: 0.6,
      cap: 'round',
    },
    {
      d: 'M13.6 24C14.6 21 18 20 19.8 19.4L24.4 19.4C27 20 30 21 31 24L30.4 42C26 43.6 18 43.6 13.8 42Z',
      fill: '#1E2224',
    },
    { transform: 'translate(22 11.8) scale(0.44)', group: head({ skin, hair: '#1E2224', cut: 'quiff' }) },
  ];
  // The box body must stay first, since the cut-out below picks it by position.
  const gift: Shape[] = [
    { rect: [23, 24, 19, 16, 0.8], fill: orange },
    { d: 'M35.6 24.4L42 24.4L42 39.2C42 39.8 41.8 40 41.2 40L35.6 40Z', fill: '#000000', opacity: 0.3 },
    {
      d: ring(26.4, 30) + ring(26, 36.6) + ring(39, 33) + ring(38.6, 38),
      stroke: '#FFFFFF',
      strokeWidth: 0.5,
    },
    { rect: [31, 24, 3.6, 16], fill: '#ECEFF0' },
    { rect: [22, 21.6, 21, 4, 0.8], fill: orange },
    { rect: [31, 21.6, 3.6, 4], fill: '#F7F8F8' },
    { d: 'M23 25.9L42 25.9', stroke: '#000000', strokeWidth: 0.6, opacity: 0.3 },
    {
      d: 'M32.8 21.4C26 21.8 25.4 15.4 32.8 20.4C40.2 15.4 39.6 21.8 32.8 21.4Z',
      fill: '#F7F8F8',
      stroke: '#CBD0D2',
      strokeWidth: 0.7,
      join: 'round',
    },
  ];
  // The sleeve follows the skin and hides where the forearm begins.
  const arm: Shape[] = [
    { d: roundLimb([17.6, 32.4, 3.2], [20.4, 36, 3.2], [31, 34.4, 2.6]), fill: skin[0] },
    { d: limb([17, 24.4, 6], [15, 28.4, 6.4], [17.4, 33, 5.8]), fill: '#2B3033' },
  ];
  // The cut-out lies beneath everything and takes only the body of the gift, not its lid or
  // ribbon. The arm comes after the gift so that it reaches across the front. The small lids end
  // at 52.8 and begin at 52.3 + 0.5, so they just meet.
  return {
    viewBox: [65, 66],
    shapes: [
      cutOut([...man, ...gift.slice(0, 1), ...arm], 1),
      ...man,
      ...gift,
      ...arm,
      { transform: 'translate(45 62.4)', group: present(14, 12) },
      { transform: 'translate(57.6 62.4)', group: present(9, 7.4) },
    ],
  };
}
