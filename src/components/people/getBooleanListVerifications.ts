import type { ImageSourcePropType } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { iconsPNG } from '@/assets/iconsPNG';
import type { UserProfile } from '@/models/UserProfile';

type VerificationKey = 'verifyId' | 'verifyEmail' | 'verifyFacebook' | 'verifyAvatar';

export interface VerificationItem {
  id: number;
  key: VerificationKey;
  img: ImageSourcePropType;
  verifiedTitle: string;
  notVerifyTitle: string;
  /** The profile's value; false or undefined until verified. */
  status?: UserProfile[VerificationKey];
  /** The weight in the verification score. */
  percent: number;
}

const createItem = (
  id: number,
  key: VerificationKey,
  img: ImageSourcePropType,
  title: string,
  percent: number,
): VerificationItem => ({
  id,
  key,
  img,
  verifiedTitle: title,
  notVerifyTitle: title,
  status: key === 'verifyId' ? undefined : false,
  percent,
});

const items = [
  createItem(4, 'verifyId', iconsPNG.idcard, 'Giấy tờ\ntuỳ thân', 60),
  createItem(1, 'verifyEmail', iconsPNG.email, 'Thư\nđiện tử', 10),
  createItem(6, 'verifyFacebook', IconsAsset.facebook(), 'Facebook', 10),
  createItem(2, 'verifyAvatar', iconsPNG.user, 'Ảnh\nđại diện', 10),
];

/** What a user can verify, with the profile's status of each. */
export const getBooleanListVerifications = (
  profile?: Partial<Pick<UserProfile, VerificationKey>>,
): VerificationItem[] =>
  profile
    ? items.map(item => {
        const status = profile[item.key];
        if (!status) {
          return item;
        }
        const title = status === 'PROCESSING' ? 'Đang xác minh giấy tờ' : 'Giấy tờ tuỳ thân';
        return { ...item, status, verifiedTitle: item.key === 'verifyId' ? title : item.verifiedTitle };
      })
    : [];
