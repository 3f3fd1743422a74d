/*
 * Builds one notice for each notification type out of records that the sample database already
 * holds. It first picks the items, people, conversation, thread and group, then has addSale write
 * two finished sales, and finally fills a table keyed by type. It therefore changes the database
 * as well as reading it, and needs the accounts, items, conversations, orders and community
 * records in place before it runs. The notices come back as a list whose order the caller turns
 * into ages.
 */
import type { NotificationTypeName } from '@/models/NotificationRecord';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Db, nextId, type Person } from '../../core/db';
import { neighbours } from '../accounts/samples';
import { openConversation } from '../chat/conversations';
import { MARKETPLACE_ID } from '../chat/records';
import { officialAccount } from '../community/samples/official';
import { newFollower } from '../follow/notices';
import { categoryPath, flattenPath } from '../products/categoryPath';
import type { Item } from '../products/records';
import { badges } from '../ratings/badges';

import type { Notice } from './notify';

const { DANG_BAN, DANG_DUOC_KIEM_DUYET, DA_BAN, DA_BAN_VA_CHUA_CHON_NGUOI_MUA, MISSING_PROOF } = PRODUCT_STATUS;

/**
 * Gives the stored name of the first picture, not a URL, or undefined for an item without
 * pictures. The URL is made when an entry is served.
 */
const pictureOf = ({ pictures }: Item) => pictures[0]?.imageName;
/**
 * The item fields of a notice's data. ASK_PROOF and PUBLIC_OFFER_CONVERT spread them and add
 * fields of their own.
 */
const about = (item: Item) => ({ productId: item.id, productName: item.name, thumbImage: pictureOf(item) });

/** A past sale that its buyer has rated, so that it doesn't ask for the rating at the next launch. */
function addSale(db: Db, item: Item, buyerId: number) {
  const conversation = openConversation(db, item, buyerId);
  // The seller is read from the conversation, so the conversation, the sale and the rating name
  // the same two people.
  const { id: conversationId, sellerId } = conversation;
  // The talk itself is long gone.
  Object.assign(conversation, { status: 'LOCK', deletedBy: [sellerId, buyerId] });
  // The sale goes with a rating by the buyer only. The seller's rating of the buyer is left out,
  // in keeping with the YOUR_PRODUCT_SOLD text, which asks for it.
  db.sales.push({ conversationId, itemId: item.id, sellerId, buyerId });
  // Five stars match the `rating: 5` of the RECEIVE_RATING notice, which names the buyer of the
  // first sale as the rater.
  db.ratings.push({
    id: nextId(db.ratings),
    itemId: item.id,
    conversationId,
    raterBought: true,
    raterId: buyerId,
    ratedId: sellerId,
    stars: 5,
    createdAt: item.createdAt,
  });
  // Describes one party of the sale as the other will see it. Both people must exist in db.people:
  // the `!` only quiets the compiler, and destructuring undefined would throw.
  const sideOf = (personId: number) => {
    const { id: userId, fullname, avatar } = db.people.find(({ id }) => id === personId)!;
    return { conversationId, productId: item.id, userId, fullname, avatar };
  };
  // The sides are crossed: the seller's notice shows the buyer and the other way round. When quân
  // buys from `me`, forSeller holds quân's id, name and avatar.
  return { forSeller: sideOf(buyerId), forBuyer: sideOf(sellerId) };
}

/** A notice of every kind about real records, newest first. */
export function oneOfEveryKind(db: Db, me: Person): Notice[] {
  // The first neighbour is skipped and the next four are used. The cast claims five entries
  // without checking, so with fewer of them a read such as `liên.fullname` would throw.
  const [, quân, trân, hùng, liên] = neighbours(db) as [Person, Person, Person, Person, Person];
  // Items of `me` in one status, in stored order; the picks below take the first match.
  const own = (statusId: number) => db.items.filter(item => item.sellerId === me.id && item.statusId === statusId);
  const others = db.items.filter(item => item.sellerId !== me.id && item.statusId === DANG_BAN);
  // The PUBLIC_OFFER_CONVERT notice proposes free bargaining for this same item, so it is one sold
  // as PRIVATE. Like the picks after it, it must exist: without a match the value is undefined,
  // and reading its name or picture throws while the notices are built.
  const onSale = own(DANG_BAN).filter(({ sellingType }) => sellingType === 'PRIVATE')[0]!;
  const reviewed = own(DANG_DUOC_KIEM_DUYET)[0]!;
  const withoutBuyer = own(DA_BAN_VA_CHUA_CHON_NGUOI_MUA)[0]!;
  const auction = others.find(({ sellingType }) => sellingType === 'BIDDING')!;
  const unproven = own(MISSING_PROOF)[0]!;
  // Takes the first two PRIVATE items of other sellers, so at least two must be on sale. `nearby`
  // is chosen by stored order, not by distance.
  const [nearby, commented] = others.filter(({ sellingType }) => sellingType === 'PRIVATE') as [Item, Item];

  const talks = db.conversations.filter(({ sellerId }) => sellerId === me.id);
  // Conversations with MARKETPLACE_ID as the buyer are passed over, so the offer comes from
  // another buyer, whose name and avatar the RECEIVE_NEW_OFFER notice shows.
  const talk = talks.find(({ buyerId }) => buyerId !== MARKETPLACE_ID)!;
  const asker = db.people.find(({ id }) => id === talk.buyerId)!;
  // Taken from that same conversation, so the item's name and the conversationId in a notice
  // belong together.
  const offeredItem = db.items.find(({ id }) => id === talk.itemId)!;

  // An order takes its item off sale too, but still needs its conversation.
  const soldItems = db.items.filter(
    ({ id, statusId }) => statusId === DA_BAN && !db.orders.some(({ itemId }) => itemId === id),
  );
  // soldItems isn't limited to one seller, so it has to hold at least one item of `me` and one of
  // somebody else. The two sales then show `me` once as the seller and once as the buyer.
  const soldItem = soldItems.find(({ sellerId }) => sellerId === me.id)!;
  // The buyer must be quân, whom the YOUR_PRODUCT_SOLD and RECEIVE_RATING notices name. addSale
  // adds a sale and a rating at each call, so running the whole function twice on one database
  // would record them twice.
  const sold = addSale(db, soldItem, quân.id);
  const boughtItem = soldItems.find(({ sellerId }) => sellerId !== me.id)!;
  const bought = addSale(db, boughtItem, me.id);

  // Replies and deleted comments are skipped, because a thread opens at one of its own comments
  // and not at a reply. The threadId is read from the same comment, so the two ids fit together.
  const comment = db.threadComments.find(({ parentId, isDeleted }) => !parentId && !isDeleted)!;
  const group = db.groups[0]!;
  const thread = db.threads[0]!;

  // Serves as the picture of notices with no neighbour or item behind them, such as
  // RESPONSE_FEEDBACK.
  const { avatar: officialAvatar } = officialAccount(db);

  // A full Record makes the compiler demand a notice for a newly added type. `kind` is left out of
  // the values because the key already gives it. The order of the keys matters too: the first
  // becomes the newest entry of the sample list, so moving one changes its age and may change
  // whether it is unseen.
  const notices: Record<NotificationTypeName, Omit<Notice, 'kind'>> = {
    RECEIVE_NEW_OFFER: {
      title: asker.fullname,
      text: `Trả giá cho "${offeredItem.name}".`,
      image: pictureOf(offeredItem),
      cornerImage: asker.avatar,
      data: { conversationId: talk.id },
    },
    NEW_FOLLOWER: newFollower(hùng),
    NEW_COMMENT_FOR_PRODUCT: {
      title: `Bình luận mới về "${onSale.name}"`,
      text: `${quân.fullname}: Món này còn bảo hành không bạn?`,
      image: pictureOf(onSale),
      cornerImage: quân.avatar,
      data: about(onSale),
    },
    FORUM_THREAD_COMMENT: {
      title: 'Bình luận mới',
      text: `${liên.fullname} đã bình luận trong bài viết mà bạn theo dõi.`,
      image: liên.avatar,
      data: { threadId: comment.threadId, commentId: comment.id },
    },
    RECEIVE_RATING: {
      title: `${quân.fullname} đã đánh giá bạn`,
      text: 'Đồ đúng như hình, chị bán vui tính.',
      cornerImage: quân.avatar,
      data: { rating: 5, badge: badges.slice(0, 3).map(({ selectedPicture }) => selectedPicture) },
    },
    YOUR_PRODUCT_SOLD: {
      title: 'Mặt hàng của bạn đã được bán',
      text: `${quân.fullname} đã xác nhận mua và đánh giá bạn. Hãy đánh giá lại nhé!`,
      image: pictureOf(soldItem),
      cornerImage: quân.avatar,
      data: sold.forSeller,
    },
    NEW_FOLLOWER_PRODUCT: {
      title: 'Có người quan tâm mặt hàng của bạn',
      text: `${trân.fullname} đã lưu "${onSale.name}" vào danh sách yêu thích.`,
      image: pictureOf(onSale),
      cornerImage: trân.avatar,
      data: about(onSale),
    },
    ASK_PROOF: {
      title: 'Cần ảnh thực tế',
      text: `Có người muốn xem ảnh thực tế của "${unproven.name}".`,
      image: pictureOf(unproven),
      data: { ...about(unproven), statusId: unproven.statusId },
    },
    YOUR_PRODUCT_APPROVED: {
      title: 'Mặt hàng đã được duyệt',
      text: `"${onSale.name}" đang hiển thị với hàng xóm.`,
      image: pictureOf(onSale),
    },
    SEARCH_PRODUCT: {
      title: 'Có mặt hàng mới cho "xe đạp"',
      text: 'Vừa có món được đăng bán gần bạn.',
      image: pictureOf(nearby),
      data: { text: 'xe đạp' },
    },
    NEW_PRODUCT_AROUND: {
      title: 'Hàng xóm vừa đăng bán',
      text: `${nearby.name} ở ngay gần bạn.`,
      image: pictureOf(nearby),
      data: { productId: nearby.id },
    },
    BIDDING_PRODUCT_DETAIL: {
      title: 'Có người trả giá cao hơn bạn',
      text: auction.name,
      image: pictureOf(auction),
      data: about(auction),
    },
    CHOOSE_BUYER: {
      title: 'Chọn lại người mua',
      text: `Bạn đã bán "${withoutBuyer.name}" cho ai?`,
      image: pictureOf(withoutBuyer),
      data: { productId: withoutBuyer.id },
    },
    PUBLIC_OFFER_CONVERT: {
      title: 'Chưa gặp được giá ưng ý?',
      text: `Thử để người mua tự do trả giá ${onSale.name}.`,
      image: pictureOf(onSale),
      data: {
        ...about(onSale),
        cate: flattenPath(categoryPath(db.categories, onSale.categoryId)).at(-1)?.name,
        condition: onSale.appendInfo.condition?.name,
      },
    },
    FORUM_GROUP: {
      title: 'Lời mời tham gia hội',
      text: `${liên.fullname} mời bạn tham gia hội "${group.title}".`,
      image: group.cover,
      cornerImage: liên.avatar,
      data: { groupId: group.id },
    },
    NEW_REPLY_YOUR_COMMENT: {
      title: 'Có người đáp lại bình luận của bạn',
      text: `${trân.fullname}: Còn nha bạn, chiều ghé xem cũng được.`,
      image: pictureOf(commented),
      cornerImage: trân.avatar,
      data: about(commented),
    },
    PRODUCT_SOLD_TO_YOU: {
      title: 'Xác nhận mua hàng',
      text: `${bought.forBuyer.fullname} xác nhận đã bán "${boughtItem.name}" cho bạn.`,
      image: pictureOf(boughtItem),
      cornerImage: bought.forBuyer.avatar,
      data: bought.forBuyer,
    },
    YOUR_PRODUCT_REJECTED: {
      title: 'Mặt hàng chưa được duyệt',
      text: 'Xem lý do và sửa lại để đăng bán nhé.',
      image: pictureOf(reviewed),
    },
    WAITING_APPROVAL_PRODUCTS: {
      title: 'Mặt hàng đang chờ duyệt',
      text: `"${reviewed.name}" sẽ hiển thị với hàng xóm sau khi được duyệt.`,
      image: pictureOf(reviewed),
    },
    PRODUCT_SUPPORT_CONVERSATION: {
      title: 'Bạn có tin chưa trả lời',
      text: `Người mua đang chờ bạn trả lời về "${offeredItem.name}".`,
      image: pictureOf(offeredItem),
      data: { conversationId: talk.id, productId: offeredItem.id },
    },
    NEW_COMMENT_BIDDING: {
      title: `Bình luận mới về "${auction.name}"`,
      text: `${liên.fullname}: Phiên này khi nào kết thúc vậy?`,
      image: pictureOf(auction),
      cornerImage: liên.avatar,
      data: about(auction),
    },
    PRODUCT_COMMENT: {
      title: 'Bình luận được quan tâm',
      text: `Hàng xóm đang bàn về "${commented.name}".`,
      image: pictureOf(commented),
      data: { productId: commented.id },
    },
    NEW_COMMENT_FORUM: {
      title: 'Bình luận mới trong cộng đồng',
      text: `${hùng.fullname} vừa góp ý trong bài viết của bạn.`,
      image: hùng.avatar,
      data: { forumId: thread.id },
    },
    FORUM_THREAD: {
      title: 'Bài viết mới trong khu bạn',
      text: thread.description,
      image: db.people.find(({ id }) => id === thread.authorId)?.avatar,
      data: { threadId: thread.id },
    },
    RESPONSE_FEEDBACK: {
      title: 'Morvani đã trả lời phản hồi của bạn',
      text: 'Cảm ơn bạn đã góp ý!',
      image: officialAvatar,
    },
    YOUR_PRODUCT_RESONABLE: {
      title: 'Giá của bạn rất hợp lý',
      text: `"${onSale.name}" có giá tốt so với các món tương tự.`,
      image: pictureOf(onSale),
      data: { productId: onSale.id },
    },
    YOUR_PRODUCT_OVERPRICED: {
      title: 'Giá hơi cao so với khu vực',
      text: `Bớt một chút để "${offeredItem.name}" bán nhanh hơn nhé.`,
      image: pictureOf(offeredItem),
      data: { productId: offeredItem.id },
    },
    BUYING_REQUEST_SCREEN: {
      title: 'Hàng xóm đang tìm mua',
      text: 'Xem ai đang cần món đồ mà bạn có.',
      image: pictureOf(nearby),
    },
    BIDDING_LIST_SCREEN: {
      title: 'Đấu giá cuối tuần',
      text: 'Nhiều món đang chờ bạn ra giá.',
      image: pictureOf(auction),
    },
    CREATE_GREETING_CARD: {
      title: 'Gửi thiệp chúc Tết',
      text: 'Tặng lời chúc và quà nhỏ đến bạn bè, hàng xóm.',
      image: officialAvatar,
    },
    VERIFY_PHONE_APPROVED: {
      title: 'Đã xác thực số điện thoại',
      text: 'Hàng xóm sẽ tin tưởng bạn hơn.',
      image: me.avatar,
    },
    VERIFY_ID_REJECTED: {
      title: 'Chưa xác thực được giấy tờ',
      text: 'Hãy chụp lại ảnh rõ nét hơn.',
      image: me.avatar,
    },
    VERIFY_ID: {
      title: 'Đã xác thực giấy tờ',
      text: 'Danh tính của bạn đã được xác nhận.',
      image: me.avatar,
    },
    ADMIN_PUSH_NOTIFICATION: {
      title: 'Chào mừng đến với Morvani',
      text: 'Cả khu phố đang chờ những món đồ của bạn.',
      image: officialAvatar,
    },
  };
  // Object.entries keeps the order in which the keys were written, so RECEIVE_NEW_OFFER comes
  // first. `kind` is set after the spread, so the key wins over the kind that newFollower's notice
  // brings along. The cast is needed because the keys are typed as plain strings.
  return Object.entries(notices).map(([kind, notice]) => ({ ...notice, kind: kind as NotificationTypeName }));
}
