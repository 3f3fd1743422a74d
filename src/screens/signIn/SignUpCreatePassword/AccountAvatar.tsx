/*
 * Shows the avatar held in the sign-up state and lets the user replace it. A press leads from the
 * photo request to the picker and then to the upload, whose resulting URL is dispatched to the
 * state, from where it comes back as the displayed image. The old avatar therefore stays visible
 * until the new one is stored, and the parent is told about the upload through a callback.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Icon, Spinner } from '@/components/DesignKit';
import { PhotoVeil } from '@/components/media/PhotoVeil';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { uploadAnImagePublicApi } from '@/services/imageUpload/imageUpload';
import { signupAvatarSelector } from '@/state/selectors';
import { SetAvatarAction } from '@/state/SignUp/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { failureAlert } from '@/utils/functional/explainFailure';
import { getImagePath, onPhotoRequest, pickAvatar } from '@/utils/functional/photos';

const showUploadError = failureAlert('Lỗi', 'Xảy ra lỗi tải ảnh lên. Vui lòng thử lại');

interface AccountAvatarProps {
  /** Called when an upload starts or ends. */
  onUploading?: (isUploading: boolean) => void;
}

/** The new account's avatar, with a button to change it. */
export function AccountAvatar({ onUploading }: AccountAvatarProps) {
  const avatar = useSelector(signupAvatarSelector.selector, signupAvatarSelector.equalityFn);
  const dispatch = useDispatch();

  const { send: upload, sending: isUploading } = useMountedRequest(
    uploadAnImagePublicApi,
    ({ data }) => {
      // A response can resolve without an image URL. Storing that would lose the current avatar,
      // so it is reported like a failed upload.
      if (data?.uploadedUrlThumb) {
        dispatch(SetAvatarAction(data.uploadedUrlThumb));
      } else {
        showUploadError();
      }
    },
    showUploadError,
  );
  // Also reports false on mount. The callback is a dependency, so a parent should pass a stable
  // function, such as a state setter; an inline one would be called again after every render.
  useEffect(() => onUploading?.(isUploading), [isUploading, onUploading]);

  const pick = async () => {
    const photo = await pickAvatar();
    // Nothing was picked if there is no photo, which ends the action without an alert.
    if (photo) {
      upload(getImagePath(photo.path));
    }
  };
  // The picker is handed over as a callback instead of being opened directly, so that the photo
  // request can come first.
  const choose = () => onPhotoRequest('LIBRARY', pick, { isForItem: false });

  return (
    <View style={styles.avatar}>
      <Avatar size={AppSpaces.S96} source={{ uri: avatar }} />
      {isUploading && (
        <PhotoVeil borderRadius={AppSpaces.S48}>
          <Spinner color={AppColors.white} />
        </PhotoVeil>
      )}
      <TouchableDebounce
        accessibilityLabel="Chọn ảnh đại diện"
        disabled={isUploading}
        hitSlop={HitSlop}
        style={styles.plus}
        onPress={choose}
      >
        <Icon color={AppColors.white} icon="add" size="small" />
      </TouchableDebounce>
    </View>
  );
}

/**
 * The button's radius S16 against its side S32 makes a circle as long as the first is half of the
 * second.
 */
const styles = StyleSheet.create({
  avatar: { alignSelf: 'center' },
  plus: {
    alignItems: 'center',
    backgroundColor: AppColors.black,
    borderColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    borderWidth: 2,
    bottom: 0,
    height: AppSpaces.S32,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    width: AppSpaces.S32,
  },
});
