import { createAction } from '@reduxjs/toolkit';

import type { DocumentType, ImageIdDataUrl, VerifySide } from '@/models/IdVerification';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const VerifyIDActionTypes = actionTypes('@@verifyID/', [
  'UPLOAD_IMAGE_ID_REQUEST',
  'UPLOAD_IMAGE_ID_SUCCESS',
  'UPLOAD_IMAGE_ID_FAILURE',
  'VERIFY_ID_REQUEST',
  'GET_INFO_REJECT_VERIFY_ID_REQUEST',
  'GET_INFO_REJECT_VERIFY_ID_SUCCESS',
  'GET_INFO_REJECT_VERIFY_ID_FAILURE',
  'CHOOSE_TYPE_OF_DOCUMENT',
  'PICK_FRONT_IMAGE_TO_VERIFY',
  'PICK_BACK_IMAGE_TO_VERIFY',
  'PICK_SELFIE_IMAGE_TO_VERIFY',
  'RESET_STATE',
]);

const T = VerifyIDActionTypes;

export interface RejectInfo {
  /** The reason, as the operator wrote it. */
  content?: string;
}

/** `targetId` is when the user confirmed the photo; it tells the latest upload of a side from older ones. */
export const UploadImageIDRequestAction = createAction<{ type: VerifySide; uri: string; targetId: number }>(
  T.UPLOAD_IMAGE_ID_REQUEST,
);
export const UploadImageIDSuccessAction = createAction<{ type: VerifySide; url: string }>(T.UPLOAD_IMAGE_ID_SUCCESS);
export const UploadImageIDFailureAction = createAction<{ type: VerifySide; error: Error }>(T.UPLOAD_IMAGE_ID_FAILURE);

export const [VerifyIDRequestAction, VerifyIDSuccessAction, VerifyIDFailureAction] = requestActions<ImageIdDataUrl>(
  T.VERIFY_ID_REQUEST,
);

export const GetInfoRejectVerifyIDRequestAction = createAction(T.GET_INFO_REJECT_VERIFY_ID_REQUEST);
export const GetInfoRejectVerifyIDSuccessAction = (result?: RejectInfo) => ({
  type: T.GET_INFO_REJECT_VERIFY_ID_SUCCESS,
  result,
});
export const GetInfoRejectVerifyIDFailureAction = createAction<unknown>(T.GET_INFO_REJECT_VERIFY_ID_FAILURE);

export const VerifyIDChooseTypeOfDocumentAction = createAction<DocumentType>(T.CHOOSE_TYPE_OF_DOCUMENT);

/** These take the photo's local path; without one, they clear the side. */
export const VerifyIDPickFrontImageAction = createAction<string | undefined>(T.PICK_FRONT_IMAGE_TO_VERIFY);
export const VerifyIDPickBackImageAction = createAction<string | undefined>(T.PICK_BACK_IMAGE_TO_VERIFY);
export const VerifyIDPickSelfieImageAction = createAction<string | undefined>(T.PICK_SELFIE_IMAGE_TO_VERIFY);

export const ResetStateAction = createAction(T.RESET_STATE);
