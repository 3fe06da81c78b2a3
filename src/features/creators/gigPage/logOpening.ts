import { addFirebaseEvent } from '#/core/analytics';

/** A `CreatorsCollapsible` callback that logs this event whenever the section opens. */
export const logOpening = (event: Parameters<typeof addFirebaseEvent>[0]) => (isOpen: boolean) => {
  if (isOpen) addFirebaseEvent(event);
};
