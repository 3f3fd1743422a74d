import type { ChatMessage } from '@/models/chat/ChatMessage';

import { gapAbove, isTimeHidden, separatorText } from './messageRules';

const at = (time: string, more?: ChatMessage): ChatMessage => ({
  messageType: 'TEXT',
  senderId: 1,
  createdAt: new Date(`2026-03-${time}`).toISOString(),
  ...more,
});

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-10T08:00') }));

test.each([
  ['10T07:00', undefined, 'Hôm nay'],
  ['09T23:00', undefined, 'Hôm qua'],
  ['08T23:00', undefined, '08/03/2026'],
  ['10T00:10', '09T23:30', ''],
  ['10T07:00', '09T06:00', 'Hôm nay'],
  ['09T07:00', '01T06:00', 'Hôm qua'],
])('the separator of a message at %s after one at %s is %j', (time, previous, text) => {
  expect(separatorText({ message: at(time), previousMessage: previous ? at(previous) : undefined })).toBe(text);
});

test.each<[kind: string, previous: ChatMessage, gap: number]>([
  ['TEXT', {}, 5],
  ['TEXT', { senderId: 2 }, 16],
  ['TEXT', { messageType: 'WARNING' }, 16],
  ['IMAGE', { messageType: 'WARNING' }, 5],
  ['IMAGE', { messageType: 'UNKNOWN' }, 16],
])('a %s after %j stands %d below it', (messageType, previous, gap) => {
  expect(gapAbove({ message: at('10T07:00', { messageType }), previousMessage: at('10T07:00', previous) })).toBe(gap);
});

test.each<[next: string, more: ChatMessage, isHidden: boolean]>([
  ['10T07:01:59', { senderId: 2 }, true],
  ['10T07:02:00', {}, false],
  ['10T06:00:00', {}, true],
  ['10T07:00:10', { messageType: 'IMAGE' }, false],
])('the time of a text at 07:00 followed at %s by %j is hidden: %s', (next, more, isHidden) => {
  expect(isTimeHidden({ message: at('10T07:00'), nextMessage: at(next, more) })).toBe(isHidden);
});
