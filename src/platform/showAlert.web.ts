/**
 * Shows a dialog, rendered by `AlertHost`, because a browser's own dialogs block the page; without buttons it gets a
 * default one that closes it.
 */
export { raiseAlert as showAlert } from './alertQueue';
