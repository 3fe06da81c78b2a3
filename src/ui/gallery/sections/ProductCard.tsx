/*
 * Shows ProductCard in states that come partly from props and partly from the Redux store. pair
 * wraps each example in Shop, which provides a store filled with a sale, a drop and a wishlist
 * entry before the cards first render. The seeded records refer to products by shopify_product_id,
 * and Card passes that same id as productId, so the product chosen for a card links it to its
 * records.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from '#/app/store';
import { useAppSelector } from '#/core/store';
import { s, setTheme, vs } from '#/core/theme';
import type { ProductSummary } from '#/features/listing/types';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { fetchWishListItemSuccess } from '#/features/wishlist/wishListSlice';
import { fetchLaunchingSoonOfferSuccess } from '#/features/wtw/wtwSlice';
import { ProductCard, type ProductCardProps } from '#/ui/molecules/ProductCard/ProductCard';
import { products } from '../goods';
import type { Example } from '../types';

const size = { height: vs(282), width: s(177.5) };
/**
 * plain has equal prices, while reduced has differing ones and at least four colours. find can
 * return undefined, which the cast hides from the compiler, so the goods must hold a match for
 * both or reading their ids below throws.
 */
const [plain, reduced] = [
  products.find(({ mrp, selling_price }) => mrp === selling_price),
  products.find(({ mrp, selling_price, colors }) => mrp !== selling_price && colors.length > 3),
] as [ProductSummary, ProductSummary];
const offered = products[60];
const announced = products[90];

/**
 * One day in milliseconds. The 19,800,000 ms added below are 5.5 hours: at 06:30 UTC,
 * indianTime(0) reads 12:00 with a Z suffix.
 */
const day = 86_400_000;
/** The API's format for sale times: Indian local time labelled as UTC. */
const indianTime = (days: number) => new Date(Date.now() + days * day + 19_800_000).toISOString();

/** Provides a store with an active sale and a drop. */
function Shop({ children }: { children: ReactNode }) {
  // Read outside the Provider rendered below, so this is the mode of the surrounding store.
  const mode = useAppSelector((state) => state.theme.mode);
  // The initializer runs at mount and not on later renders, which keeps one store, and whatever
  // the cards dispatch to it, while the example is open. The mode is copied at that moment.
  const [store] = useState(() => {
    const shop = createStore();
    shop.dispatch(setTheme(mode));
    shop.dispatch(
      setSaleInfo({
        sale_start_time: indianTime(-1),
        sale_end_time: indianTime(2),
        percentage_off: 60,
        need_discount: true,
        sale_non_x_offer_tags: ['SALE PRICE', 'ENDS SUNDAY'],
        sale_products: [reduced.shopify_product_id],
      }),
    );
    // offered went live a day ago and announced does so in two days; the offer itself runs from a
    // day ago to a day ahead.
    shop.dispatch(
      fetchLaunchingSoonOfferSuccess({
        sku_list: [
          { product_id: offered.shopify_product_id, status: 'active', live_at: Date.now() - day },
          { product_id: announced.shopify_product_id, status: 'draft', live_at: Date.now() + 2 * day },
        ],
        offer_details: {
          start_time: Date.now() - day,
          end_time: Date.now() + day,
          discount_percentage: 10,
          tags: ['LAUNCH PRICE'],
        },
      }),
    );
    shop.dispatch(
      fetchWishListItemSuccess({ items: [{ product_id: plain.shopify_product_id, quantity: 1 }] }),
    );
    return shop;
  });
  return <Provider store={store}>{children}</Provider>;
}

/**
 * props are spread last, so an example can override what is set above, such as wishlistCount with
 * 128. A bannerCardProps passed in would replace the whole object, size included, rather than
 * merge.
 */
const Card = ({ product, ...props }: Partial<ProductCardProps> & { product: ProductSummary }) => (
  <ProductCard
    productId={product.shopify_product_id}
    productTitle={product.title}
    productPrice={product.mrp}
    discountedPrice={product.selling_price}
    wishlistCount={product.wishlist_count}
    colorsList={product.colors}
    showWishlistIcon
    bannerCardProps={{
      url: product.preview_image,
      images_url: product.images,
      isInViewport: true,
      onPress: () => {},
      ...size,
    }}
    {...props}
  />
);

/**
 * The rest parameter makes cards an array, hence the explicit keys on the elements passed in.
 */
const pair =
  (...cards: ReactNode[]) =>
  () => (
    <Shop>
      <ScrollView horizontal contentContainerStyle={{ gap: s(5) }}>
        {cards}
      </ScrollView>
    </Shop>
  );

export const title = 'ProductCard';
export const examples: Example[] = [
  {
    name: 'On the wishlist; in the sale',
    Show: pair(<Card key="1" product={plain} />, <Card key="2" product={reduced} />),
  },
  {
    name: 'In a running drop; in a coming one',
    Show: pair(
      <Card key="1" product={offered} displayTimer />,
      <Card key="2" product={announced} displayTimer showDropsIn wishlistCount={128} />,
    ),
  },
  {
    name: 'Quick delivery; for the bag, with a badge and the price alone',
    Show: pair(
      <Card key="1" product={products[120]} isQuickComProduct />,
      <Card
        key="2"
        product={products[150]}
        showWishlistIcon={false}
        showAddToCartIcon
        badgeLabel="EXACT MATCH"
        showDetails={false}
        showPrice
      />,
    ),
  },
  {
    name: 'To pick, not picked and picked',
    Show: pair(
      <Card key="1" product={products[200]} showWishlistIcon={false} showCheckbox />,
      <Card key="2" product={products[230]} showWishlistIcon={false} showCheckbox isSelected />,
    ),
  },
  {
    name: 'Locked; all pictures to page through',
    Show: pair(
      <Card key="1" product={products[260]} showWishlistIcon={false} showLock />,
      <Card key="2" product={products[290]} showCarousel />,
    ),
  },
];
