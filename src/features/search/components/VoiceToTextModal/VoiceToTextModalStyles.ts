import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const VoiceToTextModalStyles = paletteStyles((palette) => ({
  layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent55,
  },
  card: {
    width: '80%',
    minHeight: vs(160),
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(8),
    padding: s(14),
    borderWidth: 1,
    borderColor: palette.borderDisabled,
    backgroundColor: palette.primaryBackground,
  },
  text: { textAlign: 'center' },
  retry: { minWidth: 44, minHeight: 44, alignItems: 'center', gap: vs(8) },
}));
