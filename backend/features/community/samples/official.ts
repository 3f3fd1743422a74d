import type { Db, Person } from '../../../core/db';
import { photoName } from '../../pictures/drawing';

const OFFICIAL_ID = 900;

/** Writes the official answers; nobody can sign in to this account. */
export const officialAccount = ({ districts }: Db): Person => ({
  id: OFFICIAL_ID,
  accountType: 'EMAIL',
  username: 'morvani',
  fullname: 'Đội ngũ Morvani',
  avatar: photoName('face', 1, ['🏡']),
  intro: 'Tài khoản chính thức của Morvani.',
  joinedAt: new Date('2020-01-01'),
  homeDistrictId: districts[0]!.id,
  districts: [],
});
