import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Asks the app store for its review dialog. Resolves to false where there is none, as in a browser. */
export async function requestStoreReview() {
  if (!(await isAvailableAsync())) return false;
  await requestReview();
  return true;
}
