/*
 * Finds the drawing or component for an icon name. A small index from name to family is built at
 * load, and the matching loader then requires just that family's file. The `satisfies` clause
 * makes the compiler demand a loader for every family, returning every name in it.
 */
import { type IconFamily, type IconName, iconNames, type NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, IconComponent, Icons } from './drawing';

/** Lazy `require` per family, so that a file loads when its first icon renders instead of at startup. */
const families = {
  tabs: () => (require('./drawings/tabs') as typeof import('./drawings/tabs')).tabs,
  controls: () => (require('./drawings/controls') as typeof import('./drawings/controls')).controls,
  search: () => (require('./drawings/search') as typeof import('./drawings/search')).search,
  media: () => (require('./drawings/media') as typeof import('./drawings/media')).media,
  marks: () => (require('./drawings/marks') as typeof import('./drawings/marks')).marks,
  payment: () => (require('./drawings/payment') as typeof import('./drawings/payment')).payment,
  club: () => (require('./drawings/club') as typeof import('./drawings/club')).club,
  wallet: () => (require('./drawings/wallet') as typeof import('./drawings/wallet')).wallet,
  commerce: () => (require('./drawings/commerce') as typeof import('./drawings/commerce')).commerce,
  creators: () => (require('./drawings/creators') as typeof import('./drawings/creators')).creators,
  location: () => (require('./drawings/location') as typeof import('./drawings/location')).location,
  shopScenes: () => (require('./illustrations/shop') as typeof import('./illustrations/shop')).shop,
  creatorScenes: () =>
    (require('./illustrations/creators') as typeof import('./illustrations/creators')).creators,
  helpScenes: () => (require('./illustrations/help') as typeof import('./illustrations/help')).help,
} satisfies {
  [Family in IconFamily]: () => Icons<NamesOf<Family>>;
};

/**
 * Built from the name lists alone, so no drawing file loads here. If a name stood in two families,
 * the later one would win.
 */
const familyOf = new Map<string, IconFamily>();
for (const family of Object.keys(iconNames) as IconFamily[]) {
  for (const name of iconNames[family]) familyOf.set(name, family);
}

/** Looks up an icon by its case-sensitive name. */
export function findIcon(name: string): Drawing | IconComponent | undefined {
  const family = familyOf.get(name);
  // An unknown name stops here, before any family is loaded.
  if (!family) return undefined;
  // The loaders return differently keyed maps; this wider type lets any icon name index the
  // result.
  const icons: Partial<Icons<IconName>> = families[family]();
  return icons[name as IconName];
}
