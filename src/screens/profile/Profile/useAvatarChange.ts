import { useDispatch } from 'react-redux';

import { ProfileUploadImageAvaAction } from '@/state/MyProfile/actions';
import { getImagePath, onPhotoRequest, pickAvatar, takeAvatar } from '@/utils/functional/photos';

export type AvatarSource = 'TAKE_PHOTO' | 'LIBRARY';

const sources = {
  TAKE_PHOTO: { permission: 'CAMERA', getPhoto: takeAvatar },
  LIBRARY: { permission: 'LIBRARY', getPhoto: pickAvatar },
} as const;

/** Returns a function that gets a cropped photo from the camera or the library and uploads it as the avatar. */
export function useAvatarChange() {
  const dispatch = useDispatch();
  return (source: AvatarSource) => {
    const { permission, getPhoto } = sources[source];
    const change = async () => {
      const photo = await getPhoto();
      if (photo) {
        dispatch(ProfileUploadImageAvaAction(getImagePath(photo.path)));
      }
    };
    return onPhotoRequest(permission, change, { isForItem: false }).catch(() => undefined);
  };
}
