import { ActionSheet, type ActionSheetProps, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import type { DraftChoice } from '@/models/PostDraft';

const CHOICES = [
  { key: 'CACHING', icon: 'pencil', title: 'Tiếp tục đăng bài cũ' },
  { key: 'NEW', icon: 'camera_enhance', title: 'Đăng mặt hàng mới' },
] as const;

export type PostDraftChoiceRef = ActionSheetRef;

/** Asks whether to continue the saved draft. */
export function PostDraftChoiceSheet(props: Pick<ActionSheetProps<DraftChoice>, 'ref' | 'onSelection'>) {
  return <ActionSheet {...props} rows={CHOICES} title="Đăng bán" />;
}
