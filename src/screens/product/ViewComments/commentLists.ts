import type { ProductCommentModel } from '@/models/ProductCommentModel';
import { getCommentsOfProductService, getSubCommentsOfProductService } from '@/services/product/productServices';
import type { CommentsQuery, Id, Listing } from '@/services/product/productTypes';
import { createPagedList, type PagedListState } from '@/state/pagedList/createPagedList';

/** Held newest first, as the backend pages them. */
export type Replies = PagedListState<ProductCommentModel, { commentId: Id }>;

/** A top-level comment with its replies, which stay in the list while its row is unmounted. */
export interface CommentThread extends ProductCommentModel {
  replies?: Replies;
}

const CommentListingType = {
  ON_FIRST_LOADING: '@parentcomments/ON_FIRST_LOADING',
  LIST_REFRESH: '@parentcomments/LISTING_REFRESH',
  LIST_REQUEST: '@parentcomments/LISTING_REQUEST',
  LIST_SUCCESS: '@parentcomments/LISTING_SUCCESS',
  LIST_FAILURE: '@parentcomments/LISTING_FAILURE',
};

const listOptions = (service: (query: CommentsQuery) => Promise<Listing<ProductCommentModel>>) => ({
  types: CommentListingType,
  limit: 5,
  keyOf: ({ id }: ProductCommentModel) => String(id),
  async service(query: CommentsQuery) {
    const { dataArray, pageable } = await service({ ...query, loadType: 'OLDER' });
    // Only an explicit `last: false` promises more.
    return { dataArray, pageable: pageable && { ...pageable, last: pageable.last !== false } };
  },
});

export const commentList = createPagedList<CommentThread, { productId: Id }>(listOptions(getCommentsOfProductService));

export const replyList = createPagedList<ProductCommentModel, { commentId: Id }>(
  listOptions(getSubCommentsOfProductService),
);
