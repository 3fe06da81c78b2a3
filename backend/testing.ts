import { startBackend } from '.';

/** The services at the address that the app under test talks to. */
export const startTestBackend = () => {
  const { port } = new URL(process.env.EXPO_PUBLIC_SERVICES_URL as string);
  return startBackend({ port: Number(port) });
};
