import { z } from 'zod';
import { ownValue } from '#/core/utils/ownValue';
import type {
  EmptySizeChart,
  Offer,
  ProductDetailRecord,
  ProductRequest,
  ProductStore,
  ReturnPolicy,
  ShopTheLookSet,
  SimilarProducts,
  SizeChartRow,
  SizeInfo,
  StoreAnswer,
} from '#/features/product/types';
import type { App } from '../app';
import type { World } from '../world';
import { isReturnable } from '../world/afterSales';
import { stockOf } from '../world/catalogue';
import { distance } from '../world/distance';
import type { Product } from '../world/products';
import { Refusal } from '../world/refusal';
import { unitsAt } from '../world/stock';
import { pageOf, summaryOf } from './lists';
import { id, maybe, numeric, paging, text } from './schemas';

const byId = z.object({ product_id: id });

/** A link can hold any id. A malformed one gets the 404 of an unknown product, which the app shows as gone. */
const byIdOrName = z.object({ product_id: maybe(id).catch(undefined), name: maybe(text) });

const storeSearch = byId.extend({ lat: maybe(numeric), lon: maybe(numeric), pincode: maybe(text) });

const productRequest = z.object({
  product_name: text,
  shopify_product_id: id,
  variant_id: id,
  size: text,
  user_id: maybe(z.union([text, z.number()])),
  phone_number: maybe(text),
  email: maybe(text),
  request_type: z.enum(['notify_me', 'launching_soon']),
}) satisfies z.ZodType<ProductRequest>;

const emptySizeChart = byId.extend({
  product_name: maybe(text),
  product_type: maybe(text),
  fit: maybe(text),
  sleeves: maybe(text),
}) satisfies z.ZodType<EmptySizeChart>;

const recordOf = (product: Product): ProductDetailRecord => ({
  id: product.id,
  shopify_product_id: product.shopify_product_id,
  title: product.title,
  handle: product.handle,
  shopify_product_type: product.shopify_product_type,
  mrp: product.mrp,
  selling_price: product.selling_price,
  preview_image: product.preview_image,
  images: product.images,
  videos: product.videos,
  variants: product.variants,
  color: product.color,
  color_variants: product.color_variants,
  description: product.description,
  short_description: product.short_description,
  fit: product.fit,
  sleeves: product.sleeves,
  style: product.style,
  collar: product.collar,
  pattern: product.pattern,
  material: product.material,
  occassion: product.occassion,
  model_info: product.model_info,
  washcare: product.washcare,
});

/** Product endpoints: details, sizes, related products and store availability. */
export function product(app: App, { catalogue, delivery, looks, shop, ...world }: World) {
  function find(productId?: number) {
    const found = productId && catalogue.byId(productId);
    if (!found) throw new Refusal('We do not know this product', 404);
    return found;
  }

  app.get(
    '/main/products/product-details',
    { schema: { querystring: byIdOrName } },
    ({ query }): { data: { products: ProductDetailRecord } } => {
      const named = query.name && catalogue.products.find(({ handle }) => handle === query.name);
      return { data: { products: recordOf(named || find(query.product_id)) } };
    },
  );

  app.get(
    '/main/products/size-info/v4',
    { schema: { querystring: byId } },
    ({ query }): { data: SizeInfo } => {
      const { variants } = find(query.product_id);
      const sum = (read: (variant: (typeof variants)[number]) => number) =>
        variants.reduce((total, variant) => total + read(variant), 0);
      return { data: { variants, total_omni_inventory: sum((variant) => variant.total_omni_inventory) } };
    },
  );

  app.get(
    '/main/products/size-chart/v2',
    { schema: { querystring: z.object({ shopify_product_type: text }) } },
    ({ query: { shopify_product_type: type } }): { data: SizeChartRow[] } => ({
      data: ownValue(shop.size_charts, type) ?? [],
    }),
  );

  app.get(
    '/main/products/similar-products/v2',
    { schema: { querystring: byId.extend(paging) } },
    ({ query: { product_id, ...query } }): { data: SimilarProducts } => {
      const { products, total_count } = pageOf(looks.similarTo(find(product_id)), query);
      return { data: { products, total: total_count } };
    },
  );

  app.get(
    '/main/products/shop-the-look',
    { schema: { querystring: byId } },
    ({ query }): { data: ShopTheLookSet } => {
      const { items, pairs } = looks.lookOf(find(query.product_id));
      return {
        data: {
          shop_the_look: items.map(summaryOf),
          similar_shop_the_look_products: pairs.map(summaryOf),
        },
      };
    },
  );

  app.get(
    '/main/data-products/product-stats',
    { schema: { querystring: byId } },
    ({ query }): { data: Record<string, string> } => {
      const found = find(query.product_id);
      const isNewColour = found.color_variants.some(
        ({ shopify_product_id: id }) => find(id).days > found.days,
      );
      const fields: Record<string, number> = {
        wishlist_count: found.wishlist_count,
        average_rating: found.rating.average,
        rating_count: found.rating.count,
        [isNewColour ? 'days_in_colour' : 'days']: found.days,
        total_inventory: stockOf(found),
        returnable: Number(isReturnable(found)),
      };
      const lines = shop.social_stats.lines
        .filter(
          ({ field, min, max = Number.POSITIVE_INFINITY }) => fields[field] >= min && fields[field] <= max,
        )
        .map(({ text }, index) => [
          `line${index + 1}`,
          text.replace(/{(\w+)}/g, (_, field) => String(fields[field])),
        ]);
      return { data: Object.fromEntries(lines) };
    },
  );

  app.get('/main/products/return-policy', (): { data: ReturnPolicy } => ({
    data: { return_info: shop.return_info },
  }));

  app.get(
    '/main/products/offer-details',
    (): { data: { offers: Offer[]; coupon_eligibility_text: string } } => ({
      data: {
        offers: shop.coupons.map(({ description, code, discount_percentage }) => ({
          description,
          code,
          discount_percentage,
        })),
        coupon_eligibility_text: shop.coupon_eligibility_text,
      },
    }),
  );

  /** Nearest store first. Without a position or a known pincode, the stores keep their listed order. */
  app.post(
    '/main/products/find-in-store',
    { schema: { body: storeSearch } },
    ({ body: { product_id, lat, lon, pincode } }): { data: StoreAnswer } => {
      const { variants } = find(product_id);
      const [area] = (pincode && delivery.area(pincode)?.area_info) || [];
      const here =
        lat !== undefined && lon !== undefined
          ? { lat, lon }
          : area && { lat: area.latitude, lon: area.longitude };
      const stores = shop.stores.map(
        ({ id, name, address, city, state, pincode, locality, maps_link, poc, ...place }): ProductStore => ({
          ...{ id, name, address, city, state, pincode, locality, maps_link, poc },
          distance_km: here && distance(here, place),
          all_sizes: variants.map(({ size, location_info }) => ({
            name: size ?? 'One size',
            in_stock: location_info.some(
              (point) => point.lat === place.lat && point.lon === place.lon && unitsAt(point) > 0,
            ),
          })),
        }),
      );
      return {
        data: {
          stores: stores.sort((a, b) => (a.distance_km ?? 0) - (b.distance_km ?? 0)),
          ...shop.in_store,
        },
      };
    },
  );

  /** A repeated request is stored once and gets a message in the response. */
  app.post('/admin/v1/product_request', { schema: { body: productRequest } }, ({ body }) => {
    const { shopify_product_id, variants } = find(body.shopify_product_id);
    // A launch is requested for the product as a whole, with its id in place of a variant's.
    if (![shopify_product_id, ...variants.map((each) => each.variant_id)].includes(body.variant_id))
      throw new Refusal('We do not know this size', 404);
    const keyOf = ({ phone_number, user_id, email, variant_id, request_type }: ProductRequest) =>
      [phone_number || user_id || email, variant_id, request_type].join();
    if (world.productRequests.some((each) => keyOf(each) === keyOf(body)))
      return { message: 'You are on the list already' };
    world.productRequests.push(body);
    return {};
  });

  app.post('/admin/v1/empty_size_chart', { schema: { body: emptySizeChart } }, ({ body }) => {
    const { shopify_product_id } = find(body.product_id);
    if (!world.emptySizeCharts.some((each) => each.product_id === shopify_product_id))
      world.emptySizeCharts.push(body);
    return { message: 'Recorded' };
  });
}
