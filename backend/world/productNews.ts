import type { ProductRequest } from '#/features/product/types';
import type { Catalogue } from './catalogue';
import type { createCustomers } from './customers';
import type { createInventory } from './inventory';

type Parts = {
  requests: ProductRequest[];
  catalogue: Catalogue;
  stock: ReturnType<typeof createInventory>;
  customers: ReturnType<typeof createCustomers>;
  send: (to: string, text: string) => void;
};

/** Text messages to shoppers who wait for a size to be restocked or for a style to launch. */
export function createProductNews({ requests, catalogue, stock, customers, send }: Parts) {
  /** The awaited news; undefined until it is true. */
  function newsFor({ request_type, shopify_product_id, variant_id }: ProductRequest) {
    const product = catalogue.byId(Number(shopify_product_id));
    if (!product) return;
    if (request_type === 'launching_soon')
      return catalogue.isReleased(product) ? `${product.title} has launched.` : undefined;
    // Units for quick delivery alone may lie in a store out of the shopper's reach.
    if (!stock.available(Number(variant_id))) return;
    const size = catalogue.byVariant(Number(variant_id))?.variant.size;
    return `${product.title} is back in stock${size ? ` in size ${size}` : ''}.`;
  }

  return {
    sendDue() {
      for (const request of [...requests]) {
        const news = newsFor(request);
        if (!news) continue;
        requests.splice(requests.indexOf(request), 1);
        const to = request.phone_number || request.email || customers.byId(Number(request.user_id))?.phone;
        if (to) send(to, `${news} Find it in the Quelto app.`);
      }
    },
  };
}
