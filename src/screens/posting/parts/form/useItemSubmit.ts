import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import type { RequestStatus } from '@/models/RequestStatus';
import { alert } from '@/platform/alert/alert';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { ItemRequest } from '@/services/posting/postingApis';
import { isLocalRecording, uploadSoundService } from '@/services/sound/soundServices';
import { logEvent } from '@/utils/analytics';

import { isComplete, type ItemValues, photosStatusOf } from './itemForm';
import { toItemRequest } from './toItemRequest';

const failures = {
  photos: ['Lỗi tải Hình ảnh', 'Vui lòng xem lại Ảnh hoặc nhấn Đăng lại'],
  voice: ['Lỗi tải Âm thanh', 'Vui lòng xem lại Âm thanh hoặc nhấn Đăng lại'],
  item: ['Lỗi đăng bài', 'Vui lòng nhấn Đăng lại hoặc Xem lại'],
} as const;

export type SubmitStage = keyof typeof failures;

interface Progress {
  audioStatus?: RequestStatus;
  postStatus?: RequestStatus;
}

interface ItemSubmitOptions {
  values: ItemValues;
  save: (request: ItemRequest) => Promise<unknown>;
  retryPhotos: () => void;
  /** Shows the part of the form that failed. */
  review: (stage: SubmitStage) => void;
}

/** Waits for the photos, uploads a new recording, then saves the item. `progress` is set while that runs. */
export function useItemSubmit({ values, save, retryPhotos, review }: ItemSubmitOptions) {
  const navigation = useNavigation();
  const [progress, setProgress] = useState<Progress>();
  // Stays set after a success, so that the item can't be sent twice.
  const isSending = useRef(false);
  const photosStatus = photosStatusOf(values.photos);

  // A tapped notification can close screens. The draft could then be posted again while its request is still running.
  usePreventRemove(progress?.audioStatus === 'REQUEST' || progress?.postStatus === 'REQUEST', () => undefined);

  const retry = useLatestCallback(() => {
    retryPhotos();
    // A photo can fail before the form is filled in, or while the seller is on another screen.
    if (isComplete(values) && navigation.isFocused()) {
      Keyboard.dismiss();
      setProgress(current => current ?? {});
    }
  });

  const fail = (stage: SubmitStage) => {
    const [title, message] = failures[stage];
    setProgress(undefined);
    alert(title, message, [
      { text: 'Xem lại', style: 'cancel', onPress: () => review(stage) },
      { text: 'Đăng lại', style: 'default', onPress: retry },
    ]);
  };

  const send = async () => {
    let stage: SubmitStage = 'voice';
    let audioUrl = values.additionalInfo.sound || undefined;
    isSending.current = true;
    try {
      if (isLocalRecording(audioUrl)) {
        setProgress({ audioStatus: 'REQUEST' });
        audioUrl = (await uploadSoundService(audioUrl)).data.uploadedUrl;
      }
      stage = 'item';
      setProgress({ postStatus: 'REQUEST' });
      await save(toItemRequest(values, audioUrl));
      setProgress({ postStatus: 'SUCCESS' });
    } catch {
      isSending.current = false;
      fail(stage);
    }
  };

  const isSubmitted = !!progress;
  const onPhotosReady = useEffectEvent(() => !isSending.current && send());
  useEffect(() => {
    if (isSubmitted && photosStatus === 'SUCCESS') {
      onPhotosReady();
    }
  }, [isSubmitted, photosStatus]);

  const onPhotoFailed = useEffectEvent(() => fail('photos'));
  useEffect(() => {
    if (photosStatus === 'FAILURE') {
      onPhotoFailed();
    }
  }, [photosStatus]);

  const submit = useLatestCallback(() => {
    Keyboard.dismiss();
    if (photosStatus === 'FAILURE') {
      return retryPhotos();
    }
    if (photosStatus === 'SUCCESS') {
      logEvent({ name: 'click_submit_new_post' });
    }
    setProgress(current => current ?? {});
  });

  return { progress, photosStatus, submit, retry, close: () => setProgress(undefined) };
}
