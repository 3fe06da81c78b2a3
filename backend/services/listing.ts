import type { FilterFacets, ListingChip, ListingResponse } from '#/features/listing/types';
import type { App } from '../app';
import type { World } from '../world';
import type { ListingQuery } from '../world/catalogue';
import { countBy, facetsOf } from '../world/facets';
import { listRoute, pageOf } from './lists';

/** The highest price in a search text: "under 1000", "below Rs. 1,500", "upto 1.5k", "less than 999rs". */
const priceWords =
  /\b(?:under|below|less th[ae]n|up ?to|within|max) ?(?:rs\.?|inr|rupees|₹)? ?(\d[\d,]*(?:\.\d+)?) ?(k?)(?: ?(?:rs\b\.?|rupees\b|\/-))?(?![a-z\d])/i;

/** Minimum number of products that a chip must leave. */
const worthAChip = 3;

export function listing(app: App, { catalogue, shop }: World) {
  app.get('/main/products/plp/v2', listRoute, ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.list(query.filters), query),
  }));

  /** The products that a text stands for, and the text that finds them, which differs from it only above results. */
  const searchFor = (keyword: string, filters: ListingQuery) => {
    const meaning = catalogue.understand(keyword, filters);
    const products = catalogue.list({ ...filters, ...meaning });
    const [meant = keyword] = products.length ? Object.values(meaning) : [];
    return { meant, products };
  };
  const search = ({ keyword = '', ...filters }: ListingQuery) => {
    const [phrase, digits, thousands] = priceWords.exec(keyword) ?? [];
    if (phrase) {
      // "Under 1000" alone means everything, like "men".
      const wanted = keyword.replace(phrase, ' ').replace(/\s+/g, ' ').trim() || 'men';
      const price_max = String(Number(digits.replaceAll(',', '')) * (thousands ? 1000 : 1));
      // The chosen filters have no say in whether the price counts: they must not bring dearer products.
      if (searchFor(wanted, { price_max, style: filters.style }).products.length) {
        const { meant, products } = searchFor(wanted, { price_max, ...filters });
        return { keyword, meant: meant === wanted ? keyword : `${meant} ${phrase}`, products };
      }
    }
    return { keyword, ...searchFor(keyword, filters) };
  };

  app.get('/main/products/search', listRoute, ({ query }): { data: ListingResponse } => {
    const { keyword, meant, products } = search(query.filters);
    return {
      data: {
        ...pageOf(products, query),
        is_partial_search: meant !== keyword,
        query: { keyword, modified_keyword: meant },
      },
    };
  });

  const filters = (products: ReturnType<typeof catalogue.list>) => ({
    data: facetsOf(products) satisfies FilterFacets,
    summary: { overall_product_count: products.length },
  });
  app.get('/main/products/filters/v2', listRoute, ({ query }) => filters(catalogue.list(query.filters)));
  app.get('/main/products/search-filters', listRoute, ({ query }) => filters(search(query.filters).products));

  app.get('/main/products/chips/v3', listRoute, ({ query: { filters: query } }): { data: ListingChip[] } => {
    const [type] = (query.product_type ?? query.shopify_product_type ?? '').split(',');
    const products = catalogue.list(query);
    const types = countBy(products, 'product_type').map(
      ({ attribute_value: value }): ListingChip => ({
        attribute_label: value,
        attribute_name: 'product_type',
        attribute_value: value,
      }),
    );
    /** A chip must narrow the list without emptying it, or change its order. */
    const isUseful = ({ attribute_name: name, attribute_value: value }: ListingChip) => {
      if (name === 'sort_by') return query.sort_by !== value && products.length >= worthAChip;
      const count = catalogue.list({ ...query, [name]: value }).length;
      return !(name in query) && count >= worthAChip && count < products.length;
    };
    const chips = shop.chips[Object.hasOwn(shop.chips, type) ? type : '*'].filter(isUseful);
    if (chips.length > worthAChip) return { data: chips };
    // Product types fill up a short row.
    const labels = chips.map((chip) => chip.attribute_label);
    const others = types.filter((type) => !labels.includes(type.attribute_label));
    return { data: [...chips, ...others.filter(isUseful)] };
  });

  app.get('/main/search/trending-products', listRoute, ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.list(query.filters), query),
  }));
}
