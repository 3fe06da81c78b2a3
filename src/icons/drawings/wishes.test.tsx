import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setTheme, themeSlice } from '#/core/theme';
import { iconNames } from '#/core/vocabulary/icons';
import { SvgIcon, type SvgIconProps } from '../SvgIcon';

const names = [...iconNames.payment, ...iconNames.club, ...iconNames.wallet, ...iconNames.commerce];

function drawn(icon: SvgIconProps, mode: 'light' | 'dark' = 'light') {
  const store = configureStore({ reducer: { theme: themeSlice.reducer } });
  store.dispatch(setTheme(mode));
  const view = render(
    <Provider store={store}>
      <SvgIcon {...icon} />
    </Provider>,
  );
  const picture = JSON.stringify(view.toJSON()).replace(/_r_\w+_/g, 'id');
  view.unmount();
  return picture;
}

const changedBy = (wish: SvgIconProps, mode?: 'dark') =>
  names.filter((name) => drawn({ name }) !== drawn({ name, ...wish }, mode)).sort();
const allBut = (...left: string[]) => names.filter((name) => !left.includes(name)).sort();

test('a colour reaches every icon but the brand marks and the few with one colour of their own', () => {
  const own = ['ContactSupportSvg', 'WalletSvg', 'infoSvg', 'StraightLineSvg', 'ThunderFlashSvg'];
  expect(changedBy({ primaryColor: '#123456' })).toEqual(allBut(...iconNames.payment, ...own));
  expect(changedBy({ secondaryColor: '#123456', tertiaryColor: '#123456' })).toEqual(['DeliveryXSvg']);
});

test('a line width reaches the icons that are plain lines', () => {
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

test('the marks of the card networks keep their size', () => {
  expect(changedBy({ width: 90, height: 90 })).toEqual(
    allBut('DefaultCardSvg', 'MasterCardSvg', 'RupaySvg', 'VisaSvg'),
  );
});

test('in dark mode the icons in the text colour turn, the brands and the club stay', () => {
  const turned = changedBy({}, 'dark');
  expect(turned.filter((name) => (iconNames.payment as readonly string[]).includes(name))).toEqual([
    'DefaultCardSvg',
    'MasterCardSvg',
  ]);
  expect(turned.filter((name) => (iconNames.club as readonly string[]).includes(name))).toEqual([]);
  expect(turned).toEqual(expect.arrayContaining(['CartWalletSvg', 'DeleteSvg', 'LogoSvg', 'infoSvg']));
});
