/*
 * Checks which actions `navigateToPLP2` dispatches and which screen it opens for collections,
 * searches and features, with navigation and dispatch replaced by mocks. The remaining tests run
 * tables of inputs through the version and size chart helpers.
 */
import { navigate } from '#/core/navigation';
import { filterFitSleeve, getFit, getSleeves } from '#/core/utils/sizeChart';
import { isGreaterVersion } from '#/core/utils/versions';
import { CUTSIZE_COLLECTION_ID, navigateToPLP2 } from './openListing';

// Jest hoists this call above the imports, so `openListing` receives the mock too.
jest.mock('#/core/navigation', () => ({ navigate: jest.fn() }));
/**
 * All tests share this mock, so the exact call lists below hold only if calls are cleared between
 * tests.
 */
const dispatch = jest.fn();

test('a collection opens as a listing that starts empty', () => {
  navigateToPLP2({ key: 'collection', value: CUTSIZE_COLLECTION_ID, dispatch, title: 'Last sizes' });

  // The exact list also proves that a collection is not remembered as a search.
  expect(dispatch.mock.calls).toEqual([[{ type: 'plp/resetProductList', payload: [] }]]);
  expect(navigate).toHaveBeenCalledWith(
    'PLP',
    expect.objectContaining({
      category: 'collection',
      key: 'collection_id',
      title: 'Last sizes',
      isCutSizeCollection: true,
    }),
  );
});

test('a search opens the search results and is remembered', () => {
  navigateToPLP2({ key: 'search_type', value: 'polo', dispatch, title: 'polo', toSearch: true });

  expect(navigate).toHaveBeenCalledWith(
    'PLPSearch',
    expect.objectContaining({ key: 'keyword', value: 'polo', isCutSizeCollection: false }),
  );
  // Order matters here: the old results are emptied before the search is remembered. `flat`
  // unwraps the single argument of each call.
  expect(dispatch.mock.calls.flat()).toEqual([
    { type: 'plpSearch/resetSearchProductList', payload: [] },
    { type: 'search/setLatestSearchValue', payload: 'polo' },
  ]);
});

// Each target is the full argument list of `navigate`; an unknown feature must not navigate at
// all.
test.each([
  ['wtw-dropping-soon', ['wtwStack', { screen: 'WTW', params: { isWTW: true } }]],
  ['quelto-it', ['discover']],
  ['quick-com', ['QC_PLP']],
  ['something-new', undefined],
])('the feature "%s" opens %p and empties no listing', (value, target) => {
  navigateToPLP2({ key: 'feature', value, dispatch });
  expect(jest.mocked(navigate).mock.calls).toEqual(target ? [target] : []);
  expect(dispatch).not.toHaveBeenCalled();
});

// Parts compare as numbers, so 10 is later than 9. Anything but three numeric parts gives 0, even
// `3.45` against `3.44.0`.
test.each([
  ['3.44.10', '3.44.9', 1],
  ['3.44.9', '3.44.9', 0],
  ['4.0.0', '3.99.99', 1],
  ['3.43.9', '3.44.0', 0],
  ['3.45', '3.44.0', 0],
  [undefined, '3.44.0', 0],
  ['3.x.0', '3.44.0', 0],
])('version %s is later than %s: %p', (candidate, current, later) => {
  expect(isGreaterVersion(candidate, current)).toBe(later);
});

test('a size chart shows the rows of one fit without the columns that they share', () => {
  const rows = [
    { size: 'M', fit: 'Slim Fit', sleeves: 'Full Sleeve', sleeve_length: '25' },
    { size: 'M', fit: 'Regular Fit', sleeves: 'Full Sleeve', sleeve_length: '' },
  ];
  // `fit` and `sleeves` are dropped, and a filled `sleeve_length` is renamed `sleeve`.
  expect(filterFitSleeve(rows, 'Slim Fit', 'Full Sleeve')).toEqual([{ size: 'M', sleeve: '25' }]);
  // An empty or null choice filters nothing, so both rows remain; the blank length keeps its old
  // name.
  expect(filterFitSleeve(rows, '', null)).toEqual([
    { size: 'M', sleeve: '25' },
    { size: 'M', sleeve_length: '' },
  ]);
  expect(filterFitSleeve(undefined, 'Slim Fit', null)).toBeUndefined();
});

// Defaults depend on the product type and apply when both choices are null. A given sleeve is
// kept, and the fit then stays null.
test.each([
  [null, null, 'Jeans', 'Slim Fit', null],
  [null, 'Half Sleeve', 'Jeans', null, 'Half Sleeve'],
  [null, null, 'Overshirts', 'Relaxed Fit', 'Full Sleeve'],
  [null, null, 'Perfumes', null, null],
])('fit %p and sleeve %p of %s are taken for %p and %p', (fit, sleeve, type, takenFit, takenSleeve) => {
  expect([getFit(fit, sleeve, type), getSleeves(fit, sleeve, type)]).toEqual([takenFit, takenSleeve]);
});
