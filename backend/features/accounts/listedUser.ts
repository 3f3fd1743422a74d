import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import { pictureUrl } from '../pictures/links';

/** A person as a row of a user list. */
export const listedUser = (backend: Backend, { fullname, avatar, homeDistrictId, districts }: Person) => ({
  fullname,
  avatar: pictureUrl(backend, avatar),
  areaText: backend.db.districts.find(({ id }) => id === (homeDistrictId ?? districts[0]?.districtId))?.shortName ?? '',
});
