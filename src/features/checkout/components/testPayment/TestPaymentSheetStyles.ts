/*
 * Styles the test payment sheet, which sits at the bottom of a dimmed full screen.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * `mark` cancels the sheet's side padding with a negative margin, so its yellow band reaches both
 * edges. The body's least height is two 48-high button rows plus one gap: 106 if `vs(10)` is 10.
 */
export const TestPaymentSheetStyles = paletteStyles((palette) => ({
  backdrop: { justifyContent: 'flex-end', backgroundColor: palette.modalBg },
  sheet: { backgroundColor: palette.primaryBackground, paddingHorizontal: s(16), paddingBottom: vs(8) },
  mark: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginHorizontal: -s(16),
    paddingHorizontal: s(16),
    paddingVertical: vs(10),
    backgroundColor: palette.yellow,
  },
  markText: { color: palette.black },
  amount: { marginTop: vs(20), textAlign: 'center' },
  centred: { textAlign: 'center' },
  // As high as the buttons, so that the sheet keeps its height from step to step.
  body: {
    minHeight: 2 * 48 + vs(10),
    marginTop: vs(20),
    marginBottom: vs(6),
    justifyContent: 'center',
    gap: vs(10),
  },
  row: { flexDirection: 'row', gap: s(10) },
  button: { height: 48, margin: 0, paddingVertical: 0, paddingHorizontal: 0, justifyContent: 'center' },
  half: { flex: 1 },
}));
