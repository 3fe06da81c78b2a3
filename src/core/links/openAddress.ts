import { Linking } from 'react-native';

/** Stands in until the platform's own is there. */
export const openAddress = async (url: string) => {
  if (/^(https?|tel|mailto|geo):/i.test(url)) await Linking.openURL(url);
};
