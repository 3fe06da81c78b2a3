/*
 * Shows `ErrorScreen` in each of its types. Searches and, on request, a user id are put into the
 * app's store, the same one that the gallery provides to its components.
 */
import { store } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { fetchTopSearches } from '#/features/search/searchSlice';
import { ErrorScreen } from '#/ui/organisms/ErrorScreen/ErrorScreen';
import { errorScreenTypes } from '#/ui/organisms/ErrorScreen/errorScreens';
import type { Example } from '../types';

// Runs while the section is being required, so the request is under way before the examples
// render.
store.dispatch(
  fetchTopSearches({
    topSearchedKeys: [
      'white shirt',
      'cargo',
      'linen',
      'polo',
      'black jeans',
      'oversized tee',
      'overshirt',
      'new',
    ],
  }),
);
// ?gallery=ErrorScreen&as=123 shows the signed-in variants.
const as = new URLSearchParams(globalThis.location?.search).get('as');
if (as) store.dispatch(setUserId(as));

/**
 * Only `notLoaded` gets a retry handler; the other types receive undefined.
 */
const of = (type: string) => () => (
  <ErrorScreen type={type} onRetry={type === errorScreenTypes.notLoaded ? () => {} : undefined} />
);

export const title = 'ErrorScreen';
/**
 * The extra entry shows what a type outside the list leads to.
 */
export const examples: Example[] = [...Object.values(errorScreenTypes), 'anything else'].map((type) => ({
  name: type,
  screen: true,
  Show: of(type),
}));
