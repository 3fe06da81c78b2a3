import { handleQuickAction } from '#/features/links';
import { launchLink, launchQuickAction } from '#/platform/phone';

let isFollowed = false;

/** Android can open a new activity, with a new intent, in a process whose modules are still loaded. */
export function resetLaunch() {
  isFollowed = false;
}

/** Follows the activity's link or quick action once, and not again when the home screen remounts after an error. */
export async function followLaunch(openLink: (link: string | null) => void) {
  if (isFollowed) return;
  isFollowed = true;
  openLink(await launchLink());
  handleQuickAction(await launchQuickAction());
}
