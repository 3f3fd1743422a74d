import { randomUUID } from 'expo-crypto';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { restClient } from '@/services/restClient';
import { service, withoutRenewal } from '@/services/service';
import { uploadAsUser } from '@/services/uploadAsUser';

import { getTopVoiceApi, submitVoiceApi, uploadSoundApi } from './soundApis';

export const submitVoiceService = withoutRenewal(service(submitVoiceApi));
/** @unused No screen lists the most popular pitches. */
export const getTopVoiceService = service(getTopVoiceApi);

/** False for a pitch that the backend already stores. */
export const isLocalRecording = (location?: string): location is string => !!location && !/^https?:/i.test(location);

/** Takes the location as the recorder gave it. Resolves only if the recording was stored. */
export async function uploadSoundService(location: string) {
  if (!isLocalRecording(location)) {
    throw new Error('Only a local recording can be uploaded');
  }
  const file = { uri: location, name: `${randomUUID()}.m4a`, type: 'audio/m4a' };
  const { status, data: body } = await uploadAsUser(headers =>
    uploadFiles(restClient.getUri({ url: uploadSoundApi.path }), [file], headers),
  );
  const response: ResponseEnvelope<{ uploadedUrl?: string } | null> = JSON.parse(body);
  const uploadedUrl = response.data?.uploadedUrl;
  if (![status, response.responseCode ?? 200].every(code => String(code).startsWith('2')) || !uploadedUrl) {
    throw new Error(response.responseText);
  }
  return { ...response, data: { uploadedUrl } };
}
