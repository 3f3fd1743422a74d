/*
 * Makes the keyword endpoints callable, with failures handled by `checked`. Saved keywords load
 * ten at a time, so successive full pages use the offsets 0, 10 and 20.
 */
import { checked } from '@/services/checked';
import { deleteOnce } from '@/services/deleteOnce';
import { service } from '@/services/service';

import * as apis from './keywordApis';

// Saved keywords
export const getKeywordsService = checked(service(apis.getKeywordsApi, (offset: number) => ({ limit: 10, offset })));
export const saveKeywordService = checked(service(apis.saveKeywordApi));
/**
 * `deleteOnce` wraps the checked call and not the bare service, so it works with the checked
 * outcome. Callers pass just the id.
 */
export const deleteKeywordService = deleteOnce(checked(service(apis.deleteKeywordApi, (id: number) => ({ id }))));
export const checkKeywordIsSavedService = checked(service(apis.checkKeywordIsSavedApi));

// Keyword alerts
export const getAlertKeywordsService = checked(service(apis.getAlertKeywordsApi));
export const addKeyWordService = checked(service(apis.addKeyWord));
export const removeKeyWordService = checked(service(apis.removeKeyWord));
export const addLocalSaveKeyService = checked(service(apis.addLocalSaveKey));
export const removeLocalSaveKeyService = checked(service(apis.removeLocalSaveKey));
