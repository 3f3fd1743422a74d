import { requestStoreReview } from '@/platform/storeReview/storeReview';
import { openStore } from '@/utils/functional/externalApps';

/** Opens the store's in-app review, or else the app's page in the store. */
export async function showRateInapp(): Promise<void> {
  if (!(await requestStoreReview())) {
    await openStore();
  }
}
