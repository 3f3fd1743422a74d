/*
 * Makes the feedback endpoints callable. Sending first waits for the device name, then adds it
 * with the platform and app version to the caller's message.
 */
import { Platform } from 'react-native';

import { appVersion, readDevice } from '@/platform/device/device';
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { type FeedbackMessage, getFeedbackHistoryApi, markReadFeedbackApi, sendFeedbackApi } from './feedbackApis';

const send = checked(service(sendFeedbackApi));

export async function sendFeedbackService(feedback: FeedbackMessage) {
  const { deviceName } = await readDevice();
  // `device` joins both parts: a phone named "X" on Android gives "android - X".
  return send({ ...feedback, appversion: appVersion, device: `${Platform.OS} - ${deviceName}` });
}

export const getFeedbackHistoryService = checked(service(getFeedbackHistoryApi));
export const markReadFeedbackService = checked(service(markReadFeedbackApi, (feedbackId: number) => ({ feedbackId })));
