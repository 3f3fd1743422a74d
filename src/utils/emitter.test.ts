import { emitter, wrapEmit } from './emitter';

test('a screen that leaves takes only its own handler with it, also while the event is delivered', () => {
  const heard: string[] = [];
  const leaving = () => {
    heard.push('leaving');
    emitter.off('THREAD_CREATE', leaving);
  };
  const staying = () => heard.push('staying');
  emitter.on('THREAD_CREATE', leaving);
  emitter.on('THREAD_CREATE', staying);

  emitter.emit('THREAD_CREATE');
  emitter.emit('THREAD_CREATE');

  expect(heard).toEqual(['leaving', 'staying', 'staying']);
  emitter.off('THREAD_CREATE', staying);
});

test('a payload with a suffix reaches the channel of that conversation alone', () => {
  const message = { id: 7, status: 'SENT' } as const;
  const channel = jest.fn();
  const plain = jest.fn();
  emitter.on('RECEIVE_SOCKET_MESSAGE42', channel);
  emitter.on('RECEIVE_SOCKET_MESSAGE', plain);

  wrapEmit('RECEIVE_SOCKET_MESSAGE', { suffix: '42', message });
  wrapEmit('RECEIVE_SOCKET_MESSAGE', { suffix: '', message });

  expect(channel.mock.calls).toEqual([[{ message }]]);
  expect(plain.mock.calls).toEqual([[{ suffix: '', message }]]);
});
