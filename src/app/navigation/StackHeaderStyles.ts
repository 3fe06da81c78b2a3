import { paletteStyles, s } from '#/core/theme';

export const StackHeaderStyles = paletteStyles((palette) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: palette.primaryBackground,
    paddingHorizontal: s(4),
  },
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
}));
