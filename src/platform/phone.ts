/** Only a browser has a phone page around the app; on a phone nobody speaks through it. */
type Listener = (text: string) => void;

export const launchLink = (): string | null => null;
export const launchQuickAction = (): string | null => null;

const silence = (_listener: Listener) => () => {};
export const onLink = silence;
export const onQuickAction = silence;
