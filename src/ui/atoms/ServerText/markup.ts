/** Supported inline styles; all others are dropped. */
export type Marks = {
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strike?: boolean;
  small?: boolean;
  color?: string;
  background?: string;
  href?: string;
};

export type Run = Marks & { text: string };

/** A paragraph, heading or list item. */
export type Block = {
  runs: Run[];
  heading?: boolean;
  /** List item prefix: a bullet or a number. */
  marker?: string;
  /** List nesting depth. */
  depth: number;
  align?: 'left' | 'center' | 'right' | 'justify';
};

const marksOfTag: Record<string, Marks | undefined> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underline: true },
  ins: { underline: true },
  s: { strike: true },
  del: { strike: true },
  strike: { strike: true },
  small: { small: true },
};
const blocks =
  /^(p|div|section|article|header|footer|blockquote|pre|h[1-6]|ul|ol|li|table|tr|hr|address|body)$/;
const headings = /^h[1-6]$/;
/** Tags whose content is skipped. */
const skippedTags = /^(script|style|head|title|template|noscript|iframe|object|svg|math|select|textarea)$/;
const single = /^(br|hr|img|meta|link|input|wbr|col|source|base|area|embed)$/;

const entities: Record<string, string | undefined> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  bull: '•',
  middot: '·',
  hellip: '…',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  times: '×',
  deg: '°',
  frac12: '½',
  copy: '©',
  reg: '®',
  trade: '™',
};

const decode = (text: string) =>
  text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z\d]{2,8}));/gi, (whole, decimal, hex, name) => {
    if (name) return entities[name] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '';
  });

const attribute = (attributes: string, name: string) => {
  const [, quoted, single, bare] =
    new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(attributes) ?? [];
  return decode(quoted ?? single ?? bare ?? '');
};

const colour = /^(#[\da-f]{3,8}|rgba?\([\d\s.,%]+\)|[a-z]{3,20})$/i;
const asColour = (value?: string) => (value && colour.test(value.trim()) ? value.trim() : undefined);

const styleOf = (attributes: string): Record<string, string | undefined> =>
  Object.fromEntries(
    attribute(attributes, 'style')
      .split(';')
      .map((rule) => rule.split(/:(.*)/).map((part) => part.trim().toLowerCase())),
  );

function marksOf(tag: string, attributes: string): Marks {
  const marks: Marks = { ...marksOfTag[tag] };
  if (tag === 'a') marks.href = attribute(attributes, 'href') || undefined;
  if (!attributes.trim()) return marks;
  const style = styleOf(attributes);
  const weight = style['font-weight'] ?? '';
  if (weight) marks.bold = weight === 'bold' || weight === 'bolder' || Number(weight) >= 600;
  if (style['font-style']) marks.italic = style['font-style'] === 'italic';
  const line = style['text-decoration'] ?? style['text-decoration-line'] ?? '';
  if (line.includes('underline')) marks.underline = true;
  if (line.includes('line-through')) marks.strike = true;
  const color =
    asColour(style.color) ?? (tag === 'font' ? asColour(attribute(attributes, 'color')) : undefined);
  if (color) marks.color = color;
  const background = asColour(style['background-color']);
  if (background) marks.background = background;
  return marks;
}

type Open = { tag: string; marks: Marks; align?: Block['align']; count: number };

const isList = ({ tag }: Open) => tag === 'ul' || tag === 'ol';

/** Parses HTML into blocks of styled text; no markup is passed through. */
export function readMarkup(html: string): Block[] {
  const result: Block[] = [];
  const open: Open[] = [{ tag: '', marks: {}, count: 0 }];
  let block: Block | undefined;
  let marker: string | undefined;

  const begin = (): Block => {
    const lists = open.filter(isList).length;
    return {
      runs: [],
      depth: lists,
      ...(open.some(({ tag }) => headings.test(tag)) && { heading: true }),
      ...(marker && { marker }),
      ...(open[open.length - 1].align && { align: open[open.length - 1].align }),
    };
  };
  const end = () => {
    const last = block?.runs[block.runs.length - 1];
    if (last) last.text = last.text.trimEnd();
    if (block?.runs.some(({ text }) => text.trim())) {
      result.push(block);
      marker = undefined;
    }
    block = undefined;
  };
  const write = (text: string) => {
    const before = block?.runs[block.runs.length - 1]?.text ?? '\n';
    const wanted = /\s$/.test(before) ? text.replace(/^[ ]+/, '') : text;
    if (!wanted) return;
    block ??= begin();
    block.runs.push({ ...open[open.length - 1].marks, text: wanted });
  };
  const close = (tag: string) => {
    const index = open.findLastIndex((each) => each.tag === tag);
    if (index < 1) return;
    if (blocks.test(tag)) end();
    open.length = index;
  };

  const tokens = /<!--[\s\S]*?(?:-->|$)|<(\/?)([a-z][a-z\d]*)([^>]*)>|([^<]+|<)/gi;
  for (let token = tokens.exec(html); token; token = tokens.exec(html)) {
    const [, slash, name = '', attributes, text] = token;
    const tag = name.toLowerCase();
    if (text) {
      write(decode(text.replace(/[\s\u200b]+/g, ' ')));
    } else if (skippedTags.test(tag)) {
      if (slash) continue;
      const rest = html.slice(tokens.lastIndex).search(new RegExp(`</${tag}\\s*>`, 'i'));
      tokens.lastIndex = rest < 0 ? html.length : tokens.lastIndex + rest;
    } else if (slash) {
      close(tag);
    } else if (tag === 'br') {
      block?.runs.push({ text: '\n' });
    } else if (tag) {
      if (blocks.test(tag)) end();
      if (tag === 'td' || tag === 'th') write(' ');
      if (single.test(tag)) continue;
      if (tag === 'li') {
        // `</li>` is optional: the next item of the same list closes the previous one.
        if (open.findLastIndex((each) => each.tag === 'li') > open.findLastIndex(isList)) close('li');
        const list = open[open.length - 1];
        list.count += 1;
        marker = list.tag === 'ol' ? `${list.count}.` : '•';
      }
      const parent = open[open.length - 1];
      const align = /^(left|center|right|justify)$/.exec(styleOf(attributes)['text-align'] ?? '')?.[0];
      open.push({
        tag,
        marks: { ...parent.marks, ...marksOf(tag, attributes) },
        align: (align as Block['align']) ?? parent.align,
        count: 0,
      });
    }
  }
  end();
  return result;
}
