export type PlacedProduct<Item> = {
  item: Item;
  /** Its place in the whole list. */
  index: number;
  isFullWidth: boolean;
  /** Another card belongs at its right. */
  hasGap: boolean;
};

export type ProductRow<Item> = { key: string; cards: PlacedProduct<Item>[] };

/** More columns than a row can hold mean the mosaic: lines of one or two cards that repeat after nine products. */
const maxColumns = 3;
const mosaic = [2, 1, 2, 2, 1, 1];

type Layout<Item> = {
  numOfColumns: number;
  keyOf: (item: Item, index: number) => string;
  /** Products that are not drawn. They keep their place, so that those after them keep their sizes. */
  isHidden: (item: Item) => boolean;
};

/** Lays products out in lines of cards. */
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
    // Pages that were fetched one after the other can bring a product twice.
    rows.push({ key: keys.has(key) ? `${key} at ${index}` : key, cards });
    keys.add(key);
  }
  return rows;
}
