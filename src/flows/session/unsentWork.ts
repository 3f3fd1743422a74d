import { hasPostDraft } from '@/state/postProduct/draft';
import { store } from '@/state/store';

/** Says what the user would lose if he left his account; empty if nothing. A guest who signs in keeps his post draft. */
export function unsentWork(keepsPostDraft = false): string {
  const { ChatReducer, Socket, Writes } = store.getState();
  // Whoever has left his account isn't told if it fails.
  const isSendingDraft = Object.values(Writes.running).some(write => write?.draft);
  const kinds = [
    !keepsPostDraft && hasPostDraft() && 'bài đăng đang soạn',
    Socket.queuev2.length + ChatReducer.failedMessages.length > 0 && 'tin nhắn chưa gửi',
    (isSendingDraft || Object.keys(Writes.unsent).length > 0) && 'bình luận và nội dung khác chưa gửi',
  ].filter(Boolean);
  return kinds.length ? `Sẽ bị xoá khỏi máy này: ${kinds.join(', ')}.` : '';
}
