/*
 * Declares the endpoints for sending feedback, paging through its history and marking an entry
 * read. Sending and history share one path and differ only in the HTTP method.
 */
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

export interface FeedbackLogItem {
  id: number;
  feedbackContent: string;
  feedbackAt: string;
  image?: string;
  /** The operator's reply. */
  responseFeedbackContent?: string;
  responseFeedbackAt?: string;
  /** Missing while unread. */
  userReadFeedbackAt?: string;
  /** The operator's picture. */
  morvaniLogo?: string;
}

export interface FeedbackMessage {
  message: string;
  /** The link of an uploaded photo. */
  image?: string;
}

/**
 * Callers supply only the message and image; sendFeedbackService adds these two fields to each
 * request.
 */
interface FeedbackRequest extends FeedbackMessage {
  appversion: string;
  device: string;
}

export const sendFeedbackApi = post<ResponseEnvelope, FeedbackRequest>('/private/feedback');
export const getFeedbackHistoryApi = get<ResponseEnvelope<never, FeedbackLogItem>, { limit: number; offset: number }>(
  '/private/feedback',
);
export const markReadFeedbackApi = post<ResponseEnvelope, { feedbackId: number }>(
  '/private/feedback/mark-read-feedback',
);
