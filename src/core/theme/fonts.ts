/** The five cuts of the typeface, by what they are. The names are those under which the files are registered. */
export const fonts = {
  light: 'Outfit-Light',
  regular: 'Outfit-Regular',
  semiBold: 'Outfit-SemiBold',
  bold: 'Outfit-Bold',
  super: 'Outfit-Super',
} as const;
