/*
 * Detects the district at a position and manages the districts a user has saved. Coordinates pass
 * through `districtAt` and ids through `requireOpenDistrict`, so the routes that save work with a
 * known, open district. The saved list holds at most two entries, and `makeCurrent` leaves one of
 * them in use. The checks come before the changes to `me.districts`, so a refused request leaves
 * the list as it was.
 */
import type { Locale } from '@/models/Locale';
import {
  detectLocaleApi,
  detectNUserNVerifyLocaleApi,
  dropAndUseLocaleApi,
  dropLocationApi,
  getLocaleAroundApi,
  requestOpenLocaleApi,
  type SavedLocalesResponse,
  useLocaleApi,
  verifyLocaleApi,
} from '@/services/duskleaf/locale/localeApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { statusOf } from '../accounts/accounts';
import { toSearchText } from '../products/text';

import { districtContaining } from './cityMap';
import { distanceBetween, type Place, placeOf, verificationsOf } from './places';
import type { District, SavedDistrict } from './records';

interface DistrictSettings {
  radius?: number;
  aliasName?: string;
}

const MAX_SAVED_DISTRICTS = 2;
const MAX_ALIAS_LENGTH = 12;

export const localeRoutes: Routes = (app, { db }) => {
  const savedList = (me: Person): SavedLocalesResponse => ok({ locales: statusOf(db, me).locales });

  // Ids are compared as numbers, so "3" finds district 3.
  const requireOpenDistrict = (id: unknown): District => {
    const district = db.districts.find(known => known.id === Number(id));
    if (!district) {
      throw new Refusal(404, 'Không tìm thấy quận/huyện này');
    }
    return checkOpened(district);
  };

  // Missing coordinates and a position outside the city are refused with different messages.
  // Whether the district is open is left to the caller.
  const districtAt = (coordinates: Partial<Place>): District => {
    const place = placeOf(coordinates);
    if (!place) {
      throw new Refusal(400, 'Không xác định được vị trí của bạn');
    }
    const district = districtContaining(db.districts, place);
    if (!district) {
      throw new Refusal(400, 'Morvani chưa hoạt động tại vị trí của bạn');
    }
    return district;
  };

  // A closed district is reported too, with `isOpened` false.
  route(app, detectLocaleApi, ({ body }) => ok(toLocale(districtAt(body))));

  route(app, detectNUserNVerifyLocaleApi, ({ me, body }) => {
    const district = checkOpened(districtAt(body));
    const existing = me.districts.find(({ districtId }) => districtId === district.id);
    // Replaces the whole list by this district, so no limit check is needed. Being there counts as
    // one more verification: 0 becomes 1, which makes it verified.
    me.districts = [toSaved(district, body, verificationsOf(existing) + 1)];
    return ok({ locale: statusOf(db, me).locales[0] });
  });

  route(app, useLocaleApi, ({ me, body }) => {
    const district = requireOpenDistrict(body.localeId);
    const existing = me.districts.find(({ districtId }) => districtId === district.id);
    // Leaves out the chosen district, so somebody with two saved districts can still switch
    // between them or change a radius.
    checkSavedLimit(me.districts.filter(saved => saved !== existing));
    const chosen = toSaved(district, body, verificationsOf(existing));
    me.districts = existing
      ? me.districts.map(saved => (saved === existing ? chosen : saved))
      : [...me.districts, chosen];
    makeCurrent(me, district.id);
    return savedList(me);
  });

  route(app, dropLocationApi, ({ me, body }) => {
    // An id that isn't saved removes nothing, and the unchanged list is returned.
    const remaining = me.districts.filter(({ districtId }) => districtId !== body.localeId);
    if (!remaining.length) {
      throw new Refusal(400, 'Bạn cần giữ lại ít nhất một quận/huyện');
    }
    me.districts = remaining;
    // Keeps the district in use if it remains; otherwise the first remaining one takes over.
    makeCurrent(me, (remaining.find(({ isCurrent }) => isCurrent) ?? remaining[0]!).districtId);
    return savedList(me);
  });

  route(app, dropAndUseLocaleApi, ({ me, body }) => {
    const district = requireOpenDistrict(body.newLocaleId);
    const existing = me.districts.find(({ districtId }) => districtId === district.id);
    // Also leaves out the new district, so one that is already saved is replaced rather than
    // listed twice.
    const others = me.districts.filter(({ districtId }) => ![district.id, body.oldLocaleId].includes(districtId));
    checkSavedLimit(others);
    me.districts = [...others, toSaved(district, body, verificationsOf(existing))];
    makeCurrent(me, district.id);
    return savedList(me);
  });

  route(app, getLocaleAroundApi, ({ query }) => {
    const place = placeOf(query);
    // Without a keyword this is empty, and every name includes the empty string.
    const keyword = toKeyword(query.keyword);
    const found = db.districts.filter(({ shortName }) => toSearchText(shortName).includes(keyword));
    return page((place ? byDistance(found, place) : found).map(toLocale), query);
  });

  route(app, verifyLocaleApi, ({ me, body }) => {
    const here = districtAt(body);
    // The phone must be in the very district that it asks to verify; being in another saved one
    // isn't enough.
    if (here.id !== body.localeId) {
      throw new Refusal(400, `Bạn đang ở ${here.shortName}, ngoài khu vực cần xác thực`);
    }
    const saved = me.districts.find(({ districtId }) => districtId === here.id);
    if (!saved) {
      throw new Refusal(404, 'Bạn chưa lưu quận/huyện này');
    }
    // Must run before `isVerified` is set: without a stored count, `verificationsOf` falls back to
    // that flag, and a first verification would count as 2.
    saved.verifications = verificationsOf(saved) + 1;
    saved.isVerified = true;
    return ok({ locale: statusOf(db, me).locales.find(({ id }) => id === here.id) });
  });

  route(app, requestOpenLocaleApi, () => ok());
};

/** Normalises a search: "q1" means Quận 1, and a prefix such as "quận" or "huyện" before a name is dropped. */
const toKeyword = (typed = '') =>
  toSearchText(typed)
    .trim()
    .replace(/^(quan|q\.?) *(?=\d)/, 'quan ')
    .replace(/^(quan|huyen|thanh pho|tp\.?) +(?=[a-z])/, '');

const byDistance = (districts: District[], place: Place) =>
  districts.toSorted((one, other) => distanceBetween(one, place) - distanceBetween(other, place));

/**
 * Takes the entries that stay beside the new one, so one is allowed and two are refused.
 */
function checkSavedLimit(kept: SavedDistrict[]): void {
  if (kept.length >= MAX_SAVED_DISTRICTS) {
    throw new Refusal(400, `Bạn chỉ lưu được tối đa ${MAX_SAVED_DISTRICTS} quận/huyện`);
  }
}

function checkOpened(district: District): District {
  if (!district.isOpened) {
    throw new Refusal(400, `${district.shortName} chưa hoạt động`);
  }
  return district;
}

/** A closed district has no radius, which keeps the app from selecting it. */
const toLocale = ({ id, shortName, lat, lng, radius, isOpened }: District): Locale => ({
  id,
  shortName,
  lat,
  lng,
  ...(isOpened && { radius }),
  isOpened,
  isRequested: false,
});

/**
 * An empty alias or a radius of 0 falls back to the district's own. The entry is marked current,
 * so callers that keep other entries must call `makeCurrent` afterwards.
 */
const toSaved = (
  district: District,
  { radius, aliasName }: DistrictSettings,
  verifications: number,
): SavedDistrict => ({
  districtId: district.id,
  aliasName: (aliasName || district.shortName).slice(0, MAX_ALIAS_LENGTH),
  radius: radius || district.radius,
  isVerified: verifications > 0,
  verifications,
  isCurrent: true,
});

/**
 * Copies the entries, so one found earlier is no longer in the list. `id` must be saved, or no
 * entry is current.
 */
function makeCurrent(me: Person, id: number): void {
  me.districts = me.districts.map(saved => ({ ...saved, isCurrent: saved.districtId === id }));
}
