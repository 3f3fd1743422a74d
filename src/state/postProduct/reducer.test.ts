import type { PostPhotoItem } from '@/models/PostDraft';

import { SignOutSuccessAction } from '../MyProfile/actions';
import { store } from '../store';

import * as actions from './actions';
import { getCacheImagePost, hasPostDraft } from './draft';

const { dispatch } = store;
const fields = () => store.getState().postProduct.infoDescriptionPost;
const cachePhotos = (imagesPostCatch: unknown) => actions.CatchImagesAction({ imagesPostCatch } as never);

beforeEach(() => dispatch(actions.ResetStateAction()));

test('merges fields into the draft, or replaces them all', () => {
  dispatch(actions.CacheInfoAction({ name: 'Ghế', price: '90000' }));
  dispatch(actions.CacheInfoAction({ additionalInfo: { brand: 'Hoà Phát' } }));
  expect(fields()).toEqual({ name: 'Ghế', price: '90000', additionalInfo: { brand: 'Hoà Phát' } });

  dispatch(actions.NewCacheInfoAction({ name: 'Bàn' }));
  expect(fields()).toEqual({ name: 'Bàn' });
});

test('resets unfinished uploads and keeps the photo order', () => {
  const uploaded: PostPhotoItem = { id: 'b', remoteSource: { status: 'UPLOADED', url: 'b.jpg' } };
  dispatch(
    cachePhotos([
      { id: 'a', isCover: true, remoteSource: { status: 'UPLOADING' } },
      uploaded,
      { id: 'c', remoteSource: { status: 'ERROR' } },
      { id: 'd' },
    ]),
  );
  dispatch(actions.CorrectUploadingImagesAction());
  expect(getCacheImagePost()).toStrictEqual([{ id: 'a', isCover: true }, uploaded, { id: 'c' }, { id: 'd' }]);
});

test.each([
  ['a blank name', [actions.CacheInfoAction({ name: '' })], true],
  ['photos alone', [cachePhotos([{ id: 'a' }])], true],
  ['no fields and no photos', [actions.CacheInfoAction({}), cachePhotos([])], false],
  ['photos that are not an array', [cachePhotos('abc'), actions.CorrectUploadingImagesAction()], false],
  ['a draft from before sign-out', [actions.CacheInfoAction({ name: 'Ghế' }), SignOutSuccessAction()], false],
])('hasPostDraft with %s', (_, steps, isDraft) => {
  steps.forEach(step => dispatch(step));
  expect(hasPostDraft()).toBe(isDraft);
});
