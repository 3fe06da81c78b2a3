/*
 * Builds the styles for the upload tiles, the link and answer fields, the question options and the
 * past uploads from the palette passed in.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';
import { thumbnailSize } from './GigMedia';

export const GigUploadContentStyles = paletteStyles((palette) => {
  // The dashed frame that both tile sizes share. `as const` is needed because the object is
  // declared apart from the styles: without it 'center' would widen to string and no longer match
  // the style types.
  const tile = {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: palette.descriptionText,
  } as const;
  // Two options of 49% fill 98% of a row and `space-between` leaves the rest as the gap, so a
  // third option wraps to the next row. `smallTile` takes its size from `thumbnailSize`, so it
  // lines up with uploaded thumbnails. `plus` is a circle, with a radius of half its 20 width,
  // pushed 7 past the tile's corner.
  return {
    row: { flexDirection: 'row', gap: s(12), marginVertical: vs(6) },
    largeTile: {
      ...tile,
      flex: 1,
      gap: vs(2),
      paddingHorizontal: s(8),
      paddingVertical: vs(18),
      borderRadius: ms(12),
    },
    tileTitle: { marginTop: vs(6), textAlign: 'center' },
    centred: { textAlign: 'center' },
    smallTile: { ...tile, ...thumbnailSize, borderRadius: ms(8) },
    plus: {
      position: 'absolute',
      top: -7,
      right: -7,
      width: 20,
      height: 20,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: palette.brandPurple,
    },
    field: { paddingHorizontal: 0, paddingVertical: 0 },
    frame: { borderRadius: ms(8) },
    question: { gap: vs(8), marginTop: vs(10) },
    options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: vs(8) },
    option: { width: '49%', minHeight: 44, paddingVertical: vs(8), borderWidth: 1, borderRadius: ms(8) },
    pastUpload: { gap: vs(8), paddingTop: vs(10), borderTopWidth: 1, borderTopColor: palette.dividerColor },
    spread: { flexDirection: 'row', justifyContent: 'space-between', gap: s(8) },
    more: { alignSelf: 'center', marginTop: vs(4) },
  };
});
