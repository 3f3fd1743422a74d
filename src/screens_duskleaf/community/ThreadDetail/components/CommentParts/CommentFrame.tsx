/*
 * Draws a comment around the header and reactions its caller passes in, and gives it a long-press
 * menu. Replying and editing only tell the thread context which comment is meant; deleting first
 * asks the backend and then takes the comment out of the thread. The frame is highlighted while it
 * is the thread's target or its menu is open, and faded while its deletion is under way. A deleted
 * comment keeps its header and menu, but a notice replaces its body and reactions.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ForumComment } from '@/models/ForumComment';
import { deleteACommentService } from '@/services/forum/commentServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { copyText } from '@/utils/functional/copyText';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { useIsTarget, useThread } from '../../ThreadContext';
import { CommentImage } from '../CommentImage';
import { CommentProductCard } from '../CommentProductCard';

import { CommentActionSheet } from './CommentActionSheet';

interface CommentFrameProps {
  comment: ForumComment;
  /**
   * Decides which rows the menu has. The caller works it out, because the two kinds of thread
   * recognise the viewer's own comments in different ways.
   */
  isOwner?: boolean;
  /** Who wrote it. */
  header: ReactNode;
  /** The like or the votes. */
  reactions: ReactNode;
  /** Shown at the end, after the link that answers the comment. */
  time?: string;
  /** How far the body stands under the author's name. */
  indent: number;
  /**
   * Passed on to the menu, which has no row for blocking without it.
   */
  onBlock?: () => void;
}

/**
 * Given to the mentions of an anonymous thread, so that a press on a name has a handler but leads
 * nowhere.
 */
const doNothing = () => {};

/** What comments and replies of both kinds of thread share: the body, and a menu that a long press opens. */
export function CommentFrame({ comment, isOwner, header, reactions, time, indent, onBlock }: CommentFrameProps) {
  // The text isn't taken here, because whether it may be used depends on isDeleted. The lines
  // below must use text, not comment.comment, or a hidden text could be drawn or copied.
  const { id, image, productInfo, isDeleted } = comment;
  // A comment that is hidden live still has its text.
  const text = isDeleted ? '' : comment.comment;
  const { isZrk, removeAComment, setReplyTo, setEditting } = useThread();
  // Asks about this id alone, so that a change of target needn't concern the other comments.
  const isTarget = useIsTarget(id);
  // The sheet is mounted only while this is true. It opens at mount, so onClosed has to set this
  // back to false or the next long press would do nothing.
  const [isMenuOpen, setMenuOpen] = useState(false);
  // The body, the photo and the product card each get this too, since they handle touches
  // themselves and a long press on them might not reach the frame.
  const openMenu = () => setMenuOpen(true);
  // Shared by the link under the comment and the row of the menu, so both set the whole comment as
  // the one to answer.
  const reply = () => setReplyTo(comment);

  const { send: remove, sending: removing } = useRequest(deleteACommentService, {
    name: 'Xoá bình luận',
    id,
    // The comment leaves the thread only here. After a failure it stays, and loses its faded look
    // once the request is over.
    onSuccess: () => removeAComment(comment),
  });

  return (
    <>
      <Pressable
        // Otherwise VoiceOver couldn't reach the buttons inside.
        accessible={false}
        style={[styles.frame, (isTarget || isMenuOpen) && styles.highlighted, removing && styles.leaving]}
        tabIndex={-1}
        onLongPress={openMenu}
      >
        {header}
        {isDeleted ? (
          <View style={styles.hidden}>
            <Text style={styles.hiddenText}>Bình luận này đã bị ẩn.</Text>
          </View>
        ) : (
          <View style={{ marginLeft: indent }}>
            {!!text?.trim() && (
              <ParsedContentText
                content={text}
                textStyle={styles.text}
                // Nobody has a profile in an anonymous thread.
                onClickMention={isZrk ? doNothing : undefined}
                onLongPress={openMenu}
              />
            )}
            {!!image && <CommentImage imageName={image} onLongPress={openMenu} />}
            {productInfo && (
              <CommentProductCard
                product={productInfo}
                onLongPress={openMenu}
                onPress={() =>
                  productInfo.productId &&
                  NavigationServices.push('ProductDetail', { productId: productInfo.productId })
                }
              />
            )}
            <Row style={styles.reactions}>
              {reactions}
              <View style={styles.dot} />
              <TouchableDebounce hitSlop={HitSlop} onPress={reply}>
                <Text style={styles.caption}>Đáp lại</Text>
              </TouchableDebounce>
              {!!time && (
                <>
                  <View style={styles.dot} />
                  <Text numberOfLines={1} style={[styles.caption, styles.time]}>
                    {time}
                  </Text>
                </>
              )}
            </Row>
          </View>
        )}
      </Pressable>
      {/* Beside the frame, which the browser would press at a press on the sheet. */}
      {isMenuOpen && (
        <CommentActionSheet
          isOwner={isOwner}
          isZRK={isZrk}
          onBlock={onBlock}
          onClosed={() => setMenuOpen(false)}
          onCopyPress={() =>
            text ? copyText(text, 'Đã sap chép') : showToastEx('Bình luận không có chữ để Sao chép!')
          }
          onDeletePress={() => void remove(id)}
          onEditPress={() => setEditting(comment)}
          onReplyPress={reply}
          onReportPress={() => NavigationServices.navigate('ReportAComment', { id })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: AppSpaces.S16, padding: AppSpaces.S8 },
  highlighted: { backgroundColor: AppColors.tertiary_grey_3 },
  leaving: { opacity: 0.4 },
  hidden: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    height: AppSpaces.S40,
    justifyContent: 'center',
    marginTop: AppSpaces.S4,
    paddingHorizontal: AppSpaces.S16,
  },
  hiddenText: { color: AppColors.tertiary_grey, fontStyle: 'italic' },
  text: { fontSize: FSize.S14, fontWeight: '500' },
  reactions: { gap: AppSpaces.S6, marginTop: AppSpaces.S4, minHeight: AppSpaces.S24 },
  dot: {
    backgroundColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S2,
    height: AppSpaces.S4,
    width: AppSpaces.S4,
  },
  caption: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  time: { flexShrink: 1 },
});
