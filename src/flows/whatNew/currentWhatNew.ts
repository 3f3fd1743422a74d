import type { WhatNewRecord } from '@/state/whatNewReducer/WhatNewRecord';
import { AppTheme } from '@/theme/colors';

/** Shown once after an update. Increase `keyNumber` to show new content. */
export const currentWhatNew: WhatNewRecord = {
  data: {
    title: 'Các nâng cấp mới\ntrong phiên bản này!',
    arrayContent: [
      { img: 'groups', imageStyle: { width: 24, height: 24 }, content: 'Cập nhật tính năng cộng đồng' },
      {
        img: 'person',
        imageStyle: { width: 24, height: 24, tintColor: AppTheme.colors.black },
        content: 'Cho phép người dùng xoá tài khoản',
      },
    ],
  },
  keyNumber: 45,
};
