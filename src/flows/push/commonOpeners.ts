/*
 * Holds the handlers that tapped push messages and notification list entries have in common. Ids
 * may come as strings or numbers, so they pass through `toId` first, and `withItem` wraps the
 * handlers that need an item so that they run only with a usable id. The handlers differ mainly in
 * the screen and in how much of the item they show before it loads.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

type Id = number | string | null;

/** The fields that push messages, whose values are all strings, share with the notification list. */
interface OpenerData {
  productId?: Id;
  thumbImage?: string;
  productName?: string;
  statusId?: Id;
  cate?: string;
  condition?: string;
  conversationId?: Id;
}

const { navigate } = NavigationServices;

/** Returns 0 for a missing or non-numeric id, in which case nothing is opened. */
export const toId = (id?: Id) => (/^\d+$/.test(String(id)) ? Number(id) : 0);

/** What the item's screen shows until it has loaded. */
const previewOf = ({ productId, thumbImage, productName }: OpenerData) => ({
  id: toId(productId),
  imageUrl: thumbImage,
  productName,
});

const NO_PREVIEW = { imageUrl: '', productName: '' };

/**
 * Builds a handler that passes on the converted id: '7' arrives as 7, while 'sofa', '0' or a
 * missing id opens nothing.
 */
export const withItem =
  <Data extends OpenerData>(open: (productId: number, data: Data) => void) =>
  (data: Data): void => {
    const productId = toId(data.productId);
    if (productId) {
      open(productId, data);
    }
  };

export const openItem = withItem(productId => navigate('ProductDetail', { productId, productLitleInfo: NO_PREVIEW }));

const openAuction = withItem((productId, data) =>
  navigate('ProductDetail', { productId, productLitleInfo: previewOf(data) }),
);

/**
 * The flag goes to the item's screen as `getRequestAddProof`, the only difference between the two
 * handlers built here.
 */
const openPhotos = (getRequestAddProof: boolean) =>
  withItem((productId, data) =>
    navigate('ProductDetail', { productId, productLitleInfo: previewOf(data), getRequestAddProof }),
  );

const askForProof = openPhotos(true);

export function openChat({ conversationId }: OpenerData): void {
  const inboxId = toId(conversationId);
  if (inboxId) {
    navigate('Chat', { inboxId });
  }
}

/** The handlers that push messages share with the notification list. */
export const commonOpeners = {
  RECEIVE_NEW_OFFER: openChat,
  NEW_FOLLOWER_PRODUCT: openPhotos(false),
  // The status is compared as a number, so 1 and '1' are treated alike. The pending list needs no
  // item id; the other branch does.
  ASK_PROOF: (data: OpenerData) => {
    if (toId(data.statusId) === PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET) {
      navigate('MyPendingList');
    } else {
      askForProof(data);
    }
  },
  WAITING_APPROVAL_PRODUCTS: () => navigate('MyPendingList'),
  PUBLIC_OFFER_CONVERT: withItem((id, { cate, condition, productName, thumbImage }) =>
    navigate('DropPrice', {
      product: { id, categoryName: cate, conditionName: condition, productName, thumbImage },
    }),
  ),
  YOUR_PRODUCT_RESONABLE: openItem,
  NEW_PRODUCT_AROUND: openItem,
  PRODUCT_COMMENT: withItem(productId => navigate('ProductDetail', { productId })),
  NEW_COMMENT_BIDDING: openAuction,
  BIDDING_PRODUCT_DETAIL: openAuction,
  BUYING_REQUEST_SCREEN: () => navigate('BoostSell'),
  BIDDING_LIST_SCREEN: () => navigate('BiddingListing'),
};
