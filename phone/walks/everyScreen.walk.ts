/*
 * Opens the registered screens of four navigators one by one as a guest, and fails if one reports
 * a problem or has a control that is not announced. The list comes from the screen registry, so a
 * new screen in these navigators is visited without a change to the loop. It needs an entry in the
 * table of parameters if it cannot open without them, and one in the table of first children if it
 * holds a navigator. The photo cropper is no route and is checked separately at the end.
 */
import { CommonActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { screensOf } from '@/app/routes/ScreenRegistry';
import type { NavigatorName } from '@/app/routes/types';
import type { RouteName, RouteParams } from '@/models/routes';
import { cropPhoto } from '@/platform/photos/cropPhoto';
import { pickPhotos } from '@/platform/photos/photos';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press } from '../harness';
import { unannouncedControls } from '../harness/controls';
import { takeProblems } from '../harness/problems';

/** For a screen's first requests and layout; nothing is asserted about their results. */
const STAY_MS = 300;

/** For the screens that need parameters. */
const params: Partial<RouteParams> = {
  AddProofByCamera: { forProduct: 1 },
  AudioDetailContent: { data: { product: { id: 1, description: 'Còn mới' }, seller: { id: 2 }, images: [] } },
  BiddingConfirmInformation: { receiptInfo: { productId: 1, price: 50_000 }, formStatusParam: 'REVIEW' },
  BiddingHistory: { productId: 2 },
  BuyerConfirm: { conversationId: 1, sellerUserId: 2 },
  Chat: { inboxId: 1 },
  ConfirmBoostAProduct: { productForBoost: { id: 1 } },
  ConversationsByProduct: { productId: 1 },
  ConversationsByUser: { userId: 1 },
  DropPrice: { product: { id: 1, productName: 'Ghế mây', categoryName: 'Ghế' } },
  EditAThread: { id: 1, photos: ['a.jpg'], description: 'Tìm mèo lạc' },
  GroupDetail: { groupId: 1 },
  ImagesZoomViewer: { imageUrls: [`${backend.url}/pictures/md/a.jpg`] },
  InviteGroup: { groupId: 1 },
  InvoiceByOrder: { orderId: 1, editable: true },
  InvoiceByProductId: { productId: 1 },
  MySellingMarkAsSold: { productId: 1 },
  MemberGroup: { groupId: 1 },
  MembersOfThread: { threadId: 1 },
  NoReplyConversation: { conversationId: 1, productId: '1' },
  OrderTransaction: { orderId: 1 },
  PayAProductByOrder: { orderId: 1, paymentMethod: 'PAY_ALL' },
  PayAProductByProductId: { productId: 1, paymentMethod: 'DEPOSIT' },
  PaymentMethod: { arrayType: ['DEPOSIT', 'PAY_ALL'], onCallBack() {} },
  PaymentTransfer: { orderId: 1, paymentMethodType: 'DEPOSIT' },
  PhotoRequestPermission: { permissionType: 'LIBRARY' },
  PlaceBidEbay: { productId: 2, productName: 'Máy quay', currentPrice: 100000, stepPrice: 10000 },
  PreviewPhotos: {
    imageUrls: [{ id: '1', displayUrl: `${backend.url}/pictures/md/a.jpg` }],
    // The callbacks do nothing, as a visit only opens the screen and presses nothing on it.
    onDelete() {},
    setAsCover() {},
  },
  ProductDetail: { productId: 1 },
  ProductEditting: { productId: 1 },
  PublicProfile: { userId: 1 },
  ReportAComment: { id: 1 },
  ReportAThread: { id: 1 },
  ReportGroup: { groupId: 1 },
  ReportProduct: { productId: 1 },
  ReportUser: { reportUserId: 2 },
  SearchResults: { comeFrom: 'SEARCH', categoryId: 12, keySearch: 'giày' },
  SellerRatingBuyer: { infoBuyerSelected: { id: 1, userId: 2 }, ratingType: 'SELLER_RATING_BUYER' },
  ShareFacebook: {
    image: `${backend.url}/pictures/md/a.jpg`,
    shareLinkContent: { contentType: 'link', contentUrl: backend.url, commonParameters: { hashtag: '#a' }, quote: '' },
    onCallBack() {},
  },
  ShareableProduct: { callback() {} },
  SignInFillPassword: { phoneNumber: '0900000001' },
  SendEmailAgain: { emailVerify: 'lan@morvani.test' },
  StatisticAProduct: { productForBoost: { id: 1 } },
  TakeImageToVerify: { verifyType: 'FRONT' },
  VerifyID: { verifyAction: 'VERIFY_REQUEST' },
  ThreadDetail: { id: 1 },
  ViewComments: { productId: 1 },
};

/** What shows when a route that holds a navigator opens. */
const firstChild: Partial<Record<RouteName, RouteName>> = {
  CarouselTab: 'MySellingList',
  Community: 'DuskleafSharing',
  CommunityActivesPage: 'BulletinActivityBoard',
  CreateAThreadStack: 'CreateAThread',
  Followers: 'FollowerTab',
  HomeTab: 'MorvaniFeeds',
  InAppAuthStack: 'SignIn',
  InboxTab: 'AllConversations',
  MainTabbar: 'MorvaniFeeds',
  SearchConversation: 'SearchAllOfChat',
};

/**
 * Opens one screen, waits until it is the current route, gives it time to settle, collects its
 * problems and goes home again. A screen inside a nested navigator needs its parent, as it is
 * reached through the parent's route.
 */
async function visit(name: RouteName, parent?: RouteName) {
  const target = parent
    ? CommonActions.navigate(parent, { screen: name, params: params[name] }, { pop: true })
    : CommonActions.navigate(name, params[name]);
  act(() => void NavigationServices.dispatch(target));
  // The current route is the innermost one. Opening InboxTab therefore ends at AllConversations,
  // while a plain screen such as ProductDetail is expected under its own name.
  await eventually(() => expect(NavigationServices.getCurrentRoute()?.name).toBe(firstChild[name] ?? name));
  await new Promise(resolve => setTimeout(resolve, STAY_MS));
  // The name stands on both sides only so that a failure tells which screen it was.
  expect({ name, problems: [...takeProblems(), ...unannouncedControls()] }).toEqual({ name, problems: [] });
  // Returns to the home tab, so that the next visit does not start from the screen just checked.
  act(() => void NavigationServices.navigate('MainTabbar', { screen: 'HomeTab' }));
}

/**
 * Pairs each navigator with the route that holds it. The screens of main have no parent and are
 * opened directly.
 */
const navigators: [NavigatorName, parent?: RouteName][] = [
  ['tabs', 'MainTabbar'],
  ['main'],
  ['inAppAuth', 'InAppAuthStack'],
  ['createThread', 'CreateAThreadStack'],
];

// The endless delay keeps requests for a payment link unanswered, so those screens stay open while
// they are checked. It is set before the guest enters, and so holds for all visits.
test('every screen that a guest can open renders without a problem', async () => {
  // A guest gets no payment link, and the refusal would close the screen at once.
  backend.faults.set(/PurchaseUrl$/, { delay: Infinity });
  await enterAsGuest();
  for (const [navigator, parent] of navigators) {
    for (const { name } of screensOf(navigator)) {
      // Visits run strictly one after another, as they share one navigation state and one list of
      // problems. In parallel, a problem could be blamed on the wrong screen.
      await visit(name, parent);
    }
  }

  // The cropper renders above the screens, outside every navigator.
  const [photo] = await pickPhotos(1);
  // Not awaited here: the promise settles only after the press below, so waiting for it now would
  // block the test.
  const cropped = cropPhoto(photo!, { width: 300, height: 300 });
  await press('Chọn');
  expect(await cropped).toMatchObject({ width: 300, height: 300 });
});
