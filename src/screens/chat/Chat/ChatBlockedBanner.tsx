import { BlockedBanner } from '@/components/people/BlockedBanner';
import { useRequest } from '@/hooks/requests/useRequest';
import { unblockUser } from '@/services/block/blockServices';
import { failureToast } from '@/utils/functional/explainFailure';

import { useChat, useChatInitialize } from './ChatContext';
import { ChatComposer } from './composer/ChatComposer';

const BLOCKED = {
  title: 'Bạn đã bị chặn',
  text: 'Bạn chỉ có thể tương tác được với người dùng này khi được gỡ chặn.',
};
const BLOCKING = {
  title: 'Người dùng bị chặn',
  text: 'Để tương tác được với người dùng này, vui lòng bấm nút bỏ chặn.',
};

/** Stands in the composer's place while either user blocks the other. */
export function ChatBlockedBanner() {
  const { reloadInitialize } = useChat();
  const { isBlocked, opponentInfo } = useChatInitialize();
  const unblock = useRequest(
    // The call is a toggle, so the button stays busy until the new header has removed it.
    (userId: number) => unblockUser(userId).then(reloadInitialize),
    {
      name: 'Bỏ chặn',
      id: opponentInfo?.id,
      showFailure: failureToast('Xảy ra lỗi. Vui lòng thử lại.'),
    },
  );

  if (!isBlocked && !opponentInfo?.isBlocked) {
    return <ChatComposer />;
  }
  return (
    <BlockedBanner
      {...(isBlocked ? BLOCKED : BLOCKING)}
      canUnblock={opponentInfo?.isBlocked}
      isUnblocking={unblock.sending}
      onUnblock={() => opponentInfo?.id && unblock.send(opponentInfo.id)}
    />
  );
}
