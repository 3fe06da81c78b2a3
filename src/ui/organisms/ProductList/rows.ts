export type PlacedProduct<Item> = {
  item: Item;
  /** Index in the whole list. */
  index: number;
  isFullWidth: boolean;
  /** Needs a gap on the right, before the next column. */
  hasGap: boolean;
};

export type ProductRow<Item> = { key: string; cards: PlacedProduct<Item>[] };

/** More columns than this selects the mosaic: rows of one or two cards, repeating every nine products. */
const maxColumns = 3;
const mosaic = [2, 1, 2, 2, 1, 1];

type Layout<Item> = {
  numOfColumns: number;
  keyOf: (item: Item, index: number) => string;
  /** Hidden products keep their slot, so that later products keep their sizes. */
  isHidden: (item: Item) => boolean;
};

/** Groups products into rows of cards. */
export function rowsOf<Item>(
  products: readonly Item[],
  { numOfColumns, keyOf, isHidden }: Layout<Item>,
): ProductRow<Item>[] {
  const lines = numOfColumns > maxColumns ? mosaic : [numOfColumns];
  const rows: ProductRow<Item>[] = [];
  const keys = new Set<string>();
  let start = 0;
  for (let line = 0; start < products.length; line += 1) {
    const length = lines[line % lines.length];
    const cards = products
      .slice(start, start + length)
      .map((item, place) => ({
        item,
        index: start + place,
        isFullWidth: lines === mosaic && length === 1,
        hasGap: place < length - 1,
      }))
      .filter(({ item }) => !isHidden(item));
    start += length;
    if (!cards.length) continue;
    const [{ item, index }] = cards;
    const key = keyOf(item, index);
    // Consecutive pages can contain the same product, and keys must be unique.
    rows.push({ key: keys.has(key) ? `${key} at ${index}` : key, cards });
    keys.add(key);
  }
  return rows;
}
