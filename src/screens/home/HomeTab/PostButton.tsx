import { useEffect, useRef } from 'react';

import { Button, type CommunityAuthorizeRef, CommunityAuthorizeSheet } from '@/components/DesignKit';
import { passSellerGate } from '@/flows/gates/passSellerGate';
import { openTakePhotos } from '@/flows/posting/openTakePhotos';
import type { PostPhotoItem } from '@/models/PostDraft';
import { logEvent } from '@/utils/analytics';
import { onPhotoRequest } from '@/utils/functional/photos';
import { NavigationServices } from '@/utils/NavigationServices';

export const openPostForm = (imagesUploading: PostPhotoItem[]): void =>
  NavigationServices.navigate('PostDescription', { imagesUploading });

/** Opens the camera, and with its photos the form. */
export function startNewPost(onFormOpened?: () => void): void {
  const onDone = (imagesUploading: PostPhotoItem[]) => {
    openPostForm(imagesUploading);
    onFormOpened?.();
  };
  logEvent({ name: 'click_create_new_post' });
  onPhotoRequest('CAMERA', () => openTakePhotos({ onDone, imagesInit: [] }));
}

interface PostButtonProps {
  /** How long it waits even where no sign-in was needed, in ms. */
  wait?: number;
  /** The person may sell, and his district is verified. */
  onAllowed: () => void;
}

/** Of the button that is there now: a sign-in may start the tabs anew, without the one that was pressed. */
let goOn: (() => void) | undefined;

export function PostButton({ wait, onAllowed }: PostButtonProps) {
  const verification = useRef<CommunityAuthorizeRef>(null);
  const isUnverified = useRef(false);

  useEffect(() => {
    goOn = () => (isUnverified.current ? verification.current?.open() : onAllowed());
    return () => {
      goOn = undefined;
    };
  }, [onAllowed]);

  const press = () => passSellerGate(() => goOn?.(), wait);

  return (
    <>
      <Button title="Đăng bán" iconName="posting_camera" onPress={press} />
      <CommunityAuthorizeSheet
        ref={verification}
        checkers={['UNVERIFY_LOCALE']}
        callback={verdict => {
          isUnverified.current = verdict === 'UNVERIFY_LOCALE';
        }}
        onVerifySuccess={press}
      />
    </>
  );
}
