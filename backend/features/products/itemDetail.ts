/*
 * Builds the detail response for an item from the item itself and from the records that refer to
 * it, such as offers, likes and conversations. `itemDetail` assembles the result and takes the
 * seller, the votes and the auction or offer state from the helpers above it. The viewer is
 * optional: without one, the follow flag is '0', the vote is `NONE` and no like or offer counts as
 * their own.
 */
import type { ContentProductDetailModel, ProductDetailModel, SellerProductDetailModel } from '@/models/products';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import type { VoteState } from '@/services/product/productTypes';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import { auctionOf, biddingInfoOf, wonConversationOf } from '../bidding/auctions';
import { hasBlocked } from '../blocks/blocks';
import { conversationsAbout } from '../chat/conversations';
import { runningBoostOf } from '../listings/impressions';
import { distanceBetween, type Place } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { presenceOf } from '../profile/presence';
import { followersOf, ratingOf } from '../ratings/reputation';

import { categoryPath, flattenPath } from './categoryPath';
import { areaOf, priceOf, soundUrl } from './itemRecord';
import type { Item } from './records';
import { slugOf } from './text';

/**
 * A `sellerId` without a matching person still gives a result, with the name and other personal
 * fields undefined. The phone number is sent only if the seller publishes it.
 */
function sellerOf(backend: Backend, sellerId: number, viewer?: Person): SellerProductDetailModel {
  const { db } = backend;
  const seller = db.people.find(({ id }) => id === sellerId);
  const followers = followersOf(db, sellerId);
  return {
    id: sellerId,
    fullname: seller?.fullname,
    avatar: pictureUrl(backend, seller?.avatar),
    phoneNumber: seller?.publishPhoneNumber ? seller.phoneNumber : undefined,
    ...ratingOf(db, sellerId),
    numberOfFollowers: followers.length,
    youFollowedThisUser: viewer && followers.includes(viewer.id) ? '1' : '0',
    lastOnline: seller && presenceOf(backend, seller),
  };
}

/** Popularity messages for the item, with the numbers in bold. */
const statusMessagesOf = (views: number, likes: number) => [
  `**${views}** lượt xem mặt hàng này`,
  ...(likes ? [`**${likes}** người đã yêu thích`] : []),
];

/** The auction state or the offer summary, depending on the selling type. */
function sellingInfoOf(backend: Backend, item: Item, viewer?: Person): Partial<ContentProductDetailModel> {
  const { db } = backend;
  const auction = auctionOf(db, item);
  // An auction takes precedence over the selling type, so the offers below are not read for an
  // auctioned item.
  if (auction) {
    const conversationId = wonConversationOf(db, auction, viewer)?.id;
    return { biddingInfo: biddingInfoOf(backend, auction, viewer), conversationId };
  }
  // An empty object adds nothing when `itemDetail` spreads it, so a private item has no bidding or
  // offer fields.
  if (item.sellingType === 'PRIVATE') return {};
  const offers = db.offers.filter(({ itemId }) => itemId === item.id);
  // Someone who offers repeatedly counts once: offers from persons 7, 9 and 7 give a `bidNumber`
  // of 2. Their own price is that of their last offer in the list, found with `findLast`.
  const bidders = [...new Set(offers.map(({ personId }) => personId))];
  // The avatars follow the order of `db.people`, not that of the offers, and the response carries
  // at most five.
  const avatars = db.people.filter(({ id }) => bidders.includes(id)).map(({ avatar }) => pictureUrl(backend, avatar));
  return {
    biddingInfo: { productId: item.id, bidNumber: bidders.length, memberAvatars: avatars.slice(0, 5) },
    publicOfferInfo: {
      offerNumber: bidders.length,
      offerPrice: offers.findLast(({ personId }) => personId === viewer?.id)?.price,
    },
  };
}

/**
 * The total may be negative: 2 votes up and 5 down give -3. An up vote is looked for first, so it
 * would win if a person were in both lists.
 */
export function voteStateOf({ upvotedBy, downvotedBy }: Item, viewer?: Person): Required<VoteState> {
  const votes = upvotedBy.length - downvotedBy.length;
  if (viewer && upvotedBy.includes(viewer.id)) {
    return { votes, vote: 'UP' };
  }
  return { votes, vote: viewer && downvotedBy.includes(viewer.id) ? 'DOWN' : 'NONE' };
}

/** An item's detail response for `viewer`, with the distance measured from `from`. */
export function itemDetail(backend: Backend, item: Item, viewer?: Person, from?: Place): ProductDetailModel {
  const { db, url } = backend;
  // For an unknown category this is undefined; `flattenPath` then gives an empty list and
  // `categoryName` is undefined too. Otherwise `at(-1)` picks the deepest category of the path.
  const subCate = categoryPath(db.categories, item.categoryId);
  const likes = db.likes.filter(({ itemId }) => itemId === item.id);
  // Popularity messages and the switch to public offers both depend on this. The switch also needs
  // a `PRIVATE` item, the same condition that the edit route applies before it changes the type.
  const isOnSale = item.statusId === PRODUCT_STATUS.DANG_BAN;
  // `sellingInfoOf` is spread last, so its fields would replace earlier ones of the same name. The
  // two block flags ask about the same pair of people in opposite directions. A picture's id is
  // derived from its position: the third picture of item 12 gets 12 * 100 + 2 = 1202. This stays
  // unique across items while an item has at most 100 pictures, and posting allows 10.
  return {
    product: {
      id: item.id,
      productName: item.name,
      price: priceOf(db, item),
      sellingType: item.sellingType,
      statusId: item.statusId,
      statusMessages: isOnSale ? statusMessagesOf(item.views, likes.length) : [],
      rejectedInfo: item.rejectedReason,
      description: item.description,
      appendInfo: { ...item.appendInfo, subCate },
      categoryName: flattenPath(subCate).at(-1)?.name,
      conditionName: item.appendInfo.condition?.name,
      thumbImage: pictureUrl(backend, item.pictures[0]?.imageName),
      audioUrl: soundUrl(backend, item),
      createdAt: item.createdAt.toISOString(),
      distance: from && distanceBetween(from, item),
      areaText: areaOf(db, item),
      views: item.views,
      chatCount: conversationsAbout(db, item).length,
      favouriteCount: likes.length,
      isLiked: likes.some(({ personId }) => personId === viewer?.id),
      ...voteStateOf(item, viewer),
      hideMakeAnOffer: !item.negotiable,
      allowPublicOffer: isOnSale && item.sellingType === 'PRIVATE',
      isBoosting: !!runningBoostOf(db, item),
      isBlocked: hasBlocked(db, viewer?.id, item.sellerId),
      blockedByOther: hasBlocked(db, item.sellerId, viewer?.id),
      dynamicLink: `${url}/products/${slugOf(item)}`,
      ...sellingInfoOf(backend, item, viewer),
    },
    seller: sellerOf(backend, item.sellerId, viewer),
    images: item.pictures.map(({ imageName, takenByMorvani }, index) => ({
      id: item.id * 100 + index,
      imageName,
      imageUrl: pictureUrl(backend, imageName, 'ex-lg'),
      thumbImageUrl: pictureUrl(backend, imageName),
      takenByMorvani,
    })),
  };
}
