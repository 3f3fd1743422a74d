import { useState } from 'react';

import { useUnsent } from '@/hooks/requests/useUnsent';
import type { ForumComment } from '@/models/ForumComment';
import type { ShareableProduct } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import {
  AWS_IMAGE_FOLDERS,
  convertImageNameToLinkImage,
  convertLinkImageToImageName,
} from '@/utils/functional/imageLinks';

import { type ThreadFormPhoto, toStoredPhoto, useThreadPhotos } from '../../../parts/useThreadPhotos';
import { useEditting, useReplyTo, useThread } from '../../ThreadContext';
import { isSameId } from '../../tree/commentRows';

export interface CommentDraft {
  text: string;
  photo?: ThreadFormPhoto;
  item?: ShareableProduct;
  replyTo?: ForumComment;
  editting?: ForumComment;
}

const EMPTY: CommentDraft = { text: '' };
/** Pasted text may hold nothing but characters without a shape. */
const VISIBLE = /[^\s\p{Cf}\p{Cc}]/u;

export const hasContent = ({ text, photo, item }: CommentDraft) => VISIBLE.test(text) || !!photo || !!item;

function toDraft({ comment, image, productInfo }: ForumComment): CommentDraft {
  const uri = image && convertImageNameToLinkImage(image, AWS_IMAGE_FOLDERS.sm);
  return {
    text: comment ?? '',
    photo: uri ? { uri, status: 'SUCCESS', imageName: image } : undefined,
    item: productInfo
      ? {
          id: productInfo.productId,
          imageName: convertLinkImageToImageName(productInfo.thumbImage),
          price: productInfo.price,
          productName: productInfo.productName,
          localeName: productInfo.areaText,
          conditionName: '',
        }
      : undefined,
  };
}

/** Whether anything would be lost with the draft. */
function isWorthKeeping(draft: CommentDraft) {
  const original = draft.editting && toDraft(draft.editting);
  const isUnchanged =
    draft.text === original?.text &&
    draft.photo?.imageName === original.photo?.imageName &&
    draft.item?.id === original.item?.id;
  return hasContent(draft) && !isUnchanged;
}

/**
 * What the composer holds: a new comment, an answer or an edit. What couldn't be sent, or was set aside for something
 * else, waits until the composer is empty.
 */
export function useCommentDraft() {
  const { threadId, tree } = useThread();
  const replyTo = useReplyTo();
  const editting = useEditting();
  const [text, setText] = useState('');
  const [item, setItem] = useState<ShareableProduct>();
  const { photos, setPhotos } = useThreadPhotos([]);

  const draft: CommentDraft = { text, photo: photos[0], item, replyTo, editting };
  const isEmpty = !hasContent(draft) && !replyTo && !editting;
  const setPhoto = (photo?: ThreadFormPhoto) => setPhotos(photo ? [photo] : []);

  function show(next: CommentDraft) {
    setText(next.text);
    setItem(next.item);
    setPhoto(next.photo);
    tree.setTarget(next);
  }

  const unsent = useUnsent<CommentDraft>(
    `comment/${threadId}`,
    ({ photo, ...waiting }) =>
      // The local file may be gone by now.
      show({ ...waiting, photo: photo?.imageName ? toStoredPhoto(photo.imageName) : photo }),
    isWorthKeeping(draft) ? draft : undefined,
  );
  const clear = () => void (unsent.showNext() || show(EMPTY));
  const isEdited = ({ id }: ForumComment) => isSameId(editting?.id, id);
  const restoreNext = useLatestCallback(() => void (isEmpty && unsent.showNext()));

  const replaceWith = (next: CommentDraft) => {
    if (isWorthKeeping(draft)) {
      unsent.setAside(draft);
    }
    show(next);
  };

  return {
    draft,
    setText,
    setItem,
    setPhoto,
    clear,
    restoreNext,
    restore(failed: CommentDraft) {
      unsent.keep(failed);
      restoreNext();
    },
    /** Keeps the text, unless it belongs to an edit. */
    answer: (comment: ForumComment) =>
      editting ? replaceWith({ ...EMPTY, replyTo: comment }) : tree.setTarget({ replyTo: comment }),
    edit: (comment: ForumComment) =>
      void (isEdited(comment) || replaceWith({ ...toDraft(comment), editting: comment })),
    forget: (comment: ForumComment) => void (isEdited(comment) && clear()),
    /** Keeps the text. */
    cancelAnswer: () => (hasContent(draft) ? tree.setTarget({}) : clear()),
  };
}
