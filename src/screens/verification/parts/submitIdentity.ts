import { sidesOf, type VerifySide } from '@/models/IdVerification';
import { waitForState } from '@/state/core/waitForState';
import { watchedService } from '@/state/core/watchedService';
import { store } from '@/state/store';
import {
  UploadImageIDRequestAction,
  VerifyIDFailureAction,
  VerifyIDRequestAction,
  VerifyIDSuccessAction,
} from '@/state/VerifyID/actions';
import { sideFields } from '@/state/VerifyID/reducer';
import { missingSides, selectVerifyID, uploadStatusOf } from '@/state/VerifyID/selectors';

export const SIDE_NAMES: Record<VerifySide, string> = { FRONT: 'mặt trước', BACK: 'mặt sau', SELFIE: 'mặt bạn' };

const submit = watchedService([VerifyIDRequestAction, VerifyIDSuccessAction, VerifyIDFailureAction]);

/** Uploads the photo of one side, as it is in the store now. */
export function uploadSide(type: VerifySide): void {
  const uri = selectVerifyID(store.getState())[sideFields[type].uri];
  if (uri) {
    store.dispatch(UploadImageIDRequestAction({ type, uri, targetId: Date.now() }));
  }
}

/** Uploads the face, and again what has failed of the document, and then submits all photos. */
export async function submitIdentity(): Promise<void> {
  const sent = selectVerifyID(store.getState());
  const { documentType } = sent.imageIdDataUrl;
  new Set<VerifySide>([...missingSides(sent), 'SELFIE']).forEach(uploadSide);
  const state = await waitForState(({ VerifyID }) => {
    // The user may go back and choose another kind of document meanwhile.
    const current = { ...VerifyID, imageIdDataUrl: { ...VerifyID.imageIdDataUrl, documentType } };
    return uploadStatusOf(current) === 'REQUEST' ? undefined : current;
  });
  const missing = missingSides(state).at(-1);
  if (missing) {
    const message: string = state[sideFields[missing].error]?.message ?? '';
    throw new Error(missing === 'SELFIE' ? message : `Ảnh ${SIDE_NAMES[missing]} chưa được tải lên. ${message}`.trim());
  }
  const { imageIdDataUrl } = state;
  const hasBack = sidesOf(documentType).includes('BACK');
  await submit({ ...imageIdDataUrl, documentIdBack: hasBack ? imageIdDataUrl.documentIdBack : '' });
}
