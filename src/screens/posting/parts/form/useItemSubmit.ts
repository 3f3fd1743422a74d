import { StackActions, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { type ApiError, isRejected } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import type { RequestStatus } from '@/models/RequestStatus';
import { alert } from '@/platform/alert/alert';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { isRenewalPostponed } from '@/services/sessionRenewal';
import { isLocalRecording, uploadSoundService } from '@/services/sound/soundServices';
import { appTokenSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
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
  const isMounted = useIsMounted();
  const photosStatus = photosStatusOf(values.photos);

  const closeCoveringScreens = () => {
    const { routes = [] } = navigation.getState() ?? {};
    // -1 once the form itself has closed.
    const coveringCount = [...routes].reverse().findIndex(route => route.key === key);
    if (coveringCount > 0) {
      navigation.dispatch(StackActions.pop(coveringCount));
    }
  };

  const isUnfinished = !!progress && progress.postStatus !== 'SUCCESS';
  // A tapped notification can close screens. The item would then never be sent, or its draft be posted again while the
  // request is still running. Screens that go back to the first one would seem stuck if they stayed, too.
  usePreventRemove(isUnfinished, ({ data }) => {
    if (appTokenSelector.selector(store.getState())) {
      closeCoveringScreens();
    } else {
      // A sign-out closes all screens, or the next person would find the form and post its item as his own.
      navigation.dispatch(data.action);
    }
  });
  useAppEvent(AppEvents.RETURN_TO_SENDING_FORM, onReturn => {
    if (isUnfinished) {
      closeCoveringScreens();
      onReturn();
    }
  });

  const retry = useLatestCallback(() => {
    retryPhotos();
    setProgress(current => current ?? {});
  });

  const fail = (stage: SubmitStage, error?: unknown) => {
    const [title, message] = failures[stage];
    const isUnanswered = stage === 'item' && !isRejected(error as ApiError);
    const reviewAnywhere = () => {
      // Whoever has put off signing in again may be doing so in another way, on a screen above.
      if (!isRenewalPostponed()) {
        closeCoveringScreens();
      }
      review(stage);
    };
    setProgress(undefined);
    // A photo can also fail while the seller is still writing, or taking further photos on the screen above.
    alert(title, withCause(isUnanswered ? UNANSWERED + message : message, error), [
      { text: 'Xem lại', style: 'cancel', onPress: progress ? reviewAnywhere : () => review(stage) },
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
      // The next person would post it.
      if (!isMounted()) {
        return;
      }
      stage = 'item';
      setProgress({ postStatus: 'REQUEST' });
      await save(toItemRequest(values, audioUrl));
      setProgress({ postStatus: 'SUCCESS' });
    } catch (error) {
      isSending.current = false;
      // Only a sign-out closes the form meanwhile, and the next person has nothing to do with it.
      if (isMounted()) {
        fail(stage, error);
      }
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
