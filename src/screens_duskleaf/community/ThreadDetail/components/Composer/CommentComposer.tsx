import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextInput as Field } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { Button, Row } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ForumComment } from '@/models/ForumComment';
import { replyACommentService, submitACommentService } from '@/services/forum/commentServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { useReplyTo, useThread } from '../../ThreadContext';

export interface CommentComposerRef {
  focus: () => void;
  blur: () => void;
}

/** The field in which the user writes a comment or an answer. */
export function CommentComposer({ ref }: { ref?: Ref<CommentComposerRef> }) {
  const { threadId = 0, addAComment, setReplyTo } = useThread();
  const replyTo = useReplyTo();
  const field = useRef<Field>(null);
  const [text, setText] = useState('');
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus(), blur: () => field.current?.blur() }));

  const submit = (comment: string, target?: ForumComment) =>
    target
      ? replyACommentService({ threadId, comment, parentCommentId: target.parentCommentId ?? target.id })
      : submitACommentService({ threadId, comment });
  const { send } = useRequest(
    submit,
    ({ data }) => {
      setText('');
      setReplyTo();
      if (data?.createdComment) {
        addAComment(data.createdComment);
      }
    },
    ({ message }) => showToastEx(message),
  );

  return (
    <Row style={styles.composer}>
      <TextInput
        ref={field}
        multiline
        placeholder="Viết bình luận..."
        style={styles.field}
        value={text}
        onChangeText={setText}
      />
      <Button accessibilityLabel="Gửi" iconName="send" onPress={() => text.trim() && send(text, replyTo)} />
    </Row>
  );
}

const styles = StyleSheet.create({
  composer: {
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    gap: AppSpaces.S8,
    padding: AppSpaces.S8,
  },
  field: { flex: 1, minHeight: AppSpaces.S48 },
});
