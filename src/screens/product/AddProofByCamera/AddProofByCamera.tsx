/*
 * Lets a seller take a photo, look at it, and then send it as proof for one item. The held photo's
 * URI drives the screen: without it the live camera is shown, with it the still picture and the
 * button to send. Sending uploads the file first, then attaches the stored name to the item and
 * tells other screens to reload. Camera access is settled before any of this, since a refusal
 * replaces the whole page.
 */
import { useEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { CameraHeader } from '@/components/camera/CameraHeader';
import { CameraPermissionView } from '@/components/camera/CameraPermissionView';
import { CameraPreview, PreviewBox } from '@/components/camera/CameraPreview';
import { useCamera } from '@/components/camera/useCamera';
import { useCameraPermission } from '@/components/camera/useCameraPermission';
import { Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { refreshSellingLists } from '@/flows/product/refreshSellingLists';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useRequest } from '@/hooks/requests/useRequest';
import type { RouteId } from '@/models/routes/RouteId';
import { Picture } from '@/platform/images/images';
import { addProofService, uploadPhoto } from '@/services/imageUpload/imageUpload';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { failureToast } from '@/utils/functional/explainFailure';
import { showToastEx } from '@/utils/showToastEx';

import { ProofCameraBottomBar } from './ProofCameraBottomBar';

const TIPS = {
  TAKING: 'Chụp ảnh thực tế mặt hàng nào.',
  PREVIEW: 'Ảnh chụp từ Morvani camera được sử dụng\nđể dùng làm ảnh thực tế mặt hàng.',
};

/** Tells the screens that ask for the photo even if the seller has gone back to them meanwhile. */
async function sendProof(uri: string, id: RouteId) {
  logEvent({ name: 'click_submit_proofing' });
  // The upload is awaited inside the argument, so the item is only touched once the image has a
  // stored name. If either step throws, the events below are not emitted.
  await addProofService({ imageNames: [await uploadPhoto(uri)], id });
  emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
  emitter.emit(AppEvents.PENDING_PRODUCT_REFRESH_LIST);
}

/** Takes one photo that proves the seller has the item, and attaches it to the item. */
export function AddProofByCamera() {
  const { forProduct } = useParams<'AddProofByCamera'>();
  const navigation = useStackNavigation();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const { isGranted, request } = useCameraPermission();
  const camera = useCamera();
  const [photoUri, setPhotoUri] = useState<string>();
  const state = photoUri ? 'PREVIEW' : 'TAKING';

  // Only tells the user; the screen stays open. It runs after the render and again if the item id
  // changes.
  useEffect(() => {
    if (!forProduct) {
      showToastEx('Dữ liệu đầu vào không hợp lệ.');
    }
  }, [forProduct]);

  // Without an argument this drops the photo and brings the live camera back. The animation has to
  // be requested before the state changes, because it applies to the next layout.
  const hold = (uri?: string) => {
    LayoutAnimation.easeInEaseOut();
    setPhotoUri(uri);
  };
  const shutter = useMountedRequest(
    camera.takePhoto,
    ({ path }) => hold(path),
    () => hold(),
  );

  // Nothing here clears the photo after a failure, so the same picture can be sent again without
  // retaking it.
  const proof = useRequest(sendProof, {
    name: 'Gửi ảnh thực tế',
    id: forProduct,
    onSuccess() {
      removeScreen();
      refreshSellingLists();
    },
    showSuccess() {
      showToastEx('Gửi ảnh thực tế thành công!', { shadow: false });
      navigation.popToTop();
    },
    showFailure: failureToast('Gửi ảnh thực tế thất bại, vui lòng thử lại.', { shadow: false }),
  });

  // The strict comparison matters: while the answer is still unknown, the page is shown with an
  // empty preview instead of the permission view.
  if (isGranted === false) {
    return <CameraPermissionView accessPermisstionPress={request} />;
  }
  // The shutter state is picked in order: PROCESSING while a photo is being taken, then READY once
  // the camera is, otherwise undefined. The guard on sending narrows the URI to a string, as there
  // is none before the first photo.
  return (
    <Page>
      <PreviewBox>
        {photoUri ? (
          <Picture
            accessibilityLabel="Ảnh vừa chụp"
            contentFit="contain"
            source={photoUri}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          isGranted && <CameraPreview {...camera.previewProps} />
        )}
      </PreviewBox>
      <View style={styles.tips}>
        <Text style={styles.tipsText}>{TIPS[state]}</Text>
      </View>
      <ProofCameraBottomBar
        state={state}
        takePictureButtonState={shutter.sending ? 'PROCESSING' : camera.isReady ? 'READY' : undefined}
        doneLoading={proof.sending}
        takePicturePress={() => shutter.send()}
        retakePress={() => hold()}
        onDonePress={() => photoUri && proof.send(photoUri, forProduct)}
      />
      <CameraHeader {...camera.headerProps} onGoBack={leave} />
    </Page>
  );
}

const styles = StyleSheet.create({
  tips: { flexGrow: 1, justifyContent: 'center', minHeight: AppSpaces.S64 },
  tipsText: { fontSize: FSize.S12, textAlign: 'center' },
});
