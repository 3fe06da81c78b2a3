/*
 * Styles the teaser as a row in which the texts take the width that the button leaves free.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * The card has a minimum height, not a fixed one, so longer texts can make it grow.
 */
export const InStoreTeaserStyles = paletteStyles((palette) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    minHeight: vs(60),
    marginHorizontal: s(16),
    marginVertical: vs(12),
    paddingHorizontal: s(12),
    paddingVertical: vs(10),
    backgroundColor: palette.sand,
  },
  texts: { flex: 1 },
  lines: { gap: vs(6) },
  /** The card has the same background in both themes. */
  ink: { color: palette.black },
  link: { textDecorationLine: 'underline' },
  button: { paddingHorizontal: s(12), paddingVertical: vs(8), backgroundColor: palette.black },
  buttonText: { color: palette.white },
}));
