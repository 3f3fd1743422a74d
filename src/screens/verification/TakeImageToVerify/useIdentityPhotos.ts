import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import type { VerifySide } from '@/models/IdVerification';
import {
  VerifyIDPickBackImageAction,
  VerifyIDPickFrontImageAction,
  VerifyIDPickSelfieImageAction,
} from '@/state/VerifyID/actions';
import { sideFields } from '@/state/VerifyID/reducer';
import { selectVerifyID } from '@/state/VerifyID/selectors';

import { uploadSide } from '../parts/submitIdentity';
import { useIdentitySubmission } from '../parts/useIdentitySubmission';

const pickActions = {
  FRONT: VerifyIDPickFrontImageAction,
  BACK: VerifyIDPickBackImageAction,
  SELFIE: VerifyIDPickSelfieImageAction,
};

/** The photo of the side that the screen shows, its upload, and after the last one the submission of all. */
export function useIdentityPhotos(side: VerifySide) {
  const verification = useSelector(selectVerifyID);
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  const [errorMessage, setErrorMessage] = useState<string>();
  /** Shown until the next screen covers it, since a submission clears the store's photos. */
  const [sentPhoto, setSentPhoto] = useState<string>();

  const { documentType } = verification.imageIdDataUrl;
  const isSelfie = side === 'SELFIE';
  const photo = sentPhoto ?? verification[sideFields[side].uri];

  const submission = useIdentitySubmission(message =>
    setErrorMessage(message.includes('code 404') ? 'Lỗi trong quá trình xác thực, xin vui lòng thử lại sau.' : message),
  );

  const onUploadImage = () => {
    if (isSelfie) {
      setSentPhoto(photo);
      submission.send();
      return;
    }
    uploadSide(side);
    const isLast = side === 'BACK' || documentType === 'HC';
    if (isLast) {
      navigation.navigate('VerifyID', { verifyAction: 'ALMOST_DONE' });
    } else {
      navigation.setParams({ verifyType: 'BACK' });
    }
  };

  // Until the face photo is confirmed, only the upload of the side on the screen matters.
  useRequestOutcome(
    isSelfie ? undefined : verification[sideFields[side].status],
    () => undefined,
    () => setErrorMessage(verification[sideFields[side].error]?.message),
  );

  return {
    photo,
    documentType,
    isSubmitting: submission.sending,
    errorMessage,
    hideError: () => setErrorMessage(undefined),
    pickPhoto(uri?: string) {
      setSentPhoto(undefined);
      dispatch(pickActions[side](uri));
    },
    onUploadImage,
  };
}
