import type { ProductDetailRecord } from './types';

type Product = Pick<
  ProductDetailRecord,
  'fit' | 'model_info' | 'washcare' | 'occassion' | 'pattern' | 'collar' | 'material' | 'sleeves'
>;

/** What is to be known of a product beside its description; a point without a value has nothing to say. */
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

/** The number of the article, which the services write into the description. */
export const getSKU = (description = ''): string | undefined =>
  /SKU:<span[^>]*>(.*?)<\/span>/i.exec(description)?.[1];
