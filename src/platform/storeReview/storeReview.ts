import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Resolves with false if the store's in-app review can't be shown. */
export async function requestStoreReview(): Promise<boolean> {
  try {
    if (!(await isAvailableAsync())) {
      return false;
    }
    await requestReview();
    return true;
  } catch {
    return false;
  }
}
