/*
 * Connects the camera, the permission and the photo list into the capture screen. Shots and
 * gallery picks go into one list, which the thumbnails and their preview also edit. Pressing done
 * only records the wish to finish; an effect hands the photos over once no shot or pick is
 * running. An opener gets them through its callback, while a screen opened by a link goes on to a
 * new post.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraHeader } from '@/components/camera/CameraHeader';
import { CameraPermissionView } from '@/components/camera/CameraPermissionView';
import { CameraPreview, PreviewBox } from '@/components/camera/CameraPreview';
import { useCamera } from '@/components/camera/useCamera';
import { useCameraPermission } from '@/components/camera/useCameraPermission';
import { Page } from '@/components/layout/Page';
import { offerDraft } from '@/flows/posting/offerDraft';
import { openNewPost } from '@/flows/posting/openPostForm';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { NavigationServices } from '@/utils/NavigationServices';

import { CaptureButtons } from './CaptureButtons';
import { ThumbnailsCamera } from './ThumbnailsCamera';
import { usePhotoList } from './usePhotoList';

const openRules = () => NavigationServices.navigate('PostRules');

/** Gathers an item's photos from the camera and the gallery, and hands them to its opener. */
export function TakePhotos() {
  const { imagesInit, onDone } = useParams<'TakePhotos'>();
  const leave = useLeave();
  // The camera's settings are held here, above the preview, so the chosen side and flash survive
  // while the preview is unmounted.
  const camera = useCamera();
  const list = usePhotoList(imagesInit ?? [], camera.takePhoto);

  const { isGranted, request } = useCameraPermission();
  // Compares with false because the permission is not known at first, and nothing may be requested
  // until it is. A denial leaves the value false, so the effect doesn't ask again by itself.
  useEffect(() => {
    if (isGranted === false) {
      request();
    }
  }, [isGranted, request]);

  // Waits for the photos that are still being processed, which would be lost otherwise.
  const [isDonePressed, setDonePressed] = useState(false);
  // A shot that fails after done was pressed also ends the wait, and the screen then finishes with
  // the photos it has.
  const isFinished = isDonePressed && !list.isTaking && !list.isPicking;
  // As an effect event it reads the list at the time it runs, including a photo added after done
  // was pressed.
  const finish = useEffectEvent(() => {
    // Leaves before calling back, so that a navigation started by the opener isn't followed by
    // this screen's own leaving.
    if (onDone) {
      leave();
      onDone(list.photos);
    } else {
      // A link opened the screen. It stays until the seller has decided about his draft.
      setDonePressed(false);
      // Resetting the wish first lets done work again if the seller backs out of the draft
      // question: `isFinished` has to turn false before it can trigger the effect once more.
      offerDraft(() => {
        leave();
        openNewPost(list.photos);
      });
    }
  });
  useEffect(() => {
    if (isFinished) {
      finish();
    }
  }, [isFinished]);

  // Placed after the hooks, since they must run on every render. Until the permission is known,
  // the page appears with an empty preview box.
  if (isGranted === false) {
    return <CameraPermissionView accessPermisstionPress={request} />;
  }
  return (
    <Page>
      <PreviewBox>{isGranted && <CameraPreview {...camera.previewProps} />}</PreviewBox>
      <View style={styles.controls}>
        <ThumbnailsCamera photos={list.photos} onDelete={list.onDelete} setAsCover={list.setAsCover} />
        <CaptureButtons
          photos={list.photos}
          isCameraReady={camera.isReady}
          isTaking={list.isTaking}
          isPicking={list.isPicking}
          onGalleryPress={list.openGalleryPress}
          onShutterPress={list.takePicture}
          onDonePress={() => setDonePressed(true)}
        />
      </View>
      <CameraHeader {...camera.headerProps} onGoBack={leave} onTipsPress={openRules} />
    </Page>
  );
}

const styles = StyleSheet.create({
  controls: { flexGrow: 1, justifyContent: 'space-evenly' },
});
