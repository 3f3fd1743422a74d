import * as fileUpload from '@/platform/fileUpload/fileUpload';
import * as permissions from '@/platform/permissions/permissions';
import * as photos from '@/platform/photos/photos';

import { press } from './user';

type Mock<Fn extends (...args: never[]) => unknown> = jest.Mock<ReturnType<Fn>, Parameters<Fn>>;

export const openGallery: Mock<typeof photos.openGallery> = jest.fn();
export const uploadFiles: Mock<typeof fileUpload.uploadFiles> = jest.fn();

// Importing this gives the file's tests a gallery that they may open, and uploads that they answer.
Object.assign(permissions, { checkPermission: async () => 'granted', requestPermission: async () => 'granted' });
Object.assign(photos, { openGallery, shrinkPhoto: async () => ({ uri: 'preview' }) });
Object.assign(fileUpload, { uploadFiles });

export const pickedPhoto = (path: string): photos.PickedImage => ({ path, width: 4, height: 5, mime: 'image/jpeg' });

/** Presses the button that opens the gallery, and picks these files. */
export function pickPhotos(buttonName: string, ...paths: string[]): Promise<void> {
  openGallery.mockResolvedValueOnce(paths.map(pickedPhoto));
  return press(buttonName);
}
