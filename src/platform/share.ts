import { Share } from 'react-native';

/** Opens the share sheet; resolves to whether the message was shared. */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
