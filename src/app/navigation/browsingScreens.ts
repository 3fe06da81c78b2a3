/*
 * Pairs screen names with functions that require a screen's module when called and return its
 * component, so importing the map runs no screen. In the browser, `openScreen` imports this map
 * about two seconds after start, or sooner if a screen not yet loaded is opened, and copies it
 * into its table of loaded screens. `satisfies` checks the entries yet keeps the exact keys.
 */
import type { Screen } from './screens';

/** The screens of a visit that buys nothing. One chunk in the browser. */
export const browsingScreens = {
  ComingSoon: () => require('./ComingSoon').ComingSoon,

  // Home and discovery
  Home: () => require('#/features/home/screens/Home').Home,
  Shop: () => require('#/features/shop/screens/Shop').Shop,
  WTW: () => require('#/features/wtw/screens/WTW').WTW,
  SaleHome: () => require('#/features/sale/screens/SaleHome').SaleHome,
  Discover: () => require('#/features/reels/screens/Discover').Discover,
  GridDiscover: () => require('#/features/reels/screens/GridDiscover').GridDiscover,

  // Listing and search
  PLP: () => require('#/features/listing/screens/PLP').PLP,
  QC_PLP: () => require('#/features/quick/screens/QC_PLP').QC_PLP,
  PLPSearch: () => require('#/features/search/screens/PLPSearch').PLPSearch,
  SearchEntryPage: () => require('#/features/search/screens/SearchEntryPage').SearchEntryPage,

  // Product
  PDP: () => require('#/features/product/screens/PDP').PDP,
  Reviews: () => require('#/features/reviews/screens/Reviews').Reviews,
  ReviewImages: () => require('#/features/reviews/screens/ReviewImages').ReviewImages,
} satisfies Record<string, Screen>;
