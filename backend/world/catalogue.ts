import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Goods } from './goods';
import { createProducts, type Product } from './products';
import type { Drop } from './seasons';
import { createSpelling } from './spelling';

/** The filters and sort order of a list, as the app sends them. */
export type ListingQuery = Record<string, string | undefined>;

const valuesOf = (list: string) => list.split(',').map((value) => value.trim().toLowerCase());

/** Words that a search ignores; every product is for men, has a fit and a size, and is ours. */
const stopWords = new Set('for men man with in and the a of fit size quelto'.split(' '));

/**
 * How phrases are read, in a search as in the products' texts: as others that mean the same, or so that none of their
 * words finds something else, as "shorts" would find a short sleeve.
 */
const readAs = {
  'half t shirts': 'half sleeve tshirt',
  'half tshirts': 'half sleeve tshirt',
  't shirts': 'tshirt',
  'polo shirts': 'polo tshirt',
  'short sleeves': 'half sleeve',
  'short shirts': 'half shirt',
  'short kurtas': 'half shirt',
  'short pants': 'short',
  'half pants': 'short',
  'boxer shorts': 'boxer',
  'overnight bags': 'overnight',
  'brief cases': 'messenger bag',
  'beach office': 'beachoffice',
  'navy blue': 'navy',
  'olive green': 'olive',
  'light blue': 'lightblue blue',
  'off white': 'offwhite white',
  'plus size': 'plussize',
  'quelto plus': 'plussize',
  plain: 'solid',
  checked: 'check',
  printed: 'print',
  striped: 'stripe',
};

/** What shoppers also call a colour, an occasion or sleeves. */
const alsoCalled: Record<string, string | undefined> = {
  Navy: 'blue',
  Olive: 'green',
  Wine: 'maroon',
  Cream: 'white',
  'Off-White': 'cream',
  Lavender: 'purple',
  Mauve: 'purple',
  Mustard: 'yellow',
  'Formal Wear': 'office',
  'Party Wear': 'wedding',
  'Full Sleeve': 'long sleeve',
};

/** Words of a search that must not just begin a word of the product: "m" is a size, "Baggage Claim" no bag, "off" no office. */
const wholeWords = new Set(['s', 'm', 'l', 'bag', 'off']);

const asking =
  "(where|can|do you have|please|i|we|i['’]?[dm]|am|would|want|need|like|looking for|to|buy|see|find|get|give|show|me|my|an?|some|any)";
const opening = new RegExp(`^(${asking} )+`, 'i');
const openingAlone = new RegExp(`^(${asking}( |$))+$`, 'i');
/**
 * Removes what stands around the wanted thing: "I want to buy a", "for me". A search ignores it, since a few titles have
 * words that begin like that. Kept if there is nothing else.
 */
function wantedIn(text: string) {
  const phrase = text.trim().replace(/\s+/g, ' ');
  const wanted = phrase.replace(opening, '').replace(/ for me$/i, '');
  return openingAlone.test(wanted) ? phrase : wanted;
}

/** "36 waist" and "waist size 36" mean just the number. */
const besideSize = /(?<=\d )waist\b|\bwaist (?=(size )?\d)/g;

/** Words of a search text that are tried one by one. */
const longestSearch = 12;

const inSingular = (text: string) => text.replace(/\b(\w{3,})s\b/g, '$1');
const readings = new Map(Object.entries(readAs).map(([phrase, meaning]) => [inSingular(phrase), meaning]));
const phrases = new RegExp(`\\b(${[...readings.keys()].join('|')})\\b`, 'g');

/** Normalises words for search: "T-Shirts" and "tshirt" are equal, and so are "men's" and "mens". */
const wordsOf = (text: string) =>
  inSingular(
    wantedIn(text)
      .toLowerCase()
      .replace(/['’]/g, '')
      .replace(/[^a-z0-9]+/g, ' ')
      .replace(besideSize, ''),
  )
    .replace(phrases, (phrase) => readings.get(phrase) ?? phrase)
    .split(' ')
    .filter((word) => word && !stopWords.has(word));

export const stockOf = (product: Product) =>
  product.variants.reduce((total, variant) => total + variant.inventory_quantity, 0);

export function createCatalogue(
  goods: Goods,
  {
    clock,
    drop,
    priceOf,
    size,
  }: { clock: Clock; drop: Drop; priceOf: (product: Product) => number; size?: number },
) {
  const { collections, product_groups: groups, search } = goods.shop;
  const opened = clock.now();
  const products = createProducts(goods, size);
  const byId = new Map(products.map((product) => [product.shopify_product_id, product]));
  const byVariant = new Map(
    products.flatMap((product) =>
      product.variants.map((variant) => [Number(variant.variant_id), { product, variant }]),
    ),
  );
  const wordings = new Map(
    products.map((product) => [
      product,
      [
        product.title,
        product.shopify_product_type,
        product.fit ?? '',
        ...[product.color, product.occassion, product.sleeves].map((name) => alsoCalled[name ?? ''] ?? ''),
        ...product.tags,
      ],
    ]),
  );
  const correct = createSpelling([...wordings.values()].flat(), search.respelt);

  /** What products are called: "jacket", "polo", "sneaker". Not "box", which is only sold in the bag. */
  const garments = new Set(
    products.flatMap(({ hidden, title, shopify_product_type: type }) =>
      hidden ? [] : [title.split(' in ')[0], type].flatMap((name) => wordsOf(name).slice(-1)),
    ),
  );
  const tags = new Set(wordsOf(products.flatMap((product) => product.tags).join(' ')));

  /** Each word of the text must begin a word of the product, or be one of its whole words. */
  function searchIn(detailsOf: (product: Product) => (string | null | undefined)[]) {
    const words = new Map(
      [...wordings].map(([product, texts]) => [
        product,
        ` ${wordsOf([...texts, ...detailsOf(product)].join(' ')).join(' ')} `,
      ]),
    );
    // Split once for all products.
    let latest = { text: '', wanted: [] as string[] };
    return (product: Product, text: string) => {
      if (latest.text !== text) latest = { text, wanted: wordsOf(text) };
      // Stop words alone ("men") match every product, a text without letters and digits none.
      return (
        /[a-z0-9]/i.test(text) &&
        latest.wanted.every((word) =>
          words.get(product)?.includes(wholeWords.has(word) ? ` ${word} ` : ` ${word}`),
        )
      );
    };
  }

  const publishedAt = (product: Product) =>
    drop.liveAt(product.shopify_product_id) ?? opened - product.days * day;
  const isReleased = (product: Product) => publishedAt(product) <= clock.now();

  const oneOf = (read: (product: Product) => string | undefined) => (product: Product, values: string) =>
    valuesOf(values).includes((read(product) ?? '').toLowerCase());

  /** One predicate for each filter. Unknown filters are ignored. */
  const tests: Record<string, (product: Product, value: string) => boolean> = {
    product_type: oneOf((product) => product.shopify_product_type),
    shopify_product_type: oneOf((product) => product.shopify_product_type),
    color: oneOf((product) => product.color),
    pattern: oneOf((product) => product.pattern),
    fit: oneOf((product) => product.fit),
    material: oneOf((product) => product.material),
    occassion: oneOf((product) => product.occassion),
    style: oneOf((product) => product.style),
    sleeves: oneOf((product) => product.sleeves),
    collar: oneOf((product) => product.collar),
    size: (product, sizes) =>
      product.variants.some(
        (variant) =>
          variant.inventory_quantity && valuesOf(sizes).includes((variant.size ?? '').toLowerCase()),
      ),
    price_min: (product, price) => priceOf(product) >= Number(price),
    price_max: (product, price) => priceOf(product) <= Number(price),
    avg_rating: (product, stars) => product.rating.average >= Math.min(...valuesOf(stars).map(Number)),
    // The search screen sends the rating filter under its label.
    'Customer Review': (product, stars) => tests.avg_rating(product, stars),
    published_at: (product, days) => clock.now() - publishedAt(product) <= Number(days) * day,
    lucky: (product) => product.lucky,
    quick_com: (product, wanted) =>
      wanted !== 'true' ||
      product.variants.some((variant) => variant.location_info.some((point) => point.quick_com_inventory)),
    keyword: searchIn(() => []),
    // For texts that `keyword` does not find. Otherwise "regular fit" would find slim shirts with a regular collar.
    detail: searchIn(({ sleeves, collar, occassion, style, variants }) => [
      style,
      sleeves,
      collar,
      occassion,
      ...variants.map(({ size }) => size),
    ]),
    collection_id: (product, id) => {
      const collection = collections.find((each) => each.collection_id === id);
      if (collection?.styles) return collection.styles.includes(product.style_key);
      return !!collection && answers(product, Object.entries(collection.match ?? {}));
    },
    product_group: (product, group) => tests.collection_id(product, groups[group]),
    // Links give either a collection's handle or a few search words.
    name: (product, name) => {
      const collection = collections.find(({ slug }) => slug === name || slug === `men-${name}`);
      return collection
        ? tests.collection_id(product, collection.collection_id)
        : tests.keyword(product, name);
    },
  };

  const answers = (product: Product, query: [string, unknown][]) =>
    query.every(
      ([name, value]) =>
        value === undefined || !Object.hasOwn(tests, name) || tests[name](product, String(value)),
    );

  const orders: Record<string, (product: Product) => number> = {
    sort_rank: (product) => product.rank,
    published_at: publishedAt,
    // Today's price, so that the order matches the prices on the screen.
    selling_price: (product) => priceOf(product),
    average_rating: (product) => product.rating.average,
    // One popularity rank weighs the same as one day of age.
    new_and_popular: (product) => product.rank + product.days,
  };

  function find({ sort_by = 'sort_rank', sort_order, ...query }: ListingQuery, isShown = isReleased) {
    const order = Object.hasOwn(orders, sort_by) ? orders[sort_by] : orders.sort_rank;
    const direction = (sort_order ?? (sort_by === 'published_at' ? 'desc' : 'asc')) === 'desc' ? -1 : 1;
    const found = products
      .filter((product) => !product.hidden && isShown(product) && answers(product, Object.entries(query)))
      .sort((a, b) => (order(a) - order(b)) * direction || a.rank - b.rank);
    // Sold-out products come last.
    return [...found.filter(stockOf), ...found.filter((product) => !stockOf(product))];
  }

  return {
    products,
    /** False for a style of the drop before its launch. */
    isReleased,
    byId: (productId: number) => byId.get(productId),
    byVariant: (variantId: number) => byVariant.get(variantId),
    /** Released products that match a query, in its order. */
    list: (query: ListingQuery = {}) => find(query),
    /** Products of the coming or running drop, and those announced after it. */
    launching(query: ListingQuery = {}) {
      const skus = new Set(drop.skus().map((sku) => sku.product_id));
      return find(query, (product) => skus.has(product.shopify_product_id));
    },
    /**
     * The filter that a search text stands for in the regular or the plus store. A text that finds nothing there has its
     * typos corrected, and then keeps only the words that find something together.
     */
    understand(text: string, { style }: ListingQuery): ListingQuery {
      const inStore = find({ style });
      const finds = (query: ListingQuery) =>
        inStore.some((product) => answers(product, Object.entries(query)));
      const queryFor = (keyword: string) => [{ keyword }, { detail: keyword }].find(finds);
      const typed = queryFor(text);
      if (typed) return typed;

      /** The last garment that a phrase names, or else its last tag ("wedding"), with the words that go with it. */
      function essenceOf(phrase: string) {
        const words = (phrase.match(/t shirts?|(full|half|long|short) sleeves?|\S+/gi) ?? [])
          .filter((word) => wordsOf(word).some(({ length }) => length > 1))
          .slice(-longestSearch);
        const lastOf = (names: Set<string>) =>
          words.findLast((word) => wordsOf(word).some((each) => names.has(each)));
        const named = lastOf(garments) ?? lastOf(tags);
        if (!named) return '';
        const add = (kept: string[], word: string) => {
          const more = words.filter((each) => each === word || kept.includes(each));
          return finds({ keyword: more.join(' ') }) ? more : kept;
        };
        return words.reduceRight(add, [named]).join(' ');
      }
      const corrected = correct(wantedIn(text));
      // An occasion or a discount may follow: "shirt for office", "jeans 50% off".
      const [wanted] = corrected.split(/ for (?!m[ae]n)| \d+%? off/i);
      return (
        [corrected, essenceOf(wanted), essenceOf(corrected)]
          // A typo never stands for a stop word: "andy" must not list every product.
          .filter((meaning) => wordsOf(meaning).length)
          .map(queryFor)
          // "Flat 50% off" names no goods, and means all of them.
          .find(Boolean) ?? { keyword: /\boff\b/i.test(text) ? 'men' : text }
      );
    },
  };
}

export type Catalogue = ReturnType<typeof createCatalogue>;
