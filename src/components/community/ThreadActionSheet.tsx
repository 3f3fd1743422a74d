/*
 * Builds the menu of a thread from who is looking at it and what the caller supplies, then carries
 * out the chosen row. Props and the account type decide the rows; ActionSheet reports the key of
 * the pressed one, which is looked up in a table of actions. Deleting and blocking run as requests
 * that, on success, first emit an app event and then close the sheet with the caller's callback.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { useSelector } from 'react-redux';

import { ActionSheet, type ActionSheetRef, type ActionSheetRow } from '@/components/sheets/ActionSheet';
import { useRequest } from '@/hooks/requests/useRequest';
import { blockAnonymousThreadService, deleteAThreadService } from '@/services/forum/forumServices';
import { accountTypeSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { failureToast } from '@/utils/functional/explainFailure';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';
import { NavigationServices } from '@/utils/NavigationServices';

interface ThreadActionSheetProps {
  ref?: Ref<ActionSheetRef>;
  threadId?: number;
  isOwner?: boolean;
  /** Without a link the thread can't be shared. */
  dynamicLink?: string;
  /** An anonymous thread can also be muted, and blocked by everyone but its author. */
  isZRK?: boolean;
  isMute?: boolean;
  /** Without these two, their rows are hidden. */
  onMutePress?: () => void;
  onBlocked?: () => void;
  onDeleted?: () => void;
}

/**
 * The keys also type the table of actions below, so a new key doesn't compile until it has an
 * entry there.
 */
type Row = ActionSheetRow<'share' | 'delete' | 'report' | 'block' | 'mute'>;

const SHARE: Row = { key: 'share', title: 'Chia sẻ bài viết', icon: 'share' };
const REPORT: Row = {
  key: 'report',
  title: 'Báo cáo vi phạm',
  icon: 'sentiment_very_dissatisfied',
  color: AppColors.error,
};
const BLOCK: Row = { key: 'block', title: 'Chặn bài viết từ người dùng này', icon: 'block', color: AppColors.black };
const MUTE: Row = { key: 'mute', title: 'Tắt thông báo', icon: 'notification_important', color: AppColors.black };
/**
 * Has the same key as MUTE, so both rows lead to onMutePress and only their look differs.
 */
const UNMUTE: Row = {
  key: 'mute',
  title: 'Mở thông báo',
  icon: 'notifications_off',
  color: AppColors.primary_green,
};

/** What the viewer can do with a thread. */
export function ThreadActionSheet({
  ref,
  threadId,
  isOwner = false,
  dynamicLink,
  isZRK = false,
  isMute = false,
  onMutePress,
  onBlocked,
  onDeleted,
}: ThreadActionSheetProps) {
  const isGuest = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn) === 'GUEST';
  const sheet = useRef<ActionSheetRef>(null);
  // The caller gets this pair of functions rather than the inner ref, which the component needs
  // for itself to close the sheet after a request.
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: onClosed => sheet.current?.close(onClosed),
  }));

  const { send: deleteThread, sending: deleting } = useRequest(deleteAThreadService, {
    name: 'Xoá bài viết',
    id: threadId,
    onSuccess() {
      emitter.emit(AppEvents.THREAD_DELETE);
      sheet.current?.close(onDeleted);
    },
    showFailure: failureToast('Xảy ra lỗi vui lòng thử lại'),
  });
  const { send: block, sending: blocking } = useRequest(blockAnonymousThreadService, {
    name: 'Chặn bài viết',
    id: threadId,
    onSuccess() {
      emitter.emit(AppEvents.BLOCK_THREAD_LIST_NEED_RELOAD);
      sheet.current?.close(onBlocked);
    },
  });

  // Gives false or undefined when the row doesn't apply; such entries are filtered out before they
  // reach ActionSheet.
  const mute = isZRK && onMutePress && (isMute ? UNMUTE : MUTE);
  const share = dynamicLink ? SHARE : undefined;
  // For a guest reading an anonymous thread with no link, share is undefined and block is false,
  // which leaves report and mute. Delete and block stay open on a press, so their loading state
  // remains visible until onSuccess closes the sheet.
  const rows: (Row | undefined | false)[] = isOwner
    ? [
        share,
        {
          key: 'delete',
          title: 'Xoá bài viết',
          icon: 'delete',
          color: AppColors.error,
          loading: deleting,
          staysOpen: true,
        },
        mute,
      ]
    : [REPORT, share, isZRK && onBlocked && !isGuest && { ...BLOCK, loading: blocking, staysOpen: true }, mute];

  // Without a threadId, delete, report and block do nothing, as there is no thread to send or
  // open.
  const actions: Record<Row['key'], (() => void) | undefined> = {
    share: () => void shareOrCopyLink(dynamicLink ?? ''),
    delete: () => threadId && void deleteThread(threadId),
    report: () => threadId && NavigationServices.navigate('ReportAThread', { id: threadId }),
    block: () => threadId && void block(threadId),
    mute: onMutePress,
  };

  return (
    <ActionSheet
      ref={sheet}
      rowHeight={AppSpaces.S56}
      rows={rows.filter(row => !!row)}
      title="Bạn muốn"
      onSelection={key => actions[key]?.()}
    />
  );
}
