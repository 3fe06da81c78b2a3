/*
 * Styles the full page shown while an order or payment is pending: a centred column with a loader,
 * a title, a message and, for a running attempt, a countdown row.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const PaymentPendingPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  column: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: s(16) },
  loader: { backgroundColor: palette.transparent },
  title: { marginTop: vs(45) },
  message: { marginTop: vs(8), textAlign: 'center' },
  countdown: { flexDirection: 'row', alignItems: 'center', marginTop: vs(22) },
  /** A fixed width keeps the row still while the digits change. */
  time: { minWidth: s(42), color: palette.tertiaryColor },
}));
