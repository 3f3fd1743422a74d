import type { NamedOption } from '@/models/AppendInfo';
import type { CategoryItem } from '@/models/CategoryItem';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import type {
  ListBadgeSellerRatingBuyerModel,
  ListChatInProductDetailModel,
  ProductDetailModel,
} from '@/models/products';
import type { ProductStatus } from '@/models/ProductStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

import type {
  BidAnswer,
  BoostStatistic,
  CommentsQuery,
  FeedAnswer,
  Id,
  Listing,
  NearbySeller,
  NextAudioQuery,
  OfProduct,
  Page,
  Position,
  ProductCondition,
  RatingBody,
  SearchRequest,
  SellingRecord,
  ShareableProduct,
  Single,
  SoldToBuyer,
  VoteState,
} from './productTypes';

const inProductId = (productId: Id) => ({ productId });
const inCommentId = (commentId: Id) => ({ commentId });

/** The backend measures distances only from a whole position. */
const wholePosition = ({ lat, lng }: Position) => (lat && lng ? { lat, lng } : {});

// Item lists
export const getFavoriteProductListApi = get<FeedAnswer, Page & Position>(
  '/private/product/getFavoriteProducts',
  ({ offset, limit, ...position }) => ({ offset, limit, ...wholePosition(position) }),
);
export const getProductsOfUserFollowedApi = get<FeedAnswer, Page & Position>('/private/follow/getProductsOfFollowing');
export const searchProductsByKey = post<FeedAnswer, SearchRequest>('/public/product/search');
export const getSellingProductOfSellerApi = get<FeedAnswer, Page & Position & { userId: Id }>(
  '/public/profile/getSellerListOfProducts',
  ({ offset, limit, userId, ...position }) => ({ offset, limit, userId, ...wholePosition(position) }),
);

// Item detail and voice feed
export const getProductDetail = get<Single<ProductDetailModel>, OfProduct & Position>('/public/product/detail');
export const getProductDetailBySlug = get<Single<ProductDetailModel>, OfProduct & Position>(
  '/public/product/detail/slug',
);
export const getNextAudioDetailApi = get<Single<ProductDetailModel>, NextAudioQuery>('/public/product/next');
export const productListSimillar = get<ResponseEnvelope, Page & OfProduct>(
  '/public/product/getSimillarProducts',
  ({ offset, limit, productId }) => ({ offset, limit, productId }),
);

// Likes, votes, reports and ownership proof
export const didUserLikeProductApi = post<ResponseEnvelope, OfProduct>('/private/product/like-product');
export const upvoteAProductApi = post<Single<VoteState>, Id>('/private/product/upvote-product', inProductId);
export const downvoteAProductApi = post<Single<VoteState>, Id>('/private/product/downvote-product', inProductId);
export const getReportProductTypesApi = get<Listing<NamedOption>>('/private/product/report-types');
export const reportProductApi = post<ResponseEnvelope, OfProduct & { reportTypeId: number; message: string }>(
  '/private/product/report-product',
);
export const reportMissProofApi = put<Single<{ statusId?: ProductStatus }>, string>(
  '/private/v0.9/product/need-product-ownership-proof',
  id => ({ id }),
);

// Comments
export const getCommentsOfProductApi = get<Listing<ProductCommentModel, { commentNumber?: number }>, CommentsQuery>(
  '/private/product-comment/get-comments',
);
export const getSubCommentsOfProductApi = get<Listing<ProductCommentModel>, CommentsQuery>(
  '/private/product-comment/get-reply-comments',
);
export const submitACommentOfProductApi = post<
  Single<{ createdComment?: ProductCommentModel }>,
  OfProduct & { comment: string }
>('/private/product-comment/comment');
export const submitASubCommentOfProductApi = post<
  Single<{ createdComment?: ProductCommentModel }>,
  OfProduct & { parentCommentId: Id; comment: string }
>('/private/product-comment/reply-comment');
export const upvoteCommentOfProductApi = post<Single<Partial<ProductCommentModel>>, Id>(
  '/private/product-comment/upvote-comment',
  inCommentId,
);
export const downvoteCommentOfProductApi = post<Single<Partial<ProductCommentModel>>, Id>(
  '/private/product-comment/downvote-comment',
  inCommentId,
);
export const deleteCommentOfProductApi = del<ResponseEnvelope, Id>(
  '/private/product-comment/delete-comment',
  inCommentId,
);

// Buying, offers and auctions
export const buyAProductApi = post<Single<{ chatConversationId: number }>, OfProduct & { firstMessage: string }>(
  '/private/product/buy-a-product',
);
export const makeAnOfferApi = post<Single<{ chatConversationId: number }>, OfProduct & { amount: number }>(
  '/private/v0.9/product/make-an-offer',
);
export const biddingBidApi = post<Single<BidAnswer>, OfProduct & ({ bidPrice: number } | { currentPrice: number })>(
  '/private/bidding/bid',
);
export const biddingWatchApi = post<ResponseEnvelope, OfProduct>('/private/bidding/watch');
export const biddingUnWatchApi = post<ResponseEnvelope, OfProduct>('/private/bidding/un-watch');
export const submitShareFacebookApi = post<ResponseEnvelope, OfProduct & { promoName: string; result: boolean }>(
  '/private/bidding/submitPromoResult',
);

// The seller's listings and boosting
export const mySellingProductList = get<Listing<SellingRecord>, Page & { type?: 'SELLING' | 'APPROVING' }>(
  '/private/product/get-my-selling-list',
  ({ offset, limit, type = 'SELLING' }) => ({ offset, limit, type }),
);
export const getMyProductListNumberApi = get<Single<{ selling: number; approving: number }>>(
  '/private/product/get-my-selling-list-number',
);
export const deleteASellingProductApi = del<ResponseEnvelope, OfProduct>('/private/product/delete-my-selling-product');
export const markAsSoldProduct2Api = put<ResponseEnvelope, OfProduct & { buyerId?: Id }>(
  '/private/product/mark-as-sold2',
);
export const getListChatInProductDetailApi = get<Listing<ListChatInProductDetailModel>, Page & OfProduct>(
  '/private/product/list-of-selling-conversations-in-product-detail',
  ({ offset, limit, productId }) => ({ offset, limit, productId }),
);
export const boostAProductApi = post<ResponseEnvelope, Id>('/private/product/boostProduct', inProductId);
export const getBoostProcessingApi = get<
  Listing<{ productName?: string; price?: number; thumbImage?: string }, { numberOfBoost?: number }>
>('/private/profile/getBoostProducts');
export const getBoostStatisticOfProductApi = get<Single<BoostStatistic>, Id>(
  '/private/product/getImpressionData',
  inProductId,
);

// Ratings
export const getSellerRatingBuyerApi = post<ResponseEnvelope, RatingBody>('/private/rating');
export const getBuyerConifrmDetailApi = get<Listing<{ imageUrl: string }, SoldToBuyer>, Id>(
  '/private/rating/buyer-get-rating-detail',
  conversationId => ({ conversationId }),
);
export const getUnrateProductSoldToBuyerApi = get<Listing<{ conversationId: number; sellerUserId: number }>>(
  '/private/rating/unrated-product-sold-to-buyer?limit=1&&offset=0',
);
export const getListBadgeSellerRatingBuyerApi = get<Listing<ListBadgeSellerRatingBuyerModel>>('/public/badge');

// Lookups, counts and suggestions
export const productConditions = get<Listing<ProductCondition>>('/public/product/product-conditions');
export const getSuggestionHashtagApi = post<Listing<{ hashTag: string }>, Page & { keyword: string }>(
  '/public/hash-tag/suggest',
);
export const getSellersNearMeApi = get<Listing<NearbySeller>, { lat: number; lng: number }>(
  '/public/product/loadLocalSellers2',
  ({ lat, lng }) => ({ lat, lng }),
);
export const getFavoriteProductNumberApi = get<Single<number>>('/private/product/getFavoriteProductNumber');
export const getShareableProductsApi = get<Listing<ShareableProduct>, Page>(
  '/public/profile/locale/get-sharable-products',
  ({ limit, offset }) => ({ limit, offset }),
);
export const getSuggestKeywordApi = get('/public/product/getSuggestKeyword');
export const getSimpleEstimateApi = get<
  ResponseEnvelope,
  { categoryId: number; conditionId: number; regularPrice: number }
>('/public/priceSuggestion/getSimpleEstimate', ({ categoryId, conditionId, regularPrice }) => ({
  categoryId,
  conditionId,
  regularPrice,
}));
export const getCategoriesApi = get<Listing<CategoryItem>, Id | void>('/public/category', type => ({
  type: type || undefined,
}));
