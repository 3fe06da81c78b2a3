import { type Drawing, type Icons, type Shape } from '../drawing';
import { type NamesOf } from '../names';
import { backdrop, cutOut, floor, fold, ink, limb } from './kit';
import { hand, head, type Skin, shoe } from './people';
import { plant, question, rupee, star, thumbUp } from './props';

const orange = '#E16E50';

function helpCenter(): Drawing {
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
    {
      d: limb([
        [35, 62, 9],
        [41, 71, 9],
        [49, 74, 8],
      ]),
      fill: '#37474F',
    },
    {
      d: limb(
        [
          [49, 73.6, 5],
          [55, 74, 4.6],
        ],
        'round',
      ),
      fill: skin[0],
    },
  ];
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
    {
      d: limb(
        [
          [75.4, 30, 4.4],
          [74.6, 26, 4],
          [72, 20.4, 3.6],
        ],
        'round',
      ),
      fill: skin[0],
    },
  ];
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

function refundsError(): Drawing {
  const note: Shape[] = [
    { rect: [0, 0, 74, 44, 4], fill: '#FFFFFF' },
    { rect: [4, 4, 66, 36, 2], stroke: orange, strokeWidth: 2 },
    { circle: [37, 22, 10], stroke: orange, strokeWidth: 2 },
    {
      d: rupee,
      transform: 'translate(37 22) scale(0.62)',
      stroke: orange,
      strokeWidth: 3,
      cap: 'round',
      join: 'round',
    },
    { d: 'M11 22L18 22M56 22L63 22', stroke: orange, strokeWidth: 2, cap: 'round' },
  ];
  const coin = (x: number, y: number, size: number, lean: number): Shape => ({
    transform: `translate(${x} ${y}) rotate(${lean}) scale(${size})`,
    group: [
      { circle: [1.6, 1.4, 13], fill: '#B5523A' },
      { circle: [0, 0, 13], fill: orange },
      { circle: [0, 0, 9.6], stroke: '#FFFFFF', strokeWidth: 1.2, opacity: 0.5 },
      {
        d: rupee,
        transform: 'scale(0.58)',
        stroke: '#FFFFFF',
        strokeWidth: 3.4,
        cap: 'round',
        join: 'round',
      },
    ],
  });
  const black = '#262B2A';
  const strap =
    'M200 153.6L168 153.6C159 153.6 153.6 160 153.6 168C153.6 176 159 182.4 168 182.4L200 182.4C201.4 182.4 202 181.8 202 180.4L202 155.6C202 154.2 201.4 153.6 200 153.6Z';
  const edge = { stroke: '#CFD8DC', strokeWidth: 1.2 } as const;
  return {
    fixedSize: [250, 250],
    shapes: [
      backdrop('M26 46C26 38 32 32 40 32L210 32C218 32 224 38 224 46L224 216L26 216Z', 0.1),
      backdrop('M42 48L74 48L74 88L42 88ZM82 56L104 56L104 82L82 82Z', 0.2),
      backdrop(
        'M162 78L212 78L212 81L162 81ZM168 56L174 56L174 78L168 78ZM176 60L181 60L181 78L176 78ZM183 54L190 54L190 78L183 78ZM196 66L206 66L203.6 78L198.4 78Z',
        0.4,
      ),
      backdrop('M30 178L62 178L62 216L30 216ZM190 170L218 170L218 216L190 216Z', 0.25),
      plant('translate(205 170) scale(0.66)'),
      floor(12, 238, 216),
      backdrop(
        'M48 217C48 213 82 211 126 211C170 211 206 213 206 217C206 222 170 225 126 225C82 225 48 222 48 217Z',
        0.45,
      ),
      { transform: 'translate(68 94) rotate(-15)', group: [{ ...edge, rect: [0, 0, 74, 44, 4] }, ...note] },
      { transform: 'translate(94 76) rotate(4)', group: [{ ...edge, rect: [0, 0, 74, 44, 4] }, ...note] },
      {
        transform: 'translate(150 97) rotate(20)',
        group: [
          { rect: [0, 0, 44, 40, 4], fill: '#FFFFFF', ...edge },
          { rect: [0, 6, 44, 7], fill: black },
        ],
      },
      cutOut([{ rect: [58, 124, 136, 88, 12], fill: black }]),
      { rect: [58, 124, 136, 88, 12], fill: black },
      {
        d: 'M58 142L58 136C58 129 63 124 70 124L182 124C189 124 194 129 194 136L194 142Z',
        fill: '#FFFFFF',
        opacity: 0.1,
      },
      {
        d: 'M65 148L65 199C65 202.6 67.4 205 71 205L181 205C184.6 205 187 202.6 187 199L187 190',
        stroke: '#FFFFFF',
        strokeWidth: 1.4,
        dash: [5, 4],
        opacity: 0.5,
      },
      cutOut([{ d: strap, fill: black }]),
      { d: strap, fill: '#3B4442' },
      { circle: [170, 168, 6.4], fill: orange },
      { circle: [168.6, 166.6, 2], fill: '#FFFFFF', opacity: 0.5 },
      coin(64, 72, 1, -14),
      coin(124, 46, 1.1, 10),
      coin(190, 60, 0.85, 20),
    ],
  };
}

function noProductReview(): Drawing {
  const hers: Skin = ['#FFC3AB', '#F09A80'];
  const his: Skin = ['#A9705B', '#8A5444'];
  const woman: Shape[] = [
    {
      d: limb([
        [66, 176, 24],
        [62, 214, 20],
        [56, 250, 18],
      ]),
      fill: '#CFD8DC',
    },
    { transform: 'translate(55 252)', group: shoe(orange) },
    {
      d: limb([
        [80, 176, 24],
        [84, 214, 20],
        [86, 250, 18],
      ]),
      fill: '#ECEFF1',
    },
    { transform: 'translate(84 252)', group: shoe(orange) },
    { d: 'M54 136C57 129 66 126 70 125L79 125C85 126 92 129 95 136L91 186C82 189 66 189 56 186Z', fill: ink },
    {
      d: limb([
        [48, 160, 8],
        [42, 171, 7.4],
        [34, 150, 6],
      ]),
      fill: hers[0],
    },
    {
      d: limb([
        [63, 137, 15],
        [55, 148, 16],
        [49, 163, 14],
      ]),
      fill: ink,
    },
    {
      d: limb([
        [103, 160, 8],
        [109, 171, 7.4],
        [114, 152, 6],
      ]),
      fill: hers[0],
    },
    {
      d: limb([
        [87, 137, 15],
        [95, 148, 16],
        [102, 162, 14],
      ]),
      fill: ink,
    },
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
  const man: Shape[] = [
    {
      d: limb([
        [242, 202, 8],
        [252, 206, 7.6],
        [255, 186, 6],
      ]),
      fill: his[0],
    },
    { transform: 'translate(255 187)', group: hand(his, 'open') },
    {
      d: 'M194 198C198 191 206 188.6 210 187.6L219 187.6C225 188.6 232 191 236 198L236 248L192 248Z',
      fill: orange,
    },
    {
      d: limb([
        [228, 199, 15],
        [237, 204, 15],
        [245, 206, 14],
      ]),
      fill: orange,
    },
    { transform: 'translate(215 166) scale(-1 1)', group: head({ skin: his, hair: ink, cut: 'curls' }) },
    {
      d: limb([
        [226, 240, 22],
        [250, 244, 20],
        [232, 255, 14],
        [204, 256, 12],
      ]),
      fill: ink,
    },
    {
      d: limb([
        [202, 240, 22],
        [178, 244, 20],
        [196, 255, 14],
        [224, 256, 12],
      ]),
      fill: '#37474F',
    },
    { d: 'M190 236L240 236L240 262L190 262Z', fill: '#37474F' },
    { transform: 'translate(200 253) rotate(-6) scale(-0.86 0.86)', group: shoe('#CFD8DC', '#90A4AE') },
    { transform: 'translate(229 253) rotate(6) scale(0.86)', group: shoe('#CFD8DC', '#90A4AE') },
    { rect: [194, 215, 40, 27, 3], fill: '#90A4AE' },
    { circle: [214, 228, 3.4], fill: '#FFFFFF' },
    { rect: [189, 241, 50, 4, 2], fill: '#CFD8DC' },
    {
      d: limb([
        [198, 200, 15],
        [188, 214, 15],
        [186, 226, 13],
      ]),
      fill: orange,
    },
    {
      d: limb(
        [
          [186, 226, 8],
          [188, 236, 7],
          [196, 240, 6],
        ],
        'round',
      ),
      fill: his[0],
    },
  ];
  const faint = { stroke: '#8D9BA3', strokeWidth: 1.4, join: 'round', opacity: 0.5 } as const;
  const bigStar = (radius: number) => star(146, 200, radius);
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
        d: star(184, 40, 8) + star(206, 58, 5) + star(268, 58, 7),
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
        d: [43, 61, 79, 97, 115].map((x) => star(x, 34, 7)).join(''),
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

export const help: Icons<NamesOf<'helpScenes'>> = {
  HelpCenterSvg: helpCenter(),
  RefundsErrorSvg: refundsError(),
  NoProductReviewSvg: noProductReview(),
};
