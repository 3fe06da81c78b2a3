import type { SizeVariant } from '#/features/product/types';
import type { Colour, Goods, Style } from './goods';
import { sizesInStock } from './stock';

/** One colour of a style. */
export type Product = Omit<Style, 'products' | 'sizes'> &
  Omit<Colour, 'picture' | 'color_variants'> & {
    /** The database id, distinct from the product id. */
    id: number;
    preview_image: string;
    images: string[];
    videos: string[];
    /** Every colour of the style, this one among them. */
    colors: string[];
    color_variants: { shopify_product_id: number; preview_image: string }[];
    variants: SizeVariant[];
    /** Down to its last sizes. */
    lucky: boolean;
  };

/** The gift wrap's variant id, which the app hard-codes. */
const giftWrapVariant = 45227034575010;

/**
 * All products. If `wanted` exceeds the catalogue, products are duplicated under new ids for testing long
 * lists.
 */
export function createProducts({ styles, shades, stock, warehouses, shop }: Goods, wanted = 0): Product[] {
  const places = new Map([...warehouses, ...shop.stores].map((place) => [place.id, place]));
  const pictureOf = (productId: number, view: string) => `product/${productId}/${view}`;

  function product({ products: colours, sizes, ...style }: Style, colour: Colour, edition: number): Product {
    const { picture, ...fields } = colour;
    const source = colour.shopify_product_id;
    const numbered = (productId: number) => edition * 10_000_000 + productId;
    const more = edition ? `-${edition + 1}` : '';
    const variants = sizesInStock(numbered(source), sizes, stock[source], places);
    if (style.hidden) variants[0].variant_id = giftWrapVariant;
    return {
      ...style,
      ...fields,
      shopify_product_id: numbered(source),
      id: edition * 1_000_000 + (source % 1_000_000),
      title: edition ? `${colour.title}, No. ${edition + 1}` : colour.title,
      handle: colour.handle + more,
      sku: colour.sku + more,
      rank: edition * 1000 + colour.rank,
      description: `${style.description.replace(
        '</ul>',
        `<li>${colour.shade}: ${shades[colour.shade].note}</li></ul>`,
      )}<p>SKU:<span>${colour.sku}${more}</span></p>`,
      preview_image: pictureOf(source, picture.views[0]),
      images: picture.views.map((view) => pictureOf(source, view)),
      videos: picture.film ? [pictureOf(source, 'film')] : [],
      colors: colours.map((each) => each.color),
      color_variants: colour.color_variants.map((each) => ({
        shopify_product_id: numbered(each),
        preview_image: pictureOf(each, 'front'),
      })),
      variants,
      lucky: !!stock[source].lucky,
    };
  }

  const sold = styles.filter((style) => !style.hidden && !style.launch);
  const count = sold.reduce((total, style) => total + style.products.length, 0);
  return Array.from({ length: Math.max(1, Math.ceil(wanted / count)) }, (_, edition) =>
    (edition ? sold : styles).flatMap((style) =>
      style.products.map((colour) => product(style, colour, edition)),
    ),
  ).flat();
}
