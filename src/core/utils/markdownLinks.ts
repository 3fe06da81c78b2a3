/**
 * Turns a string into an ordered list of text and link parts, where each key is the part's own
 * index and so unique within one result.
 */
export type TextPart =
  | { key: number; type: 'text'; content: string }
  | { key: number; type: 'link'; content: string; url: string };

/** Splits a string into plain parts and `[label](target)` links. */
export function parseMarkdownLinks(content?: string): TextPart[] {
  const parts: TextPart[] = [];
  if (!content) return parts;
  let end = 0;
  for (const { 0: whole, 1: label, 2: url, index } of content.matchAll(/\[([^\]]+)\]\(([^)]+)\)/g)) {
    // Skipped when a link opens the string or directly follows another, so no empty text part
    // arises.
    if (index > end) parts.push({ key: parts.length, type: 'text', content: content.slice(end, index) });
    parts.push({ key: parts.length, type: 'link', content: label, url });
    end = index + whole.length;
  }
  if (end < content.length) parts.push({ key: parts.length, type: 'text', content: content.slice(end) });
  return parts;
}
