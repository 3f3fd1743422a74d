/*
 * Lets the viewer write a comment or a reply and send it without waiting for the previous one. The
 * text is local, while the reply target lives in the comments context, because rows elsewhere set
 * it. useFieldRequest handles the drafts being sent and calls show to put one back into the field.
 * Sending empties the field at once, and the texts still on their way appear above it.
 */
import { use, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text as Span, type TextInput as NativeTextInput, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Spinner, Text } from '@/components/DesignKit';
import { SendingNote } from '@/components/inputs/SendingNote';
import { useFieldRequest } from '@/hooks/requests/useFieldRequest';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { growsWithText } from '@/platform/styles/growsWithText';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { type CommentDraft, CommentsContext } from '../parts/CommentsContext';

const MAX_LENGTH = 240;
const FOCUS_DELAY_MS = 350;
const BLUR_DELAY_MS = 300;

export function CommentInput() {
  // The assertion means that this must be rendered inside a CommentsContext provider.
  const { productId, replyTo, setReplyTo, addSendQueue, addSentComment } = use(CommentsContext)!;
  const [text, setText] = useState('');
  const input = useRef<NativeTextInput>(null);

  const focusSoon = useDebouncedCallback(() => input.current?.focus(), FOCUS_DELAY_MS);
  // Skipped when the field holds text, so a viewer already writing the next comment keeps the
  // keyboard.
  const blurSoon = useDebouncedCallback(() => !text && input.current?.blur(), BLUR_DELAY_MS);
  useEffect(focusSoon, [focusSoon]);
  // Reacts to a new replyTo object rather than a new id, so the provider must pass a fresh object
  // to focus the field again.
  useEffect(() => {
    if (replyTo) {
      input.current?.focus();
    }
  }, [replyTo]);

  // Sets text and target together. A draft without replyTo, such as the { text: '' } used after
  // sending, also ends the reply.
  const show = (draft: CommentDraft) => {
    setText(draft.text);
    setReplyTo(draft.replyTo);
  };
  // Blank text isn't held as a draft, yet a chosen reply target alone is enough for the field not
  // to count as empty. onSent uses the draft's own target, since the viewer may have picked
  // another by then.
  const comment = useFieldRequest(addSendQueue, {
    name: 'Gửi bình luận',
    id: `product/${productId}`,
    form: `productComment/${productId}`,
    show,
    held: text.trim() ? { text, replyTo } : undefined,
    isEmpty: !text.trim() && !replyTo,
    onSent: (created, draft) => created && addSentComment(created, draft.replyTo),
  });

  // With text in the field, just the target is dropped and the text stays. With a blank field,
  // showNext gets the first chance to fill it, and replyTo is cleared here if it returns false.
  function cancelReply() {
    if (text.trim() || !comment.showNext()) {
      setReplyTo(undefined);
    }
  }

  function send() {
    // The button is enabled for spaces alone, so such text gets this far; it cancels the reply
    // instead of being sent.
    if (!text.trim()) {
      cancelReply();
      return;
    }
    // The draft is handed over before the field is cleared, and its text goes out untrimmed.
    comment.send({ text, replyTo });
    show({ text: '' });
    blurSoon();
  }

  return (
    <View style={styles.composer}>
      <SendingNote style={styles.sending} texts={comment.sending.map(sent => sent.text)} />
      {replyTo && (
        <Row style={styles.banner}>
          <Text numberOfLines={1} style={styles.replyTo}>
            Đáp lại: <Span style={styles.name}>{replyTo.fullname}</Span>
          </Text>
          <TouchableDebounce hitSlop={HitSlop} onPress={cancelReply}>
            <Text style={styles.cancel}>Bỏ đáp</Text>
          </TouchableDebounce>
        </Row>
      )}
      <Row style={styles.field}>
        <TextInput
          ref={input}
          multiline
          maxLength={MAX_LENGTH}
          placeholder="Viết bình luận của bạn"
          style={styles.input}
          value={text}
          onBlur={comment.restoreNext}
          onChangeText={setText}
        />
        <TouchableDebounce accessibilityLabel="Gửi bình luận" disabled={!text} style={styles.send} onPress={send}>
          {comment.sending.length && !text ? (
            <Spinner />
          ) : (
            <Icon color={text ? AppColors.primary_green : AppColors.tertiary_grey} icon="send" />
          )}
        </TouchableDebounce>
      </Row>
    </View>
  );
}

/**
 * The reply line takes the remaining width, so a long name is cut off before it can push the
 * cancel button out. The input stops growing at a height of 108.
 */
const styles = StyleSheet.create({
  composer: { paddingBottom: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  sending: { marginBottom: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  banner: { gap: AppSpaces.S16, height: AppSpaces.S24, marginBottom: AppSpaces.S4, paddingHorizontal: AppSpaces.S16 },
  replyTo: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S12 },
  name: { fontWeight: '700' },
  cancel: { color: AppColors.primary_pink, fontSize: FSize.S12 },
  field: { alignItems: 'flex-end', backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S24 },
  input: {
    ...growsWithText,
    flex: 1,
    fontSize: FSize.S14,
    fontWeight: '500',
    lineHeight: 20,
    maxHeight: 108,
    minHeight: AppSpaces.S48,
    paddingBottom: AppSpaces.S14,
    paddingLeft: AppSpaces.S16,
    paddingTop: AppSpaces.S14,
  },
  send: { alignItems: 'center', height: AppSpaces.S48, justifyContent: 'center', width: AppSpaces.S48 },
});
