/*
 * Lets the user write a message and send it through the chat context. The conversation status
 * decides whether the field is locked, and the same flag is passed to the tools beside it. Typing
 * or touching the field folds those tools through their ref, and a tap on the locked field makes
 * them show their tooltip or, while a request is pending, raises a toast.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { Button } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { FONTSIZE_MESSAGE, SPACING_VALUE } from '@/components/messages/messageStyle';
import { useUnsent } from '@/hooks/requests/useUnsent';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { growsWithText } from '@/platform/styles/growsWithText';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { useChat, useChatInitialize } from '../ChatContext';

import { ChatComposerTools, type ChatComposerToolsRef } from './ChatComposerTools';

const MAX_MESSAGE_LENGTH = 125;
const TOOLTIP_DELAY_MS = 500;
/**
 * Equals the 500 ms delay above plus the 2000 ms for which the tools keep the tooltip up, so a
 * repeated tap counts again only when the tooltip is gone.
 */
const LOCKED_TAP_INTERVAL_MS = 2500;

/** The message field with its tools. It holds the typed text itself, so that a key redraws nothing else. */
export function ChatComposer() {
  const { conversationId, onSendText } = useChat();
  const { conversationStatus } = useChatInitialize();
  const isUnlockPending = conversationStatus === 'ASKING_TO_UNLOCK';
  // Both states lock the field. They differ in what a tap on it answers.
  const locked = conversationStatus === 'LOCK' || isUnlockPending;
  const [text, setText] = useState('');
  // Keeps an unsent text under the conversation's own key and puts it back through `setText`. A
  // text of spaces alone is passed as undefined, so there is nothing to keep.
  useUnsent(`chat/${conversationId}`, setText, { held: text.trim() ? text : undefined });
  const tools = useRef<ChatComposerToolsRef>(null);
  // The ref is read when the delay ends, not when the tap happens, and by then the tools may be
  // gone.
  const showTooltipSoon = useDebouncedCallback(() => tools.current?.showTooltip(), TOOLTIP_DELAY_MS);

  const collapseTools = () => tools.current?.collapse();

  // Runs for every key. That is cheap, because `collapse` does nothing once the tools are folded.
  const changeText = (typed: string) => {
    collapseTools();
    setText(typed);
  };

  // `onSendText` tells whether the message was accepted. After a refusal the text stays, so the
  // user can try again without retyping. It goes out untrimmed: ' Còn không? ' keeps its spaces.
  const send = () => {
    if (onSendText(text)) {
      setText('');
    }
  };

  // While locked, a touchable covers the whole field and takes the taps, since the field itself
  // can't be edited then.
  return (
    <View style={styles.composer}>
      <ChatComposerTools ref={tools} locked={locked} />
      <View style={styles.field}>
        <TextInput
          multiline
          editable={!locked}
          maxLength={MAX_MESSAGE_LENGTH}
          placeholder="Viết tin nhắn..."
          placeholderTextColor={locked ? AppColors.tertiary_grey_2 : AppColors.tertiary_grey}
          style={[styles.input, locked && styles.lockedInput]}
          value={text}
          onChangeText={changeText}
          onTouchEnd={collapseTools}
        />
        {locked && (
          <TouchableDebounce
            accessibilityLabel="Cuộc trò chuyện đang bị khoá"
            interval={LOCKED_TAP_INTERVAL_MS}
            style={StyleSheet.absoluteFill}
            onPress={() => (isUnlockPending ? showToastEx('Yêu cầu mở khoá đang chờ trả lời') : showTooltipSoon())}
          />
        )}
      </View>
      <Button
        // Sending empties the field and so disables the button; a debounce would only swallow a quick next message.
        noDebounce
        {...keepFocusProps}
        accessibilityLabel="Gửi"
        iconName="send"
        disabled={locked || !text.trim()}
        buttonStyle={styles.send}
        onPress={send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  composer: {
    alignItems: 'flex-end',
    backgroundColor: AppColors.white,
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    paddingHorizontal: SPACING_VALUE.SPACING_SIZE_HOR,
    paddingVertical: AppSpaces.S8,
  },
  field: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S24, flex: 1, overflow: 'hidden' },
  input: {
    ...growsWithText,
    color: AppColors.black,
    fontSize: FONTSIZE_MESSAGE,
    maxHeight: 128,
    minHeight: AppSpaces.S48,
    // A multiline field on iOS has a top padding of its own, which `paddingVertical` doesn't replace.
    paddingTop: AppSpaces.S14,
    paddingBottom: AppSpaces.S14,
    paddingHorizontal: AppSpaces.S12,
  },
  lockedInput: { color: AppColors.tertiary_grey_2 },
  send: { width: AppSpaces.S48 },
});
