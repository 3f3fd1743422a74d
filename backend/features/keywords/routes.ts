/*
 * Manages two separate keyword lists. Alert keywords are kept as one record per user, which update
 * rewrites from what alertsOf returns, and they apply in that user's districts. Saved keywords are
 * single rows with their own ids, looked up through savedBy so that users reach only their own.
 */
import {
  addKeyWord,
  addLocalSaveKey,
  checkKeywordIsSavedApi,
  deleteKeywordApi,
  getAlertKeywordsApi,
  getKeywordsApi,
  removeKeyWord,
  removeLocalSaveKey,
  saveKeywordApi,
} from '@/services/keywords/keywordApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import { alertsOf, currentDistrictId } from './alerts';
import type { KeywordAlerts } from './records';

const MAX_ALERTS = 30;
const MAX_ALERT_LENGTH = 32;
const MAX_SEARCH_LENGTH = 70;

const isSameKeyword = (one: string, other: unknown) => one.toLowerCase() === String(other).toLowerCase();

/**
 * Returns the keyword as typed: trimming serves only to detect blank ones, and outer spaces count
 * towards the length.
 */
function checkKeyword(keyword: unknown, maxLength: number): string {
  if (typeof keyword !== 'string' || !keyword.trim() || keyword.length > maxLength) {
    throw new Refusal(400, 'Từ khoá không hợp lệ');
  }
  return keyword;
}

export const keywordAlertRoutes: Routes = (app, { db }) => {
  // alertsOf fills in the current district when none is chosen, so any change also stores that
  // district. The alerts then stay with it even if the user's current district changes.
  const update = (me: Person, change: Partial<KeywordAlerts>) =>
    db.keywordAlerts.set(me.id, { ...alertsOf(db, me), ...change });

  route(app, getAlertKeywordsApi, ({ me }) => {
    const { keywords, districtIds } = alertsOf(db, me);
    return ok({ keywords, localeIds: districtIds });
  });

  route(app, addKeyWord, ({ me, body }) => {
    const keyword = checkKeyword(body.keyword, MAX_ALERT_LENGTH);
    // A keyword that differs only in case is replaced by the new spelling and moves to the front.
    // With 30 stored, adding one of them again leaves 29 others and passes, while a new one is
    // refused.
    const others = alertsOf(db, me).keywords.filter(other => !isSameKeyword(other, keyword));
    if (others.length >= MAX_ALERTS) {
      throw new Refusal(400, `Bạn chỉ lưu được tối đa ${MAX_ALERTS} từ khoá`);
    }
    update(me, { keywords: [keyword, ...others] });
    return ok();
  });

  route(app, removeKeyWord, ({ me, body }) => {
    // Unlike adding, removing needs the exact spelling; an unknown keyword changes nothing.
    update(me, { keywords: alertsOf(db, me).keywords.filter(keyword => keyword !== body.keyword) });
    return ok();
  });

  route(app, addLocalSaveKey, ({ me, body }) => {
    const saved = me.districts.find(({ districtId }) => districtId === body.localeId);
    if (!saved) {
      throw new Refusal(404, 'Bạn chưa lưu quận/huyện này');
    }
    // With no district chosen and 5 as the current one, adding 7 stores 5 and 7. The Set keeps a
    // repeated district from being stored twice.
    update(me, { districtIds: [...new Set([...alertsOf(db, me).districtIds, saved.districtId])] });
    return ok();
  });

  route(app, removeLocalSaveKey, ({ me, body }) => {
    const districtIds = alertsOf(db, me).districtIds.filter(id => id !== body.localeId);
    // An empty list can't be kept, since alertsOf would read it as the current district.
    if (!districtIds.length) {
      throw new Refusal(400, 'Bạn phải chọn ít nhất 1 địa phương');
    }
    update(me, { districtIds });
    return ok();
  });
};

export const savedKeywordRoutes: Routes = (app, { db }) => {
  const savedBy = (me: Person) => db.savedKeywords.filter(({ personId }) => personId === me.id);
  const findSaved = (me: Person, keyword: unknown) => savedBy(me).find(saved => isSameKeyword(saved.keyword, keyword));

  route(app, getKeywordsApi, ({ me, query }) => {
    const rows = savedBy(me).map(({ id, keyword, districtId }) => ({
      id,
      keyword,
      locationName: db.districts.find(district => district.id === districtId)?.shortName,
    }));
    // Rows are stored oldest first, and the list shows the newest first.
    return page(rows.toReversed(), query);
  });

  route(app, saveKeywordApi, ({ me, body }) => {
    const keyword = checkKeyword(body.keyword, MAX_SEARCH_LENGTH);
    let saved = findSaved(me, keyword);
    // Saving a keyword again returns the existing id and keeps the district it was first saved
    // with.
    if (!saved) {
      saved = { id: nextId(db.savedKeywords), personId: me.id, keyword, districtId: currentDistrictId(me) };
      db.savedKeywords.push(saved);
    }
    return ok({ id: saved.id });
  });

  // For a keyword that isn't saved the id is undefined, which JSON leaves out, so the app receives
  // an empty object.
  route(app, checkKeywordIsSavedApi, ({ me, body }) => ok({ id: findSaved(me, body.keyword)?.id }));

  route(app, deleteKeywordApi, ({ me, body }) => {
    const saved = savedBy(me).find(({ id }) => id === body.id);
    if (!saved) {
      throw new Refusal(404, 'Không tìm thấy từ khoá này');
    }
    db.savedKeywords = db.savedKeywords.filter(other => other !== saved);
    return ok();
  });
};
