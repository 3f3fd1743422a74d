/*
 * Builds two action sheets, for members and for owners, from lists of rows and one shared factory.
 * A sheet reports the chosen key through onSelection and leaves the work to its parent.
 */
import type { Ref } from 'react';

import { ActionSheet, type ActionSheetRef, type ActionSheetRow } from '@/components/sheets/ActionSheet';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export type GroupAction = 'REPORT' | 'SHARE' | 'EXIT' | 'EDIT' | 'DELETE';

interface GroupSheetProps {
  ref?: Ref<ActionSheetRef>;
  onSelection: (action: GroupAction) => void;
}

type Row = ActionSheetRow<GroupAction>;

const { black, primary_pink } = AppColors;
const SHARE: Row = { key: 'SHARE', title: 'Chia sẻ hội', icon: 'share', color: black };

const memberRows: Row[] = [
  { key: 'REPORT', title: 'Báo cáo vi phạm', icon: 'sentiment_very_dissatisfied', color: primary_pink },
  SHARE,
  { key: 'EXIT', title: 'Rời hội', icon: 'meeting_room', color: primary_pink },
];
const ownerRows: Row[] = [
  SHARE,
  { key: 'EDIT', title: 'Chỉnh sửa thông tin hội', icon: 'settings', color: black },
  { key: 'DELETE', title: 'Xoá hội', icon: 'delete', color: primary_pink },
];

/**
 * Called at module level so that each sheet stays one component type; calling it during a render
 * would make a new type and remount the sheet. Rows, height and title come after the spread, so
 * props can't replace them.
 */
const sheetWith = (rows: Row[]) =>
  function GroupSheet(props: GroupSheetProps) {
    return <ActionSheet {...props} rowHeight={AppSpaces.S56} rows={rows} title="Bạn muốn?" />;
  };

export const GroupMemberSheet = sheetWith(memberRows);
export const GroupOwnerSheet = sheetWith(ownerRows);
