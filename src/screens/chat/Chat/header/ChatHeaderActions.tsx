/*
 * Offers the contact buttons and an options sheet for the other user of a conversation. Muting and
 * blocking each run their own request, then close the sheet and reload the header, from which the
 * rows and the buttons are drawn again. Nothing is rendered once either side has blocked the
 * other.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/DesignKit';
import { ActionSheet, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useRequest } from '@/hooks/requests/useRequest';
import { useToggle } from '@/hooks/requests/useToggle';
import { blockUser } from '@/services/block/blockServices';
import { notificationCall } from '@/state/InboxReducer/notificationCall';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { failureToast } from '@/utils/functional/explainFailure';
import { callNumber, textNumber } from '@/utils/functional/phoneLinks';

import { NO_HEADER, useChat, useChatInitialize } from '../ChatContext';

/**
 * The titles name what a press will do, not the present state, so this one is used while
 * notifications are on.
 */
const MUTE = { icon: 'notifications_off', title: 'Tắt thông báo tin nhắn này', color: AppColors.black } as const;
const UNMUTE = {
  icon: 'notification_important',
  title: 'Mở thông báo tin nhắn này',
  color: AppColors.primary_green,
} as const;
const BLOCK = { icon: 'blocked', title: 'Chặn người dùng này', color: AppColors.primary_pink } as const;

/** The header's right side: calling and texting the other user, muting and blocking. */
export function ChatHeaderActions() {
  const { conversationId, reloadInitialize } = useChat();
  const header = useChatInitialize();
  const { isBlocked, canNotification, opponentInfo } = header;
  // Compares identity: the header counts as loading only while it is the shared placeholder object
  // itself. A copy of that object would pass for a loaded header.
  const isLoading = header === NO_HEADER;
  const sheet = useRef<ActionSheetRef>(null);

  // Returns the reload's promise, so a caller can choose to wait for it, as blocking does and
  // muting doesn't.
  const closeAndReload = () => {
    sheet.current?.close();
    return reloadInitialize();
  };
  const showFailure = failureToast('Xảy ra lỗi. Vui lòng thử lại.');
  // `onSuccess` is taken out because the toggle below defines its own, which would otherwise
  // replace this one. That handler calls it first and then reloads.
  const { onSuccess, ...notificationToggle } = notificationCall(conversationId);
  const notification = useToggle({
    ...notificationToggle,
    initial: !!canNotification,
    onSuccess(isOn) {
      onSuccess(isOn);
      void closeAndReload();
    },
    showFailure,
  });
  // Without the other user's id the request ends without a call or a reload. With one, a failed
  // call skips the reload, so the sheet stays open.
  const block = useRequest(
    async () => {
      if (opponentInfo?.id) {
        await blockUser(opponentInfo.id);
        // The call is a toggle, so the row stays busy until the new header shows its outcome.
        await closeAndReload();
      }
    },
    { name: BLOCK.title, id: opponentInfo?.id, showFailure },
  );

  // Stands below the hooks, which have to run on every render, also when nothing is drawn.
  if (isBlocked || opponentInfo?.isBlocked) {
    return null;
  }
  return (
    <View style={styles.actions}>
      {!!opponentInfo?.phoneNumber && <ChatHeaderContactButtons phoneNumber={opponentInfo.phoneNumber} />}
      <Button
        type="clear"
        accessibilityLabel="Tuỳ chọn"
        iconName="moreHorizontalIcon"
        onPress={() => sheet.current?.open()}
      />
      <ActionSheet
        ref={sheet}
        staysOpen
        title="Bạn muốn?"
        rows={[
          // The call only flips the setting, so it waits until the row says which way.
          {
            key: 'mute',
            ...(notification.value ? MUTE : UNMUTE),
            disabled: isLoading,
            loading: isLoading || notification.loading,
          },
          { key: 'block', ...BLOCK, disabled: isLoading, loading: block.sending },
        ]}
        onSelection={key => (key === 'mute' ? notification.change(!notification.value) : block.send())}
      />
    </View>
  );
}

function ChatHeaderContactButtons({ phoneNumber }: { phoneNumber: string }) {
  // Logged once per mount, and this component is mounted only when there is a number. `void` keeps
  // the result of `logEvent` from being returned to React, which would take it for a cleanup
  // function.
  useEffect(() => void logEvent({ name: 'chat_header_publish_phone' }), []);

  // The event is logged before the number is handed on for the call.
  const call = () => {
    logEvent({ name: 'chat_header_phone_click' });
    callNumber(phoneNumber);
  };
  const text = () => {
    logEvent({ name: 'chat_header_sms_click' });
    textNumber(phoneNumber);
  };

  return (
    <>
      <Button type="clear" accessibilityLabel="Gọi điện" iconName="call" onPress={call} />
      <Button type="clear" title="SMS" titleStyle={styles.smsTitle} buttonStyle={styles.sms} onPress={text} />
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', paddingRight: AppSpaces.S8 },
  sms: { paddingHorizontal: AppSpaces.S8 },
  smsTitle: { fontSize: FSize.S12, fontWeight: '700' },
});
