import { applySystemTheme, getThemePalette, setTheme, themeSlice, themes } from '.';

test('an unknown display mode falls back to light', () => {
  expect([undefined, '', 'dusk', 'constructor', 'light'].map((name) => getThemePalette(name))).toEqual(
    Array(5).fill(themes.light),
  );
  expect(getThemePalette('dark')).toBe(themes.dark);
});

test('the mode follows the device until the shopper chooses one', () => {
  const after = (...actions: Parameters<typeof themeSlice.reducer>[1][]) =>
    actions.reduce(themeSlice.reducer, themeSlice.getInitialState());
  expect(after(setTheme('dark'), applySystemTheme('light'))).toEqual({
    mode: 'light',
    useSystemTheme: true,
    palette: themes.light,
  });
  expect(after(applySystemTheme('light'), setTheme('dark'))).toMatchObject({
    mode: 'dark',
    useSystemTheme: false,
  });
  expect(after(applySystemTheme('unspecified'))).toMatchObject({
    mode: 'unspecified',
    palette: themes.light,
  });
});

test.each([
  [360, 760, [16, 24, 16, 24]],
  [412, 915, [18.311, 28.895, 17.156, 26.447]],
  [915, 412, [18.311, 28.895, 17.156, 26.447]],
])('sizes in a window of %d by %d', (width, height, expected) => {
  jest.isolateModules(() => {
    const { Dimensions } = require('react-native') as typeof import('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 1, fontScale: 1 });
    const { s, vs, ms, mvs } = require('./scaling') as typeof import('./scaling');
    expect([s(16), vs(24), ms(16), mvs(24)].map((size) => Number(size.toFixed(3)))).toEqual(expected);
  });
});
