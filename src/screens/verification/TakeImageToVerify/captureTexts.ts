/*
 * Builds the title and text for one side of a document, in one version for taking the photo and
 * one for judging it. The caller picks the version.
 */
import { type DocumentType, TYPE_OF_DOCUMENT_LIST, type VerifySide } from '@/models/IdVerification';

import { SIDE_NAMES } from '../parts/submitIdentity';

export function captureTexts(side: VerifySide, documentType: DocumentType) {
  // The fallback covers a type that is not in the list.
  const document = TYPE_OF_DOCUMENT_LIST.find(({ id }) => id === documentType)?.text ?? 'CMND/CCCD';
  const isSelfie = side === 'SELFIE';
  // FRONT gives step 1 and BACK step 2; a selfie has its own title without a number.
  return {
    camera: {
      title: isSelfie
        ? 'Chụp hình khuôn mặt của bạn.'
        : `Bước ${side === 'FRONT' ? 1 : 2} - Chụp ${SIDE_NAMES[side]} ${document}.`,
      text: `Điều chỉnh ${isSelfie ? 'khuôn mặt' : document} của bạn nằm ở trung tâm và bấm nút chụp bên dưới.`,
    },
    review: {
      title: `Kiểm tra xem hình ${SIDE_NAMES[side]} đã rõ chưa?`,
      text: isSelfie
        ? 'Hãy chắc rằng hình ảnh khuôn mặt của bạn không bị mờ và loé sáng.'
        : `Ảnh ${document} của bạn phải rõ ràng, không bị mờ, mất góc hoặc bị loá.`,
    },
  };
}
