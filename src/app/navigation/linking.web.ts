import './browserHistory.web';

/** The router's own history support counts one step for several, and none for a change between two tabs. */
export const linking = undefined;
