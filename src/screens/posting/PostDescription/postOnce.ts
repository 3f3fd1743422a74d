import type { ApiError } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import { findInPages } from '@/services/findInPages';
import { postProductService, updateAProductService } from '@/services/posting/postingServices';
import { getMySellingProductList } from '@/services/product/productServices';
import type { Position } from '@/services/product/productTypes';
import { PostFailedAction, SetUnansweredPostAction } from '@/state/postProduct/actions';
import { toAttempts } from '@/state/postProduct/reducer';
import { store } from '@/state/store';

const PAGE_SIZE = 20;
/** How long after a time-out its item may still appear, and how often to look for it. */
const LATE_ITEM_MS = 30_000;
const LOOK_INTERVAL_MS = 5000;

/** Finds the seller's item that begins with one of these photos. The backend gives each uploaded photo its own name. */
async function findOwnItem(coverNames: string[]) {
  for (const type of ['SELLING', 'APPROVING'] as const) {
    const item = await findInPages(
      offset => getMySellingProductList({ offset, limit: PAGE_SIZE, type }),
      ({ thumbImage }) => coverNames.some(name => thumbImage?.includes(name)),
    );
    if (item) {
      return item;
    }
  }
}

/** The item that one of these attempts has created, although its answer was lost. */
async function findPostedItem(attempts: ItemRequest[], timedOutAt = 0) {
  const coverNames = attempts.map(({ images }) => images[0]!.imageName);
  // The phone's clock may have been set back since.
  const deadline = Math.min(timedOutAt, Date.now()) + LATE_ITEM_MS;
  for (;;) {
    const item = await findOwnItem(coverNames);
    if (item || Date.now() >= deadline) {
      return item;
    }
    await new Promise(resolve => setTimeout(resolve, LOOK_INTERVAL_MS));
  }
}

const haveCommonPhoto = (one: ItemRequest, other: ItemRequest) =>
  one.images.some(({ imageName }) => other.images.some(image => image.imageName === imageName));

/** As JSON, because a restart drops the fields without a value. */
const isSame = (one: ItemRequest, other: ItemRequest) => JSON.stringify(one) === JSON.stringify(other);

/** Posts the draft, also if an earlier attempt may have reached the backend, which can't recognise a repeated request. */
export async function postOnce(request: ItemRequest, position: Position): Promise<void> {
  const draft = store.getState().postProduct;
  const attempts = toAttempts(draft);
  // With all photos replaced, the draft is about another item.
  const earlier = attempts.some(attempt => haveCommonPhoto(attempt, request)) ? attempts : [];
  const posted = earlier.length ? await findPostedItem(earlier, draft.timedOutAt) : undefined;
  if (store.getState().postProduct.unansweredPost !== draft.unansweredPost) {
    throw new Error('The seller has signed out, and the item would be posted as the next person.');
  }

  store.dispatch(SetUnansweredPostAction([...earlier, request]));
  if (!posted) {
    await postProductService({ ...request, ...position }).catch((error: ApiError) => {
      store.dispatch(PostFailedAction(error));
      throw error;
    });
  } else if (!earlier.every(attempt => isSame(attempt, request))) {
    // The seller has changed something since.
    const { audioUrl = '' } = request;
    await updateAProductService({ ...request, audioUrl, id: posted.id!, allowPublicOffer: false });
  }
}
