/** Edit distance, including transpositions; `limit` + 1 when it exceeds `limit`. */
function distance(one: string, other: string, limit: number): number {
  // Typos in the first letter are rare, so it must match.
  if (one[0] !== other[0] || Math.abs(one.length - other.length) > limit) return limit + 1;
  const rows = [Array.from({ length: other.length + 1 }, (_, index) => index)];
  for (let i = 1; i <= one.length; i += 1) {
    const row = [i];
    for (let j = 1; j <= other.length; j += 1) {
      const isSame = one[i - 1] === other[j - 1];
      const isSwapped = i > 1 && j > 1 && one[i - 1] === other[j - 2] && one[i - 2] === other[j - 1];
      row.push(
        Math.min(
          rows[i - 1][j] + 1,
          row[j - 1] + 1,
          rows[i - 1][j - 1] + (isSame ? 0 : 1),
          isSwapped ? rows[i - 2][j - 2] + 1 : limit + 1,
        ),
      );
    }
    rows.push(row);
  }
  return rows[one.length][other.length];
}

/** Short words are too similar to each other to correct safely. */
const maxTypos = (word: string) => (word.length < 4 ? 0 : word.length < 7 ? 1 : 2);

const singular = (word: string) => word.replace(/s$/, '');

/**
 * Corrects typos: from `respelt` if listed there, in the singular or the plural, otherwise to the nearest and most common
 * word in the shop's texts.
 */
export function createSpelling(texts: string[], respelt: Record<string, string>) {
  const counts = new Map<string, number>();
  for (const word of texts.flatMap((text) => text.toLowerCase().match(/[a-z]{3,}/g) ?? [])) {
    counts.set(word, (counts.get(word) ?? 0) + 1);
  }
  const listed = new Map(Object.entries(respelt).map(([word, meaning]) => [singular(word), meaning]));
  const words = [...counts.keys()].sort((a, b) => (counts.get(b) ?? 0) - (counts.get(a) ?? 0));

  function correctWord(typed: string) {
    const word = typed.toLowerCase();
    const meaning = listed.get(singular(word));
    if (meaning) return meaning;
    const typos = maxTypos(word);
    if (!typos || words.some((each) => each.startsWith(word))) return typed;
    const distances = words.map((each) => distance(word, each, typos));
    const nearest = Math.min(...distances);
    return nearest > typos ? typed : words[distances.indexOf(nearest)];
  }
  return (text: string) => text.split(/\s+/).map(correctWord).join(' ');
}
