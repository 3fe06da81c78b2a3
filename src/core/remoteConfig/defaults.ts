/** The target of a web link's collection. */
export type DeepLinkTarget = {
  type: 'product_type' | 'product_group';
  value: string;
  filters?: Record<string, string>;
};

const productType = (value: string): DeepLinkTarget => ({ type: 'product_type', value });
const trending: DeepLinkTarget = { type: 'product_group', value: 'trending' };

export const deepLinkProductType: Readonly<Record<string, DeepLinkTarget>> = {
  shirts: productType('Shirts'),
  'shirt-new': productType('Shirts'),
  't-shirts': productType('T-Shirts'),
  tshirts: productType('T-Shirts'),
  overshirt: productType('Overshirt'),
  overshirts: productType('Overshirt'),
  'trouser-1': productType('Trousers'),
  trousers: productType('Trousers'),
  jeans: productType('Jeans'),
  'most-trending': trending,
  'best-sellers': trending,
  bags: productType('Bags'),
  jackets: productType('Jackets'),
  belts: productType('Belts'),
  // The listing service spells the filter like this.
  'desk-to-dine': { ...productType('Shirts,Trousers'), filters: { occassion: 'Formal wear,Formal Wear' } },
};

/** Search terms, including misspellings, by product type. */
const searchWords: Record<string, string[]> = {
  Shirts: ['shirt', 'shirts', 'cotton shirt', 'cotton shirts'],
  Jeans: ['jeans', 'denim', 'jean'],
  Jackets: ['jacket', 'jackets', 'denim jacket', 'winter jacket'],
  'Cargo Pants': ['cargo', 'cargos', 'cargo pants', 'cargo pant', 'cargo jeans'],
  Hoodies: ['hoodie', 'hoodies', 'hoddie', 'hoddies', 'hoody'],
  Sweaters: ['sweater', 'sweaters'],
  Sweatshirts: ['sweatshirt', 'sweatshirts', 'sweat shirt'],
  Trousers: ['pants', 'trousers', 'formal pants', 'formal trousers'],
  'Joggers & Trackpants': [
    'joggers',
    'tracksuit',
    'tracksuits',
    'track suit',
    'jogger',
    'track pant',
    'track pants',
  ],
  'T-Shirts': ['tshirt', 't shirt', 'polo t shirt', 't shirts', 't-shirt', 'tshirts'],
  Shoes: ['shoes', 'shoe'],
  Blazers: ['blazer', 'suit', 'blazers'],
  'Trousers,Chinos,Cargo Pants': ['trouser', 'pant', 'lower'],
  Shorts: ['shorts'],
  Chinos: ['chinos'],
  'Sweaters,Sweatshirts,Hoodies': ['winter', 'winter wear', 'winter collection', 'pullover', 'pullovers'],
  Boxers: ['boxer', 'underwear'],
  Overshirt: ['winter shirt', 'winter shirts', 'over shirt'],
  Accessories: ['accessories'],
  Bags: ['bag', 'bags'],
  Belts: ['belt', 'belts'],
};

export const searchProductTypes: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(searchWords).flatMap(([types, words]) => words.map((word) => [word, types])),
);

const newArrivals = { key: 'feature', value: 'wtw' };

/** Searches that open a page of the app. */
export const searchRedirection: Readonly<Record<string, { key: string; value: string }>> = {
  new: newArrivals,
  'new drops': newArrivals,
  'new arrivals': newArrivals,
};

export const topSearches: readonly string[] = [
  'shirts',
  'white shirt',
  'jeans',
  'black shirt',
  'jackets',
  'polo',
  'hoodies',
  'formal shirt',
  'sweater',
  'printed shirts',
  'cargo',
];

const giftWrap = {
  eligible: false,
  data: {
    text: 'Wrap this Valentine’s gift for ₹15',
    appliedText: 'Congrats! Get it in a gift box',
    price: 15,
    productId: 8580729733282,
    productVariantId: 45227034575010,
  },
};

/** Defaults for keys without a remote value. */
export const defaultRemoteConfigData = {
  CartAddOnProductTypes: 'Perfumes,Accessories,Bags',
  productTypes: JSON.stringify(deepLinkProductType),
  SearchProductTypes: JSON.stringify(searchProductTypes),
  SearchRedirection: JSON.stringify(searchRedirection),
  TopSearches: JSON.stringify(topSearches),
  newArrivalsBanner: '{}',
  GiftWrapData: JSON.stringify(giftWrap),
  /** "modal", "both", or anything else for the animation alone. */
  AddedToBagSuccessVariant: 'modal',
  /** The EMI provider's discount in percent. */
  Snapmint: 25,
  X_Membership_End_Months: '12',
  similarProducts: 'false',
  /** "true" shows the search bar's camera button. */
  showImageSearch: 'false',
} as const;

/** Types of the keys whose values are JSON. */
export type RemoteRecords = {
  productTypes: Record<string, DeepLinkTarget>;
  SearchProductTypes: Record<string, string>;
  SearchRedirection: Record<string, { key: string; value: string }>;
  TopSearches: string[];
  newArrivalsBanner: { height?: number };
  GiftWrapData: typeof giftWrap;
};
