import type { ProductDetailRecord } from './types';

type Product = Pick<
  ProductDetailRecord,
  'fit' | 'model_info' | 'washcare' | 'occassion' | 'pattern' | 'collar' | 'material' | 'sleeves'
>;

/** Product attributes listed beside the description; entries may have no value. */
export const getDescription = (product: Product) => [
  {
    title: 'Size & Fit',
    value: product.fit && product.model_info ? `Fit - ${product.fit}\nSize - ${product.model_info}` : '',
  },
  { title: 'Wash care', value: product.washcare ?? '' },
  {
    title: 'Specification',
    value: [product.occassion, product.pattern, product.collar, product.material, product.sleeves]
      .filter(Boolean)
      .join('\n'),
  },
];

/** Extracts the SKU, which the backend embeds in the description's HTML. */
export const getSKU = (description = ''): string | undefined =>
  /SKU:<span[^>]*>(.*?)<\/span>/i.exec(description)?.[1];
