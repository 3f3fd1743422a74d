import { ApiError } from '@/models/ApiError';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { NoResponseError, type UploadResponse } from '@/platform/fileUpload/types';
import { checked } from '@/services/checked';
import type { Endpoint } from '@/services/endpoint';
import { restClient } from '@/services/restClient';
import { service } from '@/services/service';
import { uploadAsUser } from '@/services/uploadAsUser';

import {
  addProofApi,
  imageUploadApi,
  multipleSizeUploadApi,
  publicImageUploadApi,
  type UploadedName,
} from './imageUploadApis';

const UPLOADED_CODE = 205;
const NOT_STORED = 'Xảy ra lỗi tải ảnh lên. Vui lòng thử lại';
const NO_INTERNET = 'Lỗi internet, vui lòng kiểm tra kết nối.';

const lostConnection = () => new ApiError(601, NO_INTERNET);

const EXTENSIONS: Record<string, string> = {
  'image/png': '.png',
  'image/svg+xml': '.svg',
  'image/jpeg': '.jpg',
  'image/bmp': '.bmp',
  'image/x-icon': '.ico',
  'image/webp': '.webp',
};

export interface PhotoFile {
  id: string;
  localUri: string;
  mimeType?: string;
}

const urlOf = ({ path }: { path: string }) => restClient.getUri({ url: path });

function readEnvelope<Data>({ status, data }: UploadResponse): ResponseEnvelope<Data> {
  try {
    return JSON.parse(data);
  } catch {
    // A success that isn't JSON comes from a captive portal, a failure from a proxy in front of the backend.
    throw status < 300 && data.trim() ? lostConnection() : new Error(NOT_STORED);
  }
}

const withoutSession: typeof uploadAsUser = upload => upload({});

async function uploadOne<Data>(api: Endpoint<ResponseEnvelope<Data>, void>, uri: string, authenticate = uploadAsUser) {
  const file = { uri, name: 'morvani.png', type: 'image/png' };
  const send = (headers: Record<string, string>) => uploadFiles(urlOf(api), [file], headers);
  const response = await authenticate(send).catch((failure: unknown) => {
    throw failure instanceof NoResponseError ? lostConnection() : failure;
  });
  return readEnvelope<Data>(response);
}

/** Resolves with any JSON response; callers check its `responseCode`. The message of a failure can be shown. */
export const postOneImage = (path: string) => uploadOne(imageUploadApi, path);

/** Resolves with the thumbnail's URL. The message of a failure can be shown. */
export async function uploadAvatarImage(path: string): Promise<string> {
  const { data } = await checked(postOneImage)(path).catch((failure: unknown) => {
    throw failure instanceof ApiError ? failure : new Error(NOT_STORED);
  });
  if (!data?.uploadedUrlThumb) {
    throw new Error(NOT_STORED);
  }
  return data.uploadedUrlThumb;
}

/** For the avatar chosen at sign-up, before there is a session. */
export const uploadAnImagePublicApi = (path: string) => uploadOne(publicImageUploadApi, path, withoutSession);

/** For the photos of chats and identity documents. Resolves only if the image was stored, with its `data.imageName`. */
export async function uploadImageMultipleSize(path: string) {
  const response = await uploadOne(multipleSizeUploadApi, path);
  if (!String(response.responseCode).startsWith('2') || !response.data?.imageName) {
    throw new Error(response.responseText);
  }
  return response;
}

/** Resolves with any response; pass it to `readImageName` to check the result. */
export const uploadImageMultipleSizeService = (files: PhotoFile[], token: string) =>
  uploadFiles(
    urlOf(multipleSizeUploadApi),
    files.map(({ localUri, mimeType = '' }) => ({
      uri: localUri,
      name: `morvani${EXTENSIONS[mimeType] ?? '.png'}`,
      type: mimeType || 'image/png',
    })),
    { Authorization: token, Accept: 'application/json' },
  );

/** Returns the stored image's name, or throws if the upload failed. */
export function readImageName(response: UploadResponse): string {
  const { responseCode, responseText, data } = readEnvelope<UploadedName>(response);
  if (responseCode !== UPLOADED_CODE || !data?.imageName) {
    throw new Error(responseText);
  }
  return data.imageName;
}

/** Uploads one local photo as the signed-in user, and resolves with its stored name. New code takes this function. */
export const uploadPhoto = (localUri: string): Promise<string> =>
  uploadAsUser(({ Authorization = '' }) =>
    uploadImageMultipleSizeService([{ id: localUri, localUri }], Authorization),
  ).then(readImageName);

export const addProofService = checked(service(addProofApi));
