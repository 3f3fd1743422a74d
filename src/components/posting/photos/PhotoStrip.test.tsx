import { screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import type { PostPhotoItem } from '@/models/PostDraft';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import type { UploadResponse } from '@/platform/fileUpload/types';
import * as readableUri from '@/platform/localFiles/useReadableUri';
import { deferred, goBack, paramsOf, perform, press, renderScreen, typeText } from '@/testing';

import { PhotoStrip } from './PhotoStrip';

jest.mock('@/platform/fileUpload/fileUpload');

const local = (id: string): PostPhotoItem => ({ id, localSource: { uri: id, resizeUri: id } });
const stored = (id: string): PostPhotoItem => ({ id, remoteSource: { status: 'UPLOADED', url: `${id}.jpg` } });

function Form({ initial }: { initial: PostPhotoItem[] }) {
  const [photos, setPhotos] = useState(initial);
  const [name, setName] = useState('');
  const change = (edit: (photo: PostPhotoItem) => Partial<PostPhotoItem> | false) =>
    setPhotos(list => list.map(photo => ({ ...photo, ...edit(photo) })));
  return (
    <>
      <PhotoStrip
        photos={photos}
        error={photos.some(({ remoteSource }) => remoteSource?.status === 'ERROR')}
        onMofifiedPhotos={list => setPhotos(list)}
        onStatusChanged={({ id, remoteSource }) => change(photo => photo.id === id && { remoteSource })}
        onDeletePhoto={({ id }) => setPhotos(photos.filter(photo => photo.id !== id))}
        onCoverChanged={({ id }) => change(photo => ({ isCover: photo.id === id }))}
        onRetryPhoto={() => change(photo => photo.remoteSource?.status !== 'UPLOADED' && { remoteSource: undefined })}
      />
      <TextInput placeholder="Tên" value={name} onChangeText={setName} />
    </>
  );
}

let uploads: { uri: string; resolve: (response: UploadResponse) => void }[];
const sentUris = () => uploads.map(({ uri }) => uri);
const answer = (index: number, responseCode: number) =>
  perform(() =>
    uploads[index]!.resolve({ status: 200, data: JSON.stringify({ responseCode, data: { imageName: 'x.jpg' } }) }),
  );

beforeEach(() => {
  uploads = [];
  jest.mocked(uploadFiles).mockImplementation((_, [file]) => {
    const { promise, resolve } = deferred<UploadResponse>();
    uploads.push({ uri: file!.uri, resolve });
    return promise;
  });
});

test('only 205 counts, and a retry sends neither stored photos nor those still on their way', async () => {
  await renderScreen(<Form initial={[stored('old'), local('a'), local('b'), local('c')]} />);
  expect(sentUris()).toEqual(['a', 'b', 'c']);

  await answer(0, 205);
  await answer(1, 200);
  expect(screen.getByText(/^Có hình ảnh lỗi khi tải lên/)).toBeOnTheScreen();
  await press('Tải lại');

  expect(sentUris()).toEqual(['a', 'b', 'c', 'b']);
  expect(screen.getAllByText('Tải ảnh...')).toHaveLength(2);
  await answer(2, 205);
  await answer(3, 205);
  expect(screen.getAllByLabelText(/đã tải lên/)).toHaveLength(4);
});

test('the first photo becomes the cover when the cover is deleted, which also frees a place', async () => {
  await renderScreen(<Form initial={[...'abcdefghij'].map(stored)} />);
  expect(screen.queryByLabelText('Thêm ảnh')).toBeNull();

  await press('Xoá ảnh 1');
  await press(/^Ảnh 3/);
  expect(paramsOf('PreviewPhotos')).toMatchObject({ activeIndex: 2, coverIndex: 0 });
  const { imageUrls, onDelete } = paramsOf('PreviewPhotos');
  await perform(() => onDelete(imageUrls[0]!));
  await perform(() => onDelete(imageUrls[1]!));
  await goBack();

  await press('Thêm ảnh');
  const { imagesInit, onDone } = paramsOf('TakePhotos');
  expect(imagesInit!.map(({ id, isCover }) => (isCover ? `${id}*` : id)).join('')).toBe('d*efghij');
  await perform(() => onDone([...imagesInit!, local('new')]));
  expect(sentUris()).toEqual(['new']);
});

test('typing in the form renders no tile', async () => {
  await renderScreen(<Form initial={[local('a')]} />);
  const tileRenders = jest.spyOn(readableUri, 'useReadableUri');

  typeText('Tên', 'Ghế');
  expect(tileRenders).not.toHaveBeenCalled();
  await answer(0, 205);
  expect(tileRenders).toHaveBeenCalled();
});
