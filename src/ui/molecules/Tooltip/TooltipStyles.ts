import { ms, paletteStyles, s } from '#/core/theme';

const side = s(10);

export const TooltipStyles = paletteStyles((palette) => ({
  raised: { zIndex: 1 },
  /** Sized independently of the anchor, which may be as small as an icon. */
  place: { position: 'absolute', top: 0, flexDirection: 'row' },
  /** Lets taps through to the controls that the bubble covers. */
  untouchable: { pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: side, justifyContent: 'flex-end' },
  above: { marginTop: -s(48), marginBottom: s(40) },
  below: { marginTop: s(44) },
  bubble: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: palette.tertiaryColor,
    borderRadius: s(6),
    padding: s(6),
    paddingRight: s(10),
  },
  text: { flexShrink: 1, color: palette.white, marginLeft: s(6) },
  arrow: {
    position: 'absolute',
    borderLeftWidth: s(10),
    borderRightWidth: s(10),
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  arrowDown: { bottom: -s(8), borderTopWidth: s(10), borderTopColor: palette.tertiaryColor },
  arrowUp: { top: -10, borderBottomWidth: ms(10), borderBottomColor: palette.tertiaryColor },
  arrowLeft: { left: side },
  arrowRight: { right: side },
}));
