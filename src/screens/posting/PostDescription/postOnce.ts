import { type ApiError, isRejected } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import { findInPages } from '@/services/findInPages';
import { postProductService, updateAProductService } from '@/services/posting/postingServices';
import { getMySellingProductList } from '@/services/product/productServices';
import type { Position } from '@/services/product/productTypes';
import { SetUnansweredPostAction } from '@/state/postProduct/actions';
import { store } from '@/state/store';

const PAGE_SIZE = 20;

/** Finds the seller's item that begins with this photo. The backend gives each uploaded photo a name of its own. */
async function findOwnItem(coverName: string) {
  for (const type of ['SELLING', 'APPROVING'] as const) {
    const item = await findInPages(
      offset => getMySellingProductList({ offset, limit: PAGE_SIZE, type }),
      ({ thumbImage }) => !!thumbImage?.includes(coverName),
    );
    if (item) {
      return item;
    }
  }
}

/** The item that an earlier attempt to post this draft has created, although its answer was lost. */
async function findPostedItem(request: ItemRequest, earlier?: ItemRequest) {
  const names = request.images.map(({ imageName }) => imageName);
  // With all photos replaced, the draft is about another item.
  if (earlier?.images.some(({ imageName }) => names.includes(imageName))) {
    return findOwnItem(earlier.images[0]!.imageName);
  }
}

/** As JSON, because a restart drops the fields without a value. */
const isSame = (one?: ItemRequest, other?: ItemRequest) => JSON.stringify(one) === JSON.stringify(other);

/** Posts the draft, also if an earlier attempt may have reached the backend, which can't recognise a repeated request. */
export async function postOnce(request: ItemRequest, position: Position): Promise<void> {
  const earlier = store.getState().postProduct.unansweredPost;
  const posted = await findPostedItem(request, earlier);
  if (!posted) {
    store.dispatch(SetUnansweredPostAction(request));
    try {
      await postProductService({ ...request, ...position });
    } catch (error) {
      if (isRejected(error as ApiError)) {
        store.dispatch(SetUnansweredPostAction());
      }
      throw error;
    }
  } else if (!isSame(request, earlier)) {
    // The seller has changed something since.
    const { audioUrl = '' } = request;
    await updateAProductService({ ...request, audioUrl, id: posted.id!, allowPublicOffer: false });
  }
}
