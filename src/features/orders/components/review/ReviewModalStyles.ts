import { paletteStyles, s, vs } from '#/core/theme';
import { longTextField } from '#/ui/atoms/TextInput/longTextField';
import { cardTop } from './FloatingWidgetStyles';

export const photoSize = { width: s(70), height: vs(84) };

export const ReviewModalStyle = paletteStyles((palette) => ({
  sheet: { borderTopWidth: 1, borderColor: palette.dividerColor },
  content: { flexGrow: 1, paddingTop: vs(4) },
  centred: { textAlign: 'center' },
  stars: { alignItems: 'center', marginBottom: vs(6) },
  photos: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: s(10),
    marginTop: vs(18),
    marginBottom: vs(6),
  },
  cameraTile: {
    ...photoSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: palette.descriptionText,
  },
  field: {
    ...longTextField(palette),
    flexGrow: 1,
    height: vs(72),
    marginHorizontal: s(18),
    marginTop: vs(14),
  },
  failure: { marginTop: vs(8), marginHorizontal: s(18), color: palette.red, textAlign: 'center' },
  /** On the home screen, above the card that opened the sheet. */
  toast: { marginBottom: cardTop },
  submit: { height: vs(54), margin: s(18), marginTop: vs(14), paddingVertical: 0 },
}));
