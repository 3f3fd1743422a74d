import { copyFileSync, existsSync, mkdirSync, readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import type { ImagePickerOptions } from 'expo-image-picker';
import { Platform } from 'react-native';

import { eventSource, fakeExpoModules, fakeNativeModules } from '../harness/nativeModules';
import { fakeNativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

import { cache } from './files';
import { permissionMethods, permissions } from './permissions';

const picture = resolve(__dirname, '../../src/assets/app/icon.png');
const photo = { uri: pathToFileURL(picture).href, width: 4000, height: 3000, fileName: 'IMG_0001.HEIC' };

export const gallery = {
  /** How many photos the user picks. */
  pickCount: 1,
  /** The most photos that were decoded at the same time. */
  mostInMemory: 0,
  /** How often the copies of pictures that were shown have been deleted. */
  diskCacheClearings: 0,
};
let inMemory = 0;

const edited = join(cache, 'ImageManipulator');
let written = 0;

/** The pictures that the camera and the editor have written, and nobody has deleted. */
export const cachedPictures = () => (existsSync(edited) ? readdirSync(edited) : []);

function writePicture() {
  mkdirSync(edited, { recursive: true });
  const path = join(edited, `${++written}.png`);
  copyFileSync(picture, path);
  return pathToFileURL(path).href;
}

/** The rectangles that were cut out of photos, oldest first. */
export const crops: object[] = [];

const shotSize = { width: photo.height, height: photo.width };
// iOS reports a shot's size in points. Only its file tells the pixels.
const pixelsPerPoint = Platform.OS === 'ios' ? 2 : 1;
fakeNativeModules({ ImageLoader: { getSize: async () => [shotSize.width, shotSize.height] } });

/** Tracks the size only: every result shows the same picture. */
function manipulate() {
  gallery.mostInMemory = Math.max(gallery.mostInMemory, ++inMemory);
  let size = { width: photo.width, height: photo.height };
  const setSize = ({ width, height }: typeof size) => void (size = { width, height });
  return {
    resize: setSize,
    crop(rect: typeof size) {
      crops.push(rect);
      setSize(rect);
    },
    release: () => void inMemory--,
    renderAsync: async () => ({ saveAsync: async () => ({ uri: writePicture(), ...size }), release() {} }),
  };
}

fakeNativeView(({ type, props }, isNew) => {
  if (isNew && String(type).includes('ExpoImage')) {
    props.onLoad?.({
      nativeEvent: { source: { url: props.source?.[0]?.uri, width: photo.width, height: photo.height } },
    });
  }
});

fakeNativeView((view, isNew) => {
  if (!isNew || !String(view.type).includes('ExpoCamera')) {
    return;
  }
  if (permissions.given.camera !== 'granted') {
    reportProblem('The camera was mounted without its permission');
    return;
  }
  // Expo puts a view's native functions on the component around it, which has a `nativeRef`.
  let owner = view;
  while (!owner.instance?.nativeRef) {
    owner = owner.parent!;
  }
  owner.instance.takePicture = async () => ({
    uri: writePicture(),
    width: shotSize.width / pixelsPerPoint,
    height: shotSize.height / pixelsPerPoint,
  });
  view.props.onCameraReady();
});

fakeExpoModules({
  ExpoCamera: {
    ...eventSource,
    ...permissionMethods('camera', 'Camera'),
    ...permissionMethods('microphone', 'Microphone'),
  },
  ExponentImagePicker: {
    ...permissionMethods('photos', 'MediaLibrary'),
    async launchCameraAsync() {
      if (permissions.given.camera !== 'granted') {
        throw new Error('Missing camera or camera roll permission');
      }
      return { canceled: false, assets: [photo] };
    },
    // The module drops what an old picker returns beyond the limit. Without one, it returns everything.
    launchImageLibraryAsync: async ({ selectionLimit }: ImagePickerOptions) => ({
      canceled: false,
      assets: Array(gallery.pickCount)
        .fill(photo)
        .slice(0, selectionLimit || undefined),
    }),
  },
  ExpoImage: {
    prefetch: async () => true,
    clearMemoryCache: async () => true,
    async clearDiskCache() {
      gallery.diskCacheClearings++;
      return true;
    },
  },
  ExpoImageManipulator: { manipulate },
});
