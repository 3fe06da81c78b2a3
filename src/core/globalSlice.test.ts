import { globalSlice } from './globalSlice';

const { actions, reducer } = globalSlice;
const after = (...steps: Parameters<typeof reducer>[1][]) =>
  steps.reduce(reducer, globalSlice.getInitialState());

test('what an earlier run did not store stays as it is, but sound is off then', () => {
  const stored = { sound: true, plpGrid: 'Grid11Svg', pinCode: '400050' } as const;
  expect(after(actions.setAppStartState(stored), actions.setAppStartState({ pinCode: '' }))).toMatchObject({
    isSoundOn: false,
    selectedPLPGrid: 'Grid11Svg',
    newArrivalsGrid: 'Grid22Svg',
    pinCode: '400050',
  });
  expect(after(actions.setAddedToBagSuccessVariant('')).addedToBagSuccessVariant).toBe('modal');
});

test('a new request to sign in does not inherit the route of an earlier one', () => {
  const toOrders = {
    open: true,
    type: 'PROFILE',
    navigation: { name: 'Orders' },
  } as const;
  expect(
    after(actions.setShowLoginModal(toOrders), actions.setShowLoginModal({ open: true, type: 'PROFILE' })),
  ).toMatchObject({ showLoginModal: true, navigationAfterLogin: null });
});

test('a visit to the plus store is remembered after it', () => {
  expect(after(actions.setIsPlusStore(true), actions.setIsPlusStore(false))).toMatchObject({
    isPlusStore: false,
    isPlusSession: true,
  });
});
