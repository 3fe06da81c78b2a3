/*
 * Draws flat diagrams of garments with labelled measuring tapes and renders them as WebP images.
 * drawMeasures looks up a garment's drawing function, calls it for the front or the back, wraps
 * the SVG fragment in page and hands it to sharp. Outlines and tapes are built as strings in a
 * local space where x = 0 is the garment's centre line and y grows downwards, then moved and
 * scaled together by place; the foot is drawn straight in page coordinates. Later fragments cover
 * earlier ones, so the order in which they are joined matters.
 */
import sharp from 'sharp';

// Shared style of the measurement diagrams: garment laid flat, ink outlines, one colour for the tape.

const ink = '#26241f';
const tape = '#b4492a';
const table = '#f3efe7';
const cloth = '#fffdf9';
const inside = '#e4ddd0';

/** Takes the right half of a garment and adds its mirror image. */
const both = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;
const piece = (d: string, fill = cloth) => `<path d="${d}" fill="${fill}"/>`;
const line = (d: string) => `<path d="${d}" fill="none" stroke-width="3"/>`;
const stitches = (d: string) => `<path d="${d}" fill="none" stroke-width="2" stroke-dasharray="7 6"/>`;
const dot = (x: number, y: number, r = 5) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${cloth}" stroke-width="3"/>`;

type Point = [number, number];

/** A labelled measuring tape between two points. Girths are measured flat and doubled. */
function measure(name: string, [x1, y1]: Point, [x2, y2]: Point, at = 0.5, [right, down]: Point = [0, 0]) {
  // The two points must differ: a length of 0 would put NaN into the path.
  const length = Math.hypot(x2 - x1, y2 - y1);
  // A vector 15 units long at right angles to the tape, used for the end marks. For a tape from
  // (-118, -30) to (118, -30) it is (0, -15), so each mark runs from y = -15 to y = -45.
  const [dx, dy] = [((y2 - y1) / length) * 15, ((x1 - x2) / length) * 15];
  const end = (x: number, y: number) => `M${x - dx} ${y - dy}L${x + dx} ${y + dy}`;
  // The label's centre: the fraction "at" of the way along the tape, then shifted by the offset. A
  // tape from y = 2 to y = 560 with 0.72 has its label at about y = 404.
  const [x, y] = [x1 + (x2 - x1) * at + right, y1 + (y2 - y1) * at + down];
  // The text is not measured, so the pill's width is estimated from the number of characters: "Hip
  // × 2" has 7, which gives 130.5. A change of font size needs a new factor here.
  const width = name.length * 13.5 + 36;
  return `<g stroke="${tape}" stroke-width="5" fill="none"><path d="M${x1} ${y1}L${x2} ${y2}${end(x1, y1)}${end(x2, y2)}"/></g>
    <rect x="${x - width / 2}" y="${y - 24}" width="${width}" height="48" rx="24" fill="${tape}" stroke="none"/>
    <text x="${x}" y="${y + 10}" fill="#fff" stroke="none">${name}</text>`;
}

type Top = {
  collar: 'shirt' | 'camp' | 'polo' | 'crew' | 'band' | 'hood' | 'lapel';
  /** Sleeve length. */
  sleeve: number;
  ribbed?: boolean;
  opening?: 'buttons' | 'zip' | 'none';
  hem?: 'curved' | 'straight';
  pockets?: 'chest' | 'flaps' | 'hand' | 'kangaroo' | 'blazer';
};

/**
 * Points on the right half of a top. The outline and the tapes both read them, so moving one keeps
 * the two aligned.
 */
const shoulder: Point = [158, 34];
const underarm: Point = [168, 190];
const hemAt: Point = [164, 560];
/** Short sleeves angle further from the body. */
const leanOf = (sleeve: number) => (isShort(sleeve) ? 0.62 : 0.34);

function top({ collar, sleeve, ribbed, opening = 'none', hem = 'straight', pockets }: Top, isBack: boolean) {
  const [sx, sy] = shoulder;
  const [ux, uy] = underarm;
  const [hx, hy] = hemAt;
  const half = isShort(sleeve);
  const lean = leanOf(sleeve);
  // Converts a position on the sleeve to drawing coordinates: distance runs down its outer edge
  // from near the shoulder, across runs from there towards the body. For a sleeve of 470 with a
  // lean of 0.34, along(470) is about (319, 483), and along(470, 66) is about (256, 505).
  const along = (distance: number, across = 0): Point => [
    sx + 4 + Math.sin(lean) * distance - Math.cos(lean) * across,
    sy + 6 + Math.cos(lean) * distance + Math.sin(lean) * across,
  ];
  const wrist = half ? 112 : 66;
  const [ox, oy] = along(sleeve);
  const [ix, iy] = along(sleeve, wrist);
  const cuff = ribbed ? 34 : half ? 16 : 40;
  const [c1x, c1y] = along(sleeve - cuff);
  const [c2x, c2y] = along(sleeve - cuff, wrist + (half ? 2 : 3));
  const sleeves = both(
    piece(
      `M${sx - 10} ${sy}Q${sx + 22} ${sy + 6} ${along(70, -4).join(' ')}L${ox} ${oy}L${ix} ${iy}L${ux} ${uy + 8}L${sx - 24} ${uy}Z`,
    ) + (half ? stitches : line)(`M${c1x} ${c1y}L${c2x} ${c2y}`),
  );

  const neck = 62;
  const bottom =
    hem === 'curved'
      ? `L${hx} ${hy - 46}C${hx - 14} ${hy - 4} ${hx - 70} ${hy + 22} -1 ${hy + 22}`
      : `L${hx} ${hy}L-1 ${hy}`;
  // The path has no closing Z: the fill still closes, but no ink line appears down the middle.
  // Starting at x = -1 makes the two halves overlap, which hides the seam between them.
  const body = both(
    piece(`M-1 8L${neck} 0L${sx} ${sy}C${sx - 26} ${sy + 50} ${sx - 22} ${uy - 40} ${ux} ${uy}${bottom}`),
  );
  const band = ribbed
    ? both(line(`M0 ${hy - 38}L${hx} ${hy - 38}`)) +
      Array.from({ length: 21 }, (_, rib) => line(`M${(rib - 10) * 15.5} ${hy - 32}V${hy - 4}`)).join('')
    : both(
        stitches(
          hem === 'curved'
            ? `M${hx - 6} ${hy - 58}C${hx - 20} ${hy - 16} ${hx - 74} ${hy + 8} 0 ${hy + 8}`
            : `M0 ${hy - 16}L${hx} ${hy - 16}`,
        ),
      );

  // Paint order: the body covers the inner ends of the sleeves, and the hem details lie on the
  // body. Openings, pockets and finally the collar are added on top.
  const parts = [sleeves, body, band];
  if (isBack) {
    if (collar === 'shirt' || collar === 'camp') parts.push(both(line(`M0 74L${sx - 8} 74`)));
    if (collar === 'lapel') parts.push(line(`M0 20V${hy}`), line(`M0 ${hy - 120}l10 0V${hy}`));
  } else {
    // The height at which the front opening starts below each collar. These numbers go with the
    // shapes in neckline, such as 104 for "camp" and 268 for "lapel", where the collar's V ends;
    // change them together.
    const from = { shirt: 50, camp: 104, polo: 60, crew: 60, band: 30, hood: 66, lapel: 268 }[collar];
    if (opening === 'buttons') {
      const to = collar === 'polo' ? from + 96 : hy + (hem === 'curved' ? 22 : 0);
      parts.push(
        line(`M-13 ${from - 8}V${to}`),
        line(`M13 ${from - 8}V${to}${collar === 'polo' ? 'H-13' : ''}`),
      );
      const step = collar === 'polo' ? 36 : 74;
      // Buttons stop short of the lower end. For the curved shirt, from is 50 and to is 582, so
      // they sit at 80, 154 and so on down to 524, seven in all.
      for (let y = from + 30; y < to - 12; y += step) parts.push(dot(0, y));
    }
    if (opening === 'zip') {
      parts.push(line(`M-7 ${from - 6}V${hy}`), line(`M7 ${from - 6}V${hy}`), stitches(`M0 ${from}V${hy}`));
    }
    if (collar === 'lapel')
      parts.push(
        line(`M0 ${from}C10 ${from + 120} 14 ${hy - 70} 46 ${hy}`),
        dot(-16, from + 34, 7),
        dot(-16, from + 112, 7),
      );
    if (pockets === 'chest') parts.push(line('M56 150H126V212L91 230L56 212Z'));
    if (pockets === 'flaps') parts.push(both(line('M46 148H132V172L89 186L46 172ZM50 178V246H128V178')));
    if (pockets === 'hand') parts.push(both(line('M70 440L112 352')));
    if (pockets === 'kangaroo') parts.push(both(line(`M0 372H66L118 468V${hy - 38}`)));
    if (pockets === 'blazer')
      parts.push(both(line('M52 400H134V424H52Z')), line('M66 176L124 168V180L66 188Z'));
  }
  // Comes last so that the collar covers the neck edge of the body and the top of the opening.
  parts.push(neckline(collar, isBack, neck));
  return parts.join('');
}

/**
 * Returns the collar in the same coordinates as the body. Most front views paint the darker inside
 * of the neck first and lay the collar over it; the hood paints its outer shape first and the dark
 * opening on top. Only "crew" uses the neck width passed in, so the other shapes have to be
 * redrawn by hand if that width changes.
 */
function neckline(collar: Top['collar'], isBack: boolean, neck: number) {
  switch (collar) {
    case 'shirt':
    case 'polo':
      return isBack
        ? both(piece(`M-1 -34C30 -34 52 -26 58 -20L74 16C50 26 20 30 -1 30`))
        : piece(`M-58 -16C-30 -36 30 -36 58 -16L40 24L0 52L-40 24Z`, inside) +
            both(piece('M58 -20C40 8 20 32 2 50L52 92L84 14C78 -2 70 -14 58 -20Z'));
    case 'camp':
      return isBack
        ? both(piece(`M-1 -22C30 -22 50 -16 60 -10L78 20C50 30 20 34 -1 34`))
        : piece(`M-60 -8C-30 -26 30 -26 60 -8L0 104Z`, inside) +
            both(piece('M60 -12L2 100L44 128L62 92L92 84L88 18C80 2 70 -8 60 -12Z'));
    case 'crew':
      return isBack
        ? both(line(`M0 22C30 22 52 14 ${neck + 12} 3`)) + both(line(`M0 8C24 8 44 4 ${neck} 0`))
        : piece(`M${-neck} 0C-40 14 40 14 ${neck} 0C52 44 28 58 0 58C-28 58 -52 44 ${-neck} 0Z`, inside) +
            both(line(`M0 74C38 74 68 52 ${neck + 14} 3`));
    case 'band':
      return isBack
        ? both(piece(`M-1 -26C28 -26 48 -22 56 -16L66 8C44 18 20 20 -1 20`))
        : piece('M-56 -14C-28 -32 28 -32 56 -14L58 8L0 34L-58 8Z', inside) +
            both(piece('M56 -16C44 -2 22 6 6 8L6 36C34 34 60 22 70 6Z'));
    case 'hood':
      return isBack
        ? both(piece('M-1 -132C62 -132 96 -96 98 -34C99 0 86 26 60 38C40 46 20 48 -1 48')) +
            line('M0 -130V48')
        : both(piece('M-1 -132C62 -132 98 -96 98 -38C98 4 74 40 20 66L-1 66')) +
            piece(
              'M0 -100C44 -100 66 -72 64 -34C62 4 34 34 0 52C-34 34 -62 4 -64 -34C-66 -72 -44 -100 0 -100Z',
              inside,
            ) +
            both(line('M22 58C24 90 20 120 24 148'));
    case 'lapel':
      return isBack
        ? both(piece('M-1 -24C30 -24 50 -18 60 -12L76 18C50 28 20 32 -1 32'))
        : piece('M-60 -10C-30 -28 30 -28 60 -10L0 268Z', inside) +
            both(
              piece('M60 -14L2 268C40 226 74 176 96 128L72 110L104 92L90 18C82 2 70 -10 60 -14Z') +
                line('M72 110L58 56'),
            );
  }
}

type Bottom = {
  length: number;
  /** Half the width of the leg opening. */
  foot: number;
  waist: 'belt' | 'elastic';
  pockets?: 'slant' | 'round' | 'none';
  back?: 'yoke' | 'welt' | 'none';
  cuffs?: boolean;
  /** The measurements in its size chart; all by default. */
  measured?: ('waist' | 'hip' | 'thigh' | 'length' | 'hem')[];
};

const fork = 214;
/**
 * Used for sleeves as well as legs: 170 and 330 count as short, 470 and 690 as long.
 */
const isShort = (length: number) => length < 400;

function bottom({ length, foot, waist, pockets = 'slant', back = 'welt', cuffs }: Bottom, isBack: boolean) {
  // Long legs are centred on x = 104, so a foot of 42 puts the hem between 62 and 146. Short legs
  // have fixed edges at 14 and 176, and foot does not affect their outline.
  const outer = isShort(length) ? 176 : 104 + foot;
  const innerEdge = isShort(length) ? 14 : outer - 2 * foot;
  const parts = [
    both(
      piece(
        `M-1 0L118 0C130 60 150 110 152 ${fork - 40}L${outer} ${length}L${innerEdge} ${length + (isShort(length) ? 8 : 0)}L4 ${fork + 4}L-1 ${fork}`,
      ),
    ),
    both(line('M0 36L124 36')),
    isBack ? line(`M0 36V${fork}`) : '',
  ];
  if (waist === 'elastic') {
    parts.push(...Array.from({ length: 17 }, (_, fold) => line(`M${(fold - 8) * 14} 5V31`)));
    if (!isBack) parts.push(both(line('M8 36C14 62 10 84 18 108')), line(`M0 36V${fork}`));
  } else {
    parts.push(both(line('M62 -6V42H74V-6Z')));
    if (!isBack) parts.push(line(`M0 36V${fork}`), stitches('M26 36V130C26 158 14 168 0 172'), dot(0, 18, 6));
  }
  // The five ribs are at fixed distances, the last 72 units from the inner edge, so a cuffed leg
  // needs a foot above 36. With 38, the hem runs from 66 to 142 and the last rib is at 138.
  if (cuffs) {
    parts.push(both(line(`M${innerEdge} ${length - 40}L${outer - 1} ${length - 40}`)));
    parts.push(
      both(
        Array.from({ length: 5 }, (_, rib) =>
          line(`M${innerEdge + 12 + rib * 15} ${length - 34}V${length - 4}`),
        ).join(''),
      ),
    );
  } else parts.push(both(stitches(`M${innerEdge} ${length - 16}L${outer} ${length - 18}`)));
  if (!isBack && pockets === 'slant') parts.push(both(line('M92 36L140 134')));
  if (!isBack && pockets === 'round') parts.push(both(line('M66 36C70 80 104 96 140 92')));
  if (isBack && back === 'yoke')
    parts.push(both(line('M0 92L134 66') + line('M38 104L108 96V168L74 186L38 172Z')));
  if (isBack && back === 'welt') parts.push(both(line('M40 104H106V116H40Z')));
  return parts.join('');
}

const topMeasures = ({ sleeve }: Top, isBack: boolean) => {
  // The tape takes its lean from the same function as the sleeve, so it runs parallel to the
  // sleeve's edge. It starts 34 units outside the shoulder point to stay clear of the cloth.
  const lean = leanOf(sleeve);
  const [x, y] = [shoulder[0] + 34, shoulder[1] - 10];
  return isBack
    ? measure('Shoulder', [-shoulder[0], 46], [shoulder[0], 46]) +
        measure(
          'Sleeve',
          [x, y],
          [x + Math.sin(lean) * sleeve, y + Math.cos(lean) * sleeve],
          0.5,
          isShort(sleeve) ? [22, -6] : [0, 0],
        )
    : measure('Chest × 2', [-underarm[0], underarm[1] + 14], [underarm[0], underarm[1] + 14]) +
        measure('Length', [-78, 2], [-78, hemAt[1]], 0.72);
};

function bottomMeasures({ length, foot, measured }: Bottom, isBack: boolean) {
  const across = fork + 26;
  // The keys double as the names that "measured" refers to. Labels wider than their tape are moved
  // aside: the hem tape of a leg with foot 42 is 84 units long, but its label is 130.5 wide.
  const tapes = isBack
    ? {
        length: measure('Length', [196, 0], [isShort(length) ? 210 : 196, length]),
        hem: measure('Hem × 2', [foot - 104, length + 24], [-104 - foot, length + 24], 0.5, [-34, 42]),
      }
    : {
        waist: measure('Waist × 2', [-118, -30], [118, -30]),
        hip: measure('Hip × 2', [-148, 136], [148, 136]),
        thigh: measure('Thigh × 2', [6, across], [isShort(length) ? 160 : 150, across], 0.5, [154, 0]),
      };
  // Leaving out "measured" keeps every tape, while an empty list removes them all, as the co-ords
  // do for their shorts.
  return Object.entries(tapes)
    .filter(([name]) => !measured || measured.some((each) => each === name))
    .map(([, drawn]) => drawn)
    .join('');
}

/** A foot on a sheet of paper, its heel at the wall. */
function foot(isBack: boolean) {
  const wall = `<rect x="120" y="820" width="760" height="34" fill="${inside}"/>`;
  const seenFromAbove =
    piece(
      'M470 810C400 810 384 740 392 660C400 580 372 520 366 440C360 350 396 300 470 296C560 292 612 340 614 420C616 500 572 560 562 640C556 710 556 810 470 810Z',
    ) +
    [
      [410, 262, 40, 46],
      [478, 236, 27, 34],
      [530, 250, 24, 30],
      [576, 276, 22, 27],
      [614, 312, 20, 24],
    ]
      .map(([x, y, rx, ry]) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${cloth}"/>`)
      .join('');
  const paper = `<rect x="250" y="150" width="500" height="670" fill="#fff" stroke-width="3"/>`;
  // The tape starts at the wall's edge, y = 820, and ends at y = 202, the tip of the longest toe:
  // its ellipse is centred at 236 with a radius of 34.
  if (!isBack) return paper + wall + seenFromAbove + measure('Foot length', [716, 820], [716, 202]);
  return (
    `<rect x="170" y="160" width="34" height="600" fill="${inside}"/><path d="M170 760H860" fill="none"/>` +
    piece(
      'M300 170C306 330 280 430 232 520C200 590 196 700 222 744C300 766 420 744 520 750C620 764 760 764 806 744C836 720 820 676 776 652C680 606 560 560 500 470C462 410 450 300 452 170',
    ) +
    line('M760 748C756 716 770 700 800 700') +
    measure('Foot length', [204, 820], [826, 820])
  );
}

/**
 * Scaling happens around the drawing's own origin before the move, so x and y say where its centre
 * line and y = 0 land on the page. Strokes and label text scale too.
 */
const place = (drawing: string, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

/**
 * A hood reaches up to y = -132, so it is placed 50 lower: 240 - 132 × 1.18 leaves about 84 above
 * it.
 */
const onTable = (top_: Top) => (isBack: boolean) =>
  place(top(top_, isBack) + topMeasures(top_, isBack), 500, top_.collar === 'hood' ? 240 : 190, 1.18);

const trousers = (bottom_: Bottom) => (isBack: boolean) =>
  place(
    bottom(bottom_, isBack) + bottomMeasures(bottom_, isBack),
    500,
    isShort(bottom_.length) ? 270 : 112,
    isShort(bottom_.length) ? 1.45 : 1.1,
  );

/**
 * The bottom is painted second and would cover the top wherever the two overlap.
 */
const together = (top_: Top, bottom_: Bottom) => (isBack: boolean) =>
  place(top(top_, isBack) + topMeasures(top_, isBack), 290, 110, 0.92) +
  place(bottom(bottom_, isBack) + bottomMeasures(bottom_, isBack), 735, 600, 0.92);

const shirt: Top = { collar: 'shirt', sleeve: 470, opening: 'buttons', hem: 'curved', pockets: 'chest' };
const camp: Top = { collar: 'camp', sleeve: 170, opening: 'buttons', pockets: 'chest' };
const tee: Top = { collar: 'crew', sleeve: 170 };
const sweatshirt: Top = { collar: 'crew', sleeve: 470, ribbed: true };
const shorts: Bottom = {
  length: 330,
  foot: 80,
  waist: 'belt',
  measured: ['waist', 'hip', 'thigh', 'length'],
};
const boxers: Bottom = {
  ...shorts,
  length: 290,
  waist: 'elastic',
  pockets: 'none',
  back: 'none',
  measured: ['waist', 'hip', 'length'],
};

/** Keyed by the folder in the image URL that the app requests. */
const garments: Record<string, (isBack: boolean) => string> = {
  shirts: onTable(shirt),
  'half-shirts': onTable(camp),
  't-shirts': onTable(tee),
  overshirts: onTable({ ...shirt, hem: 'straight', pockets: 'flaps' }),
  sweatshirts: onTable(sweatshirt),
  hoodies: onTable({ ...sweatshirt, collar: 'hood', pockets: 'kangaroo' }),
  jackets: onTable({ collar: 'band', sleeve: 470, ribbed: true, opening: 'zip', pockets: 'hand' }),
  blazers: onTable({ collar: 'lapel', sleeve: 470, pockets: 'blazer' }),
  'co-ords': together(camp, { ...shorts, waist: 'elastic', measured: [] }),
  innerwear: together(tee, boxers),
  jeans: trousers({ length: 700, foot: 42, waist: 'belt', pockets: 'round', back: 'yoke' }),
  chinos: trousers({ length: 700, foot: 42, waist: 'belt' }),
  trousers: trousers({ length: 700, foot: 52, waist: 'belt' }),
  'joggers-trackpants': trousers({
    length: 690,
    foot: 38,
    waist: 'elastic',
    back: 'none',
    cuffs: true,
    measured: ['waist', 'hip', 'length'],
  }),
  shorts: trousers(shorts),
  boxers: trousers(boxers),
  sweaters: onTable(sweatshirt),
  shoes: foot,
};

/**
 * The group supplies the outline colour, default stroke width and text style that the fragments
 * inherit. Tapes and labels override the stroke themselves.
 */
const page = (drawing: string) => `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000">
  <rect width="1000" height="1000" fill="${table}"/>
  <g stroke="${ink}" stroke-width="4" stroke-linejoin="round" stroke-linecap="round"
    font-family="Outfit" font-size="28" font-weight="600" text-anchor="middle">${drawing}</g></svg>`;

/** Rendering any text with the font file registers the font for the SVG diagrams too. */
const loadTypeface = () =>
  sharp({
    text: {
      text: 'Quelto',
      font: 'Outfit SemiBold',
      fontfile: require.resolve('@expo-google-fonts/outfit/600SemiBold/Outfit_600SemiBold.ttf'),
    },
  }).toBuffer();

/** The diagram for a garment type; undefined for an unknown type. */
export async function drawMeasures(garment: string, side: string): Promise<Buffer | undefined> {
  // The name comes from the URL. A plain lookup would also find inherited members such as
  // "constructor", so only the table's own keys count.
  if (!Object.hasOwn(garments, garment)) return undefined;
  // Has to finish before the diagram is rendered, as the labels need the registered font.
  await loadTypeface();
  // Any side other than "back" gives the front.
  return sharp(Buffer.from(page(garments[garment](side === 'back'))))
    .webp({ quality: 80 })
    .toBuffer();
}
