/*
 * Builds a man with a phone next to a larger phone that shows a street map, with a faded pin above
 * him. The head, shoes and hand from the people helpers point right, so he is turned to the left
 * by mirroring each with scale(-1 1). The limbs, torso and creases are drawn directly in scene
 * coordinates and need no mirroring.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, floor, fold, ink, limb, orange } from './kit';
import { hand, head, type Skin, shoe } from './people';

/**
 * The tip is the origin, so a translate names the spot the pin points at. The round top has its
 * centre at 0 -36 and radius 21.
 */
const pin = 'M0 0C-13-15-21-25-21-36A21 21 0 0 1 21-36C21-25 13-15 0 0Z';

/** A man searching for a location on his phone. */
export function noLocation(): Drawing {
  const skin: Skin = ['#B78876', '#AA6550'];
  // The phone turns about 166 135, close to its own centre, so it tilts without moving away. The
  // hand follows it to put the fingers in front. cutOut keeps a shape's transform, which makes the
  // phone's rim tilt with it.
  const man: Shape[] = [
    { d: limb([180, 164, 26], [178, 200, 22], [176, 232, 18]), fill: '#2D2D2D' },
    { transform: 'translate(177 232) scale(-1 1)', group: shoe(orange) },
    { d: limb([195, 164, 26], [200, 200, 22], [204, 232, 18]), fill: '#37474F' },
    { transform: 'translate(206 232) scale(-1 1)', group: shoe(orange) },
    {
      d: 'M167 118C171 112 179 109 183 108L193 108C199 109 207 112 210 118L208 172C198 176 178 176 167 172Z',
      fill: ink,
    },
    {
      transform: 'translate(188 87) rotate(6) scale(-1 1)',
      group: head({ skin, hair: ink, cut: 'beard', mood: 'calm' }),
    },
    { d: limb([206, 143, 9], [200, 157, 8], [176, 146, 6.4]), fill: skin[0] },
    { d: limb([201, 120, 16], [209, 132, 17], [209, 148, 15]), fill: ink },
    { d: 'M199 132L202 146M178 172Q182 168 181 162M194 178L195 190', ...fold },
    { rect: [159, 122, 15, 27, 2.8], fill: '#455A64', transform: 'rotate(-12 166 135)' },
    { transform: 'translate(175 148) rotate(-30) scale(-1 1)', group: hand(skin, 'grip') },
  ];
  // The screen is inset by 6 units on each side, and the gaps between the grey blocks read as
  // streets. The pin's white dot is a separate circle, not a hole: its centre must follow the pin,
  // here 74 - 36 * 0.92, about 41.
  return {
    viewBox: [260, 260],
    fixedSize: [260, 260],
    shapes: [
      backdrop(
        'M20 150C8 84 52 34 124 26C196 18 250 66 248 138C246 204 202 240 128 242C66 242 30 206 20 150Z',
      ),
      floor(14, 246, 242),
      cutOut([{ rect: [48, 42, 104, 200, 14], fill: ink }]),
      { rect: [48, 42, 104, 200, 14], fill: ink },
      { rect: [54, 48, 92, 188, 9], fill: '#ECEFF1' },
      { rect: [86, 48, 28, 7, 3.5], fill: ink },
      {
        d: 'M54 92L84 92L84 66L54 66ZM92 66L118 66L118 106L92 106ZM126 66L146 66L146 92L126 92ZM54 100L84 100L84 146L54 146ZM126 100L146 100L146 150L126 150ZM92 114L118 114L118 150L92 150ZM54 154L74 154L74 196L54 196ZM82 158L118 158L118 196L82 196ZM126 158L146 158L146 196L126 196Z',
        fill: '#CFD8DC',
      },
      { d: 'M92 114L118 114L118 150L92 150Z', fill: '#B0BEC5' },
      { rect: [66, 208, 68, 14, 7], fill: '#90A4AE' },
      cutOut(man, 2.2),
      ...man,
      { d: pin, transform: 'translate(214 74) scale(0.92)', fill: orange, opacity: 0.4 },
      { circle: [214, 41, 8], fill: '#FFFFFF' },
    ],
  };
}
