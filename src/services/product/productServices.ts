import { type ImageProductDetailModel, MySellingListModel, type ProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { callApi, service } from '@/services/service';

import { feedService } from './feedService';
import * as apis from './productApis';
import type { Id, Position, WithProductId } from './productTypes';

const inProductId = (productId: Id) => ({ productId });
const inCommentId = (commentId: Id) => ({ commentId });

/** The backend measures distances only from a whole position. */
const wholePosition = ({ lat, lng }: Position) => (lat && lng ? { lat, lng } : {});

// Item lists
export const getFavoriteProductListService = feedService(
  service(apis.getFavoriteProductListApi, ({ offset, limit, ...position }) => ({
    offset,
    limit,
    ...wholePosition(position),
  })),
);
export const getProductsOfUserFollowedService = feedService(service(apis.getProductsOfUserFollowedApi));
export const getSearchProductsByKey = feedService(service(apis.searchProductsByKey));
export const getSellingProductOfSellerService = feedService(
  service(apis.getSellingProductOfSellerApi, ({ offset, limit, userId, ...position }) => ({
    offset,
    limit,
    userId,
    ...wholePosition(position),
  })),
);

// Item detail and voice feed
const loadDetail = (query: WithProductId & Position) =>
  callApi(/^\d*$/.test(String(query.productId)) ? apis.getProductDetail : apis.getProductDetailBySlug, query);

export const getProductDetail_v2 = async (query: WithProductId & Position) => (await loadDetail(query)).data;

const toUploadedPhoto = ({ id, takenByMorvani, imageName, thumbImageUrl }: ImageProductDetailModel) => ({
  id: String(id),
  status: 'UPLOADED' as const,
  takenByMorvani,
  imageName,
  thumbUrl: thumbImageUrl,
});

/** The detail together with its photos as the upload lists hold them. */
export async function getProductDetail(query: WithProductId & Position) {
  const { status, data: answer } = await loadDetail(query);
  if (status !== 200 || answer.responseCode !== 200) {
    throw new Error(answer.responseText || 'Có lỗi xảy ra');
  }
  const detail = answer.data;
  return {
    ...answer,
    data: {
      data: detail,
      imagesTransferToUpLoad: (detail?.images ?? []).map(toUploadedPhoto),
      thumbnailId: findCoverId(detail),
    },
  };
}

function findCoverId(detail?: ProductDetailModel) {
  const cover = detail?.images?.find(({ imageName }) => imageName && detail.product?.thumbImage?.includes(imageName));
  return cover && String(cover.id);
}

export const getNextAudioDetailService = service(apis.getNextAudioDetailApi);
export const getProductListSimillar = service(apis.productListSimillar, ({ offset, limit, productId }) => ({
  offset,
  limit,
  productId,
}));

// Likes, votes, reports and ownership proof
export const didUserLikeProductService = service(apis.didUserLikeProductApi);
export const upvoteAProductService = service(apis.upvoteAProductApi, inProductId);
export const downvoteAProductService = service(apis.downvoteAProductApi, inProductId);
export const getReportProductTypesService = service(apis.getReportProductTypesApi);
export const reportProductService = service(apis.reportProductApi);
export const reportMissProofService = service(apis.reportMissProofApi, (id: string) => ({ id }));

// Comments
export const getCommentsOfProductService = service(apis.getCommentsOfProductApi);
export const getSubCommentsOfProductService = service(apis.getSubCommentsOfProductApi);
export const submitACommentOfProductService = service(apis.submitACommentOfProductApi);
export const submitASubCommentOfProductService = service(apis.submitASubCommentOfProductApi);
export const upvoteCommentOfProductService = service(apis.upvoteCommentOfProductApi, inCommentId);
export const downvoteCommentOfProductService = service(apis.downvoteCommentOfProductApi, inCommentId);
export const deleteCommentOfProductService = service(apis.deleteCommentOfProductApi, inCommentId);

// Buying, offers and auctions
export const buyAProductService = service(apis.buyAProductApi);
export const makeAnOfferService = service(apis.makeAnOfferApi);
export const biddingBidService = service(apis.biddingBidApi);
export const biddingWatchService = service(apis.biddingWatchApi);
export const biddingUnWatchService = service(apis.biddingUnWatchApi);
export const submitShareFacebookService = service(apis.submitShareFacebookApi);

// The seller's listings and boosting
const loadSellingList = service(apis.mySellingProductList, ({ offset, limit, type = 'SELLING' }) => ({
  offset,
  limit,
  type,
}));

export async function getMySellingProductList(query: Parameters<typeof loadSellingList>[0]) {
  const answer = await loadSellingList(query);
  return { ...answer, dataArray: (answer.dataArray ?? []).map(record => new MySellingListModel(record)) };
}

export const getMyProductListNumberService = service(apis.getMyProductListNumberApi);
export const deleteASellingProductService = service(apis.deleteASellingProductApi);
export const markAsSoldProduct2Service = service(apis.markAsSoldProduct2Api);
export const getListChatInProductDetailService = service(
  apis.getListChatInProductDetailApi,
  ({ offset, limit, productId }) => ({ offset, limit, productId }),
);
export const boostAProductService = service(apis.boostAProductApi, inProductId);
export const getBoostProcessingService = service(apis.getBoostProcessingApi);
export const getBoostStatisticOfProductService = service(apis.getBoostStatisticOfProductApi, inProductId);

// Ratings
export const getSellerRatingBuyerService = service(apis.getSellerRatingBuyerApi);
export const getBuyerConifrmDetailService = service(apis.getBuyerConifrmDetailApi, (conversationId: Id) => ({
  conversationId,
}));
export const getUnrateProductSoldToBuyerService = service(apis.getUnrateProductSoldToBuyerApi);
export const getListBadgeSellerRatingBuyerService = service(apis.getListBadgeSellerRatingBuyerApi);

// Lookups, counts and suggestions
export const getProductConditions = checked(service(apis.productConditions));
export const getSuggestionHashtagService = service(apis.getSuggestionHashtagApi);
export const getSellersNearMeService = checked(service(apis.getSellersNearMeApi, ({ lat, lng }) => ({ lat, lng })));
export const getFavoriteProductNumberService = service(apis.getFavoriteProductNumberApi);
export const getShareableProductsService = service(apis.getShareableProductsApi, ({ limit, offset }) => ({
  limit,
  offset,
}));
export const getSuggestKeywordService = service(apis.getSuggestKeywordApi);
export const getSimpleEstimateService = service(
  apis.getSimpleEstimateApi,
  ({ categoryId, conditionId, regularPrice }) => ({
    categoryId,
    conditionId,
    regularPrice,
  }),
);
