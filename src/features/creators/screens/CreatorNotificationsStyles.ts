import { paletteStyles, s, vs } from '#/core/theme';

export const CreatorNotificationsStyles = paletteStyles(() => ({
  list: { paddingTop: vs(6), paddingBottom: vs(24) },
  spinner: { flex: 1 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(4),
    paddingHorizontal: s(24),
    paddingBottom: vs(100),
  },
  centred: { textAlign: 'center' },
}));
