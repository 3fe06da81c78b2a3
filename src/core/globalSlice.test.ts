import { globalSlice } from './globalSlice';

const { actions, reducer } = globalSlice;
const after = (...steps: Parameters<typeof reducer>[1][]) =>
  steps.reduce(reducer, globalSlice.getInitialState());

test('settings missing from storage keep their values, except sound, which is turned off', () => {
  const stored = { sound: true, plpGrid: 'Grid11Svg', pinCode: '400050' } as const;
  expect(after(actions.setAppStartState(stored), actions.setAppStartState({ pinCode: '' }))).toMatchObject({
    isSoundOn: false,
    selectedPLPGrid: 'Grid11Svg',
    newArrivalsGrid: 'Grid22Svg',
    pinCode: '400050',
  });
  expect(after(actions.setAddedToBagSuccessVariant('')).addedToBagSuccessVariant).toBe('modal');
});

test('a new sign-in prompt does not inherit the previous prompt’s route', () => {
  const toOrders = {
    open: true,
    type: 'PROFILE',
    navigation: { name: 'Orders' },
  } as const;
  expect(
    after(actions.setShowLoginModal(toOrders), actions.setShowLoginModal({ open: true, type: 'PROFILE' })),
  ).toMatchObject({ showLoginModal: true, navigationAfterLogin: null });
});

test('the plus session flag stays set after leaving the plus store', () => {
  expect(after(actions.setIsPlusStore(true), actions.setIsPlusStore(false))).toMatchObject({
    isPlusStore: false,
    isPlusSession: true,
  });
});
