import { createContext, use, useSyncExternalStore } from 'react';

import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';

import { isSameId } from './tree/commentRows';
import { type CommentTree, type CommentTreeState, createCommentTree } from './tree/createCommentTree';

/** What the comments and the composer know of their thread. Holds nothing that changes with a comment or a vote. */
export interface ThreadContextValue extends Pick<ForumThread, 'isMember' | 'isZrk' | 'localeId'> {
  threadId?: number;
  author: Pick<ForumThread, 'userId' | 'groupId'>;
  /** Changes comments and replies by their id, and loads a comment's older replies. */
  tree: CommentTree;
  /** Adds a comment or reply that the user has just sent, and scrolls to where it belongs. */
  addAComment: (comment: ForumComment) => void;
  /** Removes a comment or reply that the user has deleted. */
  removeAComment: (comment: ForumComment) => void;
  /** Replaces a comment or reply that the user has edited. */
  updateAComment: (comment: ForumComment) => void;
  joinGroupSuccess: () => void;
  /** Opens the composer to answer a comment. */
  setReplyTo: (comment: ForumComment) => void;
  /** Opens the composer to edit a comment. */
  setEditting: (comment: ForumComment) => void;
}

const doNothing = () => {};

export const ThreadContext = createContext<ThreadContextValue>({
  author: {},
  tree: createCommentTree(),
  addAComment: doNothing,
  removeAComment: doNothing,
  updateAComment: doNothing,
  joinGroupSuccess: doNothing,
  setReplyTo: doNothing,
  setEditting: doNothing,
});

export const ThreadProvider = ThreadContext;

export const useThread = () => use(ThreadContext);

/** Renders again only when the selected value changes. */
function useTree<Value>(select: (state: CommentTreeState) => Value): Value {
  const { tree } = useThread();
  return useSyncExternalStore(tree.subscribe, () => select(tree.getState()));
}

/** The comment that the composer answers. */
export const useReplyTo = () => useTree(({ replyTo }) => replyTo);
/** The comment that the composer edits. */
export const useEditting = () => useTree(({ editting }) => editting);
/** Whether the first page of comments has arrived. */
export const useHasComments = () => useTree(({ rows }) => !!rows);
/** Whether the composer answers or edits this comment, which is highlighted then. */
export const useIsTarget = (id: number) =>
  useTree(({ replyTo, editting }) => isSameId(replyTo?.id, id) || isSameId(editting?.id, id));
