import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The customer id and token, which must not be stored in plain text. */
export type Credentials = { username: string; password: string };

const key = 'credentials';

export async function readCredentials(): Promise<Credentials | null> {
  const text = await getItemAsync(key);
  return text ? JSON.parse(text) : null;
}

export const writeCredentials = (username: string, password: string) =>
  setItemAsync(key, JSON.stringify({ username, password }));

export const clearCredentials = () => deleteItemAsync(key);
