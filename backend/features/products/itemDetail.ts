import type { ContentProductDetailModel, ProductDetailModel, SellerProductDetailModel } from '@/models/products';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import { auctionOf, biddingInfoOf } from '../bidding/auctions';
import { distanceBetween, type Place } from '../locale/places';
import { pictureLink } from '../pictures/links';
import { followersOf, ratingOf } from '../ratings/reputation';

import { categoryPath, stepsOf } from './categoryPath';
import { areaOf, priceOf, soundLink } from './itemRecord';
import type { Item } from './records';
import { slugOf } from './text';

function sellerOf(backend: Backend, sellerId: number, viewer?: Person): SellerProductDetailModel {
  const { db, live } = backend;
  const seller = db.people.find(({ id }) => id === sellerId);
  const followers = followersOf(db, sellerId);
  return {
    id: sellerId,
    fullname: seller?.fullname,
    avatar: pictureLink(backend, seller?.avatar),
    phoneNumber: seller?.publishPhoneNumber ? seller.phoneNumber : undefined,
    ...ratingOf(db, sellerId),
    numberOfFollowers: followers.length,
    youFollowedThisUser: viewer && followers.includes(viewer.id) ? '1' : '0',
    lastOnline: live.isOnline(sellerId) ? 'Đang hoạt động' : undefined,
  };
}

/** What hurries buyers on; the figures stand out. */
const noticesOf = (views: number, likes: number) => [
  `**${views}** lượt xem mặt hàng này`,
  ...(likes ? [`**${likes}** người đã yêu thích`] : []),
];

/** How an item sells: an auction's state, or what people would pay. */
function tradeOf(backend: Backend, item: Item, viewer?: Person): Partial<ContentProductDetailModel> {
  const { db } = backend;
  const auction = auctionOf(db, item);
  const offers = db.offers.filter(({ itemId }) => itemId === item.id);
  const bidders = [...new Set(offers.map(({ personId }) => personId))];
  if (auction) return { biddingInfo: biddingInfoOf(backend, auction, viewer) };
  // Every offer opens a conversation with the seller.
  if (item.sellingType === 'PRIVATE') return { chatCount: bidders.length };
  const avatars = db.people.filter(({ id }) => bidders.includes(id)).map(({ avatar }) => pictureLink(backend, avatar));
  return {
    biddingInfo: { productId: item.id, bidNumber: bidders.length, memberAvatars: avatars.slice(0, 5) },
    publicOfferInfo: {
      offerNumber: bidders.length,
      offerPrice: offers.findLast(({ personId }) => personId === viewer?.id)?.price,
    },
  };
}

/** All about an item, as `viewer` sees it from a place. */
export function itemDetail(backend: Backend, item: Item, viewer?: Person, from?: Place): ProductDetailModel {
  const { db, url } = backend;
  const subCate = categoryPath(db.categories, item.categoryId);
  const likes = db.likes.filter(({ itemId }) => itemId === item.id);
  const isMine = (personIds: number[]) => !!viewer && personIds.includes(viewer.id);
  const isOnSale = item.statusId === PRODUCT_STATUS.DANG_BAN;
  return {
    product: {
      id: item.id,
      productName: item.name,
      price: priceOf(db, item),
      sellingType: item.sellingType,
      statusId: item.statusId,
      statusMessages: isOnSale ? noticesOf(item.views, likes.length) : [],
      rejectedInfo: item.rejectedReason,
      description: item.description,
      appendInfo: { ...item.appendInfo, subCate },
      categoryName: stepsOf(subCate).at(-1)?.name,
      conditionName: item.appendInfo.condition?.name,
      thumbImage: pictureLink(backend, item.pictures[0]?.imageName),
      audioUrl: soundLink(backend, item),
      createdAt: item.createdAt.toISOString(),
      distance: from && distanceBetween(from, item),
      areaText: areaOf(db, item),
      views: item.views,
      chatCount: 0,
      favouriteCount: likes.length,
      isLiked: isMine(likes.map(({ personId }) => personId)),
      votes: item.upvotedBy.length - item.downvotedBy.length,
      vote: isMine(item.upvotedBy) ? 'UP' : isMine(item.downvotedBy) ? 'DOWN' : 'NONE',
      hideMakeAnOffer: !item.negotiable,
      allowPublicOffer: isOnSale && item.sellingType === 'PRIVATE',
      isBoosting: false,
      isBlocked: false,
      blockedByOther: false,
      dynamicLink: `${url}/products/${slugOf(item)}`,
      ...tradeOf(backend, item, viewer),
    },
    seller: sellerOf(backend, item.sellerId, viewer),
    images: item.pictures.map(({ imageName, takenByMorvani }, index) => ({
      id: item.id * 100 + index,
      imageName,
      imageUrl: pictureLink(backend, imageName, 'ex-lg'),
      thumbImageUrl: pictureLink(backend, imageName),
      takenByMorvani,
    })),
  };
}
