/*
 * Renders the comment bar of a thread and decides, when send is pressed, whether the draft may go
 * out. The draft and the actions on it come from useCommentDraft and the thread's data from
 * useThread, while focus, folding and the last membership verdict are kept here. Typed text goes
 * to setText and returns as the field's value; the bars above the field show the other parts of
 * the same draft. A parent starts an answer or an edit through the ref. The authorize sheet
 * reports back through a callback, and send reads what it stored.
 */
import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, type CommunityAuthorizeRef, CommunityAuthorizeSheet, Row, Text } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { MentionInput, type MentionInputRef } from '@/components/inputs/mentions/MentionInput';
import { showMarkup } from '@/components/inputs/mentions/mentionText';
import { SendingNote } from '@/components/inputs/SendingNote';
import type { Verdict } from '@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ForumComment } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { InfoAlert } from '@/utils/functional/alerts';
import { onPhotoRequest, pickFromGallery } from '@/utils/functional/photos';
import { showToastEx } from '@/utils/showToastEx';

import { useThread } from '../../ThreadContext';

import { AnonymousCommentNotice } from './AnonymousCommentNotice';
import { CommentPhotoTile } from './CommentPhotoTile';
import { ComposerCounter } from './ComposerCounter';
import { ComposerProductPreview } from './ComposerProductPreview';
import { ComposerToolbar } from './ComposerToolbar';
import { MentionSuggestions } from './MentionSuggestions';
import { ReplyToBar } from './ReplyToBar';
import { hasContent, useCommentDraft } from './useCommentDraft';

/**
 * Handle for the parent. Starting an answer or an edit also focuses the field, while forget leaves
 * the focus as it is.
 */
export interface CommentComposerRef {
  answer: (comment: ForumComment) => void;
  edit: (comment: ForumComment) => void;
  /** Ends the edit of a comment that has been deleted. */
  forget: (comment: ForumComment) => void;
}

/**
 * Lower bound of the field's limit. Editing a comment of 310 characters raises the limit to 310,
 * so its whole text fits; editing one of 100 characters keeps 280.
 */
const MAX_LENGTH = 280;

/** Writes a comment, an answer or an edit. It holds the typed text itself, so that a key redraws nothing else. */
export const CommentComposer = memo(function CommentComposer({ ref }: { ref?: Ref<CommentComposerRef> }) {
  // Without a threadId the draft can still be written, but send does nothing with it.
  const { threadId, isZrk, isMember, localeId, author, joinGroupSuccess } = useThread();
  // The texts in sending feed SendingNote. The send button shows its loading state only while the
  // current draft is empty, so another comment can be written while an earlier one is on its way.
  const { draft, sending, setText, setItem, setPhoto, clear, ...draftActions } = useCommentDraft();
  const { text, photo, item, replyTo, editting } = draft;
  // The mention that begins an answer doesn't count when it is sent, but an edit loads it.
  const maxLength = Math.max(MAX_LENGTH, editting?.comment?.length ?? 0);
  // Kept apart from isFolded because the toolbar can be unfolded while the field stays focused.
  const [isFocused, setFocused] = useState(false);
  const [isFolded, setFolded] = useState(false);
  const field = useRef<MentionInputRef>(null);
  const gate = useRef<CommunityAuthorizeRef>(null);
  // Undefined until the sheet reports, so the first press of send opens the sheet. A ref is
  // enough, as the value is read on a press and never drawn.
  const verdict = useRef<Verdict>(undefined);
  // Has no dependency list, so the handle is rebuilt on every render and its methods use the
  // current draftActions.
  useImperativeHandle(ref, () => ({
    answer(comment) {
      draftActions.answer(comment);
      field.current?.focus();
    },
    edit(comment) {
      draftActions.edit(comment);
      field.current?.focus();
    },
    forget: draftActions.forget,
  }));

  // Focusing shows the counter and folds the toolbar to one button; blurring undoes both.
  const setActive = (isActive: boolean) => {
    setFocused(isActive);
    setFolded(isActive);
  };

  // Shrinking takes a moment, in which the comment mustn't be sent without its photo.
  const { submit: pickPhoto, submitting: isPicking } = useSubmit(async () => {
    const picked = await pickFromGallery(1);
    // When the picker gives no result or an empty list, image is undefined and a photo already in
    // the draft stays.
    const [image] = picked?.pickedImages ?? [];
    if (image) {
      setPhoto({ uri: image.path });
    }
  });

  // The checks run in order and the first that applies ends the press: membership, failed photo,
  // photo in progress, empty draft. Only a draft that passes them all is sent.
  const send = () => {
    if (verdict.current !== 'VALID') {
      field.current?.blur();
      gate.current?.open();
    } else if (photo?.status === 'FAILURE') {
      // Tested before the waiting case, because a failed photo that has no imageName would
      // otherwise be answered with a request to wait.
      InfoAlert('Lỗi ảnh vui lòng chọn lại.');
    } else if (isPicking || (photo && !photo.imageName)) {
      // A photo is ready once it has an imageName, since that name is what sendComment passes on
      // as the image.
      showToastEx('Đang tải ảnh chờ giây lát!');
    } else if (!hasContent(draft)) {
      field.current?.focus();
    } else if (threadId) {
      // Handed over before the blur below, because blurring runs onBlur, which calls restoreNext
      // on the draft.
      draftActions.send();
      if (isZrk) {
        logEvent({ name: 'submit_comment_forum' });
      }
      field.current?.blur();
    }
  };

  return (
    <View style={styles.composer}>
      <SendingNote texts={sending.map(sent => showMarkup(sent.text).text)} />
      {editting && (
        <Row style={styles.editing}>
          <Text style={styles.small}>Chỉnh sửa bình luận</Text>
          <TouchableDebounce
            hitSlop={HitSlop}
            onPress={() => {
              // Clears first for the same reason as in send: the blur triggers restoreNext.
              clear();
              field.current?.blur();
            }}
            {...keepFocusProps}
          >
            <Text style={[styles.small, styles.cancel]}>Huỷ</Text>
          </TouchableDebounce>
        </Row>
      )}
      {replyTo && <ReplyToBar name={replyTo.fullname} onCancel={draftActions.cancelAnswer} />}
      {item && <ComposerProductPreview {...item} onRemove={() => setItem(undefined)} />}
      {photo && <CommentPhotoTile photo={photo} onRemovePress={() => setPhoto()} />}
      {isZrk && <AnonymousCommentNotice />}
      <ComposerCounter isShow={isFocused} maxText={maxLength} txt={text} />
      <Row alignItems="flex-end" style={styles.row}>
        {!isZrk && (
          <ComposerToolbar
            hasPhoto={!!photo || isPicking}
            isFolded={isFolded}
            item={item}
            onPickItem={setItem}
            onAddPhoto={() => onPhotoRequest('LIBRARY', pickPhoto, { isForItem: false })}
            onUnfold={() => setFolded(false)}
          />
        )}
        <MentionInput
          ref={field}
          isExpanded={isFocused}
          maxLength={maxLength}
          placeholder="Viết bình luận..."
          renderSuggestions={(keyword, choose) => (
            <MentionSuggestions keyword={isFocused ? keyword : undefined} onChoose={choose} />
          )}
          spellCheck={false}
          value={text}
          onBlur={() => {
            // Losing focus also gives MentionSuggestions an undefined keyword, which empties its
            // list.
            setActive(false);
            draftActions.restoreNext();
          }}
          onChangeText={setText}
          onFocus={() => setActive(true)}
        />
        <Button
          accessibilityLabel="Gửi"
          buttonStyle={styles.send}
          iconName="send"
          loading={sending.length > 0 && !hasContent(draft)}
          onPress={send}
          {...keepFocusProps}
        />
      </Row>
      <CommunityAuthorizeSheet
        ref={gate}
        callback={result => {
          // Stored for the next press of send; a VALID verdict doesn't send the waiting draft by
          // itself.
          verdict.current = result;
        }}
        checkers={['NOT_IS_MEMBER']}
        checkLocaleId={localeId}
        groupToJoin={author.groupId}
        isMemberOfGroup={isMember}
        onJoinAGroupSuccess={joinGroupSuccess}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  composer: {
    backgroundColor: AppColors.white,
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    gap: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S8,
  },
  editing: { gap: AppSpaces.S8 },
  small: { fontSize: FSize.S12 },
  cancel: { color: AppColors.error },
  row: { gap: AppSpaces.S8 },
  send: { width: AppSpaces.S48 },
});
