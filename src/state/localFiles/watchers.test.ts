import type { UserProfile } from '@/models/UserProfile';
import { fileStore } from '@/platform/localFiles/fileStore';
import { getReadableUri, keepFile, releaseAllFiles } from '@/platform/localFiles/localFiles';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { CacheInfoAction, CatchImagesAction, ResetStateAction } from '@/state/postProduct/actions';
import { dispatch, startWatchers, wait } from '@/testing';

async function stillKept() {
  await wait(0);
  return Promise.all((await fileStore.listNames()).map(fileStore.getUri));
}

beforeEach(async () => {
  await releaseAllFiles();
  startWatchers();
});

test("a finished draft releases its own files, and a sign-out everybody's", async () => {
  const [uri, resizeUri, sound] = await Promise.all(['a.jpg', 'small.jpg', 'pitch.m4a'].map(keepFile));
  await keepFile('chat.jpg');
  await dispatch(
    CatchImagesAction({ imagesPostCatch: [{ id: 'a', localSource: { uri: uri!, resizeUri: resizeUri! } }] }),
  );
  await dispatch(CacheInfoAction({ additionalInfo: { sound } }));
  expect(await getReadableUri(sound!)).toBe('pitch.m4a');

  await dispatch(ResetStateAction());
  expect(await stillKept()).toEqual(['chat.jpg']);
  await expect(getReadableUri(sound!)).rejects.toThrow();

  await dispatch(SignOutSuccessAction());
  expect(await stillKept()).toEqual([]);
});

test('after a launch, only old files that the store no longer mentions are deleted', async () => {
  await fileStore.add('1.m4a', 'in the draft');
  await fileStore.add('2.jpg', 'abandoned');
  await fileStore.add(`${Date.now() - 60_000}-0.jpg`, 'in another window');
  await keepFile('on an open screen');
  await dispatch(CacheInfoAction({ additionalInfo: { sound: 'kept:1.m4a' } }));

  await dispatch(ProfileSuccessAction({ id: 1 } as UserProfile));
  await wait(10_000);

  expect(await stillKept()).toEqual(['in the draft', 'in another window', 'on an open screen']);
});

test('a file that cannot be copied keeps its temporary address', async () => {
  jest.spyOn(fileStore, 'add').mockRejectedValueOnce(new Error('No space left'));
  expect(await keepFile('file:///cache/a.jpg')).toBe('file:///cache/a.jpg');
});
