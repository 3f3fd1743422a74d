import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import { sidesOf, type VerifySide } from '@/models/IdVerification';
import { verifyIdSelector } from '@/state/selectors';
import {
  UploadImageIDRequestAction,
  VerifyIDPickBackImageAction,
  VerifyIDPickFrontImageAction,
  VerifyIDPickSelfieImageAction,
  VerifyIDRequestAction,
} from '@/state/VerifyID/actions';
import { sideFields } from '@/state/VerifyID/reducer';
import { missingSides, selectVerifyID, uploadStatusOf } from '@/state/VerifyID/selectors';

import { SIDE_NAMES } from './captureTexts';

const pickActions = {
  FRONT: VerifyIDPickFrontImageAction,
  BACK: VerifyIDPickBackImageAction,
  SELFIE: VerifyIDPickSelfieImageAction,
};

/** The submission that the face photo's confirmation starts. The screen shows its photo until the end. */
interface Submission {
  photo: string;
  step: 'UPLOADING' | 'SUBMITTING';
}

/** The photo of the side that the screen shows, its upload, and after the last one the submission of all. */
export function useIdentityPhotos(side: VerifySide) {
  const verification = useSelector(selectVerifyID);
  const verifyId = useSelector(verifyIdSelector.selector, verifyIdSelector.equalityFn);
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  const [submission, setSubmission] = useState<Submission>();
  const [errorMessage, setErrorMessage] = useState<string>();

  const { imageIdDataUrl, verifyIDStatus, verifyIDError } = verification;
  const { documentType } = imageIdDataUrl;
  const isSelfie = side === 'SELFIE';
  const photo = submission?.photo ?? verification[sideFields[side].uri];

  const fail = (message = '') => {
    setSubmission(undefined);
    setErrorMessage(message.includes('code 404') ? 'Lỗi trong quá trình xác thực, xin vui lòng thử lại sau.' : message);
  };

  const upload = (type: VerifySide) => {
    const uri = verification[sideFields[type].uri];
    if (uri) {
      dispatch(UploadImageIDRequestAction({ type, uri, targetId: Date.now() }));
    }
  };

  const onUploadImage = () => {
    if (!isSelfie) {
      upload(side);
      const isLast = side === 'BACK' || documentType === 'HC';
      if (isLast) {
        navigation.navigate('VerifyID', { verifyAction: 'ALMOST_DONE' });
      } else {
        navigation.setParams({ verifyType: 'BACK' });
      }
    } else if (photo && !submission) {
      setSubmission({ photo, step: 'UPLOADING' });
      // Also sends the document's photos again whose upload has failed since.
      new Set<VerifySide>([...missingSides(verification), 'SELFIE']).forEach(upload);
    }
  };

  const checkToUploadVerifyId = () => {
    setSubmission(current => current && { ...current, step: 'SUBMITTING' });
    const isPending = verifyIDStatus === 'REQUEST' && !!verifyId && verifyId !== 'REJECTED';
    if (!isPending) {
      const documentIdBack = sidesOf(documentType).includes('BACK') ? imageIdDataUrl.documentIdBack : '';
      dispatch(VerifyIDRequestAction({ ...imageIdDataUrl, documentIdBack }));
    }
  };

  const showMissingPhoto = () => {
    const [missing = side] = [...missingSides(verification)].reverse();
    const message = verification[sideFields[missing].error]?.message;
    fail(missing === 'SELFIE' ? message : `Ảnh ${SIDE_NAMES[missing]} chưa được tải lên. ${message ?? ''}`.trim());
  };

  // Until the face photo is confirmed, only the upload of the side on the screen matters.
  const isUploading = submission?.step === 'UPLOADING';
  useRequestOutcome(isUploading ? uploadStatusOf(verification) : undefined, checkToUploadVerifyId, showMissingPhoto);
  useRequestOutcome(
    isSelfie ? undefined : verification[sideFields[side].status],
    () => undefined,
    () => setErrorMessage(verification[sideFields[side].error]?.message),
  );
  useRequestOutcome(
    isSelfie ? verifyIDStatus : undefined,
    () => navigation.navigate('WaitingVerifyID'),
    () => fail(verifyIDError?.message),
  );

  return {
    photo,
    documentType,
    isSubmitting: !!submission,
    errorMessage,
    hideError: () => setErrorMessage(undefined),
    pickPhoto: (uri?: string) => void dispatch(pickActions[side](uri)),
    onUploadImage,
  };
}
