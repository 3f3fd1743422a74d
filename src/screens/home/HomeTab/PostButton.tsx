import { useEffect, useRef } from 'react';

import { Button, type CommunityAuthorizeRef, CommunityAuthorizeSheet } from '@/components/DesignKit';
import { passSellerGate } from '@/flows/gates/passSellerGate';
import { openPostForm } from '@/flows/posting/openPostForm';
import { openTakePhotos } from '@/flows/posting/openTakePhotos';
import type { PostPhotoItem } from '@/models/PostDraft';
import { logEvent } from '@/utils/analytics';
import { onPhotoRequest } from '@/utils/functional/photos';

/** Opens the camera, then the posting form with the photos. */
export function startNewPost(onFormOpened?: () => void): void {
  const onDone = (imagesUploading: PostPhotoItem[]) => {
    openPostForm(imagesUploading);
    onFormOpened?.();
  };
  logEvent({ name: 'click_create_new_post' });
  onPhotoRequest('CAMERA', () => openTakePhotos({ onDone, imagesInit: [] }));
}

interface PostButtonProps {
  /** Delay in ms, applied even when no sign-in was needed. */
  wait?: number;
  /** Called once the user may sell and the district is verified. */
  onAllowed: () => void;
}

/** Set by the currently mounted button, since a sign-in may remount the tabs and unmount the one that was pressed. */
let continuePosting: (() => void) | undefined;

export function PostButton({ wait, onAllowed }: PostButtonProps) {
  const verification = useRef<CommunityAuthorizeRef>(null);
  const isUnverified = useRef(false);

  useEffect(() => {
    continuePosting = () => (isUnverified.current ? verification.current?.open() : onAllowed());
    return () => {
      continuePosting = undefined;
    };
  }, [onAllowed]);

  const press = () => passSellerGate(() => continuePosting?.(), wait);

  return (
    <>
      <Button title="Đăng bán" iconName="posting_camera" onPress={press} />
      <CommunityAuthorizeSheet
        ref={verification}
        checkers={['UNVERIFY_LOCALE']}
        callback={result => {
          isUnverified.current = result === 'UNVERIFY_LOCALE';
        }}
        onVerifySuccess={press}
      />
    </>
  );
}
