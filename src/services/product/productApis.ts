/*
 * Describes the backend calls about items: lists, details, votes, comments, purchases, the
 * seller's own listings, ratings and lookups. Each constant pairs a path and method with the types
 * of its answer and parameters, and sends nothing until a service uses it. `Single` wraps one
 * payload in `data`, while `Listing` wraps rows, with an optional second type for a payload beside
 * them. Lists typed `FeedResponse` hold the feed records that `feedService` can lay out as rows.
 */
import type { NamedOption } from '@/models/AppendInfo';
import type { CategoryItem } from '@/models/CategoryItem';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import type {
  ListBadgeSellerRatingBuyerModel,
  ListChatInProductDetailModel,
  ProductDetailModel,
  ShareableProduct,
} from '@/models/products';
import type { ProductStatus } from '@/models/ProductStatus';
import type { RatingRequest, SoldToBuyer, UnratedProduct } from '@/models/Rating';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

import type {
  BidRequest,
  BidResponse,
  BoostedItem,
  BoostsLeft,
  BoostStatistic,
  CommentsQuery,
  FeedResponse,
  Id,
  Listing,
  NearbySeller,
  NextAudioQuery,
  Page,
  Position,
  ProductCondition,
  SearchRequest,
  SellingRecord,
  Single,
  VoteState,
  WithProductId,
} from './productTypes';

// Item lists
export const getFavoriteProductListApi = get<FeedResponse, Page & Position>('/private/product/getFavoriteProducts');
export const getProductsOfUserFollowedApi = get<FeedResponse, Page & Position>(
  '/private/follow/getProductsOfFollowing',
);
/**
 * A search only reads, but it is a POST, so its criteria are typed as one `SearchRequest`.
 */
export const searchProductsByKey = post<FeedResponse, SearchRequest>('/public/product/search');
/**
 * `userId` is the seller whose items are listed, not the signed-in user.
 */
export const getSellingProductOfSellerApi = get<FeedResponse, Page & Position & { userId: Id }>(
  '/public/profile/getSellerListOfProducts',
);

// Item detail and voice feed
export const getProductDetail = get<Single<ProductDetailModel>, WithProductId & Position>('/public/product/detail');
/**
 * Takes the same parameter type as the lookup above, so a slug has no field of its own.
 */
export const getProductDetailBySlug = get<Single<ProductDetailModel>, WithProductId & Position>(
  '/public/product/detail/slug',
);
export const getNextAudioDetailApi = get<Single<ProductDetailModel>, NextAudioQuery>('/public/product/next');
/**
 * The bare envelope names no row type, so the compiler won't tell a caller what the rows contain.
 */
export const productListSimillar = get<ResponseEnvelope, Page & WithProductId>('/public/product/getSimillarProducts');

// Likes, votes, reports and ownership proof
export const didUserLikeProductApi = post<ResponseEnvelope, WithProductId>('/private/product/like-product');
/**
 * Votes answer with a `VoteState` to show afterwards, whereas a like returns no typed payload.
 */
export const upvoteAProductApi = post<Single<VoteState>, WithProductId>('/private/product/upvote-product');
export const downvoteAProductApi = post<Single<VoteState>, WithProductId>('/private/product/downvote-product');
export const getReportProductTypesApi = get<Listing<NamedOption>>('/private/product/report-types');
/**
 * The type id and the message are both required. The report types come from the call above.
 */
export const reportProductApi = post<ResponseEnvelope, WithProductId & { reportTypeId: number; message: string }>(
  '/private/product/report-product',
);
/**
 * The item goes under `id` as a string here, not through `WithProductId`. The new `statusId` may
 * be absent, so keep the known status in that case.
 */
export const reportMissProofApi = put<Single<{ statusId?: ProductStatus }>, { id: string }>(
  '/private/v0.9/product/need-product-ownership-proof',
);

// Comments
export const getCommentsOfProductApi = get<Listing<ProductCommentModel, { commentNumber?: number }>, CommentsQuery>(
  '/private/product-comment/get-comments',
);
/**
 * Takes the same query type as the top-level comments, but its answer has no `commentNumber`
 * total.
 */
export const getSubCommentsOfProductApi = get<Listing<ProductCommentModel>, CommentsQuery>(
  '/private/product-comment/get-reply-comments',
);
/**
 * `createdComment` is optional even on success, so test for it before adding it to a list.
 */
export const submitACommentOfProductApi = post<
  Single<{ createdComment?: ProductCommentModel }>,
  WithProductId & { comment: string }
>('/private/product-comment/comment');
/**
 * A reply needs both the item and the parent comment.
 */
export const submitASubCommentOfProductApi = post<
  Single<{ createdComment?: ProductCommentModel }>,
  WithProductId & { parentCommentId: Id; comment: string }
>('/private/product-comment/reply-comment');
/**
 * The answer may hold only some of the comment's fields, so merge it over the comment already
 * held. Replacing that comment would lose the fields left out.
 */
export const upvoteCommentOfProductApi = post<Single<Partial<ProductCommentModel>>, { commentId: Id }>(
  '/private/product-comment/upvote-comment',
);
export const downvoteCommentOfProductApi = post<Single<Partial<ProductCommentModel>>, { commentId: Id }>(
  '/private/product-comment/downvote-comment',
);
export const deleteCommentOfProductApi = del<ResponseEnvelope, { commentId: Id }>(
  '/private/product-comment/delete-comment',
);

// Buying, offers and auctions
export const buyAProductApi = post<Single<{ chatConversationId: number }>, WithProductId & { firstMessage: string }>(
  '/private/product/buy-a-product',
);
/**
 * Answers with a conversation id as buying does, but sends an amount where buying sends a first
 * message.
 */
export const makeAnOfferApi = post<Single<{ chatConversationId: number }>, WithProductId & { amount: number }>(
  '/private/v0.9/product/make-an-offer',
);
export const biddingBidApi = post<Single<BidResponse>, BidRequest>('/private/bidding/bid');
/**
 * Watching and un-watching are separate calls, so a caller states which it wants, unlike the chat
 * mute setting, which is flipped.
 */
export const biddingWatchApi = post<ResponseEnvelope, WithProductId>('/private/bidding/watch');
export const biddingUnWatchApi = post<ResponseEnvelope, WithProductId>('/private/bidding/un-watch');
export const submitShareFacebookApi = post<ResponseEnvelope, WithProductId & { promoName: string; result: boolean }>(
  '/private/bidding/submitPromoResult',
);

// The seller's listings and boosting
export const mySellingProductList = get<Listing<SellingRecord>, Page & { type?: 'SELLING' | 'APPROVING' }>(
  '/private/product/get-my-selling-list',
);
/**
 * The two counts match the `SELLING` and `APPROVING` values that filter the list above.
 */
export const getMyProductListNumberApi = get<Single<{ selling: number; approving: number }>>(
  '/private/product/get-my-selling-list-number',
);
export const deleteASellingProductApi = del<ResponseEnvelope, WithProductId>(
  '/private/product/delete-my-selling-product',
);
/**
 * `buyerId` is optional, so an item can be marked as sold without naming a buyer.
 */
export const markAsSoldProduct2Api = put<ResponseEnvelope, WithProductId & { buyerId?: Id }>(
  '/private/product/mark-as-sold2',
);
export const getListChatInProductDetailApi = get<Listing<ListChatInProductDetailModel>, Page & WithProductId>(
  '/private/product/list-of-selling-conversations-in-product-detail',
);
export const boostAProductApi = post<ResponseEnvelope, WithProductId>('/private/product/boostProduct');
/**
 * The rows are the boosted items, and `BoostsLeft` comes beside them in `data`, so one call serves
 * both.
 */
export const getBoostProcessingApi = get<Listing<BoostedItem, BoostsLeft>>('/private/profile/getBoostProducts');
export const getBoostStatisticOfProductApi = get<Single<BoostStatistic>, WithProductId>(
  '/private/product/getImpressionData',
);

// Ratings
export const getSellerRatingBuyerApi = post<ResponseEnvelope, RatingRequest>('/private/rating');
/**
 * The rows hold nothing but image URLs. The sale itself is in the `SoldToBuyer` payload.
 */
export const getBuyerConifrmDetailApi = get<Listing<{ imageUrl: string }, SoldToBuyer>, { conversationId: Id }>(
  '/private/rating/buyer-get-rating-detail',
);
/**
 * The path already contains its query, so the call takes no parameters. It asks for a single item
 * from the start of the list, and an empty list means nothing is left to rate.
 */
export const getUnrateProductSoldToBuyerApi = get<Listing<UnratedProduct>>(
  '/private/rating/unrated-product-sold-to-buyer?limit=1&&offset=0',
);
export const getListBadgeSellerRatingBuyerApi = get<Listing<ListBadgeSellerRatingBuyerModel>>('/public/badge');

// Lookups, counts and suggestions
export const productConditions = get<Listing<ProductCondition>>('/public/product/product-conditions');
/**
 * A paged read sent as a POST, so `limit` and `offset` go along with the keyword.
 */
export const getSuggestionHashtagApi = post<Listing<{ hashTag: string }>, Page & { keyword: string }>(
  '/public/hash-tag/suggest',
);
/**
 * Both coordinates are required here, so the caller needs a known position first.
 */
export const getSellersNearMeApi = get<Listing<NearbySeller>, { lat: number; lng: number }>(
  '/public/product/loadLocalSellers2',
);
/**
 * `data` is the number itself, not an object around it. Zero is a valid count, so compare with
 * `undefined` and don't test for truthiness.
 */
export const getFavoriteProductNumberApi = get<Single<number>>('/private/product/getFavoriteProductNumber');
export const getShareableProductsApi = get<Listing<ShareableProduct>, Page>(
  '/public/profile/locale/get-sharable-products',
);
/**
 * The rows are plain strings, without ids.
 */
export const getSuggestKeywordApi = get<Listing<string>>('/public/product/getSuggestKeyword');
export const getSimpleEstimateApi = get<
  ResponseEnvelope,
  { categoryId: number; conditionId: number; regularPrice: number }
>('/public/priceSuggestion/getSimpleEstimate');
/**
 * `type` may be left out, in which case the query doesn't restrict the categories.
 */
export const getCategoriesApi = get<Listing<CategoryItem>, { type?: Id }>('/public/category');
