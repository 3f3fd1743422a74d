import { sidesOf, type VerifySide } from '@/models/IdVerification';
import type { RequestStatus } from '@/models/RequestStatus';

import type { RootState } from '../store';

import { sideFields, type VerifyIDState } from './reducer';

export const selectVerifyID = (state: RootState) => state.VerifyID;

export const photosOf = (state: VerifyIDState): string[] =>
  Object.values(sideFields).flatMap(({ uri }) => state[uri] ?? []);

const isUploaded = (state: VerifyIDState, side: VerifySide) => {
  const { uri, status, imageName } = sideFields[side];
  return !!state[uri] && state[status] === 'SUCCESS' && !!state.imageIdDataUrl[imageName];
};

/** The needed photos that the backend doesn't have, and that no upload is bringing. */
export const missingSides = (state: VerifyIDState): VerifySide[] =>
  sidesOf(state.imageIdDataUrl.documentType).filter(
    side => state[sideFields[side].status] !== 'REQUEST' && !isUploaded(state, side),
  );

/** The combined status of all needed photos: nothing may be submitted before "SUCCESS". */
export function uploadStatusOf(state: VerifyIDState): RequestStatus {
  const isRunning = sidesOf(state.imageIdDataUrl.documentType).some(
    side => state[sideFields[side].status] === 'REQUEST',
  );
  if (isRunning) {
    return 'REQUEST';
  }
  return missingSides(state).length ? 'FAILURE' : 'SUCCESS';
}
