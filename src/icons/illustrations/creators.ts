import { type Drawing, type Icons, type Paint, type Shape } from '../drawing';
import { type NamesOf } from '../names';
import { backdrop, cutOut, floor, fold, ink, limb } from './kit';
import { hand, head, type Skin, shoe } from './people';
import { plant, question, thought } from './props';

const purple = '#7827FC';
const orange = '#E16E50';

function noActiveGigs(): Drawing {
  const skin: Skin = ['#FFCCBC', '#FFAB91'];
  const rows = [0, 1, 2, 3, 4].map((row) => 73 + row * 23);
  const man: Shape[] = [
    {
      d: limb([
        [68, 118, 27],
        [66, 156, 22],
        [59, 191, 17],
      ]),
      fill: '#2D2D2D',
    },
    { transform: 'translate(57 190)', group: shoe(purple) },
    {
      d: limb([
        [83, 118, 27],
        [90, 154, 23],
        [90, 191, 17],
      ]),
      fill: '#37474F',
    },
    { transform: 'translate(88 190)', group: shoe(purple) },
    { d: 'M84 130L85 142M97 152Q92 155 86 153', ...fold },
    { d: 'M54 74C57 67 66 64 70 62L80 62C86 64 93 66 97 74L96 126C84 130 66 130 54 126Z', fill: ink },
    {
      d: limb(
        [
          [57, 100, 9],
          [57, 111, 8],
          [74, 113, 7],
          [96, 108, 6.4],
        ],
        'round',
      ),
      fill: skin[0],
    },
    {
      d: limb([
        [65, 73, 15],
        [55, 84, 16],
        [52, 103, 16],
      ]),
      fill: ink,
    },
    {
      d: limb([
        [88, 73, 15],
        [98, 84, 16],
        [102, 102, 15],
      ]),
      fill: ink,
    },
    { d: 'M62.5 85L61 99M91 84L93.6 96M66 124Q70 120 69 116', ...fold },
    { transform: 'translate(74 42)', group: head({ skin, hair: ink, cut: 'quiff', mood: 'calm' }) },
    {
      d: limb([
        [102, 100, 9],
        [102, 109, 8],
        [97, 90, 7],
        [89, 66, 6],
      ]),
      fill: skin[0],
    },
    { d: 'M80 54L102 66', stroke: '#FF9800', strokeWidth: 3 },
    { d: 'M102 66L104.6 67.4', stroke: ink, strokeWidth: 2, cap: 'round' },
    { transform: 'translate(89 67) rotate(-20)', group: hand(skin, 'grip') },
  ];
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

function gigStatus(): Drawing {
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
    {
      d: limb([
        [38.6, 60, 7.4],
        [39, 44, 6.4],
        [37.8, 28, 5],
      ]),
      fill: skin[0],
    },
    { transform: 'translate(37.8 29) scale(0.94)', group: hand(skin, 'point') },
  ];
  return { fixedSize: [45, 59], shapes: [cutOut(man, 1.2), ...man] };
}

const letters = { stroke: ink, strokeWidth: 1.8, cap: 'round', join: 'round' } as const;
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

function creatorRejection(): Drawing {
  const skin: Skin = ['#FFBF9D', '#FF9A6C'];
  const woman: Shape[] = [
    {
      d: limb([
        [75, 100, 19],
        [73, 122, 15],
        [72, 141, 12],
      ]),
      fill: ink,
    },
    { transform: 'translate(71 142) scale(0.82)', group: shoe(orange) },
    {
      d: limb([
        [87, 100, 19],
        [90, 122, 15],
        [91, 141, 12],
      ]),
      fill: '#37474F',
    },
    { transform: 'translate(90 142) scale(0.82)', group: shoe(orange) },
    {
      d: limb([
        [62, 74, 7],
        [52, 84, 6],
        [42, 74, 5],
      ]),
      fill: skin[0],
    },
    {
      d: limb([
        [100, 74, 7],
        [110, 84, 6],
        [120, 74, 5],
      ]),
      fill: skin[0],
    },
    { transform: 'translate(42.6 75) rotate(-52) scale(0.84)', group: hand(skin, 'open') },
    { transform: 'translate(119.4 75) rotate(52) scale(-0.84 0.84)', group: hand(skin, 'open') },
    {
      d: 'M66 62C69 57 75 54.4 78 53.6L85 53.6C88 54.4 93 57 96 62L97 102C88 106 74 106 65 102Z',
      fill: purple,
    },
    {
      d: limb([
        [71, 62, 12],
        [63, 70, 13],
        [56, 79, 12],
      ]),
      fill: purple,
    },
    {
      d: limb([
        [91, 62, 12],
        [99, 70, 13],
        [106, 79, 12],
      ]),
      fill: purple,
    },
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

function kycStatus(): Drawing {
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
  const person: Shape[] = [
    {
      d: limb([
        [50, 124, 24],
        [50, 156, 19],
        [46, 186, 15],
      ]),
      fill: '#000000',
    },
    { transform: 'translate(45 184)', group: shoe(purple) },
    {
      d: limb([
        [64, 124, 24],
        [70, 156, 20],
        [72, 186, 15],
      ]),
      fill: '#1B2226',
    },
    { transform: 'translate(71 184)', group: shoe(purple) },
    {
      d: limb([
        [72, 88, 8],
        [84, 109, 7.6],
        [100, 101, 5.6],
      ]),
      fill: skin[0],
    },
    { transform: 'translate(99 101.4) rotate(58) scale(-0.92 0.92)', group: hand(skin, 'open') },
    { d: 'M38 84C42 79 49 76.6 53 75.6L62 75.6C68 76.6 74 79 78 85L78 130C66 134 50 134 38 130Z', fill: ink },
    {
      d: limb([
        [70, 86, 14],
        [77, 95, 15],
        [83, 106, 14],
      ]),
      fill: ink,
    },
    {
      transform: 'translate(57 56) rotate(-4)',
      group: head({ skin, hair: ink, cut: 'curls', mood: 'unsure' }),
    },
    {
      d: limb([
        [40, 88, 9],
        [27, 72, 7.6],
        [33, 56, 6.4],
        [43, 45, 5.4],
      ]),
      fill: skin[0],
    },
    { transform: 'translate(42 46) rotate(62) scale(0.94)', group: hand(skin, 'open') },
    {
      d: limb([
        [45, 87, 14],
        [35, 82, 15],
        [27, 72, 14],
      ]),
      fill: ink,
    },
    { d: 'M46 96L45.4 112M71 97L72.4 110M58 131Q62 127 61 122M70 134L71 144', ...fold },
  ];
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

function kycUnderReview(): Drawing {
  const skin: Skin = ['#F7A9A0', '#E58A80'];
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
  const arm: Shape[] = [
    { d: 'M94 110Q96 120 92 128', ...fold, strokeWidth: 1.6 },
    {
      d: limb([
        [119, 123, 14],
        [117, 112, 12.6],
        [108, 96, 9.4],
      ]),
      fill: skin[0],
    },
  ];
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

function noNotifications(): Drawing {
  const skin: Skin = ['#FFC3BD', '#F29C94'];
  const man: Shape[] = [
    {
      d: limb([
        [110, 84, 9],
        [122, 112, 8],
        [138, 114, 6.4],
      ]),
      fill: skin[0],
    },
    {
      d: limb([
        [82, 134, 27],
        [72, 168, 22],
        [50, 194, 17],
      ]),
      fill: '#2D2D2D',
    },
    { transform: 'translate(48 194) rotate(38)', group: shoe(purple) },
    {
      d: limb([
        [90, 134, 28],
        [108, 164, 23],
        [114, 204, 17],
      ]),
      fill: '#3A3F42',
    },
    { transform: 'translate(113 205) rotate(-8)', group: shoe(purple) },
    {
      d: 'M70 84C74 78 82 74.6 86 73.6L95 73.6C102 75 109 78 112 84L108 140C96 144 80 144 68 139Z',
      fill: ink,
    },
    {
      d: limb([
        [103, 84, 15],
        [114, 92, 16],
        [124, 100, 14],
      ]),
      fill: ink,
    },
    {
      transform: 'translate(91 53) rotate(-6) scale(1.05)',
      group: head({ skin, hair: '#000000', cut: 'quiff' }),
    },
    {
      d: limb([
        [66, 104, 9],
        [58, 122, 8],
        [70, 140, 6.4],
      ]),
      fill: skin[0],
    },
    { transform: 'translate(69.6 139) rotate(148)', group: hand(skin, 'grip') },
    {
      d: limb([
        [78, 86, 16],
        [67, 98, 17],
        [60, 114, 16],
      ]),
      fill: ink,
    },
    { d: 'M77 98L71 114M101 98L102 112M76 140Q81 136 80 130M98 146L101 156', ...fold },
  ];
  const phone: Shape[] = [
    { rect: [-10, -20, 20, 37, 3.6], fill: '#5F5F5F' },
    { rect: [-8, -17.4, 16, 31, 1.4], fill: '#DCE9FF' },
    { circle: [0, -6, 5.4], fill: '#E53935' },
    { d: 'M0-8.6L0-5.8M0-3.4L0-3.3', stroke: '#FFFFFF', strokeWidth: 1.7, cap: 'round' },
  ];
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

export const creators: Icons<NamesOf<'creatorScenes'>> = {
  GigStatusSvg: gigStatus(),
  CreatorRejectionSvg: creatorRejection(),
  KYCStatusSvg: kycStatus(),
  KycUnderReviewSvg: kycUnderReview(),
  NoActiveGigsSvg: noActiveGigs(),
  NoNotificationsSvg: noNotifications(),
};
