import type { FastifyInstance } from 'fastify';
import type { FilterFacets, ListingChip, ListingResponse } from '#/features/listing/types';
import type { World } from '../world';
import type { ListingQuery } from '../world/catalogue';
import { countBy, facetsOf } from '../world/facets';
import { pageOf } from './lists';

type Query = { Querystring: ListingQuery };

/** Fewer products than this are no reason for a chip. */
const worthAChip = 3;

export function listing(app: FastifyInstance, { catalogue, shop }: World) {
  app.get<Query>('/main/products/plp/v2', ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.list(query), query),
  }));

  /** A search that is mistyped is answered as it was meant, and says so. */
  const search = (query: ListingQuery) => {
    const keyword = query.keyword ?? '';
    const asTyped = catalogue.list(query);
    const meant = catalogue.respell(keyword);
    if (asTyped.length || meant === keyword) return { keyword, meant: keyword, products: asTyped };
    return { keyword, meant, products: catalogue.list({ ...query, keyword: meant }) };
  };

  app.get<Query>('/main/products/search', ({ query }): { data: ListingResponse } => {
    const { keyword, meant, products } = search(query);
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
  app.get<Query>('/main/products/filters/v2', ({ query }) => filters(catalogue.list(query)));
  app.get<Query>('/main/products/search-filters', ({ query }) => filters(search(query).products));

  app.get<Query>('/main/products/chips/v3', ({ query }): { data: ListingChip[] } => {
    const [type] = (query.product_type ?? query.shopify_product_type ?? '').split(',');
    const products = catalogue.list(query);
    const types = countBy(products, 'product_type').map(
      ({ attribute_value: value }): ListingChip => ({
        attribute_label: value,
        attribute_name: 'product_type',
        attribute_value: value,
      }),
    );
    /** A chip must narrow the list, and leave something of it, or put it into another order. */
    const isUseful = ({ attribute_name: name, attribute_value: value }: ListingChip) => {
      if (name === 'sort_by') return query.sort_by !== value && products.length >= worthAChip;
      const count = catalogue.list({ ...query, [name]: value }).length;
      return !(name in query) && count >= worthAChip && count < products.length;
    };
    const chips = (shop.chips[type] ?? shop.chips['*']).filter(isUseful);
    // A collection of few kinds is better told apart by these.
    return { data: chips.length > worthAChip ? chips : [...chips, ...types.filter(isUseful)] };
  });

  app.get<Query>('/main/search/trending-products', ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.list(query), query),
  }));
}
