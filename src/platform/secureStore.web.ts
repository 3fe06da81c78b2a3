import type { Credentials } from './secureStore';

/**
 * Browsers have no secure store, so the credentials are encrypted with a non-extractable key that is stored
 * beside them. On plain http, they encrypt only at localhost; at any other name the login lasts as long as its tab.
 */
type Encrypted = { key: CryptoKey; iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const storeName = 'credentials';
const entry = 'login';

const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const canEncrypt = () => !!crypto.subtle;

async function withStore<Value>(
  mode: IDBTransactionMode,
  use: (store: IDBObjectStore) => IDBRequest<Value>,
): Promise<Value> {
  const opening = indexedDB.open('quelto', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(storeName);
  const database = await settled(opening);
  try {
    return await settled(use(database.transaction(storeName, mode).objectStore(storeName)));
  } finally {
    database.close();
  }
}

export async function readCredentials(): Promise<Credentials | null> {
  if (!canEncrypt()) return JSON.parse(sessionStorage.getItem(entry) ?? 'null');
  const encrypted = await withStore<Encrypted | undefined>('readonly', (store) => store.get(entry));
  if (!encrypted) return null;
  const plain = await crypto.subtle.decrypt(
    { name: 'AES-GCM', iv: encrypted.iv },
    encrypted.key,
    encrypted.data,
  );
  return JSON.parse(new TextDecoder().decode(plain));
}

export async function writeCredentials(username: string, password: string): Promise<void> {
  if (!canEncrypt()) return sessionStorage.setItem(entry, JSON.stringify({ username, password }));
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const plain = new TextEncoder().encode(JSON.stringify({ username, password }));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, plain);
  await withStore('readwrite', (store) => store.put({ key, iv, data } satisfies Encrypted, entry));
}

export async function clearCredentials(): Promise<void> {
  if (!canEncrypt()) return sessionStorage.removeItem(entry);
  await withStore('readwrite', (store) => store.delete(entry));
}
