/** The five font weights. Values are the family names under which the files are registered. */
export const fonts = {
  light: 'Outfit-Light',
  regular: 'Outfit-Regular',
  semiBold: 'Outfit-SemiBold',
  bold: 'Outfit-Bold',
  super: 'Outfit-Super',
} as const;
