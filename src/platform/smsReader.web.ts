// In a browser, a button on the phone page hands a message to the app.
export { onSms } from './phone.web';

export const appHash = async (): Promise<string | undefined> => undefined;
export const startSmsReader = async () => true;
