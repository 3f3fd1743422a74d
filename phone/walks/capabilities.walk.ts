// What src/platform offers and no walk of an area reaches yet, called directly in a build without accounts.
import { Platform } from 'react-native';

import { alert } from '@/platform/alert/alert';
import { getPublishedVersion } from '@/platform/appStore/appStore';
import { startRecording } from '@/platform/audio/recorder';
import { shareLink } from '@/platform/facebookShare/facebookShare';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { isInAppBrowserAvailable, openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { getReadableUri, keepFile, releaseAllFiles } from '@/platform/localFiles/localFiles';
import { deleteAllTemporaryFiles } from '@/platform/localFiles/temporaryFiles';
import { checkPermission, openSettings, requestPermission } from '@/platform/permissions/permissions';
import { openGallery, pickPhotos, writeCroppedPhoto } from '@/platform/photos/photos';
import { getInitialPush } from '@/platform/push/push';
import { getRemoteText } from '@/platform/remoteConfig/remoteConfig';
import { share } from '@/platform/share/share';
import { initializeFacebook, requestTrackingPermission } from '@/platform/tracking/tracking';
import { pickFromGallery } from '@/utils/functional/photos';

import { backend } from '../harness/host';
import { cachedRecordings } from '../native/audio';
import { internet } from '../native/network';
import { permissions } from '../native/permissions';
import { cachedPictures, gallery } from '../native/photos';
import { system } from '../native/system';

// Each call must give a plain result that callers can handle, namely false, the fallback or
// undefined. A rejected promise would fail the test.
test('Facebook and Firebase are disabled without errors', async () => {
  await initializeFacebook();
  expect(await shareLink('https://morvani.example', '#Morvani')).toBe(false);
  expect(await getRemoteText('key', 'fallback')).toBe('fallback');
  expect(await getInitialPush()).toBeUndefined();
});

test.each(['camera', 'microphone', 'photos'] as const)(
  'the %s permission is requested through its own library',
  async name => {
    // Checking comes first and must not grant anything: the state is still denied, and only the
    // request changes it to granted.
    expect(await checkPermission(name)).toBe('denied');
    expect(await requestPermission(name)).toBe('granted');
    expect(permissions.given[name]).toBe('granted');
  },
);

test('an alert that another one covers, or that came in the background, can still be answered', () => {
  const answers: string[] = [];
  // The only button of each alert has the alert's title as its text, so a dialog can be answered
  // by that title. The array records the order in which the handlers ran.
  const ask = (title: string) => alert(title, undefined, [{ text: title, onPress: () => answers.push(title) }]);

  system.setAppState('background');
  ask('first');
  // The first alert is asked for in the background, and is looked for only once the app is active
  // again.
  system.setAppState('active');
  expect(system.dialogs.at(-1)).toContain('first');
  ask('second');
  // Answers the covering alert before the covered one, hence the order second, first. If the
  // second alert had replaced the first, the first handler would never run.
  system.answerDialog('second');
  system.answerDialog('first');
  expect(answers).toEqual(['second', 'first']);
});

test('only iOS asks about tracking', async () => {
  await requestTrackingPermission();
  // Looks for the key and not its value: on Android the request must leave no entry at all, not
  // even a denied one.
  expect('tracking' in permissions.given).toBe(Platform.OS === 'ios');
});

test('a photo from the gallery is shrunk, cut, kept, uploaded and released', async () => {
  const [photo] = await openGallery({ limit: 1, compressImageMaxWidth: 1000, compressImageMaxHeight: 1000 });
  // The limits form a box of 1000 by 1000 and the proportions are kept, so this 4:3 photo becomes
  // 1000 wide and 750 high.
  expect(photo).toMatchObject({ width: 1000, height: 750 });
  const size = { width: 300, height: 300 };
  // The 750 square takes the full height of the shrunk photo from its top left corner, and is then
  // written at 300 by 300. A crop taller than 750 would reach outside the picture.
  const cut = await writeCroppedPhoto(photo!.path, { originX: 0, originY: 0, width: 750, height: 750 }, size);
  expect(cut).toMatchObject(size);

  // The upload goes to a private path, so a person is signed in on the backend directly and the
  // result is sent as the Authorization header.
  const headers = { Authorization: backend.signIn(backend.db.people[0]!) };
  // The upload uses the address that keepFile returns, not the path of the cut photo. The same
  // address is read again below to show that releasing ended its use.
  const file = { uri: await keepFile(cut.path), name: 'photo.png', type: 'image/png' };
  const { status, data } = await uploadFiles(`${backend.url}/private/image-upload`, [file], headers);
  expect([status, data]).toEqual([200, expect.stringContaining('/pictures/')]);

  await releaseAllFiles();
  await expect(getReadableUri(file.uri)).rejects.toThrow('missing');
});

test('signing out deletes the recordings and pictures that are left on the phone', async () => {
  await requestPermission('microphone');
  const recording = await startRecording(() => {});
  expect(await recording.stop()).toMatch(Platform.OS === 'android' ? /^$/ : /\.m4a$/);
  await openGallery({ limit: 1, compressImageMaxWidth: 1000, compressImageMaxHeight: 1000 });
  // Makes sure that there is one recording and at least one picture to delete, or the empty lists
  // below would prove nothing.
  expect([cachedRecordings().length, cachedPictures().length > 0]).toEqual([1, true]);

  await deleteAllTemporaryFiles();
  expect([cachedRecordings(), cachedPictures(), gallery.diskCacheClearings]).toEqual([[], [], 1]);
  // A second run finds nothing left to delete and must still resolve.
  await deleteAllTemporaryFiles();
});

test('ten large photos and their previews are made one after another', async () => {
  gallery.pickCount = 10;
  expect((await pickFromGallery(10))?.items).toHaveLength(10);
  // The highest number of photos held at the same time. Ten photos handled in parallel would raise
  // it above 1, which matters because large decoded pictures can use up a phone's memory.
  expect(gallery.mostInMemory).toBe(1);
});

test('photos that an old Android lets the user pick beyond the limit are counted', async () => {
  // Version 28 is Android 9, whose picker does not enforce the limit. The test also runs on iOS,
  // where the callback must not be called.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(28);
  gallery.pickCount = 10;
  const onLeftOut = jest.fn();
  expect(await pickPhotos(8, onLeftOut)).toHaveLength(8);
  // With 10 picked and a limit of 8, the callback runs once with 2, the number left out, while the
  // result holds the 8 that were kept.
  expect(onLeftOut.mock.calls).toEqual(Platform.OS === 'android' ? [[2]] : []);
});

test('pages, shared links and the settings open outside the app', async () => {
  expect(await isInAppBrowserAvailable()).toBe(true);
  await openInAppBrowser('https://morvani.example/page');
  await share('https://morvani.example/shared');
  await openSettings();
  // The list is compared in order, so the three calls above must stay in this sequence.
  expect(system.opened).toEqual(['https://morvani.example/page', 'https://morvani.example/shared', 'settings']);
});

test("the published version comes from the platform's store", async () => {
  // Both stores answer on both platforms, but with different versions, so the result shows which
  // store was asked.
  internet.set('itunes.apple.com', { text: '{"results":[{"version":"1.2.0"}]}' });
  internet.set('play.google.com', { text: 'null,[[["1.3.0"]],[[[34]]]' });
  expect(await getPublishedVersion()).toBe(Platform.OS === 'ios' ? '1.2.0' : '1.3.0');
});
