import { Share } from 'react-native';

/** Offers a text to the phone's other apps; gives whether it went to one of them. */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
