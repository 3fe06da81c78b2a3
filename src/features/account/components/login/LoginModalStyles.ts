import { paletteStyles, s, vs } from '#/core/theme';

export const loginModalPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingTop: vs(8), paddingBottom: vs(16) },
  progress: { marginBottom: vs(20) },
  captcha: {
    position: 'absolute',
    width: 1,
    height: 1,
    opacity: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  centred: { textAlign: 'center', paddingHorizontal: s(16) },
  subtitle: { textAlign: 'center', marginTop: vs(4), marginBottom: vs(10) },
  field: { paddingBottom: vs(2) },
  line: { minHeight: vs(20), paddingHorizontal: s(16), color: palette.tertiaryColor },
  accent: { color: palette.tertiaryColor },
  button: { minHeight: Math.max(vs(44), 44), paddingVertical: 0, marginHorizontal: s(16) },
  terms: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: vs(12) },
  link: { textDecorationLine: 'underline' },

  boxes: { flexDirection: 'row', alignSelf: 'center', gap: s(12), marginVertical: vs(10) },
  box: {
    width: s(48),
    height: s(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.grey,
  },
  activeBox: { borderColor: palette.primaryText },
  // Android offers no paste menu on a fully transparent input.
  codeInput: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    opacity: 0.02,
    color: palette.primaryBackground,
  },
  status: { minHeight: vs(32), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  resend: { gap: vs(10), minHeight: 44, justifyContent: 'center' },
  resendButtons: { flexDirection: 'row', gap: s(8), paddingHorizontal: s(16) },
  resendButton: { flex: 1, marginHorizontal: 0, paddingHorizontal: 0 },
  unavailable: { opacity: 0.4 },
}));
