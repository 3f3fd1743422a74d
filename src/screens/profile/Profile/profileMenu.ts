/*
 * Defines the rows of the profile menu and what a press on each of them does. The two tables are
 * joined by the row's `id`: `openMenuRow` looks up the action, logs its analytics event if it has
 * one, and then navigates.
 */
import type { ListDataRow } from '@/components/lists/ListDataHeaderComponent';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * `as const` keeps the ids as literal types, while `satisfies` still checks each row's shape.
 */
export const PROFILE_MENU_LIST = [
  { id: 'SETTINGS', title: 'Cài đặt tài khoản', leftIcon: 'settings' },
  { id: 'SAVED_KEYWORDS', title: 'Danh sách từ khóa', leftIcon: 'search' },
  { id: 'RATE_APP', title: 'Đánh giá ứng dụng', leftIcon: 'star' },
  { id: 'INVITE_FRIENDS', title: 'Mời bạn bè', leftIcon: 'group_add' },
  { id: 'ENTER_FRIEND_CODE', title: 'Nhập mã mời bạn', leftIcon: 'group_add' },
  { id: 'TOLVO_KARMA', title: 'Tolvo Karma', leftIcon: 'group_add' },
  { id: 'HELPS', title: 'Trợ giúp', leftIcon: 'announcement', type: 'HELP' },
] as const satisfies ListDataRow[];

type ProfileMenuRow = (typeof PROFILE_MENU_LIST)[number];

/**
 * Taken off its object, so `navigate` has to work without `this`.
 */
const { navigate } = NavigationServices;

/**
 * The `Record` over the rows' ids makes a row without an action a type error.
 */
const actions: Record<ProfileMenuRow['id'], { event?: string; open: () => void }> = {
  SETTINGS: { open: () => navigate('AccountSettings') },
  SAVED_KEYWORDS: { open: () => navigate('SaveKey') },
  RATE_APP: { event: 'click_menu_rate_morvani', open: () => navigate('OnboardReviewApp') },
  INVITE_FRIENDS: { event: 'click_menu_invite_friends', open: () => navigate('ShareYourCode') },
  ENTER_FRIEND_CODE: { event: 'click_enter_friend_code', open: () => navigate('EnterFriendCode') },
  TOLVO_KARMA: { open: () => navigate('TolvoKarma') },
  HELPS: { event: 'click_menu_help', open: () => navigate('Help') },
};

export function openMenuRow({ id }: ProfileMenuRow): void {
  const { event, open } = actions[id];
  if (event) {
    logEvent({ name: event });
  }
  open();
}
