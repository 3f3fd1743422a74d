export type DocumentType = 'GPLX' | 'HC' | 'CMND';

export type VerifySide = 'FRONT' | 'BACK' | 'SELFIE';

/** What an identity check submits; the photos are names of uploaded images. */
export interface ImageIdDataUrl {
  documentType: DocumentType;
  documentIdFront: string;
  documentIdBack: string;
  selfie: string;
}
