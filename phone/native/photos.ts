import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { eventSource, fakeExpoModules } from '../harness/nativeModules';
import { fakeNativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

import { permissionMethods, permissions } from './permissions';

const { href: uri } = pathToFileURL(resolve(__dirname, '../../src/assets/app/icon.png'));
const photo = { uri, width: 4000, height: 3000, fileName: 'IMG_0001.HEIC' };

/** Tracks the size only: every result is the same file. */
function manipulate() {
  let size = { width: photo.width, height: photo.height };
  const setSize = ({ width, height }: typeof size) => void (size = { width, height });
  return {
    resize: setSize,
    crop: setSize,
    release() {},
    renderAsync: async () => ({ saveAsync: async () => ({ uri, ...size }), release() {} }),
  };
}

fakeNativeView(({ type, props }, isNew) => {
  if (isNew && String(type).includes('ExpoImage')) {
    props.onLoad?.({
      nativeEvent: { source: { url: props.source?.[0]?.uri, width: photo.width, height: photo.height } },
    });
  }
});

export const camera = { isOpen: false, picturesTaken: 0 };

fakeNativeView(({ type, props }, isNew) => {
  if (isNew && String(type).includes('ExpoCamera')) {
    camera.isOpen = permissions.given.camera === 'granted';
    if (camera.isOpen) {
      props.onCameraReady();
    } else {
      reportProblem('The camera was mounted without its permission');
    }
  }
});

async function takePicture() {
  if (!camera.isOpen) {
    throw new Error('Camera is not ready yet');
  }
  camera.picturesTaken++;
  return { uri, width: photo.height, height: photo.width };
}

fakeExpoModules({
  ExpoCamera: {
    ...eventSource,
    ...permissionMethods('camera', 'Camera'),
    ...permissionMethods('microphone', 'Microphone'),
    ViewPrototypes: { ExpoCamera: { takePicture } },
  },
  ExponentImagePicker: {
    ...permissionMethods('photos', 'MediaLibrary'),
    launchImageLibraryAsync: async () => ({ canceled: false, assets: [photo] }),
  },
  ExpoImageManipulator: { manipulate },
});
