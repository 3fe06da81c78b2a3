/** Raises a dialog; without buttons it has one that closes it. `AlertHost` draws it. */
export { raiseAlert as showAlert } from './alertQueue';
