import { paletteStyles, s, vs } from '#/core/theme';

export const frameSize = 182;

export const QueltoXMembershipStyles = paletteStyles((palette) => ({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: vs(12) },
  placeholder: { gap: vs(14) },
  name: { paddingHorizontal: s(16), textAlign: 'center' },
  code: {
    width: frameSize,
    height: frameSize,
    marginVertical: vs(18),
    alignItems: 'center',
    justifyContent: 'center',
  },
  frame: { position: 'absolute' },
  countdown: { color: palette.tertiaryColor, fontVariant: ['tabular-nums'] },
}));
