/*
 * Uses the real bus, whose handler list outlives a single test, to check removal and suffixed
 * channels.
 */
import { emitter, wrapEmit } from './emitter';

test('off removes only the given handler, even during an emit', () => {
  const received: string[] = [];
  const leaving = () => {
    received.push('leaving');
    // `off` stores a filtered copy, so the loop already running still goes over the old array and
    // reaches `staying`.
    emitter.off('THREAD_CREATE', leaving);
  };
  const staying = () => received.push('staying');
  emitter.on('THREAD_CREATE', leaving);
  emitter.on('THREAD_CREATE', staying);

  emitter.emit('THREAD_CREATE');
  emitter.emit('THREAD_CREATE');

  expect(received).toEqual(['leaving', 'staying', 'staying']);
  emitter.off('THREAD_CREATE', staying);
});

test('a payload with a suffix is emitted only on that channel', () => {
  const message = { id: 7, status: 'SENT' } as const;
  const channel = jest.fn();
  const plain = jest.fn();
  emitter.on('RECEIVE_SOCKET_MESSAGE42', channel);
  emitter.on('RECEIVE_SOCKET_MESSAGE', plain);

  // '42' becomes part of the event name and is deleted from the payload; the empty suffix is falsy
  // and stays in it.
  wrapEmit('RECEIVE_SOCKET_MESSAGE', { suffix: '42', message });
  wrapEmit('RECEIVE_SOCKET_MESSAGE', { suffix: '', message });

  expect(channel.mock.calls).toEqual([[{ message }]]);
  expect(plain.mock.calls).toEqual([[{ suffix: '', message }]]);
});
