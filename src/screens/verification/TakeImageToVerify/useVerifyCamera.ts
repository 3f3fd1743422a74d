/*
 * Wraps the camera with the permission it needs and with a shutter that handles one shot at a time
 * from press to file. Mounting asks for the permission, and each press asks again, since it can be
 * withdrawn in between. A finished shot goes to the caller only while the screen is focused.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useCamera } from '@/components/camera/useCamera';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { deleteTemporaryFile } from '@/platform/localFiles/temporaryFiles';
import { onPhotoRequest } from '@/utils/functional/photos';
import { showToastEx } from '@/utils/showToastEx';

/** The camera, which asks for its permission at the start and closes the screen without it. */
export function useVerifyCamera({
  startsInFront,
  onTaken,
}: {
  startsInFront: boolean;
  onTaken: (uri: string) => void;
}) {
  const camera = useCamera({ startsInFront });
  const navigation = useNavigation();
  const leave = useLeave();
  const [hasAsked, setAsked] = useState(false);
  const [isGranted, setGranted] = useState(false);

  const withPermission = async (run: () => void) => {
    // An error while asking counts as a refusal.
    const isAllowed = await onPhotoRequest('CAMERA', run, { isForItem: false }).catch(() => false);
    // If the user has already gone elsewhere, leaving now would act on the wrong screen.
    if (!isAllowed && navigation.isFocused()) {
      leave();
      showToastEx('Morvani cần bạn cấp quyền Camera để có thể hỗ trợ bạn xác thực giấy tờ.', {
        duration: 'long',
        position: 'center',
        shadow: false,
      });
    }
  };
  useMount(() => void withPermission(() => setGranted(true)).then(() => setAsked(true)));

  const shutter = useSubmit(async () => {
    try {
      const uri = await camera.takeWholePhoto();
      if (navigation.isFocused()) {
        onTaken(uri);
      } else {
        // Nobody will take over this file, so it is deleted here.
        await deleteTemporaryFile(uri);
      }
    } catch {
      showToastEx('Camera chưa sẵn sàng, vui lòng đợi.', { shadow: false });
    }
  });

  const takePicture = () =>
    withPermission(() => {
      setGranted(true);
      void shutter.submit();
    });

  // A preview that has failed no longer counts as starting; otherwise the button would stay busy
  // for good.
  const isStarting = isGranted && !camera.isReady && !camera.previewProps.hasFailed;
  return { camera, isGranted, takePicture, isBusy: !hasAsked || isStarting || shutter.submitting };
}
