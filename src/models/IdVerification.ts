export type DocumentType = 'GPLX' | 'HC' | 'CMND';

export type VerifySide = 'FRONT' | 'BACK' | 'SELFIE';

/** What an identity check submits; the photos are names of uploaded images. */
export interface ImageIdDataUrl {
  documentType: DocumentType;
  documentIdFront: string;
  documentIdBack: string;
  selfie: string;
}

/** The documents that prove an identity, in display order. */
export const TYPE_OF_DOCUMENT_LIST: { id: DocumentType; text: string }[] = [
  { id: 'GPLX', text: 'Giấy phép lái xe' },
  { id: 'HC', text: 'Hộ chiếu' },
  { id: 'CMND', text: 'CMND/CCCD' },
];

/** The photos that a document needs, in the order they are taken. A passport has no back side. */
export const sidesOf = (documentType: DocumentType): VerifySide[] =>
  documentType === 'HC' ? ['FRONT', 'SELFIE'] : ['FRONT', 'BACK', 'SELFIE'];
