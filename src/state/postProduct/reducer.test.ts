import type { PostPhotoItem } from '@/models/PostDraft';

import { SignOutSuccessAction } from '../MyProfile/actions';
import { store } from '../store';

import * as actions from './actions';
import { getCacheImagePost, hasPostDraft } from './draft';

const { dispatch } = store;
const fields = () => store.getState().postProduct.infoDescriptionPost;
const keepPhotos = (imagesPostCatch: unknown) => actions.CatchImagesAction({ imagesPostCatch } as never);

beforeEach(() => dispatch(actions.ResetStateAction()));

test('fields are laid over those that are there, or replace them all', () => {
  dispatch(actions.CacheInfoAction({ name: 'Ghế', price: '90000' }));
  dispatch(actions.CacheInfoAction({ additionalInfo: { brand: 'Hoà Phát' } }));
  expect(fields()).toEqual({ name: 'Ghế', price: '90000', additionalInfo: { brand: 'Hoà Phát' } });

  dispatch(actions.NewCacheInfoAction({ name: 'Bàn' }));
  expect(fields()).toEqual({ name: 'Bàn' });
});

test('photos that never arrived lose their upload state, and keep their order', () => {
  const uploaded: PostPhotoItem = { id: 'b', remoteSource: { status: 'UPLOADED', url: 'b.jpg' } };
  dispatch(
    keepPhotos([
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
  ['photos alone', [keepPhotos([{ id: 'a' }])], true],
  ['no fields and no photos', [actions.CacheInfoAction({}), keepPhotos([])], false],
  ['photos that are no list', [keepPhotos('abc'), actions.CorrectUploadingImagesAction()], false],
  ['what somebody left who signed out', [actions.CacheInfoAction({ name: 'Ghế' }), SignOutSuccessAction()], false],
])('whether there is a draft, with %s', (_, steps, isDraft) => {
  steps.forEach(step => dispatch(step));
  expect(hasPostDraft()).toBe(isDraft);
});
