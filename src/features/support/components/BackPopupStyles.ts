/*
 * Builds the styles of the leave-chat popup from the palette: a card at most 350 wide, centred on
 * a backdrop.
 */
import { paletteStyles } from '#/core/theme';

/**
 * The buttons split their row evenly through `flex: 1`. Their zero padding leaves the height to
 * `minHeight`.
 */
export const BackPopupStyles = paletteStyles((palette) => ({
  layer: { zIndex: 2 },
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: palette.socialStatsBg,
  },
  card: {
    width: '100%',
    maxWidth: 350,
    gap: 10,
    padding: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.dividerColor,
    backgroundColor: palette.primaryBackground,
  },
  buttons: { flexDirection: 'row', gap: 16, marginTop: 10 },
  button: {
    flex: 1,
    minHeight: 44,
    paddingVertical: 0,
    paddingHorizontal: 0,
    borderWidth: 1,
    borderRadius: 6,
  },
}));
