/*
 * Holds the rules that the teaser and the sheet share: which stores are near, which have stock,
 * which text to show and which stores match a search. The functions are pure and return new lists,
 * leaving the entry untouched.
 */
import type { InStoreEntry } from '../pdpSlice';
import type { ProductStore, StoreTexts } from '../types';

/** Default radius for nearby stores, in kilometres. */
const defaultCutoff = 50;

/**
 * A cutoff of 0 also falls back to the default.
 */
export const cutoffOf = (entry?: InStoreEntry) => entry?.nearest_store_distance_cutoff_km || defaultCutoff;

/**
 * Number(null) is 0 and would pass as near, so a missing distance becomes NaN, which fails the
 * comparison.
 */
export const nearStores = (entry?: InStoreEntry): ProductStore[] =>
  (entry?.stores ?? []).filter(({ distance_km }) => Number(distance_km ?? Number.NaN) <= cutoffOf(entry));

/** One decimal at most: 2.3, 12. */
export const inKilometres = (distance: number) => String(Math.round(distance * 10) / 10);

/**
 * all_sizes decides whenever it is present, even if empty; sizes counts only without it.
 */
export const hasAnyAvailableSize = ({ all_sizes, sizes }: ProductStore): boolean =>
  all_sizes ? all_sizes.some(({ in_stock }) => in_stock) : !!sizes?.length;

/** Defaults for texts missing from the response. */
const defaultTexts: Required<StoreTexts> = {
  widget_title_online_exclusive_style: 'Online exclusive style',
  widget_subtitle_online_exclusive_style: 'Not available for purchase in stores',
  visit_now_cta: 'Visit now',
  widget_fallback_title: 'Shop from nearby stores',
  widget_fallback_cta: 'Check Availability',
  modal_header_no_store_within_range_fallback: '',
  show_available_stores_cta: 'Show stores where sizes are available',
  modal_message_online_exclusive_style:
    'This style is online-exclusive and not available for purchase in stores',
};

/**
 * An empty text in the response gives way to the default too.
 */
export const storeText = (name: keyof StoreTexts, entry?: InStoreEntry): string =>
  entry?.ui_copies?.[name] || defaultTexts[name];

const searched = ['name', 'address', 'city', 'state', 'pincode', 'locality'] as const;

/**
 * Filters stores by search text. Without a direct match, a pincode in the text matches the stores of its district:
 * the first three digits.
 */
export function findStores(
  stores: readonly ProductStore[],
  typed: string,
  onlyInStock: boolean,
): ProductStore[] {
  // Empty text is contained in every field, so a blank search keeps all stores.
  const text = typed.trim().toLowerCase();
  const where = (isMeant: (store: ProductStore) => boolean) => stores.filter(isMeant);
  const inDistrict = (pincode: string) =>
    where((store) => String(store.pincode).startsWith(pincode.slice(0, 3)));

  let found = where((store) =>
    searched.some((name) =>
      String(store[name] ?? '')
        .toLowerCase()
        .includes(text),
    ),
  );
  // Digits alone, at least three: "4001" without a direct match finds the stores whose pincode
  // starts with 400.
  if (!found.length && /^\d{3,}$/.test(text)) found = inDistrict(text);
  // Takes the first six digits from longer text, as in "near 400050 please"; without them pincode
  // is undefined.
  const [pincode] = /\d{6}/.exec(text) ?? [];
  if (!found.length && pincode) {
    const exact = where((store) => String(store.pincode) === pincode);
    found = exact.length ? exact : inDistrict(pincode);
  }
  // Stock is filtered last, so a sold-out match gives an empty list instead of setting off the
  // wider district search.
  return onlyInStock ? found.filter(hasAnyAvailableSize) : found;
}
