import { paletteStyles, s, vs } from '#/core/theme';

export const viewHeight = s(483);

export const CameraScreenStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.black },
  fill: { flex: 1 },
  header: {
    height: vs(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
  },
  flash: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  flashOn: { backgroundColor: palette.tertiaryColor },
  /** Shrinks on a short screen, so that the controls stay visible. */
  body: { height: viewHeight, flexShrink: 1, justifyContent: 'center', overflow: 'hidden' },
  notice: { alignItems: 'center', gap: vs(12), paddingHorizontal: s(32) },
  noticeText: { color: palette.white, textAlign: 'center' },
  settings: { paddingHorizontal: s(24) },
  controls: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: s(40),
    paddingVertical: vs(12),
  },
  disabled: { opacity: 0.35 },
  choices: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: s(12), padding: s(16) },
  choice: { flex: 1, height: vs(54), margin: 0, paddingVertical: 0 },
}));
