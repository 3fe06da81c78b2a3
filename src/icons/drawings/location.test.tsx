/*
 * Renders icons through SvgIcon, with a store that holds only the theme reducer, and checks the
 * size that reaches the Svg root.
 */
import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import Svg from 'react-native-svg';
import { Provider } from 'react-redux';
import { themeSlice } from '#/core/theme';
import type { IconName } from '#/core/vocabulary/icons';
import { SvgIcon } from '../SvgIcon';

// The first two swap 25 by 55, the coin keeps it, and the toggle ignores it for its fixed 19 by 9.
test.each<[IconName, { width: number; height: number }]>([
  ['QueltoXTitle', { width: 55, height: 25 }],
  ['QueltoXCartGiftBox', { width: 55, height: 25 }],
  ['QueltoXCoinSvg', { width: 25, height: 55 }],
  ['LocationToggleOffSvg', { width: 19, height: 9 }],
])('%s renders at the size that the bag and the map expect when given 25 by 55', (name, room) => {
  const view = render(
    <Provider store={configureStore({ reducer: { theme: themeSlice.reducer } })}>
      <SvgIcon name={name} width={25} height={55} />
    </Provider>,
  );
  expect(view.UNSAFE_getByType(Svg).props).toMatchObject(room);
});
