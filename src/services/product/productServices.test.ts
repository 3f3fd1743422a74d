/*
 * Exercises the product services through the real `restClient`, with its axios adapter replaced so
 * that requests are recorded instead of sent. A table gives a sample argument for each service and
 * the single request it must cause, and a separate test keeps that table in step with the module's
 * exports. The later tests set `response` first, then check how item details and item lists are
 * converted or rejected. `calls` and `response` are shared by the tests and reset before each one.
 */
import '@/testing/logs';

import type { InternalAxiosRequestConfig } from 'axios';

import { restClient } from '@/services/restClient';

import { getCategoriesService } from '../category/categoryServices';

import * as services from './productServices';

/**
 * One entry per request, in sending order: `[method, url]`, or `[method, url, body]` when there is
 * a body. The shape matches the tail of a row in `cases`, so the two can be compared directly.
 */
let calls: unknown[][] = [];
/**
 * The adapter reads this when a request is answered, so a test can change it between two calls.
 * Without a `status` the answer has HTTP status 200.
 */
let response: { status?: number; data: unknown };

beforeEach(() => {
  calls = [];
  // This success carries neither `data` nor `dataArray`, so the services in the table must cope
  // with both missing. `getMySellingProductList`, for example, falls back to an empty list.
  response = { data: { responseCode: 200 } };
  // Axios calls the adapter last, after it has merged the config and serialized the body, so what
  // is recorded here is what would have gone over the network.
  restClient.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    // `getUri` adds the query string as axios would for a real request, so percent-encoding and
    // dropped undefined parameters show up in the tests. The host is cut off to leave only the
    // path and query.
    const url = restClient.getUri(config).replace('http://backend.test', '');
    // The body is a JSON string by now and is parsed back, so that the order of its keys doesn't
    // matter. The conditional spread adds no third element when there is no body.
    calls.push([config.method!.toUpperCase(), url, ...(config.data ? [JSON.parse(config.data)] : [])]);
    // `response` is spread last so that its `status` can replace the 200. Axios checks the status
    // inside its own adapters, so this one resolves with whatever status a test sets.
    return { status: 200, statusText: '', headers: {}, config, ...response };
  };
});

const sofa = { productId: 7 };
/**
 * URLs are compared as text, so the key order counts wherever a service passes its query on
 * unchanged: `offset` comes before `limit`.
 */
const page = { offset: 20, limit: 10 };
const here = { lat: 10.7, lng: 106.6 };

/**
 * A row without a body expects a request without one. Several arguments hold more than the request
 * may contain: the favorites row drops `areaText`, and the seller row has a `lat` but no `lng`, so
 * neither coordinate is sent. The favorites row also lists its coordinates first while the URL
 * starts with `offset`, because the service rebuilds the query in its own order. The slug row has
 * `&` and `=` in the id, which must arrive encoded instead of adding a second parameter.
 */
const cases: [name: keyof typeof services, argument: unknown, method: string, url: string, body?: unknown][] = [
  [
    'getFavoriteProductListService',
    { ...here, ...page, areaText: 'Quận 1' },
    'GET',
    '/private/product/getFavoriteProducts?offset=20&limit=10&lat=10.7&lng=106.6',
  ],
  [
    'getProductsOfUserFollowedService',
    { ...page, lat: undefined, lng: undefined },
    'GET',
    '/private/follow/getProductsOfFollowing?offset=20&limit=10',
  ],
  ['getSearchProductsByKey', { ...page, search: 'ghế' }, 'POST', '/public/product/search', { ...page, search: 'ghế' }],
  [
    'getSellingProductOfSellerService',
    { ...page, userId: 3, lat: 10.7 },
    'GET',
    '/public/profile/getSellerListOfProducts?offset=20&limit=10&userId=3',
  ],
  ['getProductDetail', { ...sofa, ...here }, 'GET', '/public/product/detail?productId=7&lat=10.7&lng=106.6'],
  [
    'getProductDetail_v2',
    { productId: 'ghe-sofa&lat=1' },
    'GET',
    '/public/product/detail/slug?productId=ghe-sofa%26lat%3D1',
  ],
  [
    'getNextAudioDetailService',
    { ...here, distance: 5, audio: true },
    'GET',
    '/public/product/next?lat=10.7&lng=106.6&distance=5&audio=true',
  ],
  [
    'getProductListSimillar',
    { ...sofa, ...page },
    'GET',
    '/public/product/getSimillarProducts?offset=20&limit=10&productId=7',
  ],
  ['didUserLikeProductService', sofa, 'POST', '/private/product/like-product', sofa],
  ['upvoteAProductService', 7, 'POST', '/private/product/upvote-product', sofa],
  ['downvoteAProductService', 7, 'POST', '/private/product/downvote-product', sofa],
  ['getReportProductTypesService', undefined, 'GET', '/private/product/report-types'],
  [
    'reportProductService',
    { ...sofa, reportTypeId: 7, message: 'Hàng giả' },
    'POST',
    '/private/product/report-product',
    { ...sofa, reportTypeId: 7, message: 'Hàng giả' },
  ],
  ['reportMissProofService', '7', 'PUT', '/private/v0.9/product/need-product-ownership-proof', { id: '7' }],
  [
    'getCommentsOfProductService',
    { ...sofa, ...page, loadType: 'OLDER' },
    'GET',
    '/private/product-comment/get-comments?productId=7&offset=20&limit=10&loadType=OLDER',
  ],
  [
    'getSubCommentsOfProductService',
    { commentId: 5, ...page },
    'GET',
    '/private/product-comment/get-reply-comments?commentId=5&offset=20&limit=10',
  ],
  [
    'submitACommentOfProductService',
    { ...sofa, comment: 'Đẹp' },
    'POST',
    '/private/product-comment/comment',
    { ...sofa, comment: 'Đẹp' },
  ],
  [
    'submitASubCommentOfProductService',
    { ...sofa, parentCommentId: 5, comment: 'Đẹp' },
    'POST',
    '/private/product-comment/reply-comment',
    { ...sofa, parentCommentId: 5, comment: 'Đẹp' },
  ],
  ['upvoteCommentOfProductService', 5, 'POST', '/private/product-comment/upvote-comment', { commentId: 5 }],
  ['downvoteCommentOfProductService', 5, 'POST', '/private/product-comment/downvote-comment', { commentId: 5 }],
  ['deleteCommentOfProductService', 5, 'DELETE', '/private/product-comment/delete-comment', { commentId: 5 }],
  [
    'buyAProductService',
    { ...sofa, firstMessage: 'Còn không bạn?' },
    'POST',
    '/private/product/buy-a-product',
    { ...sofa, firstMessage: 'Còn không bạn?' },
  ],
  [
    'makeAnOfferService',
    { ...sofa, amount: 90000 },
    'POST',
    '/private/v0.9/product/make-an-offer',
    { ...sofa, amount: 90000 },
  ],
  ['biddingBidService', { ...sofa, bidPrice: 90000 }, 'POST', '/private/bidding/bid', { ...sofa, bidPrice: 90000 }],
  ['biddingWatchService', sofa, 'POST', '/private/bidding/watch', sofa],
  ['biddingUnWatchService', sofa, 'POST', '/private/bidding/un-watch', sofa],
  [
    'submitShareFacebookService',
    { ...sofa, promoName: 'BIDDING_SHARE_FB', result: false },
    'POST',
    '/private/bidding/submitPromoResult',
    { ...sofa, promoName: 'BIDDING_SHARE_FB', result: false },
  ],
  ['getMySellingProductList', page, 'GET', '/private/product/get-my-selling-list?offset=20&limit=10&type=SELLING'],
  ['getMyProductListNumberService', undefined, 'GET', '/private/product/get-my-selling-list-number'],
  ['deleteASellingProductService', sofa, 'DELETE', '/private/product/delete-my-selling-product', sofa],
  ['markAsSoldProduct2Service', { ...sofa, buyerId: undefined }, 'PUT', '/private/product/mark-as-sold2', sofa],
  [
    'getListChatInProductDetailService',
    { ...sofa, ...page },
    'GET',
    '/private/product/list-of-selling-conversations-in-product-detail?offset=20&limit=10&productId=7',
  ],
  ['boostAProductService', 7, 'POST', '/private/product/boostProduct', sofa],
  ['getBoostProcessingService', undefined, 'GET', '/private/profile/getBoostProducts'],
  ['getBoostStatisticOfProductService', 7, 'GET', '/private/product/getImpressionData?productId=7'],
  ['getSellerRatingBuyerService', { rating: 5 }, 'POST', '/private/rating', { rating: 5 }],
  ['getBuyerConifrmDetailService', 4, 'GET', '/private/rating/buyer-get-rating-detail?conversationId=4'],
  [
    'getUnrateProductSoldToBuyerService',
    undefined,
    'GET',
    '/private/rating/unrated-product-sold-to-buyer?limit=1&&offset=0',
  ],
  ['getListBadgeSellerRatingBuyerService', undefined, 'GET', '/public/badge'],
  ['getProductConditions', undefined, 'GET', '/public/product/product-conditions'],
  ['getSuggestionHashtagService', { keyword: '#ghe' }, 'POST', '/public/hash-tag/suggest', { keyword: '#ghe' }],
  ['getSellersNearMeService', { lat: 0, lng: 0 }, 'GET', '/public/product/loadLocalSellers2?lat=0&lng=0'],
  ['getFavoriteProductNumberService', undefined, 'GET', '/private/product/getFavoriteProductNumber'],
  ['getShareableProductsService', page, 'GET', '/public/profile/locale/get-sharable-products?limit=10&offset=20'],
  ['getSuggestKeywordService', undefined, 'GET', '/public/product/getSuggestKeyword'],
  [
    'getSimpleEstimateService',
    { categoryId: 1, conditionId: 2, regularPrice: 90000 },
    'GET',
    '/public/priceSuggestion/getSimpleEstimate?categoryId=1&conditionId=2&regularPrice=90000',
  ],
];

// The rest parameter gathers the method, the URL and the body if the row has one, which is the
// shape of an entry in `calls`.
test.each(cases)('%s', async (name, argument, ...expected) => {
  // The services take different parameter types, so the looked-up union can't be called with an
  // `unknown` argument without this cast.
  await (services[name] as (argument: unknown) => Promise<unknown>)(argument);

  // Comparing the whole list also fails a service that sends a second request or none, and a body
  // that the row doesn't mention.
  expect(calls).toEqual([expected]);
});

// Both lists are sorted because only the names matter. A new export without a row fails here, and
// so does a service that is listed twice.
test('the table covers every service', () => {
  expect(cases.map(([name]) => name).sort()).toEqual(Object.keys(services).sort());
});

// Without a type the URL must have no query at all, not an empty `type=`.
test('sends the category type only when one is given', async () => {
  await getCategoriesService();
  await getCategoriesService(3);

  expect(calls.map(([, url]) => url)).toEqual(['/public/category', '/public/category?type=3']);
});

describe('the item detail', () => {
  test("includes its photos in upload format, and the cover's id", async () => {
    // The first photo has an empty name, which any string would "include", so it must not be taken
    // for the cover. `sofa-2.jpg` occurs in the product's `thumbImage`, so the expected cover id
    // is '2'.
    const detail = {
      product: { id: 7, thumbImage: 'http://backend.test/pictures/md/sofa-2.jpg' },
      images: [
        { id: 1, imageName: '', thumbImageUrl: 'link-1' },
        { id: 2, imageName: 'sofa-2.jpg', thumbImageUrl: 'link-2', takenByMorvani: true },
      ],
    };
    response.data = { responseCode: 200, data: detail };

    // `toEqual` ignores undefined properties, so the first photo passes although its
    // `takenByMorvani` key exists without a value.
    expect((await services.getProductDetail(sofa)).data).toEqual({
      data: detail,
      imagesTransferToUpLoad: [
        { id: '1', status: 'UPLOADED', imageName: '', thumbUrl: 'link-1' },
        { id: '2', status: 'UPLOADED', imageName: 'sofa-2.jpg', thumbUrl: 'link-2', takenByMorvani: true },
      ],
      thumbnailId: '2',
    });
  });

  // The HTTP status and `responseCode` must both be 200: a code of 201 fails, and so does a code
  // of 200 that comes with status 206. The last row has no text, so the default message is
  // expected.
  test.each([
    [{ data: { responseCode: 404, responseText: 'Mặt hàng đã bị xoá' } }, 'Mặt hàng đã bị xoá'],
    [{ data: { responseCode: 201, responseText: 'Chưa sẵn sàng' } }, 'Chưa sẵn sàng'],
    [{ data: { responseCode: 200, responseText: 'Một phần' }, status: 206 }, 'Một phần'],
    [{ data: {} }, 'Có lỗi xảy ra'],
  ])('rejects a response that is not a full success: %j', async (refusal, message) => {
    // The whole object is replaced, not just `data`, so that a row's own `status` takes effect.
    response = refusal;

    await expect(services.getProductDetail(sofa)).rejects.toThrow(message);
    // The same answer doesn't make `getProductDetail_v2` reject. It hands back the very same body,
    // and judging the code is left to its caller.
    expect(await services.getProductDetail_v2(sofa)).toBe(refusal.data);
  });
});

// Each page holds one item. The last row of the first page goes in as the second argument of the
// next call, and the two items must come back together in one row.
test("an item list returns rows and pairs the previous page's unpaired entry", async () => {
  response.data = { responseCode: 200, dataArray: [{ id: 1 }], pageable: { offset: 0, limit: 1, last: false } };
  const first = await services.getSearchProductsByKey({ offset: 0, limit: 1 });
  response.data = { responseCode: 200, dataArray: [{ id: 2 }], pageable: { offset: 1, limit: 1, last: true } };
  const second = await services.getSearchProductsByKey({ offset: 1, limit: 1 }, first.dataArray!.at(-1));

  // The paging data must still be that of the second page, although its row also holds an item
  // from the first.
  expect(second.pageable).toEqual({ offset: 1, limit: 1, last: true });
  // A single inner array means a single row, with item 1 from the earlier page ahead of item 2.
  expect(second.dataArray!.map(row => row.items.map(entry => entry.extractId))).toEqual([['1_0', '2_1']]);
});

// The expected `status` belongs to the error, not to HTTP: the adapter answers all three bodies
// with status 200.
test.each([
  ['', 1000],
  ['<html>', 601],
  [{ responseCode: 500 }, 400],
])('an item list fails on the body %j instead of showing an empty list', async (body, status) => {
  response.data = body;

  await expect(services.getSearchProductsByKey({ offset: 0, limit: 20 })).rejects.toHaveProperty('status', status);
});
