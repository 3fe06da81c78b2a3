import { Linking } from 'react-native';
import { logFailure } from '#/net/log';

/** Nothing that a server or a link names may run code or reach into another app by a scheme of its own. */
const mayOpen = /^(https?|tel|mailto|geo):/i;

/** Hands an address to the browser, the phone, the mail app or the map; gives whether one took it. */
export async function openAddress(url: string): Promise<boolean> {
  try {
    if (!mayOpen.test(url)) throw new Error('not an address that may be opened');
    await Linking.openURL(url);
    return true;
  } catch (error) {
    logFailure('open address', error);
    return false;
  }
}
