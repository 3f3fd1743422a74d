/*
 * Opens the sheet for different viewers and kinds of threads and compares the titles of the rows,
 * in their order.
 */
import { screen } from '@testing-library/react-native';
import { createRef } from 'react';

import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import type { AccountType } from '@/models/UserProfile';
import { getState, perform, renderScreen, waitForSheet } from '@/testing';

import { ThreadActionSheet } from './ThreadActionSheet';

/**
 * These repeat the component's own titles, so a changed wording there has to be changed here as
 * well.
 */
const SHARE = 'Chia sẻ bài viết';
const REPORT = 'Báo cáo vi phạm';
const BLOCK = 'Chặn bài viết từ người dùng này';
const link = { dynamicLink: 'https://a.vn/1' };
/**
 * Has both callbacks, without which the mute and block rows would be missing for any viewer. The
 * cases spread it first and then override single props.
 */
const anonymous = { isZRK: true, onMutePress: jest.fn(), onBlocked: jest.fn() };

test.each([
  ['the owner', 'PHONE', { isOwner: true, ...link }, [SHARE, 'Xoá bài viết']],
  ['the owner of an anonymous thread', 'PHONE', { isOwner: true, ...anonymous }, ['Xoá bài viết', 'Tắt thông báo']],
  ['a reader', 'PHONE', { ...anonymous, isZRK: false }, [REPORT]],
  ['a reader who muted it', 'PHONE', { ...anonymous, ...link, isMute: true }, [REPORT, SHARE, BLOCK, 'Mở thông báo']],
  ['a guest', 'GUEST', anonymous, [REPORT, 'Tắt thông báo']],
])('%s can do this', async (_, accountType, props, rows) => {
  const sheet = createRef<ActionSheetRef>();
  await renderScreen(<ThreadActionSheet ref={sheet} threadId={1} {...props} />, {
    state: {
      MyProfile: { userProfile: { ...getState().MyProfile.userProfile, accountType: accountType as AccountType } },
    },
  });
  await perform(() => sheet.current!.open());
  await waitForSheet();
  // The pattern matches a part of every row's title but not the sheet's heading, so an unexpected
  // row also fails the comparison.
  expect(screen.getAllByText(/bài viết|thông báo|vi phạm/).map(({ props: { children } }) => children)).toEqual(rows);
});
