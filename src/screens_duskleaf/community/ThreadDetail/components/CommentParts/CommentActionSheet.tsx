/*
 * Offers the menu for one comment. The viewer's relation to the comment decides the rows, and the
 * key of the chosen row picks the callback to run. The parent mounts the sheet to show it and
 * should unmount it at onClosed, as it opens only at mount.
 */
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { ActionSheet, type ActionSheetRef, type ActionSheetRow } from '@/components/sheets/ActionSheet';
import { accountTypeSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface CommentActionSheetProps {
  isOwner?: boolean;
  /** An anonymous comment can't be edited. */
  isZRK?: boolean;
  onEditPress: () => void;
  onCopyPress: () => void;
  onDeletePress: () => void;
  onReplyPress: () => void;
  onReportPress: () => void;
  /** Without it, its row is hidden. */
  onBlock?: () => void;
  onClosed: () => void;
}

type Row = ActionSheetRow<'edit' | 'copy' | 'delete' | 'reply' | 'report' | 'block'>;

const EDIT: Row = { key: 'edit', title: 'Chỉnh sửa bình luận', icon: 'settings' };
/**
 * Has the same key as COPY, so both run onCopyPress and differ only in their icon.
 */
const COPY_OWN: Row = { key: 'copy', title: 'Sao chép chữ', icon: 'copy' };
const DELETE: Row = { key: 'delete', title: 'Xoá bình luận', icon: 'delete', color: AppColors.error };
const COPY: Row = { key: 'copy', title: 'Sao chép chữ', icon: 'file_copy' };
const REPLY: Row = { key: 'reply', title: 'Đáp lại bình luận', icon: 'reply' };
const BLOCK: Row = { key: 'block', title: 'Chặn bình luận từ người dùng này', icon: 'block' };
const REPORT: Row = {
  key: 'report',
  title: 'Báo cáo vi phạm',
  icon: 'sentiment_very_dissatisfied',
  color: AppColors.error,
};

/** What the viewer can do with a comment. It opens as soon as it mounts. */
export function CommentActionSheet({ isOwner, isZRK, onClosed, ...actions }: CommentActionSheetProps) {
  // A guest isn't offered to block anybody, even if onBlock is given.
  const isGuest = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn) === 'GUEST';
  const sheet = useRef<ActionSheetRef>(null);
  useEffect(() => sheet.current?.open(), []);

  // A row that doesn't apply becomes false here and is filtered out below, which keeps the order.
  // The owner of an anonymous comment gets [false, COPY_OWN, DELETE], so two rows.
  const rows = isOwner
    ? [!isZRK && EDIT, COPY_OWN, DELETE]
    : [COPY, REPLY, !!actions.onBlock && !isGuest && BLOCK, REPORT];
  // The Record type makes the compiler demand an entry for each key, so a new row can't be left
  // without its handler.
  const handlers: Record<Row['key'], (() => void) | undefined> = {
    edit: actions.onEditPress,
    copy: actions.onCopyPress,
    delete: actions.onDeletePress,
    reply: actions.onReplyPress,
    report: actions.onReportPress,
    block: actions.onBlock,
  };

  return (
    <ActionSheet
      ref={sheet}
      rowHeight={AppSpaces.S56}
      rows={rows.filter(row => !!row)}
      title="Bạn muốn?"
      onClose={onClosed}
      onSelection={key => handlers[key]?.()}
    />
  );
}
