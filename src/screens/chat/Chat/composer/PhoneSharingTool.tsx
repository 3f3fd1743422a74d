/*
 * Opens a sheet with two choices, sharing one's own number or asking for the other's, and sends
 * the chosen request for this conversation. Both go through one request hook, so they share the
 * button's loading state, the reload after success and the failure toast.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { ActionSheet, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useRequest } from '@/hooks/requests/useRequest';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { requestSharePhoneNumberService, sharePhoneNumberService } from '@/services/chat/chatServices';
import { showToastEx } from '@/utils/showToastEx';

import { useChat } from '../ChatContext';

import { ToolButton } from './ToolButton';

const KEYBOARD_HIDING_MS = 300;

/**
 * The keys must match those in `ROWS`, because the key of the selected row picks the service.
 */
const SERVICES = { share: sharePhoneNumberService, ask: requestSharePhoneNumberService };

const ROWS = [
  { key: 'share', icon: 'contact_phone', title: 'Chia sẻ số điện thoại của bạn' },
  { key: 'ask', icon: 'phone_callback', title: 'Gửi yêu cầu chia sẻ số điện thoại.' },
] as const;

/** Sends the user's phone number or asks for the other side's. */
export function PhoneSharingTool() {
  const { conversationId, reloadAll } = useChat();
  const sheet = useRef<ActionSheetRef>(null);
  const { send, sending } = useRequest((choice: keyof typeof SERVICES) => SERVICES[choice](conversationId), {
    name: 'Chia sẻ số điện thoại',
    id: conversationId,
    onSuccess: () => void reloadAll(),
    // The server's reason is preferred, such as an unverified number, and the general text steps
    // in when the message is empty.
    showFailure: ({ message }) => showToastEx(message || 'Xảy ra lỗi. Vui lòng thử lại.'),
  });
  const openSoon = useDebouncedCallback(() => sheet.current?.open(), KEYBOARD_HIDING_MS);

  // With the keyboard up, the sheet waits 300 ms after the dismissal, so that the two don't move
  // at the same time.
  const open = () => {
    if (Keyboard.isVisible()) {
      Keyboard.dismiss();
      openSoon();
    } else {
      sheet.current?.open();
    }
  };

  return (
    <>
      <ToolButton label="Số điện thoại" icon="ico_24_communication_call_forward" loading={sending} onPress={open} />
      <ActionSheet ref={sheet} title="Tính năng hỗ trợ" rows={ROWS} onSelection={send} />
    </>
  );
}
