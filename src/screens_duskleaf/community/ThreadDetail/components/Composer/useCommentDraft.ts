import { useState } from 'react';

import { checkAndOpenRate } from '@/flows/community/checkAndOpenRate';
import { useFieldRequest } from '@/hooks/requests/useFieldRequest';
import { UNEXPLAINED_FAILURE } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { ShareableProduct } from '@/models/products';
import {
  AWS_IMAGE_FOLDERS,
  convertImageNameToLinkImage,
  convertLinkImageToImageName,
} from '@/utils/functional/imageLinks';
import { showToastEx } from '@/utils/showToastEx';

import { type ThreadFormPhoto, toStoredPhoto, useThreadPhotos } from '../../../parts/useThreadPhotos';
import { useEditting, useHasComments, useReplyTo, useThread } from '../../ThreadContext';
import { findComment, isSameId } from '../../tree/commentRows';

import { sendComment } from './sendComment';

interface Content {
  text: string;
  photo?: ThreadFormPhoto;
  item?: ShareableProduct;
}

export interface CommentDraft extends Content {
  replyTo?: ForumComment;
  editting?: ForumComment;
  /** Earlier edits of the same comment that were still being sent when this one began. */
  earlier?: Content[];
}

const EMPTY: CommentDraft = { text: '' };
/** Pasted text may hold nothing but characters without a shape. */
const VISIBLE = /[^\s\p{Cf}\p{Cc}]/u;

export const hasContent = ({ text, photo, item }: CommentDraft) => VISIBLE.test(text) || !!photo || !!item;

function toContent({ comment, image, productInfo }: ForumComment): Content {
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

const contentOf = ({ text, photo, item }: CommentDraft): Content => ({ text, photo, item });

const isSame = (one: Content, other: Content) =>
  one.text === other.text && one.photo?.imageName === other.photo?.imageName && one.item?.id === other.item?.id;

/** What the comment may hold if nobody has changed it since the edit began. */
const originalsOf = ({ editting, earlier = [] }: CommentDraft) => (editting ? [toContent(editting), ...earlier] : []);

/** Whether anything would be lost with the draft. */
function isWorthKeeping(draft: CommentDraft) {
  const original = originalsOf(draft).at(-1);
  return hasContent(draft) && !(original && isSame(draft, original));
}

/**
 * What the composer holds: a new comment, an answer or an edit. What couldn't be sent, or was set aside for something
 * else, waits until the composer is empty.
 */
export function useCommentDraft() {
  const { threadId = 0, isZrk, tree, addAComment, updateAComment } = useThread();
  const replyTo = useReplyTo();
  const editting = useEditting();
  const [text, setText] = useState('');
  const [item, setItem] = useState<ShareableProduct>();
  const { photos, setPhotos } = useThreadPhotos([]);
  const [earlier, setEarlier] = useState<Content[]>();
  const hasComments = useHasComments();

  const draft: CommentDraft = { text, photo: photos[0], item, replyTo, editting, earlier };
  const setPhoto = (photo?: ThreadFormPhoto) => setPhotos(photo ? [photo] : []);

  function show(next: CommentDraft) {
    setText(next.text);
    setItem(next.item);
    setPhoto(next.photo);
    setEarlier(next.earlier);
    tree.setTarget(next);
  }

  /** An edit comes back only over the text for which it was written. */
  function accepts(waiting: CommentDraft, sending: CommentDraft[]) {
    if (sending.some(sent => sent.editting) || (waiting.editting && !hasComments)) {
      return undefined;
    }
    const comment = findComment(tree.getState().rows, waiting.editting?.id);
    const present = comment && toContent(comment);
    return !present || (!isSame(present, waiting) && originalsOf(waiting).some(original => isSame(present, original)));
  }

  const { send, sending, showNext, restoreNext, setAside } = useFieldRequest(
    (sent: CommentDraft) => sendComment(sent, { id: threadId, isZrk }),
    {
      name: 'Gửi bình luận',
      id: threadId,
      form: `comment/${threadId}`,
      show: ({ photo, ...waiting }) =>
        // The local file may be gone by now.
        show({ ...waiting, photo: photo?.imageName ? toStoredPhoto(photo.imageName) : photo }),
      held: isWorthKeeping(draft) ? draft : undefined,
      isEmpty: !hasContent(draft) && !replyTo && !editting,
      accepts,
      isInterruption: failed => !!failed.editting || !!failed.replyTo,
      onSent(comment, sent) {
        if (comment) {
          (sent.editting ? updateAComment : addAComment)(comment);
        }
      },
      onSuccess(_, sent) {
        if (!sent.editting && !sent.replyTo) {
          checkAndOpenRate();
        }
      },
      showFailure: ({ message }) => showToastEx(message || UNEXPLAINED_FAILURE, { duration: 'long' }),
    },
  );
  const clear = () => void (showNext() || show(EMPTY));
  const isEdited = ({ id }: ForumComment) => isSameId(editting?.id, id);

  const replaceWith = (next: CommentDraft) => {
    if (isWorthKeeping(draft)) {
      setAside(draft);
    }
    show(next);
  };

  return {
    draft,
    sending,
    setText,
    setItem,
    setPhoto,
    clear,
    restoreNext,
    send() {
      void send(draft);
      show(EMPTY);
    },
    /** Keeps the text, unless it belongs to an edit. */
    answer: (comment: ForumComment) =>
      editting ? replaceWith({ ...EMPTY, replyTo: comment }) : tree.setTarget({ replyTo: comment }),
    /** Begins with what the user has last written there. */
    edit(comment: ForumComment) {
      if (!isEdited(comment)) {
        const unanswered = sending.filter(sent => isSameId(sent.editting?.id, comment.id)).map(contentOf);
        replaceWith({ ...(unanswered.at(-1) ?? toContent(comment)), editting: comment, earlier: unanswered });
      }
    },
    forget: (comment: ForumComment) => void (isEdited(comment) && clear()),
    /** Keeps the text. */
    cancelAnswer: () => (hasContent(draft) ? tree.setTarget({}) : clear()),
  };
}
