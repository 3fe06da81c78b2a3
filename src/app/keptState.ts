import type { RootState } from './store';

type KeepList = { [Key in keyof RootState]?: 'all' | (keyof RootState[Key])[] };

/** What outlives a session: public data, start-up settings and the device's choices. Everything else is reset. */
export const keepList: KeepList = {
  theme: 'all',
  home: 'all',
  reels: 'all',
  shop: 'all',
  SaleHome: 'all',
  wtw: 'all',
  plp: 'all',
  plpSearch: 'all',
  qcPLP: 'all',
  storeLocator: 'all',
  search: 'all',
  pdp: 'all',
  reviews: 'all',
  profileLanding: ['profileList', 'queltoXFAQsData', 'queltoXTermsConditionsData'],
  creatorRegistration: ['creatorMetaData', 'isMetaDataLoaded'],
  giftCard: ['giftCardTermsAndConditions', 'giftCardFaqs', 'giftCardList'],
  cart: ['giftWrapData'],
  global: [
    'sessionId',
    'isLoginRestored',
    'isSoundOn',
    'selectedPLPGrid',
    'newArrivalsGrid',
    'luckySizeGrid',
    'isPlusStore',
    'isPlusSession',
    'addedToBagSuccessVariant',
    'showImageSearch',
    'showAppUpdateScreen',
    'isHardUpdate',
    'isNotificationNudgeDisplayedInSession',
  ],
};

/** Requests of a slice that is kept whole are public. Such a slice's name must equal its key. */
export const isPublicRequest = (type: string) => keepList[type.split('/')[0] as keyof RootState] === 'all';

/** `initial` with the kept slices and fields of `state`. */
export function keptState(state: RootState, initial: RootState): RootState {
  const next: Record<string, object> = { ...initial };
  for (const [key, kept] of Object.entries(keepList)) {
    const slice = state[key as keyof RootState] as Record<string, unknown>;
    next[key] =
      kept === 'all'
        ? slice
        : { ...next[key], ...Object.fromEntries(kept.map((field) => [field, slice[field]])) };
  }
  return next as RootState;
}
