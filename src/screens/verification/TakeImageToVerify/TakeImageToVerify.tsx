/*
 * Switches between two states of one screen, and the presence of a photo decides which. Without a
 * photo it shows the camera and a shutter button; with one it shows the picture and the choice to
 * retake or approve it. A shot passes from the camera hook through pickPhoto into the store, and
 * comes back as the photo to judge. Approving hands over to the photos hook, which uploads the
 * side and moves on, or submits everything after the selfie.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PreviewBox } from '@/components/camera/CameraPreview';
import { Back, Button, Header, Text, Title } from '@/components/DesignKit';
import { Popup } from '@/components/Popup/Popup';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { Picture } from '@/platform/images/images';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { CameraBox } from './CameraBox';
import { captureTexts } from './captureTexts';
import { useIdentityPhotos } from './useIdentityPhotos';
import { useVerifyCamera } from './useVerifyCamera';

/** Photographs one side of an identity document, or the user's face, and uploads what the user approves. */
export function TakeImageToVerify() {
  // The param can change while the screen stays mounted: after the front is approved, the photos
  // hook sets it to BACK. Whatever depends on the side is therefore derived from it at each
  // render.
  const { verifyType = 'FRONT' } = useParams<'TakeImageToVerify'>();
  const { top, bottom } = useSafeAreaInsets();
  const leave = useLeave();
  // isSubmitting follows the final submission and not the upload of one side, so approving the
  // front or back does not block the buttons here.
  const { photo, documentType, isSubmitting, errorMessage, hideError, pickPhoto, onUploadImage } =
    useIdentityPhotos(verifyType);
  // The camera hook knows nothing of sides. It reports a file's uri, and pickPhoto stores it under
  // the current side.
  const { camera, isGranted, takePicture, isBusy } = useVerifyCamera({
    startsInFront: verifyType === 'SELFIE',
    onTaken: pickPhoto,
  });
  // Text and picture follow the same condition, so the instructions cannot disagree with what is
  // shown.
  const { title, text } = captureTexts(verifyType, documentType)[photo ? 'review' : 'camera'];

  // The retake button calls pickPhoto without a uri, which clears the side's photo and so brings
  // the camera back. It is disabled during a submission, which still needs the photo.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}>
      <Header centerComponent={<Title>Chụp hình</Title>} leftComponent={<Back onPress={leave} />} />
      <PreviewBox ratio={1}>
        {photo ? (
          <Picture
            accessibilityLabel="Ảnh vừa chụp"
            cachePolicy="none"
            contentFit="cover"
            source={photo}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <CameraBox camera={camera} isGranted={isGranted} />
        )}
      </PreviewBox>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {photo ? (
        <View style={styles.buttons}>
          <Button
            title="Chụp lại"
            buttonStyle={styles.button}
            disabled={isSubmitting}
            type="outline"
            onPress={() => pickPhoto()}
          />
          <Button title="Trông ổn rồi" buttonStyle={styles.button} loading={isSubmitting} onPress={onUploadImage} />
        </View>
      ) : (
        <Button
          accessibilityLabel="Chụp ảnh"
          borderRadius={AppSpaces.S32}
          buttonStyle={styles.shutter}
          height={AppSpaces.S64}
          iconName="photo_camera"
          iconStyle={styles.shutterIcon}
          disabled={isBusy}
          loading={isBusy}
          onPress={takePicture}
        />
      )}
      {!!errorMessage && (
        <Popup title="Đã xảy ra lỗi" messenger={errorMessage} typeMessenger="ERROR" onCancel={hideError} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  texts: { flexGrow: 1, gap: AppSpaces.S8, justifyContent: 'center', padding: AppSpaces.S16 },
  title: { fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  text: { color: AppColors.tertiary_grey, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  button: { flex: 1 },
  shutter: { alignSelf: 'center', width: AppSpaces.S64 },
  shutterIcon: { height: AppSpaces.S32, tintColor: AppColors.white, width: AppSpaces.S32 },
});
