import { Parser } from 'htmlparser2';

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

type Attributes = Record<string, string | undefined>;

const colour = /^(#[\da-f]{3,8}|rgba?\([\d\s.,%]+\)|[a-z]{3,20})$/i;
const asColour = (value?: string) => (value && colour.test(value.trim()) ? value.trim() : undefined);

const styleOf = ({ style = '' }: Attributes): Attributes =>
  Object.fromEntries(
    style.split(';').map((rule) => rule.split(/:(.*)/).map((part) => part.trim().toLowerCase())),
  );

function marksOf(tag: string, attributes: Attributes): Marks {
  const marks: Marks = { ...marksOfTag[tag] };
  if (tag === 'a') marks.href = attributes.href || undefined;
  const style = styleOf(attributes);
  const weight = style['font-weight'] ?? '';
  if (weight) marks.bold = weight === 'bold' || weight === 'bolder' || Number(weight) >= 600;
  if (style['font-style']) marks.italic = style['font-style'] === 'italic';
  const line = style['text-decoration'] ?? style['text-decoration-line'] ?? '';
  if (line.includes('underline')) marks.underline = true;
  if (line.includes('line-through')) marks.strike = true;
  const color = asColour(style.color) ?? (tag === 'font' ? asColour(attributes.color) : undefined);
  if (color) marks.color = color;
  const background = asColour(style['background-color']);
  if (background) marks.background = background;
  return marks;
}

type Open = { tag: string; marks: Marks; align?: Block['align']; count: number; isSkipped?: boolean };

const isList = ({ tag }: Open) => tag === 'ul' || tag === 'ol';

/** Parses HTML into blocks of styled text; no markup is passed through. */
export function readMarkup(html: string): Block[] {
  const result: Block[] = [];
  const open: Open[] = [{ tag: '', marks: {}, count: 0 }];
  let block: Block | undefined;
  let marker: string | undefined;
  // The parser reports one text in pieces, split at its entities.
  let pending = '';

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
  const flush = () => {
    // Not `\s`, which would turn a no-break space into an ordinary one.
    if (!open[open.length - 1].isSkipped)
      write(pending.replace(/[ \t\n\r\f\u200b]+/g, ' ').replaceAll('\ufffd', ''));
    pending = '';
  };

  function enter(tag: string, attributes: Attributes) {
    const parent = open[open.length - 1];
    const isSkipped = parent.isSkipped || skippedTags.test(tag);
    if (!isSkipped) {
      if (blocks.test(tag)) end();
      if (tag === 'br') block?.runs.push({ text: '\n' });
      if (tag === 'td' || tag === 'th') write(' ');
      if (tag === 'li') marker = parent.tag === 'ol' ? `${++parent.count}.` : '•';
    }
    const align = /^(left|center|right|justify)$/.exec(styleOf(attributes)['text-align'] ?? '')?.[0];
    open.push({
      tag,
      marks: { ...parent.marks, ...marksOf(tag, attributes) },
      align: (align as Block['align']) ?? parent.align,
      count: 0,
      isSkipped,
    });
  }

  new Parser({
    ontext(text) {
      pending += text;
    },
    onopentag(tag, attributes) {
      flush();
      enter(tag, attributes);
    },
    // Also called for void and unclosed tags, and for a tag that the input cuts off before `onopentag`.
    onclosetag(tag) {
      flush();
      const current = open[open.length - 1];
      if (current.tag !== tag) return;
      if (!current.isSkipped && blocks.test(tag)) end();
      open.pop();
    },
  }).end(html);
  flush();
  end();
  return result;
}
