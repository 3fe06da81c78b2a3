/*
 * Builds a man with a pencil beside a clipboard on which each row is ticked. The row positions are
 * computed once and shared by the text lines, boxes and ticks, so these stay level with each
 * other. The man is a list of shapes that is painted twice, first as a white rim and then in his
 * own colours.
 */
import type { Drawing, Shape } from '../drawing';
import { backdrop, cutOut, floor, fold, ink, limb, purple, roundLimb } from './kit';
import { hand, head, type Skin, shoe } from './people';

/** A man thinking over a completed checklist. */
export function noActiveGigs(): Drawing {
  const skin: Skin = ['#FFCCBC', '#FFAB91'];
  // Gives 73, 96, 119, 142 and 165. A row's box reaches from 3 above its value to 9 below, so the
  // last one ends at 174, inside the paper that ends at 194.
  const rows = [0, 1, 2, 3, 4].map((row) => 73 + row * 23);
  // The folded arm comes early and has a round end instead of a hand; the raised forearm, drawn
  // later, passes over that end. The pencil precedes the gripping hand so that the fingers close
  // over it.
  const man: Shape[] = [
    { d: limb([68, 118, 27], [66, 156, 22], [59, 191, 17]), fill: '#2D2D2D' },
    { transform: 'translate(57 190)', group: shoe(purple) },
    { d: limb([83, 118, 27], [90, 154, 23], [90, 191, 17]), fill: '#37474F' },
    { transform: 'translate(88 190)', group: shoe(purple) },
    { d: 'M84 130L85 142M97 152Q92 155 86 153', ...fold },
    { d: 'M54 74C57 67 66 64 70 62L80 62C86 64 93 66 97 74L96 126C84 130 66 130 54 126Z', fill: ink },
    { d: roundLimb([57, 100, 9], [57, 111, 8], [74, 113, 7], [96, 108, 6.4]), fill: skin[0] },
    { d: limb([65, 73, 15], [55, 84, 16], [52, 103, 16]), fill: ink },
    { d: limb([88, 73, 15], [98, 84, 16], [102, 102, 15]), fill: ink },
    { d: 'M62.5 85L61 99M91 84L93.6 96M66 124Q70 120 69 116', ...fold },
    { transform: 'translate(74 42)', group: head({ skin, hair: ink, cut: 'quiff', mood: 'calm' }) },
    { d: limb([102, 100, 9], [102, 109, 8], [97, 90, 7], [89, 66, 6]), fill: skin[0] },
    { d: 'M80 54L102 66', stroke: '#FF9800', strokeWidth: 3 },
    { d: 'M102 66L104.6 67.4', stroke: ink, strokeWidth: 2, cap: 'round' },
    { transform: 'translate(89 67) rotate(-20)', group: hand(skin, 'grip') },
  ];
  // The board is drawn twice, 4 units apart, and the darker copy shows as its right side. Each
  // column of row marks is one path made of joined pieces. For the first row the tick runs through
  // 75, 79 and 67, so it rises above its box, which starts at 70.
  return {
    viewBox: [217, 217],
    shapes: [
      backdrop(
        'M20 120C10 70 40 30 90 22C140 12 200 30 208 90C214 140 190 196 120 199C60 202 28 170 20 120Z',
      ),
      floor(14, 203, 200),
      { rect: [130, 44, 70, 156, 6], fill: '#546E7A' },
      { rect: [126, 44, 70, 156, 6], fill: '#78909C' },
      { rect: [132, 54, 58, 140, 2], fill: '#FFFFFF' },
      {
        d: 'M146 50L146 44C146 41 148 40 151 40L154 40C154 33 168 33 168 40L171 40C174 40 176 41 176 44L176 50C176 52 175 53 173 53L149 53C147 53 146 52 146 50Z',
        fill: '#CFD8DC',
      },
      {
        d: rows.map((y) => `M140 ${y}L163 ${y}`).join(''),
        stroke: '#90A4AE',
        strokeWidth: 3.4,
        cap: 'round',
      },
      {
        d: rows.map((y) => `M140 ${y + 7}L155 ${y + 7}`).join(''),
        stroke: '#CFD8DC',
        strokeWidth: 3.4,
        cap: 'round',
      },
      {
        d: rows.map((y) => `M171 ${y - 3}L183 ${y - 3}L183 ${y + 9}L171 ${y + 9}Z`).join(''),
        stroke: '#78909C',
        strokeWidth: 1.6,
        join: 'round',
      },
      {
        d: rows.map((y) => `M174 ${y + 2}L177.6 ${y + 6}L187 ${y - 6}`).join(''),
        stroke: purple,
        strokeWidth: 3.4,
        cap: 'round',
        join: 'round',
      },
      cutOut(man),
      ...man,
    ],
  };
}
