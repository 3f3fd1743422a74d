/*
 * Runs the identity check through its real screens and store, with the camera, files, permissions
 * and uploads mocked and the backend's replies given by hand. Most tests start at the selfie with
 * a prepared store, approve the photo, and then look at the submitted bodies, the routes, the
 * toasts or the deleted files. Deferred uploads hold a request open, so that a test can act while
 * it is pending.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { DocumentType } from '@/models/IdVerification';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { deleteTemporaryFile } from '@/platform/localFiles/temporaryFiles';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { shrinkPhoto } from '@/platform/photos/photos';
import { verifyIDApi2 } from '@/services/profile/profileApis';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import {
  ResetStateAction,
  UploadImageIDRequestAction,
  VerifyIDChooseTypeOfDocumentAction,
  VerifyIDPickBackImageAction,
  VerifyIDPickFrontImageAction,
} from '@/state/VerifyID/actions';
import {
  backend,
  deferred,
  dispatch,
  getState,
  goBack,
  navigate,
  press,
  renderScreen,
  routeNames,
  setState,
  startWatchers,
  storedPhoto,
  toasts,
  wait,
} from '@/testing';

import { ChooseTypeOfDocument } from './ChooseTypeOfDocument/ChooseTypeOfDocument';
import { TakeImageToVerify } from './TakeImageToVerify/TakeImageToVerify';

jest.mock('@/platform/camera/Camera', () => require('@/testing/camera'));
jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('@/platform/localFiles/temporaryFiles');
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/photos/photos');

const upload = jest.mocked(uploadFiles);
/**
 * The uris in the order of deletion, which some tests compare exactly.
 */
const deleted = () => jest.mocked(deleteTemporaryFile).mock.calls.map(([uri]) => uri);
/**
 * The HTTP status is 200 and only the body reports the refusal, so the code has to read
 * responseCode to notice it.
 */
const refused = { status: 200, data: JSON.stringify({ responseCode: 400, responseText: 'Ảnh quá lớn' }) };

beforeEach(() => {
  // Denied at the check but granted on request, so the tests pass through the question itself.
  jest.mocked(checkPermission).mockResolvedValue('denied');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  // The counter starts again for each test, so the first shot is photo1.jpg.
  let shots = 0;
  jest.mocked(shrinkPhoto).mockImplementation(async () => ({ uri: `photo${++shots}.jpg`, width: 1024, height: 768 }));
  // The stored name contains the uri, which lets a test see from a submission which file was
  // uploaded.
  upload.mockReset().mockImplementation(async (_, [file]) => storedPhoto(`stored ${file!.uri}`));
  startWatchers();
});

/** Opens the last step with the document's photos as the earlier steps have left them. */
async function openSelfie(documentType: DocumentType, frontStatus: 'SUCCESS' | 'FAILURE' = 'SUCCESS') {
  // HC has no back photo or back status here, though documentIdBack is still filled. The first
  // test relies on that leftover.
  setState({
    VerifyID: {
      imageIdDataUrl: { documentType, documentIdFront: 'front', documentIdBack: 'back', selfie: '' },
      frontImageUri: 'front.jpg',
      frontTargetId: 1,
      uploadFrontImageIDStatus: frontStatus,
      ...(documentType !== 'HC' && { backImageUri: 'back.jpg', uploadBackImageIDStatus: 'SUCCESS' }),
    },
  });
  await renderScreen(<TakeImageToVerify />, {
    name: 'TakeImageToVerify',
    params: { verifyType: 'SELFIE' },
    screens: { ChooseTypeOfDocument: <ChooseTypeOfDocument /> },
  });
  // The shutter is disabled until the permission is answered and the camera has started.
  await wait(600);
  await press('Chụp ảnh');
}

const submissions = () => backend.calls(verifyIDApi2).map(({ body }) => body);

test.each([
  ['CMND', 'back'],
  ['HC', ''],
] as const)('a %s goes out once, and its photos are deleted', async (documentType, documentIdBack) => {
  await openSelfie(documentType);
  await press('Trông ổn rồi');
  // The second press comes while the first submission is running and must not add another.
  await press('Trông ổn rồi');
  // For HC the leftover 'back' must go out as ''.
  expect(submissions()).toEqual([
    { documentType, documentIdFront: 'front', documentIdBack, selfie: 'stored photo1.jpg' },
  ]);
  await backend.lastCall(verifyIDApi2).reply();
  expect(routeNames().at(-1)).toBe('WaitingVerifyID');
  expect(deleted()).toEqual(expect.arrayContaining(['front.jpg', 'photo1.jpg']));
  // After success only the defaults and the status remain, so the next check starts without old
  // photos.
  expect(getState().VerifyID).toEqual({
    imageIdDataUrl: { documentType: 'CMND', documentIdFront: '', documentIdBack: '', selfie: '' },
    verifyIDStatus: 'SUCCESS',
  });
});

test.each([
  ['another step', 'VerifyID', ['MainTabbar', 'TakeImageToVerify', 'VerifyID', 'WaitingVerifyID'], []],
  ['another screen', 'Chat', ['MainTabbar', 'Chat'], ['Đã gửi giấy tờ tuỳ thân của bạn.']],
] as const)('a submission that is accepted on %s ends the check', async (_, name, routes, messages) => {
  await openSelfie('CMND');
  await press('Trông ổn rồi');
  // The user moves on before the backend replies. On a step of the check the waiting screen
  // follows; on Chat the check's screen disappears from beneath and a toast brings the news.
  await navigate(name, {} as never);
  await backend.lastCall(verifyIDApi2).reply();
  expect([routeNames(), toasts()]).toEqual([routes, messages]);
});

test('a submission goes on while its user leaves the check', async () => {
  const face = deferred<ReturnType<typeof storedPhoto>>();
  await openSelfie('CMND');
  // Only the next upload, the face, is held open; later ones use the default again.
  upload.mockReturnValueOnce(face.promise);
  await press('Trông ổn rồi');
  await goBack();
  await face.resolve(storedPhoto('face'));
  // With the check closed, the failure can only be told by a toast. The photos stay in the store,
  // so the user can try again.
  await backend.lastCall(verifyIDApi2).reply(new ApiError(500, 'Máy chủ gặp sự cố'));
  expect(toasts()).toEqual(['Xác minh giấy tờ thất bại. Máy chủ gặp sự cố']);
  expect(getState().VerifyID).toMatchObject({ frontImageUri: 'front.jpg', selfieImageUri: 'photo1.jpg' });
});

test('a submission keeps its kind of document, and a new one waits for its end', async () => {
  const face = deferred<ReturnType<typeof storedPhoto>>();
  await openSelfie('CMND');
  upload.mockReturnValueOnce(face.promise);
  await press('Trông ổn rồi');
  await navigate('ChooseTypeOfDocument');
  await press('Hộ chiếu');
  // The passport is chosen while the face is still uploading, so this press must not disturb the
  // running submission, which goes out as CMND below.
  await press('Bắt đầu xác minh');
  await face.resolve(storedPhoto('face'));
  expect(submissions()).toEqual([
    { documentType: 'CMND', documentIdFront: 'front', documentIdBack: 'back', selfie: 'face' },
  ]);
});

test('photos of one kind of document are not offered for another, also if the choice was left meanwhile', async () => {
  const screens = { ChooseTypeOfDocument: <ChooseTypeOfDocument /> };
  await renderScreen(<></>, { name: 'VerifyID', params: { verifyAction: 'VERIFY_REQUEST' }, screens });
  dispatch(VerifyIDPickFrontImageAction('front.jpg'));
  await navigate('ChooseTypeOfDocument');
  await press('Hộ chiếu');
  await goBack();
  await navigate('ChooseTypeOfDocument');
  await press('Bắt đầu xác minh');
  // The front photo was taken before the passport was chosen. Leaving the choice and returning
  // must not bring it back.
  expect(getState().VerifyID.frontImageUri).toBeUndefined();
});

test('a document photo that has failed is sent again, and nothing is submitted without it', async () => {
  await openSelfie('CMND', 'FAILURE');
  // Only the front is refused, which shows that one failed side is enough to hold back the
  // submission.
  upload.mockImplementation(async (_, [file]) => (file!.uri === 'front.jpg' ? refused : storedPhoto('face')));
  await press('Trông ổn rồi');
  expect(screen.getByText('Ảnh mặt trước chưa được tải lên. Ảnh quá lớn')).toBeOnTheScreen();
  expect(submissions()).toEqual([]);

  await press('Đóng');
  upload.mockImplementation(async (_, [file]) => storedPhoto(`again ${file!.uri}`));
  await press('Trông ổn rồi');
  // Both files are uploaded again: the front because it failed, the face because approving starts
  // its upload anew.
  expect(submissions()).toMatchObject([{ documentIdFront: 'again front.jpg', selfie: 'again photo1.jpg' }]);

  // The raw message with its code is replaced by a readable one, and the user can still submit
  // again afterwards.
  await backend.lastCall(verifyIDApi2).reply(new ApiError(404, 'Request failed with code 404'));
  expect(screen.getByText('Lỗi trong quá trình xác thực, xin vui lòng thử lại sau.')).toBeOnTheScreen();
  await press('Đóng');
  await press('Trông ổn rồi');
  expect(submissions()).toHaveLength(2);
});

test('only the newest photo of a side counts, and the submission waits for it', async () => {
  const [old, newest] = [deferred<ReturnType<typeof storedPhoto>>(), deferred<ReturnType<typeof storedPhoto>>()];
  await openSelfie('CMND');
  // The two dispatches below use up these uploads in order; the face then gets the default one.
  upload.mockReturnValueOnce(old.promise).mockReturnValueOnce(newest.promise);
  // The entries give old.jpg the target 0 and newest.jpg the target 1, so the results can be told
  // apart.
  for (const [targetId, uri] of ['old.jpg', 'newest.jpg'].entries()) {
    dispatch(VerifyIDPickFrontImageAction(uri), UploadImageIDRequestAction({ type: 'FRONT', uri, targetId }));
  }
  await press('Trông ổn rồi');
  await old.reject(new Error('The file is gone'));
  // The failure belongs to a replaced photo: it neither ends the submission nor lets it go out
  // early.
  expect(submissions()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Chụp lại' })).toBeDisabled();

  await newest.resolve(storedPhoto('newest'));
  expect(submissions()).toMatchObject([{ documentIdFront: 'newest' }]);
});

test('photos are deleted at a retake, a change of the document, a reset and a sign-out', async () => {
  const pick = (uri?: string) => dispatch(VerifyIDPickFrontImageAction(uri));
  pick('1.jpg');
  // Picking without a uri is what the retake button does.
  pick();
  expect(deleted()).toEqual(['1.jpg']);
  pick('2.jpg');
  pick('3.jpg');
  // Picking 3.jpg has already deleted 2.jpg; the reset then removes the remaining front and back.
  dispatch(VerifyIDPickBackImageAction('4.jpg'), ResetStateAction());
  expect(deleted()).toEqual(['1.jpg', '2.jpg', '3.jpg', '4.jpg']);
  pick('5.jpg');
  // Changing from CMND to HC or signing out may delete the file; the check needs only that 5.jpg
  // is the last one gone.
  dispatch(VerifyIDChooseTypeOfDocumentAction('HC'), SignOutSuccessAction());
  expect(deleted().at(-1)).toBe('5.jpg');
});

test('closes with a reason when the camera is refused', async () => {
  // Overrides the grant from beforeEach, so both the check and the request say no.
  jest.mocked(requestPermission).mockResolvedValue('denied');
  await renderScreen(<TakeImageToVerify />, { name: 'TakeImageToVerify', params: { verifyType: 'FRONT' } });
  await wait(600);
  expect(toasts()).toEqual(['Morvani cần bạn cấp quyền Camera để có thể hỗ trợ bạn xác thực giấy tờ.']);
  expect(routeNames()).toEqual(['MainTabbar']);
});
