/*
 * Builds the product functions that the app calls out of the endpoints in `productApis`. `service`
 * wraps an endpoint, optionally with a function that turns the caller's argument into the request,
 * and `checked`, `deleteOnce` or `feedService` may wrap the result. Where none of these is used,
 * this module adds no check of the response. The item detail and the seller's own list are written
 * out by hand because they also reshape what comes back.
 */
import { type ImageProductDetailModel, MySellingListModel } from '@/models/products';
import { checked } from '@/services/checked';
import { deleteOnce } from '@/services/deleteOnce';
import { callApi, service } from '@/services/service';

import { feedService } from './feedService';
import * as apis from './productApis';
import type { Id, Position, WithProductId } from './productTypes';

/**
 * Lets callers pass a bare id: 7 becomes `{ productId: 7 }`, which is sent as a body or as a
 * query, depending on the endpoint.
 */
const toProductIdRequest = (productId: Id) => ({ productId });
const toCommentIdRequest = (commentId: Id) => ({ commentId });

/** The backend needs both coordinates to compute distances. */
const completePosition = ({ lat, lng }: Position) => (lat && lng ? { lat, lng } : {});

// Item lists
export const getFavoriteProductListService = feedService(
  service(apis.getFavoriteProductListApi, ({ offset, limit, ...position }) => ({
    offset,
    limit,
    ...completePosition(position),
  })),
);
/**
 * The query is passed on as it is. Coordinates that are undefined don't appear in the URL.
 */
export const getProductsOfUserFollowedService = feedService(service(apis.getProductsOfUserFollowedApi));
/**
 * Unlike the other item lists this is a POST, so the whole search request travels as the body.
 */
export const getSearchProductsByKey = feedService(service(apis.searchProductsByKey));
/**
 * The fields are picked by name, so extra ones aren't sent. With `userId` 3 and only a `lat`, the
 * request has the paging and the user but no position.
 */
export const getSellingProductOfSellerService = feedService(
  service(apis.getSellingProductOfSellerApi, ({ offset, limit, userId, ...position }) => ({
    offset,
    limit,
    userId,
    ...completePosition(position),
  })),
);

// Item detail and voice feed
const loadDetail = (query: WithProductId & Position) =>
  callApi(/^\d*$/.test(String(query.productId)) ? apis.getProductDetail : apis.getProductDetailBySlug, query);

/**
 * Resolves with the body whatever its `responseCode` is. `loadDetail` picks the endpoint by the
 * id: 7 or '7' goes to the numeric one, and an id with any other character, such as 'ghe-sofa', to
 * the slug one.
 */
export const getProductDetail_v2 = async (query: WithProductId & Position) => (await loadDetail(query)).data;

/**
 * Ids become strings here, and `findCoverId` converts its result the same way, so the cover's id
 * can be compared with the photos' ids.
 */
const toUploadedPhoto = ({ id, takenByMorvani, imageName, thumbImageUrl }: ImageProductDetailModel) => ({
  id: String(id),
  status: 'UPLOADED' as const,
  takenByMorvani,
  imageName,
  thumbUrl: thumbImageUrl,
});

/** Loads the detail, with its photos converted to the upload lists' format. */
export async function getProductDetail(query: WithProductId & Position) {
  // The full response is needed here, not just the body, because the HTTP status is checked too.
  const { status, data: response } = await loadDetail(query);
  if (status !== 200 || response.responseCode !== 200) {
    // `||` also replaces an empty text, so the error always has a message.
    throw new Error(response.responseText || 'Có lỗi xảy ra');
  }
  // A success may still lack the detail. The result then has no photos and an undefined
  // `thumbnailId`.
  const detail = response.data;
  // Empty entries are removed first, since both `toUploadedPhoto` and `findCoverId` destructure
  // each photo and would throw on null.
  const images = detail?.images?.filter(Boolean) ?? [];
  // The detail ends up one level deeper than in `getProductDetail_v2`, at `data.data`, next to the
  // two derived fields.
  return {
    ...response,
    data: {
      data: detail,
      imagesTransferToUpLoad: images.map(toUploadedPhoto),
      thumbnailId: findCoverId(images, detail?.product?.thumbImage),
    },
  };
}

function findCoverId(images: ImageProductDetailModel[], thumbImage?: string) {
  // The cover is known only by its URL, so it is matched by file name: '/pictures/md/sofa-2.jpg'
  // contains 'sofa-2.jpg'. Photos without a name are skipped because an empty string is part of
  // every URL. The first match wins.
  const cover = images.find(({ imageName }) => imageName && thumbImage?.includes(imageName));
  // Undefined when no photo matches, so callers must allow for an item without a known cover.
  return cover && String(cover.id);
}

export const getNextAudioDetailService = checked(service(apis.getNextAudioDetailApi));
/**
 * Callers may pass a larger object, as only these three fields reach the URL.
 */
export const getProductListSimillar = service(apis.productListSimillar, ({ offset, limit, productId }) => ({
  offset,
  limit,
  productId,
}));

// Likes, votes, reports and ownership proof
export const didUserLikeProductService = checked(service(apis.didUserLikeProductApi));
export const upvoteAProductService = service(apis.upvoteAProductApi, toProductIdRequest);
export const downvoteAProductService = service(apis.downvoteAProductApi, toProductIdRequest);
export const getReportProductTypesService = checked(service(apis.getReportProductTypesApi));
export const reportProductService = checked(service(apis.reportProductApi));
/**
 * This endpoint expects the product's id under `id`, so `toProductIdRequest` doesn't fit.
 */
export const reportMissProofService = service(apis.reportMissProofApi, (id: string) => ({ id }));

// Comments
export const getCommentsOfProductService = checked(service(apis.getCommentsOfProductApi));
export const getSubCommentsOfProductService = checked(service(apis.getSubCommentsOfProductApi));
export const submitACommentOfProductService = checked(service(apis.submitACommentOfProductApi));
export const submitASubCommentOfProductService = checked(service(apis.submitASubCommentOfProductApi));
export const upvoteCommentOfProductService = checked(service(apis.upvoteCommentOfProductApi, toCommentIdRequest));
export const downvoteCommentOfProductService = checked(service(apis.downvoteCommentOfProductApi, toCommentIdRequest));
/**
 * `checked` is on the inside, so `deleteOnce` sees a refused deletion as a rejection and not as a
 * result.
 */
export const deleteCommentOfProductService = deleteOnce(
  checked(service(apis.deleteCommentOfProductApi, toCommentIdRequest)),
);

// Buying, offers and auctions
export const makeAnOfferService = checked(service(apis.makeAnOfferApi));
export const buyAProductService = checked(service(apis.buyAProductApi));
/**
 * Not wrapped in `checked`, unlike the watch calls below, so a caller should look at the response
 * before treating the bid as placed.
 */
export const biddingBidService = service(apis.biddingBidApi);
export const biddingWatchService = checked(service(apis.biddingWatchApi));
export const biddingUnWatchService = checked(service(apis.biddingUnWatchApi));
export const submitShareFacebookService = service(apis.submitShareFacebookApi);

// The seller's listings and boosting
const loadSellingList = service(apis.mySellingProductList, ({ offset, limit, type = 'SELLING' }) => ({
  offset,
  limit,
  type,
}));

/**
 * The parameter type is taken from `loadSellingList`, so the two can't drift apart. Without a
 * `type` the list defaults to 'SELLING'.
 */
export async function getMySellingProductList(query: Parameters<typeof loadSellingList>[0]) {
  const response = await checked(loadSellingList)(query);
  // A missing list becomes an empty one, so callers can always iterate over `dataArray`. Its
  // entries are `MySellingListModel` instances, not the raw records.
  return { ...response, dataArray: (response.dataArray ?? []).map(record => new MySellingListModel(record)) };
}

export const getMyProductListNumberService = checked(service(apis.getMyProductListNumberApi));
export const deleteASellingProductService = deleteOnce(checked(service(apis.deleteASellingProductApi)));
/**
 * An undefined `buyerId` disappears when the body is turned into JSON, leaving just the product's
 * id.
 */
export const markAsSoldProduct2Service = checked(service(apis.markAsSoldProduct2Api));
export const getListChatInProductDetailService = checked(
  service(apis.getListChatInProductDetailApi, ({ offset, limit, productId }) => ({ offset, limit, productId })),
);
export const boostAProductService = checked(service(apis.boostAProductApi, toProductIdRequest));
export const getBoostProcessingService = checked(service(apis.getBoostProcessingApi));
/**
 * The same conversion as for boosting, but this is a GET, so the id goes into the query:
 * `?productId=7`.
 */
export const getBoostStatisticOfProductService = checked(
  service(apis.getBoostStatisticOfProductApi, toProductIdRequest),
);

// Ratings
export const getSellerRatingBuyerService = checked(service(apis.getSellerRatingBuyerApi));
export const getBuyerConifrmDetailService = checked(
  service(apis.getBuyerConifrmDetailApi, (conversationId: Id) => ({
    conversationId,
  })),
);
/**
 * Takes no argument, as the limit of 1 and the offset of 0 are fixed in the request.
 */
export const getUnrateProductSoldToBuyerService = checked(service(apis.getUnrateProductSoldToBuyerApi));
export const getListBadgeSellerRatingBuyerService = checked(service(apis.getListBadgeSellerRatingBuyerApi));

// Lookups, counts and suggestions
export const getProductConditions = checked(service(apis.productConditions));
export const getSuggestionHashtagService = service(apis.getSuggestionHashtagApi);
export const getSellersNearMeService = checked(service(apis.getSellersNearMeApi, ({ lat, lng }) => ({ lat, lng })));
export const getFavoriteProductNumberService = service(apis.getFavoriteProductNumberApi);
/**
 * `limit` is named before `offset` here, and the test compares the URL as text, so swapping them
 * would fail it.
 */
export const getShareableProductsService = checked(
  service(apis.getShareableProductsApi, ({ limit, offset }) => ({ limit, offset })),
);
export const getSuggestKeywordService = service(apis.getSuggestKeywordApi);
export const getSimpleEstimateService = service(
  apis.getSimpleEstimateApi,
  ({ categoryId, conditionId, regularPrice }) => ({
    categoryId,
    conditionId,
    regularPrice,
  }),
);
