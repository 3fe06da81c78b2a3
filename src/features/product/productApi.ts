import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import type { InStoreQuery, ProductQuery, SimilarQuery } from './pdpSlice';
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
  if (!data) throw new Error('nothing in the answer');
  return data;
};

const getOf = <Data>(path: string, id: ProductId, rest = '') =>
  get<Data>(`${path}${encodeURIComponent(id)}${rest}`);

const post = async <Answer>(url: string, params: unknown, baseUrl?: string) => {
  const { data } = await send<Answer>({ method: 'POST', url, params, baseUrl });
  return data;
};

/** A link names a product; everything else knows its id. */
export async function fetchDetails({ productId = '', productName }: ProductQuery) {
  const [name, value] = productName ? ['name', productName] : ['product_id', productId];
  const { products } = await getOf<{ products: ProductDetailRecord }>(
    `${apiEndPoints.productDetails}${name}=`,
    value,
  );
  // Some products have no pictures yet, and some no sizes.
  const { images, variants } = products;
  return { products: { ...products, images: images ?? [], variants: variants ?? [] } };
}

export const fetchSimilar = ({ productId, page, limit, a_b_test_param }: SimilarQuery) =>
  getOf<SimilarProducts>(
    apiEndPoints.similarProducts,
    productId,
    `&page=${page}&limit=${limit}&a_b_test_param=${a_b_test_param}`,
  );

export const fetchStats = (id: ProductId) => getOf<Record<string, string>>(apiEndPoints.socialStats, id);
export const fetchSizes = (id: ProductId) => getOf<SizeInfo>(apiEndPoints.sizeInfo, id);
export const fetchLook = (id: ProductId) => getOf<ShopTheLookSet>(apiEndPoints.shopTheLook, id);

export const fetchReturnPolicy = () => get<ReturnPolicy>(apiEndPoints.returns);
export const fetchOffers = () =>
  get<{ offers: Offer[]; coupon_eligibility_text?: string }>(apiEndPoints.offers);

export const fetchSizeChart = (shopify_product_type: string) =>
  get<SizeChartRow[]>(`${apiEndPoints.sizeChart}?${new URLSearchParams({ shopify_product_type })}`);

/** What is no record among the stores is left out. */
export async function findStores({ productId, ...query }: InStoreQuery): Promise<StoreAnswer> {
  const params = { product_id: Number(productId), ...query };
  const { data } = await post<{ data: StoreAnswer }>(apiEndPoints.findInStore, params);
  const stores = Array.isArray(data.stores) ? data.stores : [];
  return { ...data, stores: stores.filter((store) => store && typeof store === 'object') };
}

/** A message in the answer means that the shopper had asked before. */
export const sendProductRequest = (request: ProductRequest) =>
  post<{ message?: string }>(apiEndPoints.productRequest, request, adminApiBaseUrl);

export const reportEmptySizeChart = (report: EmptySizeChart) =>
  post(apiEndPoints.emptySizeChart, report, adminApiBaseUrl);
