import { readMarkup } from './markup';

/** The parser, if it is needed. In the browser it is also undefined until it has loaded. */
export const useMarkupReader = (isNeeded: boolean) => (isNeeded ? readMarkup : undefined);
