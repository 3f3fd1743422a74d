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

import { ok, page, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { route } from '../../core/route';
import { statusOf } from '../accounts/accounts';
import { withoutMarks } from '../products/text';

import { districtHolding } from './cityMap';
import { distanceBetween, type Place, placeOf } from './places';
import type { District, SavedDistrict } from './records';

interface Choice {
  radius?: number;
  aliasName?: string;
}

const MOST_SAVED = 2;
const ALIAS_LENGTH = 12;

export const localeRoutes: Routes = (app, { db }) => {
  const savedList = (me: Person): SavedLocalesResponse => ok({ locales: statusOf(db, me).locales });

  const openDistrict = (id: unknown): District => {
    const district = db.districts.find(known => known.id === Number(id));
    if (!district) {
      throw new Refusal(404, 'Không tìm thấy quận/huyện này');
    }
    return checkOpened(district);
  };

  const districtAt = (call: Partial<Place>): District => {
    const place = placeOf(call);
    if (!place) {
      throw new Refusal(400, 'Không xác định được vị trí của bạn');
    }
    const district = districtHolding(db.districts, place);
    if (!district) {
      throw new Refusal(400, 'Morvani chưa hoạt động tại vị trí của bạn');
    }
    return district;
  };

  route(app, detectLocaleApi, ({ body }) => ok(toLocale(districtAt(body))));

  route(app, detectNUserNVerifyLocaleApi, ({ me, body }) => {
    const district = checkOpened(districtAt(body));
    me.districts = [toSaved(district, body, true)];
    return ok({ locale: statusOf(db, me).locales[0] });
  });

  route(app, useLocaleApi, ({ me, body }) => {
    const district = openDistrict(body.localeId);
    const held = me.districts.find(({ districtId }) => districtId === district.id);
    checkRoom(me.districts.filter(saved => saved !== held));
    const chosen = toSaved(district, body, held?.isVerified);
    me.districts = held ? me.districts.map(saved => (saved === held ? chosen : saved)) : [...me.districts, chosen];
    makeCurrent(me, district.id);
    return savedList(me);
  });

  route(app, dropLocationApi, ({ me, body }) => {
    const left = me.districts.filter(({ districtId }) => districtId !== body.localeId);
    if (!left.length) {
      throw new Refusal(400, 'Bạn cần giữ lại ít nhất một quận/huyện');
    }
    me.districts = left;
    makeCurrent(me, (left.find(({ isCurrent }) => isCurrent) ?? left[0]!).districtId);
    return savedList(me);
  });

  route(app, dropAndUseLocaleApi, ({ me, body }) => {
    const district = openDistrict(body.newLocaleId);
    const held = me.districts.find(({ districtId }) => districtId === district.id);
    const others = me.districts.filter(({ districtId }) => ![district.id, body.oldLocaleId].includes(districtId));
    checkRoom(others);
    me.districts = [...others, toSaved(district, body, held?.isVerified)];
    makeCurrent(me, district.id);
    return savedList(me);
  });

  route(app, getLocaleAroundApi, ({ query }) => {
    const place = placeOf(query);
    const keyword = toKeyword(query.keyword);
    const found = db.districts.filter(({ shortName }) => withoutMarks(shortName).includes(keyword));
    return page((place ? byDistance(found, place) : found).map(toLocale), query);
  });

  route(app, verifyLocaleApi, ({ me, body }) => {
    const here = districtAt(body);
    if (here.id !== body.localeId) {
      throw new Refusal(400, `Bạn đang ở ${here.shortName}, ngoài khu vực cần xác thực`);
    }
    const saved = me.districts.find(({ districtId }) => districtId === here.id);
    if (!saved) {
      throw new Refusal(404, 'Bạn chưa lưu quận/huyện này');
    }
    saved.isVerified = true;
    return ok({ locale: statusOf(db, me).locales.find(({ id }) => id === here.id) });
  });

  route(app, requestOpenLocaleApi, () => ok());
};

/** People write "q1" for Quận 1, and "quận" or "huyện" before names that go without. */
const toKeyword = (typed = '') =>
  withoutMarks(typed)
    .trim()
    .replace(/^(quan|q\.?) *(?=\d)/, 'quan ')
    .replace(/^(quan|huyen|thanh pho|tp\.?) +(?=[a-z])/, '');

const byDistance = (districts: District[], place: Place) =>
  districts.toSorted((one, other) => distanceBetween(one, place) - distanceBetween(other, place));

function checkRoom(kept: SavedDistrict[]): void {
  if (kept.length >= MOST_SAVED) {
    throw new Refusal(400, `Bạn chỉ lưu được tối đa ${MOST_SAVED} quận/huyện`);
  }
}

function checkOpened(district: District): District {
  if (!district.isOpened) {
    throw new Refusal(400, `${district.shortName} chưa hoạt động`);
  }
  return district;
}

/** Without a radius, as long as the district is closed, nobody can choose it. */
const toLocale = ({ id, shortName, lat, lng, radius, isOpened }: District): Locale => ({
  id,
  shortName,
  lat,
  lng,
  ...(isOpened && { radius }),
  isOpened,
  isRequested: false,
});

const toSaved = (district: District, { radius, aliasName }: Choice, isVerified = false): SavedDistrict => ({
  districtId: district.id,
  aliasName: (aliasName || district.shortName).slice(0, ALIAS_LENGTH),
  radius: radius || district.radius,
  isVerified,
  isCurrent: true,
});

function makeCurrent(me: Person, id: number): void {
  me.districts = me.districts.map(saved => ({ ...saved, isCurrent: saved.districtId === id }));
}
