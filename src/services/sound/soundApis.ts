import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

export interface ListenLog {
  productId: number;
  audioUrl: string;
  /** The furthest position heard, in seconds. */
  duration: number;
  isWhole: boolean;
}

export const submitVoiceApi = post<ResponseEnvelope, ListenLog>('/private/sound/addSoundListenLog');
export const getTopVoiceApi = get('/private/sound/getTopFavorite');

/** Multipart, with one part named "file". */
export const uploadSoundApi = post<ResponseEnvelope<{ uploadedUrl?: string }>>('/private/soundUpload/upload');
