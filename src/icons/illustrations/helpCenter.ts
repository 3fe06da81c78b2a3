/*
 * Builds a help desk scene with an agent in a headset and, in a round inset above, a customer on
 * the phone. The two people are separate shape lists, merged with the backdrop, speech bubbles and
 * desk in the returned drawing. Their order there is what puts the agent behind the desk.
 */
import type { Drawing, Shape } from '../drawing';
import { cutOut, ink, limb, orange, roundLimb } from './kit';
import { head, type Skin } from './people';
import { question } from './props';

/** The help desk and a customer on the phone. */
export function helpCenter(): Drawing {
  const skin: Skin = ['#FFC3AB', '#F09A80'];
  const agent: Shape[] = [
    { rect: [7, 48, 12, 24, 5], fill: '#5F6B72' },
    {
      d: 'M11 77C11 64 12 57 18 54.4C21 53 24 52.6 26 52.4L33 52.4C37 53 42 54.6 44 59C46 64 46 71 46 77Z',
      fill: ink,
    },
    { transform: 'translate(29 37) scale(0.82)', group: head({ skin, hair: ink, cut: 'beard' }) },
    { d: 'M22.6 37C20 22 36 20 37 28', stroke: orange, strokeWidth: 2, cap: 'round' },
    { rect: [20.6, 34, 5.6, 8.4, 2.6], fill: orange },
    { d: 'M23.6 42C24.6 47.6 29 48.4 33 47', stroke: orange, strokeWidth: 1.3, cap: 'round' },
    { d: limb([35, 62, 9], [41, 71, 9], [49, 74, 8]), fill: '#37474F' },
    { d: roundLimb([49, 73.6, 5], [55, 74, 4.6]), fill: skin[0] },
  ];
  // The lower edge of the shirt is an arc of radius 15, the same as the inset circle at 66 23, so
  // the bust ends on its rim. Move or resize both together. The negative x scale turns the head to
  // face the other way.
  const customer: Shape[] = [
    {
      d: 'M52.5 29.6C56 27 60 26.4 62.6 26.2L69.4 26.2C72 26.4 76 27 79.5 29.6A15 15 0 0 1 52.5 29.6Z',
      fill: '#FFFFFF',
    },
    { d: 'M64.4 27.6L66.6 27.6L67.8 36.6L65.4 38L63.4 36.6Z', fill: orange },
    {
      transform: 'translate(66.4 17.8) scale(-0.52 0.52)',
      group: head({ skin, hair: '#6D4C41', cut: 'quiff' }),
    },
    { d: 'M70.6 15L71.6 21.4', stroke: ink, strokeWidth: 2.4, cap: 'round' },
    { d: roundLimb([75.4, 30, 4.4], [74.6, 26, 4], [72, 20.4, 3.6]), fill: skin[0] },
  ];
  // The three dots in the bubble are lines of zero length, visible only because of their round
  // caps. The desk comes last and starts at y 76.4, covering the lower edges of the agent and the
  // screen stand, which both reach 77.
  return {
    fixedSize: [89, 89],
    shapes: [
      { circle: [44.5, 47, 38], fill: '#8D9BA3', opacity: 0.18 },
      cutOut(agent, 1.4),
      ...agent,
      {
        d: 'M45 37L57 37C59 37 60 38.2 60 40L60 43C60 44.8 59 46 57 46L47 46L42.6 48.6L43.4 45.6C42.4 45 42 44.2 42 43L42 40C42 38.2 43 37 45 37Z',
        fill: '#90A4AE',
      },
      {
        d: 'M47 41.5L47 41.5M51 41.5L51 41.5M55 41.5L55 41.5',
        stroke: '#FFFFFF',
        strokeWidth: 2,
        cap: 'round',
      },
      { circle: [41, 13, 8.4], fill: '#FFFFFF', stroke: '#CFD8DC', strokeWidth: 1 },
      { transform: 'translate(41 13) scale(0.6)', group: question(orange, 3.4) },
      { circle: [66, 23, 15], fill: '#B0BEC5' },
      ...customer,
      { rect: [55, 50, 27, 19, 2.4], fill: '#455A64' },
      { d: 'M66 69L71 69L72.4 77L64.6 77Z', fill: '#37474F' },
      { rect: [2, 76.4, 85, 3.4, 1.7], fill: '#78909C' },
    ],
  };
}
