import { StackActions, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { type ApiError, isRejected } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import type { RequestStatus } from '@/models/RequestStatus';
import { alert } from '@/platform/alert/alert';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { isLocalRecording, uploadSoundService } from '@/services/sound/soundServices';
import { logEvent } from '@/utils/analytics';
import { withCause } from '@/utils/functional/explainFailure';

import { type ItemValues, photosStatusOf } from './itemForm';
import { toItemRequest } from './toItemRequest';

const failures = {
  photos: ['Lỗi tải Hình ảnh', 'Vui lòng xem lại Ảnh hoặc nhấn Đăng lại'],
  voice: ['Lỗi tải Âm thanh', 'Vui lòng xem lại Âm thanh hoặc nhấn Đăng lại'],
  item: ['Lỗi đăng bài', 'Vui lòng nhấn Đăng lại hoặc Xem lại'],
} as const;

const UNANSWERED = 'Không nhận được phản hồi nên chưa rõ bài đã được lưu hay chưa. ';

export type SubmitStage = keyof typeof failures;

interface Progress {
  audioStatus?: RequestStatus;
  postStatus?: RequestStatus;
}

interface ItemSubmitOptions {
  values: ItemValues;
  awaitsRecording?: boolean;
  save: (request: ItemRequest) => Promise<unknown>;
  retryPhotos: () => void;
  /** Shows the part of the form that failed. */
  review: (stage: SubmitStage) => void;
}

/**
 * Waits for the photos and for a recording that is being handed over, uploads a new recording, then saves the item.
 * `progress` is set while that runs.
 */
export function useItemSubmit({ values, awaitsRecording, save, retryPhotos, review }: ItemSubmitOptions) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [progress, setProgress] = useState<Progress>();
  // Stays set after a success, so that the item can't be sent twice.
  const isSending = useRef(false);
  const photosStatus = photosStatusOf(values.photos);

  // A tapped notification can close screens. The draft could then be posted again while its request is still running.
  usePreventRemove(progress?.audioStatus === 'REQUEST' || progress?.postStatus === 'REQUEST', () => {
    const { routes = [] } = navigation.getState() ?? {};
    const coveringCount = routes.length - 1 - routes.findIndex(route => route.key === key);
    if (coveringCount > 0) {
      // Some screens go back to the first one. They would seem stuck if they stayed, too.
      navigation.dispatch(StackActions.pop(coveringCount));
    }
  });

  const retry = useLatestCallback(() => {
    retryPhotos();
    // A photo can fail while the seller is on another screen.
    if (navigation.isFocused()) {
      Keyboard.dismiss();
      setProgress(current => current ?? {});
    }
  });

  const fail = (stage: SubmitStage, error?: unknown) => {
    const [title, message] = failures[stage];
    const isUnanswered = stage === 'item' && !isRejected(error as ApiError);
    setProgress(undefined);
    alert(title, withCause(isUnanswered ? UNANSWERED + message : message, error), [
      { text: 'Xem lại', style: 'cancel', onPress: () => review(stage) },
      // A photo can also fail while the seller is still writing.
      { text: 'Đăng lại', style: 'default', onPress: progress ? retry : retryPhotos },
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
    } catch (error) {
      isSending.current = false;
      fail(stage, error);
    }
  };

  const isDue = !!progress && photosStatus === 'SUCCESS' && !awaitsRecording;
  const sendOnce = useEffectEvent(() => !isSending.current && send());
  useEffect(() => {
    if (isDue) {
      sendOnce();
    }
  }, [isDue]);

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
