import { paletteStyles, s, vs } from '#/core/theme';

export const DarkModalStyles = paletteStyles((palette) => ({
  container: { flex: 1, paddingHorizontal: s(16), paddingBottom: vs(16) },
  title: { marginVertical: vs(10), textAlign: 'center' },
  options: { flex: 1, justifyContent: 'center' },
  option: { flexDirection: 'row', alignItems: 'center', gap: s(12), minHeight: 44 },
  ring: {
    width: s(18),
    height: s(18),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: s(9),
    borderColor: palette.primaryText,
  },
  dot: { width: s(10), height: s(10), borderRadius: s(5), backgroundColor: palette.primaryText },
  button: { height: vs(54) },
}));
