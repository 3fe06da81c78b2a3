/*
 * Checks which icons react to which props by comparing rendered output instead of stored
 * snapshots. Each icon is rendered once plain and once with the changed props, and the names whose
 * output differs are compared with the expected list. A new icon in these families can therefore
 * fail a test until it is sorted into the right list.
 */
import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setTheme, themeSlice } from '#/core/theme';
import { iconNames } from '#/core/vocabulary/icons';
import { SvgIcon, type SvgIconProps } from '../SvgIcon';

const names = [...iconNames.payment, ...iconNames.club, ...iconNames.wallet, ...iconNames.commerce];

function renderIcon(icon: SvgIconProps, mode: 'light' | 'dark' = 'light') {
  const store = configureStore({ reducer: { theme: themeSlice.reducer } });
  store.dispatch(setTheme(mode));
  const view = render(
    <Provider store={store}>
      <SvgIcon {...icon} />
    </Provider>,
  );
  // Ids generated during rendering can differ between two renders of the same icon, so they are
  // replaced by a constant; otherwise unchanged icons would count as changed.
  const snapshot = JSON.stringify(view.toJSON()).replace(/_r_\w+_/g, 'id');
  view.unmount();
  return snapshot;
}

/**
 * The baseline is in light mode; `mode` applies to the second render only. Names are sorted, as in
 * `allBut`, so list order doesn't matter.
 */
const changedBy = (props: SvgIconProps, mode?: 'dark') =>
  names.filter((name) => renderIcon({ name }) !== renderIcon({ name, ...props }, mode)).sort();
const allBut = (...left: string[]) => names.filter((name) => !left.includes(name)).sort();

test('primaryColor applies to all icons except brand logos and fixed-colour icons', () => {
  // Icons outside the payment family that ignore `primaryColor`.
  const own = ['ContactSupportSvg', 'WalletSvg', 'infoSvg', 'StraightLineSvg', 'ThunderFlashSvg'];
  expect(changedBy({ primaryColor: '#123456' })).toEqual(allBut(...iconNames.payment, ...own));
  expect(changedBy({ secondaryColor: '#123456', tertiaryColor: '#123456' })).toEqual(['DeliveryXSvg']);
});

test('strokeWidth applies to the line icons', () => {
  expect(changedBy({ strokeWidth: 3 })).toEqual([
    'ContactSupportSvg',
    'DeleteSvg',
    'FreeGiftSvg',
    'GiftBoxNotRoundSvg',
    'PhoneSvg',
    'SquareOutlineQRSvg',
    'WalletXSvg',
  ]);
});

test('card network logos have a fixed size', () => {
  expect(changedBy({ width: 90, height: 90 })).toEqual(
    allBut('DefaultCardSvg', 'MasterCardSvg', 'RupaySvg', 'VisaSvg'),
  );
});

test('dark mode changes text-coloured icons but not brand or club icons', () => {
  const turned = changedBy({}, 'dark');
  expect(turned.filter((name) => (iconNames.payment as readonly string[]).includes(name))).toEqual([
    'DefaultCardSvg',
    'MasterCardSvg',
  ]);
  expect(turned.filter((name) => (iconNames.club as readonly string[]).includes(name))).toEqual([]);
  expect(turned).toEqual(expect.arrayContaining(['CartWalletSvg', 'DeleteSvg', 'LogoSvg', 'infoSvg']));
});
