import { useRef, useState } from 'react';

import { useChanged } from '@/hooks/lifecycle/useChanged';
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

/** What the composer holds. A comment that couldn't be sent waits while the user is writing another one, or is away. */
export function useCommentDraft() {
  const { threadId, tree } = useThread();
  const replyTo = useReplyTo();
  const editting = useEditting();
  const [text, setText] = useState('');
  const [item, setItem] = useState<ShareableProduct>();
  const { photos, setPhotos } = useThreadPhotos([]);
  /** The comment whose content the composer has taken over. */
  const loaded = useRef(editting);

  const draft: CommentDraft = { text, photo: photos[0], item, replyTo, editting };
  const setPhoto = (photo?: ThreadFormPhoto) => setPhotos(photo ? [photo] : []);

  function show(next: CommentDraft) {
    loaded.current = next.editting;
    setText(next.text);
    setItem(next.item);
    setPhoto(next.photo);
    tree.setReplyTo(next.replyTo);
    tree.setEditting(next.editting);
  }

  const unsent = useUnsent<CommentDraft>(
    `comment/${threadId}`,
    ({ photo, ...failed }) =>
      // The local file may be gone by now.
      show({ ...failed, photo: photo?.imageName ? toStoredPhoto(photo.imageName) : photo }),
    hasContent(draft) ? draft : undefined,
  );
  const clear = () => {
    if (!unsent.showNext()) {
      show(EMPTY);
    }
  };

  useChanged(editting, comment => {
    if (comment !== loaded.current) {
      if (comment) {
        show({ ...toDraft(comment), replyTo, editting: comment });
      } else {
        clear();
      }
    }
  });

  const isInUse = hasContent(draft) || !!replyTo || !!editting;
  const restoreNext = useLatestCallback(() => void (isInUse || unsent.showNext()));
  const restore = (failed: CommentDraft) => {
    unsent.keep(failed);
    restoreNext();
  };

  return { draft, setText, setItem, setPhoto, clear, restore, restoreNext };
}
