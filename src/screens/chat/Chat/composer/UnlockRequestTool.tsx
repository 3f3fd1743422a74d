/*
 * Shows a button that opens a sheet, where the user writes a reason and sends it as an unlock
 * request. The reason is held outside the sheet's form, so a refusal leaves it in place for
 * another try. Success reloads the chat and closes the sheet, and a pending request disables the
 * button.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TextInput } from '@/components/CommonComponents';
import { Button, InputTitle } from '@/components/DesignKit';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { requestUnlockAConversationService } from '@/services/chat/chatServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { failureToast } from '@/utils/functional/explainFailure';

import { useChat, useChatInitialize } from '../ChatContext';

import { ToolButton } from './ToolButton';

const MAX_REASON_LENGTH = 255;
/**
 * The sheet's height is worked out from this number and not from the content, so it has to follow
 * when the form gets taller or shorter.
 */
const FORM_HEIGHT_PX = 136;

/** The title stands in the empty field until it is focused, and then leaves its place to the hint. */
const ReasonInput = (props: TextInputWrapFontProps) => (
  <TextInput {...props} placeholder={props.placeholder ?? 'Vui lòng ghi lý do. (Bắt buộc)'} />
);

/** Asks the other side, with a reason, to unlock the conversation. */
export function UnlockRequestTool() {
  const { conversationId, reloadAll } = useChat();
  // Read from the chat header, so the button stays enabled after a sent request until the reload
  // brings the new status.
  const isPending = useChatInitialize().conversationStatus === 'ASKING_TO_UNLOCK';
  const [unlockMessage, setUnlockMessage] = useState('');
  const sheet = useRef<BottomSheetRef>(null);
  const height = useSheetHeight(FORM_HEIGHT_PX);
  const close = () => sheet.current?.close();

  const { send, sending } = useFormRequest(requestUnlockAConversationService, {
    name: 'Yêu cầu mở khoá',
    id: conversationId,
    // Puts the reason of a request that didn't get through back into the field.
    showUnsent: unsent => setUnlockMessage(unsent.unlockMessage),
    // The sheet closes at once and doesn't wait for the reload. A failure skips both steps, which
    // leaves the form open with its text.
    onSuccess() {
      void reloadAll();
      close();
    },
    showFailure: failureToast('Xảy ra lỗi. Vui lòng thử lại.'),
  });

  // The button needs a reason with more than spaces, but the text is sent untrimmed: '  ' is held
  // back, while ' Vẫn muốn mua ' goes out with its spaces.
  return (
    <>
      <ToolButton
        label="Yêu cầu mở khoá"
        icon={iconsPNG.lockOpened}
        color={isPending ? AppColors.tertiary_grey_2 : AppColors.black}
        disabled={isPending}
        onPress={() => sheet.current?.open()}
      />
      <BottomSheet ref={sheet} height={height}>
        <SheetTitleBar title="Yêu cầu mở khoá tin nhắn" onPress={close} />
        <View style={styles.form}>
          <InputTitle
            title="Lý do mở khoá"
            Input={ReasonInput}
            maxLength={MAX_REASON_LENGTH}
            value={unlockMessage}
            onChangeText={setUnlockMessage}
          />
          <Button
            title="Gửi yêu cầu"
            disabled={!unlockMessage.trim()}
            loading={sending}
            onPress={() => send({ conversationId, unlockMessage })}
          />
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 } });
