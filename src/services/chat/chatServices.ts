/*
 * Builds the chat calls, all of them through `checked`, so that a non-2xx `responseCode` rejects.
 * Some take a bare id, which `ofConversation` or `ofMessage` wraps into the request; the others
 * take the request object as the endpoint declares it. The history has a further step, which makes
 * sure that there are rows and converts each of them for display.
 */
import { ApiError } from '@/models/ApiError';
import type { Pageable } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';
import { service } from '@/services/service';
import { helpConvertDataImgChatServerToFe } from '@/utils/chatImages';

import * as apis from './chatApis';

const ofConversation = (conversationId: number) => ({ conversationId });
const ofMessage = (chatMessageId: string) => ({ chatMessageId });

const getHistory = checked(service(apis.getChatHistoryApi));

export async function getChatHistoryService(
  { limit, offset }: Pick<Pageable, 'limit' | 'offset'>,
  conversationId: number,
) {
  const response = await getHistory({ conversationId, limit, offset });
  // An envelope that passed `checked` can still come without rows. Throwing keeps that case apart
  // from an empty array, which is returned as a page with no messages.
  if (!Array.isArray(response.dataArray)) {
    throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
  }
  return { ...response, dataArray: response.dataArray.map(helpConvertDataImgChatServerToFe) };
}

export const getChatInitializeDataApiService = checked(service(apis.getChatInitializeDataApi, ofConversation));

export const lockConversationService = checked(service(apis.lockConversationApi));
export const requestUnlockAConversationService = checked(service(apis.requestUnlockAConversationApi));
export const acceptUnlockConversationService = checked(service(apis.acceptUnlockConversationApi));
export const rejectUnlockConversationService = checked(service(apis.rejectUnlockConversationApi));

export const sharePhoneNumberService = checked(service(apis.sharePhoneNumberApi, ofConversation));
export const requestSharePhoneNumberService = checked(service(apis.requestSharePhoneNumberApi, ofConversation));
export const acceptPhoneSharingService = checked(service(apis.acceptPhoneSharingApi, ofMessage));
export const rejectPhoneSharingService = checked(service(apis.rejectPhoneSharingApi, ofMessage));

/**
 * These four take the whole request, so the caller passes `{ chatMessageId }` and, for the two bid
 * calls, adds `autoReduce`.
 */
export const acceptOfferService = checked(service(apis.acceptOfferApi));
export const rejectOfferService = checked(service(apis.rejectOfferApi));
export const acceptOfferBidService = checked(service(apis.acceptOfferBidApi));
export const rejectOfferBidService = checked(service(apis.rejectOfferBidApi));

export const imNotBuyerService = checked(service(apis.imNotBuyerApi, ofConversation));
