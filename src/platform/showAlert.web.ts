/** Shows a dialog, rendered by `AlertHost`; without buttons it gets a default one that closes it. */
export { raiseAlert as showAlert } from './alertQueue';
