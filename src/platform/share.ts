import { Share } from 'react-native';

/**
 * Opens the share sheet; resolves to whether the message may have been shared. Android reports success as soon as the
 * sheet opens, so a share that the shopper gives up there counts too.
 */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
