import { createReducer } from '@reduxjs/toolkit';

import type { DocumentType, ImageIdDataUrl, VerifySide } from '@/models/IdVerification';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import * as actions from './actions';

export interface VerifyIDState {
  imageIdDataUrl: ImageIdDataUrl;
  /** The kind of document that the photos show. */
  lastDocumentTypeSelected?: DocumentType;

  frontImageUri?: string;
  backImageUri?: string;
  selfieImageUri?: string;

  frontTargetId?: number;
  backTargetId?: number;
  selfieTargetId?: number;

  uploadFrontImageIDStatus?: RequestStatus;
  uploadBackImageIDStatus?: RequestStatus;
  uploadSelfieImageIDStatus?: RequestStatus;
  uploadFrontImageIDError?: Error;
  uploadBackImageIDError?: Error;
  uploadSelfieImageIDError?: Error;

  verifyIDStatus?: RequestStatus;
  verifyIDError?: Error;

  getRejectverifyIDStatus?: RequestStatus;
  getRejectverifyIDError?: Error;
  infoRejectverifyID?: actions.RejectInfo;
}

/** The names of the fields that describe one side's photo. */
export const sideFields = {
  FRONT: {
    uri: 'frontImageUri',
    targetId: 'frontTargetId',
    status: 'uploadFrontImageIDStatus',
    error: 'uploadFrontImageIDError',
    imageName: 'documentIdFront',
  },
  BACK: {
    uri: 'backImageUri',
    targetId: 'backTargetId',
    status: 'uploadBackImageIDStatus',
    error: 'uploadBackImageIDError',
    imageName: 'documentIdBack',
  },
  SELFIE: {
    uri: 'selfieImageUri',
    targetId: 'selfieTargetId',
    status: 'uploadSelfieImageIDStatus',
    error: 'uploadSelfieImageIDError',
    imageName: 'selfie',
  },
} as const satisfies Record<VerifySide, object>;

const initState: VerifyIDState = {
  imageIdDataUrl: { documentType: 'CMND', documentIdFront: '', documentIdBack: '', selfie: '' },
};

const T = actions.VerifyIDActionTypes;

export const VerifyID = createReducer(initState, builder => {
  builder
    .addCase(actions.UploadImageIDRequestAction, (state, { payload: { type, targetId } }) => {
      const fields = sideFields[type];
      state[fields.targetId] = targetId;
      state[fields.status] = 'REQUEST';
      state[fields.error] = undefined;
    })
    .addCase(actions.UploadImageIDSuccessAction, (state, { payload: { type, url } }) => {
      const fields = sideFields[type];
      state[fields.status] = 'SUCCESS';
      state[fields.error] = undefined;
      state.imageIdDataUrl[fields.imageName] = url;
    })
    .addCase(actions.UploadImageIDFailureAction, (state, { payload: { type, error } }) => {
      const fields = sideFields[type];
      state[fields.status] = 'FAILURE';
      state[fields.error] = error;
    })
    // The photos have served their purpose.
    .addCase(actions.VerifyIDSuccessAction, () => initState)
    .addCase(
      T.GET_INFO_REJECT_VERIFY_ID_SUCCESS,
      (state, { result }: ReturnType<typeof actions.GetInfoRejectVerifyIDSuccessAction>) => {
        state.infoRejectverifyID = result;
      },
    )
    .addCase(actions.VerifyIDChooseTypeOfDocumentAction, (state, { payload }) => {
      state.imageIdDataUrl.documentType = payload;
    })
    .addCase(actions.VerifyIDPickFrontImageAction, (state, { payload }) => {
      state.frontImageUri = payload;
      state.lastDocumentTypeSelected = state.imageIdDataUrl.documentType;
    })
    .addCase(actions.VerifyIDPickBackImageAction, (state, { payload }) => {
      state.backImageUri = payload;
    })
    .addCase(actions.VerifyIDPickSelfieImageAction, (state, { payload }) => {
      state.selfieImageUri = payload;
    })
    .addCase(actions.ResetStateAction, () => initState);
  trackRequest(builder, T.VERIFY_ID_REQUEST, 'verifyIDStatus', 'verifyIDError');
  trackRequest(builder, T.GET_INFO_REJECT_VERIFY_ID_REQUEST, 'getRejectverifyIDStatus', 'getRejectverifyIDError');
});
