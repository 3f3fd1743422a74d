/** A message from the push service. The fields of `data` depend on its action. */
export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: PushMessageData;
}

export interface PushMessageData {
  action?: string;
  conversationId?: string;
  productId?: string;
  userId?: string;
  fullname?: string;
  avatar?: string;
  statusId?: string;
  thumbImage?: string;
  productName?: string;
  text?: string;
  forumId?: string;
  groupId?: string;
  threadId?: string;
  commentId?: string;
  cate?: string;
  condition?: string;
  imageUrl?: string;
  notification?: { title?: string; body?: string };
}
