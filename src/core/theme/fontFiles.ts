import { Outfit_300Light } from '@expo-google-fonts/outfit/300Light';
import { Outfit_400Regular } from '@expo-google-fonts/outfit/400Regular';
import { Outfit_600SemiBold } from '@expo-google-fonts/outfit/600SemiBold';
import { Outfit_700Bold } from '@expo-google-fonts/outfit/700Bold';
import { Outfit_900Black } from '@expo-google-fonts/outfit/900Black';
import { fonts } from './fonts';

/** Font family name to file, for `useFonts`. */
export const fontFiles = {
  [fonts.light]: Outfit_300Light,
  [fonts.regular]: Outfit_400Regular,
  [fonts.semiBold]: Outfit_600SemiBold,
  [fonts.bold]: Outfit_700Bold,
  [fonts.super]: Outfit_900Black,
};
