import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { post, put } from '@/services/endpoint';

/** The URLs of an image stored in one size. */
export interface UploadedLinks {
  uploadedUrl?: string;
  uploadedUrlThumb?: string;
}

/** The name of an image stored in every size. */
export interface UploadedName {
  imageName?: string;
}

export const imageUploadApi = post<ResponseEnvelope<UploadedLinks>>('/private/image-upload');
export const publicImageUploadApi = post<ResponseEnvelope<UploadedLinks>>('/public/image-upload');
export const multipleSizeUploadApi = post<ResponseEnvelope<UploadedName>>('/private/image-upload/multiple-size');

/** Attaches photos that prove ownership to an item. */
export const addProofApi = put<ResponseEnvelope, { imageNames: string[]; id: number | string }>(
  '/private/v0.9/product/add-product-ownership-proof',
);
