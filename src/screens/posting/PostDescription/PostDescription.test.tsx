/*
 * Tests the posting form from its fields to the requests it sends: the photos, then the voice,
 * then the item. Uploads stay pending until a test answers them by file URI, and backend calls
 * wait for a reply unless an answer was set beforehand, so each test decides when a stage ends or
 * fails. What counts is the bodies and number of the requests, the alerts, the routes and the
 * draft in the store. Many tests assert that an item isn't created twice or under another person's
 * session.
 */
import { StackActions } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';

import { openNewPost } from '@/flows/posting/openPostForm';
import { startPost } from '@/flows/posting/startPost';
import { ApiError } from '@/models/ApiError';
import type { PostDescriptionInfo, PostPhotoItem } from '@/models/PostDraft';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import type { UploadResponse } from '@/platform/fileUpload/types';
import { postProductApi, updateAProductApi } from '@/services/posting/postingApis';
import { mySellingProductList } from '@/services/product/productApis';
import { setToken } from '@/services/sessionHeaders';
import { setSessionRenewer } from '@/services/sessionRenewal';
import { FilterModalRequestAction } from '@/state/FilterModalState/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { hasPostDraft } from '@/state/postProduct/draft';
import {
  alerts,
  backend,
  clearDispatched,
  coverScreen,
  dispatch,
  dispatchedTypes,
  getState,
  goBack,
  openedScreens,
  paramsOf,
  perform,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  setState,
  startWatchers,
  toasts,
  typeText,
  wait,
} from '@/testing';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { PostDescription } from './PostDescription';

jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('@/utils/analytics');
jest.mock('../parts/voice/checkPermissionRecord', () => ({ checkPermissionRecord: async () => true }));

/**
 * Holds the resolver of the latest upload for each URI. A retry of the same file replaces the
 * entry, so an answer reaches the new attempt.
 */
const pendingUploads = new Map<string, (response: UploadResponse) => void>();
/**
 * Lists the URIs in the order in which their uploads began, with a repeat for each retry.
 */
const uploadedFiles = () => jest.mocked(uploadFiles).mock.calls.map(([, [file]]) => file!.uri);
/**
 * The HTTP status is 200 even for failures; the body alone decides the outcome. An upload must
 * have begun before it is answered, or the lookup throws.
 */
const answerUpload = (uri: string, body: object) =>
  perform(() => pendingUploads.get(uri)!({ status: 200, data: JSON.stringify(body) }));
/**
 * For a photo 205 means stored; the tests below treat 200 as a failure.
 */
const storePhoto = (id: string) => answerUpload(id, { responseCode: 205, data: { imageName: `${id}.jpg` } });
const storeVoice = () => answerUpload('pitch.m4a', { data: { uploadedUrl: 'https://sounds/1' } });

beforeEach(() => {
  jest.mocked(uploadFiles).mockImplementation((_, [file]) => new Promise(done => pendingUploads.set(file!.uri, done)));
});

/**
 * The id doubles as the file URI, which lets storePhoto find the pending upload by it.
 */
const photo = (id: string, fields?: Partial<PostPhotoItem>): PostPhotoItem => ({
  id,
  takeBy: 'GALLERY',
  localSource: { uri: id, resizeUri: id },
  ...fields,
});
/**
 * Counts as uploaded already, so the form starts no upload for it.
 */
const storedPhoto = photo('a', { remoteSource: { status: 'UPLOADED', url: 'a.jpg' } });
/**
 * The spaces around the name are there to be trimmed: the request must carry "Ghế gỗ".
 */
const chair = { name: ' Ghế gỗ ', category: { id: 60001, name: 'Bàn ghế' }, price: '90000', description: 'Còn tốt' };
const chairWithPitch = { ...chair, additionalInfo: { sound: 'pitch.m4a' } };

/**
 * The photos arrive as route parameters, the other fields as a draft in the store, and the token
 * makes the user signed in.
 */
const show = (imagesUploading: PostPhotoItem[], infoDescriptionPost?: PostDescriptionInfo) =>
  renderScreen(<PostDescription />, {
    name: 'PostDescription',
    params: { imagesUploading },
    state: { AuthPersistent: { session: { token: 'token' } }, postProduct: { infoDescriptionPost } },
  });
const alertTitles = () => alerts().map(([title]) => title);

test('posts a bag once the required fields are filled in', async () => {
  await show([storedPhoto]);
  expect(screen.queryAllByRole('alert')).toEqual([]);
  // A name made of spaces counts as empty.
  typeText('Tên mặt hàng', '   ');
  expect(screen.getByText('Vui lòng nhập tên mặt hàng')).toBeOnTheScreen();
  typeText('Tên mặt hàng', 'Túi cói');
  // Everything but digits is dropped: "1,25a0000" becomes 1250000 and is shown as "1,250,000".
  typeText('Giá bán', '1,25a0000');
  expect(screen.getByDisplayValue('1,250,000')).toBeOnTheScreen();
  await press('Cho trả giá');
  typeText('Thông tin mặt hàng', 'Còn mới ');
  // Name, price and description are filled in, but the category is still missing.
  expect(screen.getByRole('button', { name: 'Đăng bán' })).toBeDisabled();

  await press(/Loại mặt hàng/);
  // Calls the picker's callback directly in place of a choice made there, then goes back to the
  // form.
  await perform(() => paramsOf('ChooseCateMutiSub').onCallBack!({ id: 30202, name: 'Túi xách' }));
  await goBack();
  typeText('Dài (cm)', '35');
  typeText('Rộng (cm)', '20');
  typeText('Tên mặt hàng', 'Túi cói Hội An');
  await press('Đăng bán');

  expect(logEvent).toHaveBeenCalledWith({ name: 'click_submit_new_post' });
  // The whole body is compared: the price goes out as a number, the sizes as strings, and the
  // description keeps its trailing space.
  expect(backend.lastCall(postProductApi).body).toEqual({
    images: [{ imageName: 'a.jpg', takenByMorvani: false }],
    title: 'Túi cói Hội An',
    price: 1250000,
    description: 'Còn mới ',
    productCategoryId: 30202,
    hideMakeAnOffer: false,
    appendInfo: { brand: {}, width: { name: '35' }, length: { name: '20' } },
  });
});

test('waits for the photos, then sends the voice and the item once each, and clears the draft', async () => {
  // The second photo is the cover, so the request must list it first although it was added last.
  await show([photo('a'), photo('b', { isCover: true, takeBy: 'CAMERA' })], chairWithPitch);
  await storePhoto('a');
  await press('Đăng bán');
  expect(screen.getByText('Đang tải Hình ảnh (1/2) ...')).toBeOnTheScreen();
  // While the submit waits for the photos, it isn't logged yet.
  expect(logEvent).not.toHaveBeenCalled();
  await storePhoto('b');
  expect(screen.getByText('Đang tải Âm thanh (0/1)...')).toBeOnTheScreen();
  await storeVoice();
  // Pressed again while the item is being sent; the count at the end shows that this adds no
  // second request.
  await press('Đăng bán');

  const create = backend.lastCall(postProductApi);
  expect(create.body).toMatchObject({
    images: [{ imageName: 'b.jpg', takenByMorvani: true }, { imageName: 'a.jpg' }],
    title: 'Ghế gỗ',
    audioUrl: 'https://sounds/1',
  });
  // Putting the cover first concerns the request alone; the draft keeps the order of the photos.
  expect(getState().postProduct.imagesPostCatch?.map(({ id }) => id)).toEqual(['a', 'b']);
  await create.reply();
  expect(screen.getByText('Thành công!')).toBeOnTheScreen();
  expect(hasPostDraft()).toBe(false);
  // The success message is still on the screen, and a press during it must neither post again nor
  // bring back the draft.
  await press('Đăng bán');
  await wait(1500);

  expect(openedScreens()).toEqual([['MainTabbar', { screen: 'CarouselTab', params: { screen: 'MySellingList' } }]]);
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(uploadedFiles()).toEqual(['a', 'b', 'pitch.m4a']);
  expect(backend.calls(postProductApi)).toHaveLength(1);
  expect(hasPostDraft()).toBe(false);
});

test('waits for a recording that is being handed over', async () => {
  await show([storedPhoto], chair);
  await press('Thu âm giọng rao');
  await press('Bắt đầu thu âm');
  await wait(2000);
  await press('Tạm dừng thu âm');
  // The short waits let the submit come before the form has received the recording, so no upload
  // can have begun.
  await press('Hoàn tất thu âm', { waitMs: 300 });
  await press('Đăng bán', { waitMs: 0 });
  expect(uploadedFiles()).toEqual([]);

  await wait(300);
  // The recorder chooses the file's URI, so it is read from the upload.
  const [recording] = uploadedFiles();
  await answerUpload(recording!, { data: { uploadedUrl: 'https://sounds/2' } });
  expect(backend.calls(postProductApi).map(({ body }) => body.audioUrl)).toEqual(['https://sounds/2']);
});

test('names each failing stage once, keeps the draft, and carries on from there', async () => {
  await show([storedPhoto, photo('b'), photo('c')], chairWithPitch);
  await press('Đăng bán');
  // Both photos fail but share one alert, and the retry takes up these two and not the stored one.
  await answerUpload('b', { responseCode: 200 });
  await answerUpload('c', { responseCode: 500 });
  await pressAlertButton('Đăng lại');
  await storePhoto('b');
  await storePhoto('c');

  // An answer without a URL is a failure of the voice, whatever its status.
  await answerUpload('pitch.m4a', { data: {} });
  await pressAlertButton('Đăng lại');
  await storeVoice();
  // A refusal in the body and a rejected request must end alike. Each retry sends the voice again
  // before the item.
  for (const failure of [{ responseCode: 403 }, new ApiError(400)]) {
    await backend.lastCall(postProductApi).reply(failure);
    expect(screen.queryByText('Đang đăng bài...')).toBeNull();
    await pressAlertButton('Đăng lại');
    await storeVoice();
  }

  expect(alertTitles()).toEqual(['Lỗi tải Hình ảnh', 'Lỗi tải Âm thanh', 'Lỗi đăng bài', 'Lỗi đăng bài']);
  expect(uploadedFiles().filter(uri => uri !== 'pitch.m4a')).toEqual(['b', 'c', 'b', 'c']);
  // One request comes before the loop and one after each of its two failures. The last stays
  // unanswered, so the draft must still exist.
  expect(backend.calls(postProductApi)).toHaveLength(3);
  expect(getState().postProduct.infoDescriptionPost).toMatchObject(chairWithPitch);
});

describe('after a lost answer', () => {
  // The seller's listings are requested by type and page; the index picks a request in the order
  // of sending.
  const listings = (type: string) => backend.calls(mySellingProductList).filter(({ query }) => query.type === type);
  // Ids count up from the offset, so the second page starts at 20. The picture address ends in the
  // name of the uploaded photo, which is what the form can recognise its item by.
  const page = (offset: number, last: boolean, ...names: string[]) => ({
    dataArray: names.map((name, index) => ({
      id: offset + index,
      statusId: PRODUCT_STATUS.DANG_BAN,
      thumbImage: `https://pictures/md/${name}`,
    })),
    pageable: { limit: 20, offset, last },
  });

  // Leaves open whether the backend has created the item, and checks that the alert says that no
  // answer came.
  async function loseAnswer(code?: string) {
    await show([storedPhoto, photo('b', { remoteSource: { status: 'UPLOADED', url: 'b.jpg' } })], chair);
    await press('Đăng bán');
    await backend.lastCall(postProductApi).reply(new ApiError(601, undefined, code));
    expect(alerts().at(-1)![1]).toMatch(/^Không nhận được phản hồi/);
  }
  // ECONNABORTED is the code axios gives a request that timed out, after which the item may still
  // appear later.
  const timeOut = () => loseAnswer('ECONNABORTED');
  // Answers every listing request from now on with the same single page; without names the seller
  // has no items.
  const putOnSale = (...names: string[]) => backend.on(mySellingProductList, page(0, true, ...names));

  // The unanswered attempt must survive a trip through JSON, as it does when the state is stored.
  test('an item that is on sale after all is not posted again', async () => {
    await loseAnswer();
    // As a restart does.
    setState({ postProduct: JSON.parse(JSON.stringify(getState().postProduct)) });
    await pressAlertButton('Đăng lại');
    // The first page isn't the last, so the next one is asked for, and after it the items awaiting
    // approval, where the cover photo turns up.
    await listings('SELLING')[0]!.reply(page(0, false, 'x.jpg', 'y.jpg'));
    await listings('SELLING')[1]!.reply(page(20, true, 'z.jpg'));
    await listings('APPROVING')[0]!.reply(page(0, true, 'a.jpg'));
    expect(screen.getByText('Thành công!')).toBeOnTheScreen();
    expect(hasPostDraft()).toBe(false);
    expect(backend.calls(postProductApi)).toHaveLength(1);
    expect(backend.calls(updateAProductApi)).toEqual([]);
  });

  test('it takes on what the seller has changed since', async () => {
    await loseAnswer();
    await pressAlertButton('Xem lại');
    typeText('Giá bán', '80,000');
    await press('Đăng bán');
    await listings('SELLING')[0]!.reply(page(0, true, 'a.jpg'));
    // The found listing has id 0, which must work although it is falsy. The change goes out as an
    // update of that item, not as a new post.
    const { body } = backend.lastCall(updateAProductApi);
    expect(body).toMatchObject({ id: 0, price: 80000, allowPublicOffer: false, audioUrl: '' });
    expect(backend.calls(postProductApi)).toHaveLength(1);
  });

  test('nothing is posted before that is known, and then only what is missing', async () => {
    await loseAnswer();
    await pressAlertButton('Đăng lại');
    // The lookup itself fails, so the item may still exist; the form reports an error rather than
    // risk a second copy.
    await listings('SELLING')[0]!.reply(new ApiError(601));
    expect(alertTitles()).toEqual(['Lỗi đăng bài', 'Lỗi đăng bài']);
    await pressAlertButton('Đăng lại');
    expect(backend.calls(postProductApi)).toHaveLength(1);
    // Both lists end without the item, which is what permits a new request.
    await listings('SELLING')[1]!.reply(page(0, true));
    await listings('APPROVING')[0]!.reply(page(0, true));
    expect(backend.calls(postProductApi)).toHaveLength(2);
  });

  test('an item that the backend creates after a time-out is waited for', async () => {
    await timeOut();
    // Nothing is listed at first, as the backend may still be working on the request that the app
    // gave up on.
    putOnSale();
    await pressAlertButton('Đăng lại');
    await wait(20_000);
    expect(screen.getByText('Đang đăng bài...')).toBeOnTheScreen();
    putOnSale('a.jpg');
    await wait(5000);
    expect(screen.getByText('Thành công!')).toBeOnTheScreen();
    expect(backend.calls(postProductApi)).toHaveLength(1);
  });

  test('an item that has not appeared half a minute after a time-out is posted again', async () => {
    await timeOut();
    putOnSale();
    await pressAlertButton('Đăng lại');
    // The limit lies between the two waits: at 29 seconds the form is still looking, at 31 it has
    // posted again.
    await wait(29_000);
    expect(backend.calls(postProductApi)).toHaveLength(1);
    await wait(2000);
    expect(backend.calls(postProductApi)).toHaveLength(2);
  });

  test('an item whose request timed out long ago is looked for only once', async () => {
    await timeOut();
    putOnSale();
    // The waiting time has passed before the retry, so one look at the lists is enough and the
    // item is sent at once.
    await wait(60_000);
    await pressAlertButton('Đăng lại');
    expect(backend.calls(postProductApi)).toHaveLength(2);
  });

  test('a seller who signs out meanwhile posts nothing as the next person', async () => {
    await timeOut();
    putOnSale();
    await pressAlertButton('Đăng lại');
    // The search outlives the session, but once it ends it must not send the item with whatever
    // session comes next.
    await perform(() => dispatch(SignOutSuccessAction()));
    await wait(60_000);
    expect(backend.calls(postProductApi)).toHaveLength(1);
  });

  test.each([
    ['the first', 'a.jpg'],
    ['the second', 'b.jpg'],
  ])('%s of two attempts with different covers is found', async (_, cover) => {
    await loseAnswer();
    // As an earlier version stored it.
    const [attempt] = [getState().postProduct.unansweredPost!].flat();
    // A lone attempt in place of a list must be understood too, and must be kept when a second one
    // is added.
    setState({ postProduct: { unansweredPost: attempt } });
    putOnSale();
    await pressAlertButton('Xem lại');
    // Without its first photo the item has b.jpg as its cover, and the request for it goes
    // unanswered as well. From now on either attempt may be the one that was created.
    await press('Xoá ảnh 1');
    await press('Đăng bán');
    await backend.lastCall(postProductApi).reply(new ApiError(601));
    expect(backend.calls(postProductApi).map(({ body }) => body.images[0]!.imageName)).toEqual(['a.jpg', 'b.jpg']);

    putOnSale(cover);
    await pressAlertButton('Đăng lại');
    // Whichever attempt is found, the update brings it to the current photos, and no third request
    // is made.
    expect(backend.lastCall(updateAProductApi).body.images).toMatchObject([{ imageName: 'b.jpg' }]);
    expect(backend.calls(postProductApi)).toHaveLength(2);
  });

  test('other photos make it another item', async () => {
    await loseAnswer();
    await pressAlertButton('Xem lại');
    await press('Thêm ảnh');
    await perform(() =>
      paramsOf('TakePhotos').onDone([photo('c', { remoteSource: { status: 'UPLOADED', url: 'c' } })]),
    );
    await goBack();
    await press('Đăng bán');
    // With a photo added, the item can't be the lost one, so the lists aren't searched and the
    // post goes out directly.
    expect(backend.calls(mySellingProductList)).toEqual([]);
    expect(backend.calls(postProductApi)).toHaveLength(2);
  });
});

test.each([
  ['"Đăng lại"', () => pressAlertButton('Đăng lại')],
  ['the submit button', () => press('Đăng bán')],
])('when a photo fails before the submit, %s only uploads it again', async (_, retry) => {
  await show([photo('a')], chair);
  // The upload began when the form opened, so it can fail before anything was submitted.
  await answerUpload('a', { responseCode: 500 });
  // Neither way of retrying may count as a submit here: the seller hasn't yet seen the photo
  // stored, and no item may be sent once it is.
  await retry();
  await wait();
  await storePhoto('a');
  expect(uploadedFiles()).toEqual(['a', 'a']);
  expect(backend.calls(postProductApi)).toEqual([]);
});

test('a notification that closes all screens leaves the form open until its request is answered', async () => {
  // Tried below during the photo, the voice and the item request; a form closed in between would
  // cut the chain short.
  const closeAll = () => perform(() => NavigationServices.dispatch(StackActions.popToTop()));
  await show([photo('a')], chairWithPitch);
  await press('Đăng bán');
  await closeAll();
  await storePhoto('a');
  await closeAll();
  await storeVoice();
  await closeAll();
  expect(routeNames()).toContain('PostDescription');

  // Even a failure ends the protection: the form can then be closed, and the draft is still there
  // to go on with.
  await backend.lastCall(postProductApi).reply(new ApiError(401));
  await closeAll();
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(getState().postProduct.infoDescriptionPost).toMatchObject(chairWithPitch);
});

test('a sign-out closes the form while its item is being sent, which is then not posted as the next person', async () => {
  startWatchers();
  await show([storedPhoto], chairWithPitch);
  await press('Đăng bán');
  await coverScreen();
  await perform(() => dispatch(SignOutSuccessAction()));
  expect(routeNames()).toEqual(['MainTabbar']);
  // The voice arrives after the sign-out. It must lead to no post and to no alert on the screens
  // of the next user.
  await storeVoice();
  expect([backend.calls(postProductApi), alerts()]).toEqual([[], []]);
});

test('an item that is posted under another screen leaves that one alone until the seller comes back', async () => {
  await show([storedPhoto], chair);
  await press('Đăng bán');
  await coverScreen();
  // The progress message belongs to the form and mustn't cover the other screen.
  expect(screen.queryByText('Đang đăng bài...')).toBeNull();
  await backend.lastCall(postProductApi).reply();
  await wait(5000);
  // A toast takes the place of the success message, and no navigation happens while the other
  // screen is on top.
  expect([toasts(), openedScreens()]).toEqual([['Đăng bán thành công'], []]);

  await goBack();
  // Back on the form, the success message is shown first, and the form closes about a second
  // later.
  await wait(500);
  expect(screen.getByText('Thành công!')).toBeOnTheScreen();
  await wait(1000);
  expect(routeNames()).toEqual(['MainTabbar']);
});

describe('an item that fails under another screen', () => {
  beforeEach(async () => {
    // A pending photo and an unsent voice leave all three stages ahead, so each can fail while the
    // other screen is on top.
    await show([photo('a')], chairWithPitch);
    await press('Đăng bán');
    await coverScreen();
  });

  test('is sent again from there, whichever stage has failed', async () => {
    await answerUpload('a', { responseCode: 500 });
    await pressAlertButton('Đăng lại');
    await storePhoto('a');
    // An empty body has no URL, so the voice stage fails.
    await answerUpload('pitch.m4a', {});
    await pressAlertButton('Đăng lại');
    await storeVoice();
    await backend.lastCall(postProductApi).reply({ responseCode: 500 });
    await pressAlertButton('Đăng lại');
    await storeVoice();
    await backend.lastCall(postProductApi).reply();
    expect(alertTitles()).toEqual(['Lỗi tải Hình ảnh', 'Lỗi tải Âm thanh', 'Lỗi đăng bài']);
    // All three retries work from the alert, without the form coming to the front.
    expect([toasts(), routeNames().at(-1)]).toEqual([['Đăng bán thành công'], 'Cover']);
  });

  test('can be reviewed', async () => {
    await answerUpload('a', { responseCode: 500 });
    await pressAlertButton('Xem lại');
    // Choosing to review brings the form back to the front with its submit button enabled.
    expect(routeNames().at(-1)).toBe('PostDescription');
    expect(screen.getByRole('button', { name: 'Đăng bán' })).toBeEnabled();
  });

  test('leaves the sign-in open to which the seller has gone because of his expired session', async () => {
    setToken('expired');
    // The renewer yields nothing, so the session can't be renewed and the 401 stands.
    setSessionRenewer(async () => undefined);
    await storePhoto('a');
    await storeVoice();
    await backend.lastCall(postProductApi).reply(new ApiError(401));
    // The covering screen plays the sign-in here; bringing the form to the front would hide it.
    await pressAlertButton('Xem lại');
    expect(routeNames().at(-1)).toBe('Cover');
    // The renewer outlives the test, so it is taken out again for the ones that follow.
    setSessionRenewer();
  });
});

test.each([
  ['a post button', () => startPost()],
  ['a link to the camera', () => NavigationServices.navigateUnchecked('TakePhotos')],
  ['a link to the form', () => NavigationServices.navigateUnchecked('PostDescription')],
  ['photos that were just taken', () => openNewPost([photo('z')])],
])('%s leads back to an item whose photos are still being uploaded', async (_, begin) => {
  await show([photo('a')], chair);
  await press('Đăng bán');
  await coverScreen();
  // Starting another post must return to the running one, not open a second form over it or
  // replace its photos.
  await perform(begin);
  expect(routeNames()).toEqual(['MainTabbar', 'PostDescription']);
  await wait(500);
  expect(screen.getByText(/^Đang tải Hình ảnh/)).toBeOnTheScreen();

  // The first submit is still in force: once the photo is stored, the item goes out without
  // another press.
  await storePhoto('a');
  expect(backend.lastCall(postProductApi).body).toMatchObject({ title: 'Ghế gỗ', images: [{ imageName: 'a.jpg' }] });
});

test('restarts the unfinished uploads of a draft, and keeps the draft on leaving', async () => {
  // A status of UPLOADING in a stored draft has no running upload behind it, so the form must
  // start one.
  await show([storedPhoto, photo('b', { remoteSource: { status: 'UPLOADING' } })], chair);
  expect(uploadedFiles()).toEqual(['b']);
  typeText('Giá bán', '80,000');
  await press('Quay lại');

  const { infoDescriptionPost, imagesPostCatch } = getState().postProduct;
  expect(infoDescriptionPost).toMatchObject({ ...chair, price: '80000' });
  // The unfinished photo is kept without a status, while the price is stored as plain digits,
  // "80000".
  expect(imagesPostCatch?.map(({ remoteSource }) => remoteSource?.status)).toEqual(['UPLOADED', undefined]);
});

test('typing re-renders neither the photos nor the attributes', async () => {
  await show([storedPhoto], chair);
  // Compares the props objects by identity: a new render would create new ones, even with equal
  // contents.
  const renderedProps = () => ['Thêm ảnh', /^Tình trạng/].map(name => screen.getByRole('button', { name }).props);
  const before = renderedProps();
  typeText('Tên mặt hàng', 'Ghế gỗ sồi');
  renderedProps().forEach((props, index) => expect(props).toBe(before[index]));
});

test('asks for a rating after the first post of a user who has not rated the app', async () => {
  // The user has rated on neither platform, so the test holds on both.
  const appRatingStatus = { android: false, ios: false };
  setState({ MyProfile: { userProfile: { ...getState().MyProfile.userProfile, appRatingStatus } } });
  startWatchers();
  backend.on(postProductApi, {});
  await show([storedPhoto], chair);
  await press('Đăng bán');
  await wait(1500);
  // The rating screen comes shortly after the form has closed, hence a second wait.
  await wait(350);
  expect(routeNames()).toEqual(['MainTabbar', 'OnboardReviewApp']);
});

test('options that failed to load are requested again after their picker was empty', async () => {
  await show([storedPhoto], chair);
  await press('Tình trạng mặt hàng');
  // Forgets the requests made so far, so that the one found at the end can only come from leaving
  // the picker.
  clearDispatched();
  await goBack();
  expect(dispatchedTypes()).toContain(FilterModalRequestAction.type);
});
