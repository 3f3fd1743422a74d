import dayjs from 'dayjs';

import type { ChatMessage } from '@/models/chat/ChatMessage';
import { calendarDay, differenceTime } from '@/utils/differenceTime';
import { formatDate } from '@/utils/formatDate';

import { dateFormat, SPACING_VALUE, timeFormat } from './messageStyle';

/** `previousMessage` is the older neighbour and `nextMessage` the newer one. */
export interface MessageProps<Detail = unknown> {
  message: ChatMessage<Detail>;
  previousMessage?: ChatMessage;
  nextMessage?: ChatMessage;
}

export const isSentBy = ({ senderId }: ChatMessage, userId?: number) =>
  !!senderId && Number(senderId) === Number(userId);

/** A text continues a run of its sender's texts; other kinds continue a run of any kind. */
export function gapAbove({ message, previousMessage: previous }: MessageProps): number {
  const kindFits =
    message.messageType === 'TEXT' ? previous?.messageType === 'TEXT' : previous?.messageType !== 'UNKNOWN';
  return previous && kindFits && isSentBy(previous, message.senderId)
    ? SPACING_VALUE.SPACING_MESSAGE_SAME
    : SPACING_VALUE.SPACING_MESSAGE_DIFF;
}

/** Of texts in quick succession, only the newest shows its time. */
export const isTimeHidden = ({ message, nextMessage }: MessageProps) =>
  nextMessage?.messageType === 'TEXT' && dayjs(nextMessage.createdAt).diff(message.createdAt, 'minute') <= 1;

export const formatMessageTime = ({ createdAt }: ChatMessage) => formatDate(createdAt, timeFormat);

/** Empty if no separator stands above the message. */
export function separatorText({ message: { createdAt }, previousMessage }: MessageProps): string {
  if (previousMessage && differenceTime(createdAt, previousMessage.createdAt) === 'SAME_DAY') {
    return '';
  }
  return { TODAY: 'Hôm nay', YESTERDAY: 'Hôm qua', ANOTHER: formatDate(createdAt, dateFormat) }[calendarDay(createdAt)];
}
