import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { InStoreQuery, ProductQuery, SimilarQuery } from './pdpSlice';
import { shapeProductDetails, shapeProducts, shapeVariants } from './productShape';
import type {
  EmptySizeChart,
  Offer,
  ProductDetailRecord,
  ProductId,
  ProductRequest,
  ReturnPolicy,
  ShopTheLookSet,
  SimilarProducts,
  SizeChartRow,
  SizeInfo,
  StoreAnswer,
} from './types';

const get = async <Data>(url: string) => {
  const { data } = await send<{ data: Data }>({ method: 'GET', url });
  if (!data) throw new Error('malformed response: no data');
  return data;
};

const getOf = <Data>(path: string, id: ProductId, rest = '') =>
  get<Data>(`${path}${encodeURIComponent(id)}${rest}`);

const post = async <Answer>(url: string, params: unknown, baseUrl?: string) => {
  const { data } = await send<Answer>({ method: 'POST', url, params, baseUrl });
  return data;
};

/** The services answered without a product, which means the same as a 404. */
export class NoProduct extends Error {}

const isNothing = (value: unknown) => value === null || (Array.isArray(value) && !value.length);

/** By name when a link gives no id. */
export async function fetchDetails({ productId = '', productName }: ProductQuery) {
  const [name, value] = productName ? ['name', productName] : ['product_id', productId];
  const body = await send<{ data?: { products?: ProductDetailRecord } } | null>({
    method: 'GET',
    url: `${apiEndPoints.productDetails}${name}=${encodeURIComponent(value)}`,
  });
  const products = body?.data?.products;
  if ([body, body?.data, products].some(isNothing)) throw new NoProduct();
  return { products: shapeProductDetails(required(products)) };
}

export async function fetchSimilar(request: SimilarQuery & { page: number }) {
  const { productId, page, limit, a_b_test_param } = request;
  const query = `&page=${page}&limit=${limit}&a_b_test_param=${a_b_test_param}`;
  const data = required(
    await getOf<SimilarProducts>(apiEndPoints.similarProducts, productId, query),
    'total',
  );
  return { products: shapeProducts(data.products), total: orDefault(data.total, 0) };
}

export const fetchStats = async (id: ProductId) =>
  stringsOf(Object.values(required(await getOf<object>(apiEndPoints.socialStats, id))));

export async function fetchSizes(id: ProductId): Promise<SizeInfo> {
  const info = required(await getOf<SizeInfo>(apiEndPoints.sizeInfo, id), 'total_omni_inventory');
  return { ...info, variants: shapeVariants(info.variants) };
}

export async function fetchLook(id: ProductId): Promise<ShopTheLookSet> {
  const look = await getOf<ShopTheLookSet>(apiEndPoints.shopTheLook, id);
  return {
    shop_the_look: shapeProducts(look.shop_the_look),
    similar_shop_the_look_products: shapeProducts(look.similar_shop_the_look_products),
  };
}

export async function fetchReturnPolicy(): Promise<ReturnPolicy> {
  const { return_info } = required(await get<ReturnPolicy>(apiEndPoints.returns), 'return_info');
  return { return_info: stringsOf(return_info) };
}

export async function fetchOffers() {
  const data = await get<{ offers: Offer[]; coupon_eligibility_text?: string }>(apiEndPoints.offers);
  return { ...withDefaults(data, { coupon_eligibility_text: '' }), offers: recordsOf(data.offers) };
}

export async function fetchSizeChart(shopify_product_type: string) {
  const rows = await get<SizeChartRow[]>(
    `${apiEndPoints.sizeChart}?${new URLSearchParams({ shopify_product_type })}`,
  );
  // An empty chart is reported to the retailer, so a malformed one must not pass for it.
  if (!Array.isArray(rows)) throw new Error('malformed response: not an array');
  return recordsOf(rows);
}

export async function findStores({ productId, ...query }: InStoreQuery): Promise<StoreAnswer> {
  const params = { product_id: Number(productId), ...query };
  const { data } = await post<{ data: StoreAnswer }>(apiEndPoints.findInStore, params);
  const stores = recordsOf(data.stores).map(({ all_sizes, ...store }) => ({
    ...store,
    sizes: stringsOf(store.sizes),
    ...(Array.isArray(all_sizes) && { all_sizes: recordsOf(all_sizes) }),
  }));
  return { ...data, stores };
}

/** A message in the response means that the shopper had asked before. */
export const sendProductRequest = (request: ProductRequest) =>
  post<{ message?: string }>(apiEndPoints.productRequest, request, adminApiBaseUrl);

export const reportEmptySizeChart = (report: EmptySizeChart) =>
  post(apiEndPoints.emptySizeChart, report, adminApiBaseUrl);
