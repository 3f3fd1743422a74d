import { type ImageProductDetailModel, MySellingListModel, type ProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { service } from '@/services/endpoint';

import { feedService } from './feedService';
import * as apis from './productApis';
import type { OfProduct, Position } from './productTypes';

// Item lists
export const getFavoriteProductListService = feedService(apis.getFavoriteProductListApi);
export const getProductsOfUserFollowedService = feedService(apis.getProductsOfUserFollowedApi);
export const getSearchProductsByKey = feedService(apis.searchProductsByKey);
export const getSellingProductOfSellerService = feedService(apis.getSellingProductOfSellerApi);

// Item detail and voice feed
const askDetail = (query: OfProduct & Position) =>
  /^\d*$/.test(String(query.productId)) ? apis.getProductDetail(query) : apis.getProductDetailBySlug(query);

export const getProductDetail_v2 = service(askDetail);

const toUploadedPhoto = ({ id, takenByMorvani, imageName, thumbImageUrl }: ImageProductDetailModel) => ({
  id: String(id),
  status: 'UPLOADED' as const,
  takenByMorvani,
  imageName,
  thumbUrl: thumbImageUrl,
});

/** The detail together with its photos as the upload lists hold them. */
export async function getProductDetail(query: OfProduct & Position) {
  const { status, data: answer } = await askDetail(query);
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
export const getProductListSimillar = service(apis.productListSimillar);

// Likes, votes, reports and ownership proof
export const didUserLikeProductService = service(apis.didUserLikeProductApi);
export const upvoteAProductService = service(apis.upvoteAProductApi);
export const downvoteAProductService = service(apis.downvoteAProductApi);
export const getReportProductTypesService = service(apis.getReportProductTypesApi);
export const reportProductService = service(apis.reportProductApi);
export const reportMissProofService = service(apis.reportMissProofApi);

// Comments
export const getCommentsOfProductService = service(apis.getCommentsOfProductApi);
export const getSubCommentsOfProductService = service(apis.getSubCommentsOfProductApi);
export const submitACommentOfProductService = service(apis.submitACommentOfProductApi);
export const submitASubCommentOfProductService = service(apis.submitASubCommentOfProductApi);
export const upvoteCommentOfProductService = service(apis.upvoteCommentOfProductApi);
export const downvoteCommentOfProductService = service(apis.downvoteCommentOfProductApi);
export const deleteCommentOfProductService = service(apis.deleteCommentOfProductApi);

// Buying, offers and auctions
export const buyAProductService = service(apis.buyAProductApi);
export const makeAnOfferService = service(apis.makeAnOfferApi);
export const biddingBidService = service(apis.biddingBidApi);
export const biddingWatchService = service(apis.biddingWatchApi);
export const biddingUnWatchService = service(apis.biddingUnWatchApi);
export const submitShareFacebookService = service(apis.submitShareFacebookApi);

// The seller's listings and boosting
const askSellingList = service(apis.mySellingProductList);

export async function getMySellingProductList(query: Parameters<typeof askSellingList>[0]) {
  const answer = await askSellingList(query);
  return { ...answer, dataArray: (answer.dataArray ?? []).map(record => new MySellingListModel(record)) };
}

export const getMyProductListNumberService = service(apis.getMyProductListNumberApi);
export const deleteASellingProductService = service(apis.deleteASellingProductApi);
export const markAsSoldProduct2Service = service(apis.markAsSoldProduct2Api);
export const getListChatInProductDetailService = service(apis.getListChatInProductDetailApi);
export const boostAProductService = service(apis.boostAProductApi);
export const getBoostProcessingService = service(apis.getBoostProcessingApi);
export const getBoostStatisticOfProductService = service(apis.getBoostStatisticOfProductApi);

// Ratings
export const getSellerRatingBuyerService = service(apis.getSellerRatingBuyerApi);
export const getBuyerConifrmDetailService = service(apis.getBuyerConifrmDetailApi);
export const getUnrateProductSoldToBuyerService = service(apis.getUnrateProductSoldToBuyerApi);
export const getListBadgeSellerRatingBuyerService = service(apis.getListBadgeSellerRatingBuyerApi);

// Lookups, counts and suggestions
export const getProductConditions = checked(service(apis.productConditions));
export const getSuggestionHashtagService = service(apis.getSuggestionHashtagApi);
export const getSellersNearMeService = checked(service(apis.getSellersNearMeApi));
export const getFavoriteProductNumberService = service(apis.getFavoriteProductNumberApi);
export const getShareableProductsService = service(apis.getShareableProductsApi);
export const getSuggestKeywordService = service(apis.getSuggestKeywordApi);
export const getSimpleEstimateService = service(apis.getSimpleEstimateApi);
