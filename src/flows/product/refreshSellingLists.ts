import { GetProductNumberRequestAction } from '@/state/MyProductSellingList/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/** Call this when one of the seller's items has changed its status. */
export function refreshSellingLists(): void {
  store.dispatch(GetProductNumberRequestAction());
  emitter.emit(AppEvents.SELLING_PRODUCT_REFRESH_LIST);
  emitter.emit(AppEvents.PENDING_PRODUCT_REFRESH_LIST);
}
