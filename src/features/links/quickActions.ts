import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { navigationRoutes as routes } from '#/core/vocabulary';

/** Handles a launcher shortcut; unknown types are ignored. */
export function handleQuickAction(type: string | null | undefined) {
  switch (type) {
    case 'dont_uninstall':
      return addFirebaseEvent(eventName.quick_action_dont_uninstall);
    case 'talk_to_us':
      addFirebaseEvent(eventName.quick_action_talk_to_us);
      return navigate(routes.ContactUs);
    case 'store_locator':
      addFirebaseEvent(eventName.quick_action_store_locator);
      return navigate(routes.storeLocator);
    case 'item_search':
      addFirebaseEvent(eventName.quick_action_item_search);
      // The keyboard stays away until the shopper taps the field.
      return navigate(routes.SearchEntryPage, { fromQuickAction: true });
  }
}
